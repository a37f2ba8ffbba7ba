"""Those who talk to the player: the unicorn, the old man and the count, with their other faces; and the pointing hand."""
import re

from employees import keys
from interface_icons import *
from output import picture
from portrait_parts import portrait

SIZE = 600
# What the other expressions lie over: the face, and the hand that moves. Edges fall between two pixels.
FACE, LEFT_HAND = 'M57 78H126V129H57Z', 'M0 96H51V180H0ZM51 132H102V180H51Z'
MUZZLE, HOOVES = 'M84 60H112V92H84ZM104 96H124V112H104Z', 'M52 120H160V160H52ZM120 80H160V120H120Z'


OLD_MAN = dict(skin='light', face='round', hair=('rim', '#f7f4ee'), beard_=('long', '#f2eee6'), moustache_=('full', '#ffffff'), nose_='big', marks=('wrinkles',),
               wears=('robe', '#c79a5c', '#f4e2b8'), hat_=('straw', '#5f9be0', '#fff'), turn=3)
COUNT = dict(skin='#e6e4ee', face='heart', hair=('peak', '#2b2238'), brows='raised', mouth_='fangs', nose_='long', wears=('cape', '#2f2436', '#b5203a'), turn=3)


def finer(svg, k=.62):
    """Large pictures have thinner lines for their size."""
    return re.sub(r'stroke-width="([\d.]+)"', lambda m: f'stroke-width="{float(m.group(1)) * k:.2f}"', svg)


def large(svg, region=None):
    """A drawing at the size of a speaker, whose lower edge the screen cuts off; only what lies in a region of it, if there is one."""
    own = float(re.search(r'width="(\d+)"', svg).group(1))
    a = Art(SIZE, SIZE)
    a.g(f'scale({SIZE / own:.4f})')
    if region:
        a.g(clip=a.clip(region))
    embed(a, finer(svg), '')
    a.end(2 if region else 1)
    return a.text()


# --- The unicorn, with a hoof that says as much as he does

def leg(a, x, y, bend, turn=0):
    """From below the picture to a hoof at x, y."""
    d = f'M{bend[0]} 176Q{bend[1]} {bend[2]} {x} {y}'
    a.p(d, 'none', 27)
    a.p(d, 'none', 17, '#f4eef8')
    a.g(f'translate({x} {y}) rotate({turn})')
    a.p('M-12 4L-10 -12Q0 -19 10 -12L12 4Q0 10 -12 4Z', a.lg('#c9a4ee', '#8a5fc0'), 6)
    a.p('M-5 -9Q-1 -12 3 -11', 'none', 4, '#e9d6fb')
    a.end()


def face(mood):
    svg = drawing('unicorn')
    eye = re.search(r'<ellipse cx="96" cy="76".*?/><circle.*?/>', svg).group(0)
    mouth = re.search(r'<path d="M108 104Q114 105 118 101".*?/>', svg).group(0)
    line = f'fill="none" stroke="{INK}" stroke-width="5" stroke-linecap="round"'
    if mood == 'glad':
        svg = svg.replace(eye, f'<path d="M88 79Q96 68 104 78" {line}/>')
        svg = svg.replace(mouth, f'<path d="M105 101Q114 104 120 99Q118 110 111 110Q106 109 105 101Z" fill="#b5304a" stroke="{INK}" stroke-width="4" stroke-linejoin="round"/>')
    if mood == 'startled':
        svg = svg.replace(eye, f'<ellipse cx="97" cy="76" rx="9.5" ry="12" fill="#fff" stroke="{INK}" stroke-width="5"/><ellipse cx="99" cy="77" rx="3.6" ry="5" fill="{INK}"/>')
        svg = svg.replace(mouth, f'<ellipse cx="113" cy="104" rx="4" ry="5.5" fill="#b5304a" stroke="{INK}" stroke-width="4"/>')
    return svg


def unicorn(mood='awake'):
    a = Art(160, 160)
    embed(a, face(mood), '')
    coat, mane = ('#ffffff', '#ddd3e6'), ('#ff9fcb', '#c45bb6')
    a.p('M40 131L34 176H112Q108 152 90 131Z', a.lg(mix(*coat, .48), mix(*coat, .86), a=(0, 0, 1, 0)))
    a.p('M88.500 126Q92 138 101 149Q110 160 112 176', 'none', 7)
    a.p('M24 128C14 138 22 148 10 158C30 168 60 158 51 128Z', a.lg(mix(*mane, .48), mix(*mane, .76), a=(0, 0, 1, 0)))
    a.p('M20 125C15 136 21 148 10 158C34 167 62 156 50 126', 'none', 6.5)
    a.p('M34 132C30 142 34 150 28 156', 'none', 4.5, '#a63d86', .8)
    if mood == 'awake':
        leg(a, 74, 146, (92, 96, 150), -24)
    elif mood == 'startled':
        leg(a, 122, 138, (92, 108, 160), 12)
    else:
        leg(a, 145, 108, (96, 128, 158), 22)
    return a.text()


