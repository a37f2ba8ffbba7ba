"""How a drawing program hands its pictures to the game: each picture under the path by which the game asks for it.

The files land in the folder that draw.py was given, beside an index (pictures.tsv) that the asset compiler reads.
Pivots are fractions of the picture from its lower left corner: (0.5, 0) is the middle of the lower edge."""
import os

CENTRE, FOOT, CORNER = (0.5, 0.5), (0.5, 0), (0, 0)
SHEETS = 'sheet', 'slices'

_folder = None
_index = []


def begin(folder):
    """From here on every picture goes into this folder."""
    global _folder
    _folder = folder
    _index.clear()


def picture(path, svg, pivot=CENTRE):
    """One picture. svg is the text of an SVG file whose width and height are its size in the world."""
    _write(path, svg)
    _add('picture', path, _pivot(pivot))


def sheet(path, frames, pivot=CENTRE, whole_first=True):
    """A sheet of frames, each an SVG text. With whole_first the game finds the frames from index 1 on (walking sheets
    and strips), else from 0."""
    for number, svg in enumerate(frames):
        _write(f'{path}.{number}', svg)
    _add('sheet', path, _pivot(pivot), str(len(frames)), 'whole-first' if whole_first else 'from-0')


def slices(path, svg, columns, rows):
    """A box (3 x 3) or a bar (3 x 1), cut from one drawing. columns and rows are the widths and heights of its slices,
    from the left and from the top; the game finds the slices from index 0, row by row, each with its pivot at the
    lower left."""
    _write(path, svg)
    _add('slices', path, _pivot(CORNER), ','.join(map(str, columns)), ','.join(map(str, rows)))


def derived(path, base, look):
    """A picture made from another one when the game is built, in place of a second drawing: 'plus' (gold rim and a
    spark), 'cursed' (violet, with a dark glow) or 'grey'."""
    _add('derived', path, base, look)


def finish():
    with open(os.path.join(_folder, 'pictures.tsv'), 'w', encoding='utf-8') as file:
        for row in sorted(_index):
            file.write('\t'.join(row) + '\n')


def _add(kind, path, *fields):
    """Two programs that draw the same thing would both end up in the game."""
    if any(row[1].lower() == path.lower() and (row[0] in SHEETS) == (kind in SHEETS) for row in _index):
        raise ValueError(f'{path} is drawn twice')
    _index.append((kind, path, *fields))


def _pivot(pivot):
    return f'{pivot[0]:g},{pivot[1]:g}'


def _write(path, svg):
    """An unchanged drawing keeps its file untouched, so that only what changed is rendered again."""
    file_name = os.path.join(_folder, path + '.svg')
    if os.path.exists(file_name) and open(file_name, encoding='utf-8').read() == svg:
        return
    os.makedirs(os.path.dirname(file_name), exist_ok=True)
    with open(file_name, 'w', encoding='utf-8') as file:
        file.write(svg)
