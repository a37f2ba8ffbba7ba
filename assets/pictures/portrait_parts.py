"""A person from the waist up on 168 by 168, made of features: face, hair, beard, eyes, dress, hat and tool. The face is
drawn round 0, 0 and about 76 wide."""
import math

from interface_parts import *

SKINS = {'pale': '#fbdcc2', 'light': '#f6c9a0', 'tan': '#e6b184', 'olive': '#d2986a', 'brown': '#a8704a', 'dark': '#7d4e34', 'grey': '#cdd6c4', 'green': '#a9cf7c'}
FACES = {  # half width at the temples, half width of the jaw, height of the chin
    'round': (39, 36, 38), 'long': (33, 27, 44), 'square': (38, 37, 40), 'heart': (38, 24, 39), 'wide': (44, 42, 36), 'small': (34, 30, 34)}


def face_line(kind):
    w, jaw, chin = FACES[kind]
    return f'M0 -36C{-w} -36 {-w} -12 {-w} 2C{-w} {chin * .6:g} {-jaw} {chin} 0 {chin}C{jaw} {chin} {w} {chin * .6:g} {w} 2C{w} -12 {w} -36 0 -36Z'


def curls(colour, places):
    return lambda a: blob(a, places, a.lg(mix(colour, '#ffffff', .2), mix(colour, '#2b1208', .2)), 5)


# what of the hair lies behind the head and what over the brow
BEHIND = {
    'bob': 'M-46 -8Q-50 -46 0 -48Q50 -46 46 -8L50 34Q34 46 0 44Q-34 46 -50 34Z',
    'long': 'M-44 -10Q-48 -46 0 -48Q48 -46 44 -10Q44 30 58 64Q30 78 0 70Q-30 78 -58 64Q-44 30 -44 -10Z',
    'wavy': 'M-44 -12Q-46 -48 0 -48Q46 -48 44 -12Q60 4 50 20Q66 34 54 48Q62 66 42 74H-42Q-62 66 -54 48Q-66 34 -50 20Q-60 4 -44 -12Z',
    'braid': 'M-44 -8Q-46 -47 0 -48Q46 -47 44 -8Q44 20 32 34H-32Q-44 20 -44 -8Z', 'braids': 'M-44 -8Q-46 -47 0 -48Q46 -47 44 -8Q44 20 32 34H-32Q-44 20 -44 -8Z',
}
FRONT = {
    'short': 'M-41 2Q-50 -50 0 -50Q50 -50 41 2Q38 -16 30 -22L18 -14L8 -24L-6 -14L-16 -24L-28 -14Q-38 -10 -41 2Z',
    'side': 'M-41 4Q-50 -48 4 -50Q52 -48 41 4Q38 -14 28 -20Q0 -14 -22 -30Q-38 -20 -41 4Z',
    'slick': 'M-40 0Q-46 -46 -4 -52Q48 -52 40 0Q36 -26 0 -28Q-34 -28 -40 0Z',
    'spiky': 'M-42 0L-54 -16L-44 -22L-50 -42L-32 -42L-26 -60L-8 -50L6 -64L18 -48L38 -54L38 -38L54 -34L44 -18L50 -8L41 0Q36 -20 22 -22L10 -14L-2 -24L-16 -14L-28 -22Q-40 -16 -42 0Z',
    'bob': 'M-44 8Q-50 -50 0 -50Q50 -50 44 8Q38 -2 38 -16Q0 -10 -38 -16Q-38 -2 -44 8Z',
    'long': 'M-43 14Q-50 -50 0 -50Q50 -50 43 14Q38 -18 2 -32Q-36 -18 -43 14Z',
    'wavy': 'M-44 12Q-52 -50 6 -51Q52 -48 44 12Q42 -10 24 -24Q2 -10 -28 -16Q-40 -8 -44 12Z',
    'tuft': 'M-10 -34Q-22 -48 -8 -56Q-4 -50 0 -60Q12 -58 10 -50Q18 -48 12 -34Q0 -38 -10 -34Z',
    'peak': 'M-41 6Q-48 -50 0 -54Q48 -50 41 6Q38 -14 26 -26Q12 -32 0 -14Q-12 -32 -26 -26Q-38 -14 -41 6Z',
    'rim': 'M-38 10Q-56 8 -52 -12Q-48 -24 -38 -20ZM38 10Q56 8 52 -12Q48 -24 38 -20Z',
    'mohawk': 'M-10 -28Q-18 -60 -4 -66L2 -58L10 -66Q20 -54 12 -28Q0 -34 -10 -28Z',
}
for other, like in (('braid', 'long'), ('braids', 'long'), ('bun', 'slick'), ('buns', 'long'), ('pony', 'slick')):
    FRONT[other] = FRONT[like]