# --- People: what one hand holds stays, the other one speaks

def fist(a, x, y, tone, sleeve, turn=0):
    a.g(f'translate({x} {y}) rotate({turn})')
    a.p('M-13 8L-15 44H17L13 8Z', a.lg(mix(sleeve, '#ffffff', .2), mix(sleeve, '#1c1020', .2)), 5.5)
    a.p('M-14 4Q-16 -12 -4 -13Q14 -15 14 -2Q15 12 0 12Q-12 12 -14 4Z', tone, 5.5)
    a.p('M-6 -4H10M-6 3H9', 'none', 3.5, mix(tone, '#7a3d1d', .55))
    a.end()


def raised_finger(a, x, y, tone, sleeve):
    a.p(f'M{x - 2} {y - 6}V{y - 24}', 'none', 15)
    a.p(f'M{x - 2} {y - 6}V{y - 24}', 'none', 6.5, tone)
    fist(a, x, y, tone, sleeve)


def broom(a, x, y):
    a.p(f'M{x} {y}V176', 'none', 11)
    a.p(f'M{x} {y}V176', 'none', 4, '#b87a41')
    a.p(f'M{x - 6} {y + 4}Q{x - 19} {y - 22} {x - 14} {y - 40}Q{x} {y - 34} {x + 14} {y - 40}Q{x + 19} {y - 22} {x + 6} {y + 4}Z', a.lg('#ffdf8a', '#d99a3a'), 5.5)
    a.p(f'M{x - 7} {y - 10}L{x - 8} {y - 30}M{x} {y - 10}V{y - 28}M{x + 7} {y - 10}L{x + 8} {y - 30}M{x - 9} {y - 6}H{x + 9}', 'none', 3.5, '#9a6420')


def old_man(nearly_smiles=False):
    a = Art(180, 180)
    broom(a, 160, 62)
    embed(a, portrait(**{**OLD_MAN, **(dict(eyes_='happy') if nearly_smiles else {})}), 'translate(-3 11)')
    fist(a, 159, 144, '#f6c9a0', '#c79a5c', -8)
    if nearly_smiles:
        raised_finger(a, 20, 144, '#f6c9a0', '#c79a5c')
    return a.text()


def count(with_feeling=False):
    a = Art(180, 180)
    embed(a, portrait(**{**COUNT, **(dict(eyes_='closed', brows='worried') if with_feeling else {})}), 'translate(-3 11)')
    put(a, 'item-loot1', 156, 120, 58)
    fist(a, 156, 147, '#e6e4ee', '#2f2436', -6)
    if with_feeling:
        fist(a, 70, 152, '#e6e4ee', '#2f2436', 58)
    return a.text()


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
    embed(a, finer(face('glad'), .9), f'translate(0 {size * .02:g}) scale({size / 144 * .84:.4f})')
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
    for name, region, poses in (('unicorn', MUZZLE + HOOVES, (unicorn(), unicorn('startled'), unicorn('glad'))),
                                ('old_guy', FACE + LEFT_HAND, (old_man(), old_man(True))), ('vampire', FACE + LEFT_HAND, (count(), count(True)))):
        for k, pose in enumerate(poses):
            picture(f'{folder}speaker_{name}_1{k or ""}', large(pose, region if k else None))
    picture(folder + 'speaker_unicorn_agb', with_sign(250, contract))
    picture(folder + 'unicorn_tip_240', with_sign(240, idea), (1, 0))
    picture(folder + 'hand_pointer_256', hand())
    a = Art(110, 116)       # its middle lies 10 above the bubble's lower edge, whose line it covers
    a.p('M30 50V65Q30 92 6 110Q60 104 84 65V50Z', '#fff8e4')
    a.p('M30 65Q30 92 6 110Q60 104 84 65', 'none', 6)
    a.p('M78 66Q58 92 28 102', 'none', 5, '#e7cf9d')
    picture(folder + 'speech_bubble_finish', a.text())
