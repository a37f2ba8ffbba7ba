"""Those who talk to the player: the unicorn, the old man and the count, with their other faces; and the pointing hand."""
import re

from employees import keys
from interface_icons import *
from output import picture
from portrait_parts import portrait

SIZE = 600
# the face, where the other expressions lie over the first
FACE = 'M58 66H126V132H58Z'
MUZZLE = 'M82 62H110V88H82ZM100 98H124V112H100Z'

OLD_MAN = dict(skin='light', face='round', hair=('rim', '#f7f4ee'), beard_=('long', '#f2eee6'), moustache_=('full', '#ffffff'), nose_='big', marks=('wrinkles',),
               wears=('robe', '#c79a5c', '#f4e2b8'), hat_=('straw', '#5f9be0', '#fff'), tool_=(keys,), turn=3)
COUNT = dict(skin='#e6e4ee', face='heart', hair=('peak', '#2b2238'), brows='raised', mouth_='fangs', nose_='long', wears=('cape', '#2f2436', '#b5203a'), tool_=('item-loot1', 134, 136, 56), turn=3)


def finer(svg, k=.62):
    """Large pictures have thinner lines for their size."""
    return re.sub(r'stroke-width="([\d.]+)"', lambda m: f'stroke-width="{float(m.group(1)) * k:.2f}"', svg)


def large(svg, size, region=None, height=None):
    """A drawing at the size of a speaker; only what lies in a region of it, if there is one."""
    own = float(re.search(r'width="(\d+)"', svg).group(1))
    a = Art(SIZE, height or SIZE)
    a.g(f'translate({-.05 * size:g} {.025 * size:g}) scale({1.08 * size / own:.4f})')      # the lower edge cuts through the dress
    if region:
        a.g(clip=a.clip(region))
    embed(a, finer(svg), '')
    a.end(2 if region else 1)
    return a.text()


def unicorn(mood='awake'):
    svg = drawing('unicorn')
    eye = re.search(r'<ellipse cx="96" cy="76".*?/><circle.*?/>', svg).group(0)
    mouth = re.search(r'<path d="M108 104Q114 105 118 101".*?/>', svg).group(0)
    line = f'fill="none" stroke="{INK}" stroke-width="5" stroke-linecap="round"'
    if mood == 'happy':
        svg = svg.replace(eye, f'<path d="M88 79Q96 68 104 78" {line}/>')
        svg = svg.replace(mouth, f'<path d="M105 101Q114 104 120 99Q118 110 111 110Q106 109 105 101Z" fill="#b5304a" stroke="{INK}" stroke-width="4" stroke-linejoin="round"/>')
    if mood == 'stern':
        svg = svg.replace(eye, eye + f'<path d="M88 65L104 70" {line}/>').replace(mouth, f'<path d="M108 106Q113 101 119 103" {line}/>')
    return svg


def hand():
    """A glove whose finger points to the right."""
    a = Art(256, 256)
    a.p('M20 96H72V176H20Z', a.lg('#7cc4f4', '#2f6cad'), 9)
    a.p('M34 108V160', 'none', 8, '#d8f1ff')
    a.p('M64 92Q80 74 108 76L206 84Q232 86 232 104Q232 122 206 122L160 122Q178 128 174 144Q178 156 166 164Q166 180 148 184H100Q78 184 64 170Z', a.lg('#ffffff', '#e3d6c4'), 9)
    a.p('M158 122H126M172 146H130M164 166H128', 'none', 7)
    a.p('M92 90Q110 86 128 88L196 95', 'none', 7, '#ffffff')
    a.p('M110 78Q112 54 130 52Q146 54 138 80', a.lg('#ffffff', '#efe4d4'), 9)
    return a.text()


def with_sign(size, sign):
    a = Art(size, size)
    embed(a, finer(unicorn('happy'), .9), f'translate(0 {size * .02:g}) scale({size / 144 * .84:.4f})')
    sign(a)
    return a.text()


def idea(a):
    """a light bulb would be too new for a unicorn: a bright star"""
    a.e(190, 194, 46, f=a.rg('#fffbe0', '#ffe27f', '#ffe27f', op=(1, .5, 0), c=(.5, .5, .5)))
    star(a, 190, 194, 32, a.lg('#fff6c0', '#f0a832'), 6)


def contract(a):
    put(a, 'tab-quests', 192, 204, 88, 8)


def draw():
    folder = 'GFX/Tutorial/'
    picture(folder + 'speaker_unicorn_1', large(unicorn(), SIZE))
    picture(folder + 'speaker_unicorn_11', large(unicorn('happy'), SIZE, MUZZLE))
    picture(folder + 'speaker_unicorn_12', large(unicorn('stern'), SIZE, MUZZLE))
    for name, look, other in (('old_guy', OLD_MAN, dict(eyes_='happy')), ('vampire', COUNT, dict(eyes_='closed', brows='worried'))):
        picture(f'{folder}speaker_{name}_1', large(portrait(**look), SIZE))
        picture(f'{folder}speaker_{name}_11', large(portrait(**{**look, **other}), SIZE, FACE))
    picture(folder + 'speaker_unicorn_agb', with_sign(250, contract))
    picture(folder + 'unicorn_tip_240', with_sign(240, idea), (1, 0))
    picture(folder + 'hand_pointer_256', hand())
    a = Art(110, 116)       # its middle lies 10 above the bubble's lower edge, whose line it covers
    a.p('M30 50V65Q30 92 6 110Q60 104 84 65V50Z', '#fff8e4')
    a.p('M30 65Q30 92 6 110Q60 104 84 65', 'none', 6)
    a.p('M78 66Q58 92 28 102', 'none', 5, '#e7cf9d')
    picture(folder + 'speech_bubble_finish', a.text())