def hair_behind(a, style, colour):
    tones = (mix(colour, '#ffffff', .12), mix(colour, '#2b1208', .28))
    if style in BEHIND:
        a.p(BEHIND[style], a.lg(*tones), 5)
    if style == 'afro':
        curls(colour, [(-36, -14, 20), (-30, -36, 20), (-8, -50, 21), (18, -48, 21), (36, -28, 20), (40, -4, 17), (-42, 6, 16), (0, -20, 34)])(a)
    if style == 'curls':
        curls(colour, [(-42, -14, 13), (-46, 6, 12), (-46, 26, 12), (42, -14, 13), (46, 6, 12), (46, 26, 12), (0, -10, 40)])(a)
    if style == 'bun':
        a.e(0, -56, 17, 15, a.lg(*tones), 5)
    if style == 'buns':
        for x in (-34, 34):
            a.e(x, -44, 16, f=a.lg(*tones), w=5)
    if style == 'pony':
        a.p('M22 -46Q62 -60 64 -24Q66 10 48 30Q36 16 42 -6Q44 -24 24 -30Z', a.lg(*tones), 5)


def hair_front(a, style, colour, covered=False):
    tones = (mix(colour, '#ffffff', .2), mix(colour, '#2b1208', .15))
    if style in ('braid', 'braids'):
        for x in ((-42,) if style == 'braid' else (-42, 42)):
            for k in range(4):
                a.e(x + (2 if k % 2 else -2), 18 + k * 14, 11 - k, 9, a.lg(*tones), 4.5)
            a.rect(x - 8, 68, 16, 8, 3, '#e2574a', 4)
    if style in ('afro', 'curls'):
        if not covered:
            curls(colour, [(-34, -26, 12), (-20, -38, 13), (0, -42, 13), (20, -38, 13), (34, -26, 12)])(a)
    elif style in FRONT and not (covered and style in ('spiky', 'tuft', 'mohawk')):
        a.p(FRONT[style], a.lg(*tones), 5)
        if style not in ('rim', 'tuft', 'mohawk'):
            a.p('M-32 -22Q-26 -38 -8 -42', 'none', 4.5, mix(colour, '#ffffff', .5))


def beard(a, kind, colour):
    fill = a.lg(mix(colour, '#ffffff', .15), mix(colour, '#2b1208', .15))
    if kind in ('full', 'long', 'forked'):
        foot = {'full': 'Q30 62 0 60Q-30 62 -42 38', 'long': 'Q34 66 0 86Q-34 66 -42 38', 'forked': 'Q40 64 18 82L0 62L-18 82Q-40 64 -42 38'}[kind]
        a.p(f'M-41 2Q-30 18 -14 14H14Q30 18 41 2Q48 24 42 38{foot}Q-48 24 -41 2Z', fill, 5)
        a.p('M-20 44Q-18 52 -10 56M20 44Q18 52 10 56', 'none', 3.5, mix(colour, '#2b1208', .5))
    if kind == 'mutton':
        for m in (1, -1):
            a.g(f'scale({m} 1)')
            a.p('M40 -6Q52 22 30 36Q18 36 20 24Q34 18 32 0Z', fill, 4.5)
            a.end()
    if kind == 'goatee':
        a.p('M-14 27Q0 20 14 27Q12 50 0 54Q-12 50 -14 27Z', fill, 4.5)
    if kind == 'stubble':
        a.p('M-32 12Q-30 38 0 38Q30 38 32 12Q16 22 0 20Q-16 22 -32 12Z', mix(colour, '#8a6a5a', .4), o=.35)


def moustache(a, kind, colour):
    fill = a.lg(mix(colour, '#ffffff', .3), colour)
    d = {'full': 'M0 12C-8 6 -26 8 -34 22C-22 30 -8 26 0 18C8 26 22 30 34 22C26 8 8 6 0 12Z', 'thin': 'M0 14Q-16 8 -24 18Q-12 22 0 18Q12 22 24 18Q16 8 0 14Z',
         'curled': 'M0 13Q-18 6 -30 18Q-40 24 -44 12Q-48 30 -32 28Q-12 28 0 19Q12 28 32 28Q48 30 44 12Q40 24 30 18Q18 6 0 13Z'}[kind]
    a.p(d, fill, 4)


