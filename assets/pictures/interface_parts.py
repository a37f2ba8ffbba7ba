"""What the pictures of the interface share: a store of finished drawings, and small marks to put on them."""
import math

from kit import *

O = INK
SPARK = '#fffbe6'
BRASS = ('#ffe99a', '#e5a133')
_drawings = {}


def lin(name, *colours, x1=0, y1=0, x2=0, y2=1):
    stops = ''.join(f'<stop offset="{k / (len(colours) - 1):g}" stop-color="{c}"/>' for k, c in enumerate(colours))
    return f'<linearGradient id="{name}" x1="{x1}" y1="{y1}" x2="{x2}" y2="{y2}">{stops}</linearGradient>'


def grad(name, light, dark):
    """light from the upper left"""
    return lin(name, light, dark, x2=1)


def keep(name, w, h, body, defs=''):
    """Keeps a drawing under a short name, for pictures that are made of it."""
    _drawings[name] = (w, h, f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {w} {h}" width="{w}" height="{h}">\n'
                             f'<defs>{defs}</defs>\n{body.strip()}\n</svg>\n')


def drawing(name, size=None):
    """A kept drawing as a picture of its own, size wide."""
    w, h, svg = _drawings[name]
    if not size:
        return svg
    a = Art(size, round(size * h / w))
    embed(a, svg, f'scale({size / w:.4f})')
    return a.text()


def put(a, name, x, y, size, turn=0, opacity=1):
    """A kept drawing with its middle at x, y and size wide."""
    w, h, svg = _drawings[name]
    k = size / w
    embed(a, svg, f'translate({n(x)} {n(y)}) rotate({turn}) scale({k:.4f}) translate({-w / 2:g} {-h / 2:g})', opacity)


def spark(a, x, y, r, c=SPARK, w=0):
    q = r * .24
    a.p('M%s %sL%s %sL%s %sL%s %sL%s %sL%s %sL%s %sL%s %sZ' % tuple(n(v) for v in (
        x, y - r, x + q, y - q, x + r, y, x + q, y + q, x, y + r, x - q, y + q, x - r, y, x - q, y - q)), c, w)


def star(a, x, y, r, c, w=5, points=5, inner=.5):
    corners = [(r if k % 2 == 0 else r * inner, math.pi * k / points) for k in range(2 * points)]
    a.p('M' + 'L'.join(f'{n(x + q * math.sin(t))} {n(y - q * math.cos(t))}' for q, t in corners) + 'Z', c, w)


def rays(a, x, y, r, count, c, opacity):
    d = ''
    for k in range(count):
        s, t = 2 * math.pi * k / count, 2 * math.pi * (k + .5) / count
        d += f'M{x} {y}L{n(x + r * math.cos(s))} {n(y + r * math.sin(s))}L{n(x + r * math.cos(t))} {n(y + r * math.sin(t))}Z'
    a.p(d, c, o=opacity)


def stroke(a, d, colour, w, edge=5, shine=None):
    """a thick line as a thing of its own: ink round it, a lighter upper side"""
    a.p(d, 'none', w + 2 * edge)
    a.p(d, 'none', w, mix(colour, '#000000', .25))
    a.g('translate(-1 -2)')
    a.p(d, 'none', w * .72, colour)
    a.end()
    if shine:
        a.p(shine, 'none', w * .2, mix(colour, '#ffffff', .7))


def keep_svg(name, svg, size):
    """Keeps a square drawing that is finished already."""
    _drawings[name] = (size, size, svg)