def eyes(a, kind, dark_brow):
    y = -2
    if kind == 'closed':
        a.p('M-24 0Q-16 8 -8 0M8 0Q16 8 24 0', 'none', 5)
    elif kind == 'happy':
        a.p('M-24 2Q-16 -8 -8 2M8 2Q16 -8 24 2', 'none', 5)
    elif kind == 'patch':
        a.e(15, y, 5, 7.5, INK)
        a.p('M-37 2L-15 -6L32 -24', 'none', 4.5)
        a.p('M-28 -11Q-14 -17 -2 -13Q0 12 -14 13Q-28 10 -28 -11Z', '#4a3a44', 4.5)
        a.p('M-21 -6Q-18 -9 -13 -9', 'none', 3, '#8a7a86')
    else:
        for x in (-15, 15):
            a.e(x, y, 5, 7.5, INK)
            a.e(x + 1.8, y - 3, 2.2, f='#fff')
        if kind == 'lashes':
            a.p('M-20 -6L-27 -10M-21 -1L-28 -2M20 -6L27 -10M21 -1L28 -2', 'none', 3.2)
        if kind == 'sleepy':
            a.p('M-22 -4H-8M8 -4H22', 'none', 4.5)
    if kind in ('glasses', 'square', 'half', 'tinted'):
        for x in (-16, 16):
            glass = ('#8fd0f7', .6) if kind == 'tinted' else ('#ffffff', .22)
            if kind == 'square':
                a.rect(x - 12, y - 10, 24, 20, 4, '#ffffff', o=.22)
                a.rect(x - 12, y - 10, 24, 20, 4, 'none', 4)
            elif kind == 'half':
                a.p(f'M{x - 12} 2H{x + 12}Q{x + 10} 14 {x} 14Q{x - 10} 14 {x - 12} 2Z', '#ffffff', 3.5, o=.75)
            else:
                a.e(x, y, 13, f=glass[0], o=glass[1])
                a.e(x, y, 13, w=4)
        a.p('M-4 0Q0 -4 4 0', 'none', 4)
    if kind == 'monocle':
        a.e(15, y, 13, f='#ffffff', o=.3)
        a.e(15, y, 13, w=6.5)
        a.e(15, y, 13, w=3, c='#ffd66b')
        a.p('M27 4Q36 24 30 48', 'none', 3, '#b4701d')


BROWS = {'soft': 'M-24 -17Q-16 -22 -8 -18M8 -18Q16 -22 24 -17', 'angry': 'M-25 -21L-8 -14M25 -21L8 -14', 'worried': 'M-25 -14L-9 -21M25 -14L9 -21', 'raised': 'M-25 -16Q-16 -20 -8 -16M8 -22Q16 -30 25 -23'}
MOUTHS = {'smile': 'M-9 22Q0 30 9 22', 'flat': 'M-9 24H9', 'smirk': 'M-8 24Q4 28 11 20', 'worried': 'M-9 27Q-4 21 0 25T9 24', 'glum': 'M-9 27Q0 20 9 27'}


def mouth(a, kind):
    if kind in MOUTHS:
        a.p(MOUTHS[kind], 'none', 4.5)
    elif kind == 'grin':
        a.p('M-14 19Q0 23 14 19Q13 34 0 34Q-13 34 -14 19Z', '#7e1b20', 4.5)
        a.p('M-9 22Q0 25 9 22L8 26H-8Z', '#fffbe8')
    elif kind == 'oh':
        a.e(0, 25, 5, 6, '#7e1b20', 4)
    elif kind == 'teeth':
        a.p('M-12 20H12Q12 30 0 30Q-12 30 -12 20Z', '#fffbe8', 4.5)
        a.p('M0 20V30', 'none', 2.5)
    elif kind == 'fangs':
        a.p('M-13 20Q0 26 13 20Q11 31 0 31Q-11 31 -13 20Z', '#7e1b20', 4)
        a.p('M-9 22L-6 31L-3 23ZM9 22L6 31L3 23Z', '#ffffff', 2)
    elif kind == 'lips':
        a.p('M-10 23Q-5 18 0 21Q5 18 10 23Q0 32 -10 23Z', '#cf3a50', 3.5)


def mark(a, kind):
    if kind == 'freckles':
        a.p('M-27 11h.1M-21 14h.1M-25 18h.1M27 11h.1M21 14h.1M25 18h.1', 'none', 3.6, '#b8643a')
    elif kind == 'scar':
        a.p('M20 -24L30 16M20 -6L30 -8M23 6L32 4', 'none', 3.6, '#b5533f')
    elif kind == 'soot':
        a.p('M-32 10L-18 18M-32 18L-22 24M24 -22L34 -16', 'none', 6, '#5a4038', .6)
    elif kind == 'mole':
        a.e(-14, 24, 2.8, f=INK)
    elif kind == 'wrinkles':
        a.p('M-34 6L-28 8M-33 12L-27 11M34 6L28 8M33 12L27 11M-12 -28Q0 -31 12 -28', 'none', 3, '#a8603c', .8)
    elif kind == 'plaster':
        a.g('translate(22 12) rotate(-24)')
        a.rect(-13, -5.5, 26, 11, 5, '#fff0dc', 3.5)
        a.p('M-3 0h.1M3 0h.1', 'none', 3, '#b8643a')
        a.end()
    elif kind == 'tattoo':
        a.p('M24 8L36 2M25 15L37 12M24 22L34 22', 'none', 4.5, '#3f7a9c')
    elif kind == 'rings':
        for x in (-41, 41):
            a.e(x, 20, 5.5, w=8)
            a.e(x, 20, 5.5, w=3.4, c='#ffd257')
    elif kind == 'dots':
        a.p('M0 -25h.1', 'none', 7, '#d9304a')


def nose(a, kind, skin):
    shade = mix(skin, '#b5502f', .35)
    if kind == 'big':
        a.e(0, 10, 10.5, 9, shade, 4)
        a.e(-3, 7, 3, 2, '#fff', o=.7)
    elif kind == 'long':
        a.p('M-4 -2Q-11 14 -8 17Q0 22 8 17Q11 14 4 -2', shade, 4)
    elif kind == 'dot':
        a.p('M-4 12Q0 15 4 12', 'none', 4)
    elif kind == 'button':
        a.e(0, 10, 5.5, 4.5, shade, 3.5)


# ---------------------------------------------------------------- dress, on the canvas' own coordinates
def dress(a, kind, main, trim, skin):
    light, shade = mix(main, '#ffffff', .22), mix(main, '#1c1020', .22)
    broad = 12 if kind in ('armour', 'fur', 'strong') else 0
    if kind == 'cape':
        a.p('M14 172Q20 130 16 62Q58 84 84 128Q110 84 152 62Q148 130 154 172Z', a.lg(trim, mix(trim, '#000000', .35)), 5.5)
    body = f'M{22 - broad} 172Q{22 - broad} 128 {62 - broad * .5:g} 120H{106 + broad * .5:g}Q{146 + broad} 128 {146 + broad} 172Z'
    a.p(body, a.lg(light, shade), 5.5)
    a.g(clip=a.clip(body))
    if kind in ('apron', 'strong'):
        a.p('M56 116L60 172H108L112 116Q84 132 56 116Z', a.lg(mix(trim, '#ffffff', .2), trim), 5)
        a.p('M66 134V160', 'none', 4, mix(trim, '#ffffff', .5))
    elif kind == 'robe':
        a.p('M58 114L84 172L110 114Z', trim, 5)
        a.p('M58 114L84 172L110 114', 'none', 10)
        a.p('M58 114L84 172L110 114', 'none', 4, '#ffd66b')
    elif kind == 'coat':
        a.p('M66 114L84 172L102 114Z', '#fff5dc', 4.5)
        a.p('M66 116L52 140L76 156ZM102 116L116 140L92 156Z', light, 4.5)
        a.p('M84 134h.1M84 150h.1', 'none', 6.5, trim)
    elif kind == 'vest':
        a.p('M62 114Q84 130 106 114L98 172H70Z', '#fff5dc', 4.5)
        a.p('M84 128V172', 'none', 3.5, '#cdb48a')
        a.p('M66 118L70 172M102 118L98 172', 'none', 4, trim)
    elif kind == 'armour':
        a.p('M40 124Q84 150 128 124V172H40Z', a.lg('#f4f7fa', main), 5)
        a.p('M84 136V172', 'none', 4, shade)
        a.e(84, 152, 8, f=trim, w=4.5)
    elif kind == 'tunic':
        a.p('M64 114L84 142L104 114Z', skin, 4.5)
        a.p('M62 114L84 146L106 114', 'none', 10)
        a.p('M62 114L84 146L106 114', 'none', 4.5, trim)
    elif kind == 'stripes':
        for y in (134, 148, 162):
            a.p(f'M10 {y}Q84 {y + 12} 158 {y}', 'none', 7, trim)
    elif kind == 'shawl':
        a.p('M14 172Q20 122 62 112L84 150L106 112Q148 122 154 172L84 150Z', a.lg(mix(trim, '#ffffff', .2), trim), 5)
        a.p('M40 140l8 8M56 134l8 8M120 140l-8 8M104 134l-8 8', 'none', 4, mix(trim, '#ffffff', .5))
    elif kind == 'cape':
        a.p('M60 114L84 172L108 114Z', '#ffffff', 4.5)
        a.p('M70 126L84 132L98 126L96 142L84 136L72 142Z', '#d9304a', 4)
        a.e(84, 152, 6, f='#ffd257', w=3.5)
    elif kind == 'sport':
        a.p('M58 114Q84 148 110 114Z', skin, 5)
        a.p('M48 114L44 172M120 114L124 172', 'none', 6, trim)
    a.end()
    a.p(body, 'none', 5.5)
    if kind == 'armour':
        for m, x in ((1, 25), (-1, 143)):
            a.e(x, 142, 21, 20, a.lg('#f4f7fa', main), 5.5)
            a.p(f'M{x - 16} 148Q{x} 158 {x + 16} 148', 'none', 4, trim)
    if kind == 'fur':
        blob(a, [(40, 130, 14), (60, 124, 14), (84, 128, 15), (108, 124, 14), (128, 130, 14)], trim, 5)
    if kind == 'ruff':
        for k in range(7):
            a.e(42 + k * 14, 124 + 6 * math.sin(math.pi * k / 6), 12, 11, '#ffffff', 4)
        a.p('M84 142V170', 'none', 5, trim)


# ---------------------------------------------------------------- hats, on the head's own coordinates
def hat(a, kind, c, d):
    """c is its main colour, d the other one"""
    f = a.lg(mix(c, '#ffffff', .3), mix(c, '#1c1020', .1))
    if kind == 'bandana':
        a.p('M-42 -14L-58 -16Q-62 -4 -54 2L-40 -4Z', mix(c, '#000000', .2), 5)
        a.p('M-44 -10C-46 -40 -24 -54 0 -54C24 -54 46 -40 44 -10C26 -24 -26 -24 -44 -10Z', f, 5.5)
        a.p('M-18 -34h.1M4 -38h.1M24 -30h.1', 'none', 7, d)
    elif kind == 'chef':
        blob(a, [(-28, -56, 17), (-8, -68, 19), (16, -67, 19), (32, -54, 16), (0, -52, 22)], a.lg('#ffffff', '#dcd6cc'), 5)
        a.p('M-38 -20V-46Q0 -40 38 -46V-20Q0 -30 -38 -20Z', a.lg('#ffffff', '#e6dfd2'), 5)
        a.p('M-38 -24Q0 -34 38 -24', 'none', 5, d)
    elif kind == 'hood':
        a.p('M0 -66C-52 -62 -58 -16 -50 18Q-46 42 -34 44Q-42 0 -30 -18Q0 -36 30 -18Q42 0 34 44Q46 42 50 18C58 -16 52 -62 0 -66Z', f, 5.5)
        a.p('M-40 -24Q-34 -48 -10 -54', 'none', 5, mix(c, '#ffffff', .6))
    elif kind == 'wizard':
        a.p('M-34 -26Q-18 -60 6 -88Q12 -94 34 -80Q22 -74 20 -66Q30 -46 34 -26Z', f, 5.5)
        a.p('M-60 -18Q0 -46 60 -18Q58 -8 46 -10Q0 -28 -46 -10Q-58 -8 -60 -18Z', f, 5.5)
        a.p('M-32 -32Q0 -44 33 -32', 'none', 6, d)
        star(a, 4, -56, 9, d, 3)
    elif kind == 'beanie':
        a.p('M-42 -14Q-44 -58 0 -58Q44 -58 42 -14Z', f, 5.5)
        a.p('M-20 -52V-26M0 -56V-28M20 -52V-26', 'none', 4, mix(c, '#000000', .2))
        a.rect(-46, -28, 92, 17, 8, d, 5)
        a.e(0, -60, 9, f=d, w=5)
    elif kind == 'cap':
        a.p('M-42 -14Q-44 -54 0 -54Q44 -54 42 -14Z', f, 5.5)
        a.p('M-44 -18Q0 -36 44 -18Q62 -10 50 -4Q0 -22 -44 -10Z', mix(c, '#000000', .22), 5)
        a.p('M-28 -32Q-22 -44 -6 -46', 'none', 5, mix(c, '#ffffff', .6))
    elif kind == 'straw':
        a.p('M-32 -24Q-32 -60 0 -60Q32 -60 32 -24Z', a.lg('#ffe9a8', '#d9a444'), 5.5)
        a.p('M-66 -16Q0 -46 66 -16Q66 -6 50 -8Q0 -24 -50 -8Q-66 -6 -66 -16Z', a.lg('#ffe9a8', '#d9a444'), 5.5)
        a.p('M-32 -32Q0 -42 32 -32', 'none', 8, c)
    elif kind == 'scarf':
        a.p('M0 -54C-48 -54 -50 -14 -46 14Q-40 38 -10 44Q-34 30 -36 0Q-36 -20 0 -28Q36 -20 36 0Q34 30 10 44Q40 38 46 14C50 -14 48 -54 0 -54Z', f, 5.5)
        a.p('M-26 -34h.1M0 -41h.1M26 -34h.1M-41 0h.1M41 0h.1', 'none', 7, d)
    elif kind == 'helmet':
        a.p('M-44 -12Q-46 -56 0 -56Q46 -56 44 -12Z', a.lg('#f4f7fa', c), 5.5)
        a.rect(-48, -24, 96, 15, 6, d, 5)
        a.p('M-28 -32Q-22 -44 -8 -47', 'none', 5, '#fff')
    elif kind == 'horns':
        for m in (1, -1):
            a.g(f'scale({m} 1)')
            a.p('M34 -34Q62 -36 58 -68Q76 -40 56 -20Q46 -14 36 -18Z', '#fff5dc', 5)
            a.end()
        hat(a, 'helmet', c, d)
    elif kind == 'miner':
        a.p('M-42 -16Q-44 -56 0 -56Q44 -56 42 -16Z', f, 5.5)
        a.p('M-50 -18Q0 -32 50 -18', 'none', 14)
        a.p('M-50 -18Q0 -32 50 -18', 'none', 6, mix(c, '#000000', .2))
        a.e(0, -38, 12, f='#fff3a6', w=5)
    elif kind == 'goggles':
        a.p('M-42 -24Q0 -40 42 -24', 'none', 14)
        a.p('M-42 -24Q0 -40 42 -24', 'none', 6, c)
        for x in (-15, 15):
            a.e(x, -31, 13, f=d, w=5)
            a.p(f'M{x - 6} -32Q{x - 5} -38 {x} -39', 'none', 3.5, '#fff')
    elif kind == 'band':
        a.p('M-42 -16Q0 -34 42 -16L41 -28Q0 -46 -41 -28Z', f, 4.5)
    elif kind == 'flower':
        for t in range(5):
            a.e(30 + 9 * math.sin(t * 1.257), -34 - 9 * math.cos(t * 1.257), 7.5, f=c, w=4)
        a.e(30, -34, 6, f=d, w=3.5)
    elif kind == 'bow':
        for m in (1, -1):
            a.g(f'translate(0 -50) scale({m} 1)')
            a.p('M0 0Q10 -20 32 -18Q28 0 32 16Q10 16 0 0Z', f, 5)
            a.end()
        a.e(0, -50, 7, f=d, w=4.5)
    elif kind == 'crown':
        a.p('M-34 -30L-42 -66L-18 -52L0 -76L18 -52L42 -66L34 -30Q0 -42 -34 -30Z', a.lg(*BRASS), 5.5)
        for x, y in ((-20, -42), (0, -48), (20, -42)):
            a.e(x, y, 5, f=c, w=3)
    elif kind == 'tiara':
        a.p('M-34 -26Q-24 -40 -14 -38L0 -62L14 -38Q24 -40 34 -26Q0 -42 -34 -26Z', a.lg(*BRASS), 5)
        a.p('M0 -52L7 -43L0 -34L-7 -43Z', c, 3.5)
    elif kind == 'top':
        a.p('M-30 -26L-34 -76Q0 -84 34 -76L30 -26Z', f, 5.5)
        a.p('M-31 -36Q0 -44 31 -36', 'none', 9, d)
        a.p('M-52 -22Q0 -42 52 -22Q52 -12 40 -14Q0 -28 -40 -14Q-52 -12 -52 -22Z', f, 5.5)
        a.p('M-24 -46V-68', 'none', 5, mix(c, '#ffffff', .5))
    elif kind == 'feather':
        a.p('M30 -40Q62 -44 66 -82Q40 -80 26 -52Z', d, 5)
        a.p('M30 -44Q48 -58 58 -74', 'none', 3, mix(d, '#000000', .3))
        a.p('M-44 -14Q-50 -48 -6 -54Q46 -54 44 -14Q0 -32 -44 -14Z', f, 5.5)
        a.p('M-52 -12Q0 -38 52 -16', 'none', 13)
        a.p('M-52 -12Q0 -38 52 -16', 'none', 5.5, mix(c, '#000000', .2))
    elif kind == 'turban':
        a.p('M-46 -10Q-54 -58 0 -62Q54 -58 46 -10Q0 -30 -46 -10Z', f, 5.5)
        a.p('M-44 -22Q-10 -30 10 -60M-36 -40Q-14 -42 -6 -60M44 -22Q20 -28 4 -36', 'none', 4, mix(c, '#000000', .28))
        a.e(0, -38, 8, f=d, w=4.5)
    elif kind == 'monk':
        a.p('M-40 2Q-50 -44 0 -46Q50 -44 40 2Q38 -18 22 -24Q0 -28 -22 -24Q-38 -18 -40 2Z', f, 5)
        a.e(0, -38, 24, 10, d, 4.5)
    elif kind == 'santa':
        a.p('M-42 -22Q-40 -60 0 -64Q34 -68 52 -38L46 -26Z', f, 5.5)
        blob(a, [(-36, -20, 10), (-18, -26, 10), (0, -28, 11), (18, -26, 10), (36, -20, 10)], '#ffffff', 4.5)
        a.e(54, -30, 11, f='#ffffff', w=5)


def tool(a, part):
    """Held before the right shoulder."""
    if isinstance(part[0], str):
        put(a, part[0], part[1] if len(part) > 1 else 134, part[2] if len(part) > 2 else 132, part[3] if len(part) > 3 else 64, part[4] if len(part) > 4 else 0)
    else:
        a.g('translate(132 134)')
        part[0](a, *part[1:])
        a.end()


def portrait(skin='light', face='round', hair=('short', '#7a3d1d'), beard_=None, moustache_=None, eyes_='dot', brows='soft', mouth_='smile', nose_='dot',
             marks=(), wears=('tunic', '#6fa8dc', '#ffd66b'), hat_=None, tool_=None, big=1, low=0, turn=0):
    a = Art(168, 168)
    tone = SKINS.get(skin, skin)
    style, colour = hair
    a.g(f'translate(84 {88 + low}) scale({.98 * big:.3f})')
    if not (hat_ and hat_[0] in ('hood', 'scarf')):
        hair_behind(a, style, colour)
    a.end()
    dress(a, *wears, tone)
    a.g(f'translate(84 {88 + low}) scale({.98 * big:.3f})')
    w = FACES[face][0]
    for x in (-w, w):
        a.e(x, 6, 8, 9, tone, 4.5)
    line = face_line(face)
    a.p(line, a.lg(mix(tone, '#ffffff', .14), tone, mix(tone, '#a0522d', .16)), 5.5)
    a.g(f'translate({turn} 0)')
    for x in (-25, 25):
        a.e(x, 14, 7, 4.5, '#ee6a55', o=.4)
    for kind in marks:
        mark(a, kind)
    a.end()
    if beard_:
        beard(a, beard_[0], beard_[1])
    a.g(f'translate({turn} 0)')
    mouth(a, mouth_)
    if moustache_:
        moustache(a, *moustache_)
    nose(a, nose_, tone)
    eyes(a, eyes_, colour)
    if brows:
        a.p(BROWS[brows], 'none', 5, mix(colour, INK, .45) if style != 'bald' else INK)
    a.end()
    hair_front(a, style, colour, bool(hat_) and hat_[0] not in ('flower', 'bow', 'band', 'tiara', 'goggles'))
    if hat_:
        hat(a, *hat_)
    a.end()
    if tool_:
        tool(a, tool_)
    return a.text()
