"""The loading screen: the village at dusk, the logo on its board, the chains it hangs from, and the loading bar."""
from animals import UNICORNS, unicorn
from figures import CELL, DOWN, LEFT, RIGHT, body, weapon
from heads import head
from heroes import BODIES, HEADS
from kit import *
from output import picture, slices, CORNER, FOOT
from seasons import SEASONS
from town_buildings import armor_smith, castle, castle_flag, magic_shop, potion_shop, tavern, temple, weapon_smith
from trees import bush, trees

TOP_OF_BOARD = 196
TOP_CENTRE = (.5, 1)
NIGHT = '#012950'       # the game continues the sky in this colour on taller screens
CHAINS = (236, 844)

# the letters of the name as strokes round their middle: small letters reach from -33 to 33
LETTERS = {
    'K': (45, 'M-36 -80V33M36 -80L-30 -16M-8 -34L38 33'),
    'e': (38, 'M-26 2H27Q27 -33 0 -33Q-30 -33 -30 0Q-30 33 2 33Q18 33 26 22'),
    'p': (38, 'M-27 -33V70M-27 0Q-27 -33 2 -33Q30 -33 30 0Q30 33 2 33Q-27 33 -27 0'),
    'v': (35, 'M-29 -33L0 33L29 -33'),
    'a': (38, 'M27 -33V33M27 0Q27 -33 -2 -33Q-30 -33 -30 0Q-30 33 -2 33Q27 33 27 0'),
    'l': (12, 'M0 -80V33'),
}


# ------------------------------------------------------------------ logo
def board(a):
    """the wooden board with a tower of the keep at each end"""
    top, foot = TOP_OF_BOARD, TOP_OF_BOARD + 262
    a.p('M70 %dQ500 %d 930 %dL944 %dQ500 %d 56 %dZ' % (top, top - 30, top, foot, foot + 36, foot), a.lg('#c98a4b', '#a5683a', '#74441f'), 12)
    a.g(clip=a.clip('M70 %dQ500 %d 930 %dL944 %dQ500 %d 56 %dZ' % (top, top - 30, top, foot, foot + 36, foot)))
    for i in (1, 2, 3):
        y = top + i * 66
        a.p('M40 %dQ500 %d 960 %d' % (y, y - 26 + i * 14, y), 'none', 6, WOODD, .65)
    for i in range(26):
        x, y = a.r.uniform(70, 900), a.r.uniform(top, foot)
        a.p('M%s %sh%s' % (n(x), n(y), n(a.r.uniform(30, 90))), 'none', 4, '#e6b077' if i % 2 else '#6b3f1e', .35)
    a.p('M40 %dQ500 %d 960 %d' % (top + 12, top - 17, top + 12), 'none', 10, '#f0c48c', .8)
    a.end()
    for x in CHAINS:
        x -= 40
        a.e(x, top + 14, 19, f='#8f9aa6', w=9)
        a.e(x, top + 14, 7, f=INK)
    for m in (1, -1):
        a.g('translate(500 0) scale(%d 1)' % m)
        stones(a, 'M380 %dV%dH480V%dZ' % (foot + 34, top + 10, foot + 34), 380, 480, top + 10, foot + 34, cols=('#e9dfd2', '#9a8f86') if m < 0 else ('#b9aea3', '#857a72'), h=34, w0=34, w1=58, outline=11, w=4)
        a.p('M368 %dV%dH394V%dH417V%dH443V%dH466V%dH492V%dZ' % (top + 22, top - 36, top - 14, top - 36, top - 14, top - 36, top + 22), a.lg('#f6eee2', '#a99e93'), 11)
        a.p('M414 %dV%dQ414 %d 430 %dQ446 %d 446 %dV%dZ' % (top + 96, top + 72, top + 52, top + 52, top + 52, top + 72, top + 96), '#ffdf7a', 8)
        a.p('M400 %dH460V%dL430 %dL400 %dZ' % (top + 128, top + 216, top + 190, top + 216), a.lg('#ef6d59', '#a92f38'), 8)
        a.end()
    return (top + foot) / 2


def gold_strokes(a, d):
    a.p(d, 'none', 50)
    a.g('translate(0 7)')
    a.p(d, 'none', 50)
    a.p(d, 'none', 28, '#b5661a')
    a.end()
    a.p(d, 'none', 29, '#ffc53d')
    a.g('translate(-2 -5)')
    a.p(d, 'none', 12, '#fff0a8')
    a.end()


def logo():
    a = Art(1000, 560, 3)
    middle = board(a)
    wide = sum(2 * LETTERS[letter][0] for letter in 'Keepvale') + 7 * 17
    x = 500 - wide / 2 * 1.05
    for letter in 'Keepvale':
        half, strokes = LETTERS[letter]
        x += half * 1.05
        bend = ((x - 500) / 400) ** 2
        a.g('translate(%s %s) rotate(%s) scale(1.05)' % (n(x), n(middle + 30 - 18 * (1 - bend)), n((x - 500) / 90)))
        gold_strokes(a, strokes)
        a.end()
        x += (half + 17) * 1.05
    crest(a, 500, TOP_OF_BOARD - 22)
    return a.text()


def crest(a, x, y):
    """sword behind a shield that shows the keep in its vale"""
    a.g('translate(%d %d)' % (x, y))
    for m in (1, -1):
        a.g('scale(%d 1) rotate(56) scale(1.35)' % m)
        a.p('M-9 -20L-10 -118L0 -138L10 -118L9 -20Z', a.lg('#ffffff', '#93a9bb', a=(0, 0, 1, 0)), 8)
        a.p('M-24 -24H24V-12H-24Z', GOLD, 7)
        a.end()
    d = 'M-58 -62Q0 -84 58 -62V0Q56 54 0 78Q-56 54 -58 0Z'
    a.p(d, a.lg('#7fc4ee', '#3f7fc0'), 12)
    a.g(clip=a.clip(d))
    a.p('M-70 20Q-30 -8 4 18Q36 0 70 18V90H-70Z', '#8cc152', 6)
    a.p('M-20 24V-26H-26V-44H-12V-34H-6V-44H6V-34H12V-44H26V-26H20V24Z', a.lg('#fffaf0', '#b9aea3', a=(0, 0, 1, 0)), 6)
    a.p('M-8 24V4Q0 -8 8 4V24Z', INK)
    a.end()
    a.p(d, 'none', 12)
    a.p(d, 'none', 5, GOLD)
    a.end()


def chinese_logo(name, font):
    a = Art(1000, 560, 3)
    middle = board(a)
    mark = '<text x="%d" y="%d" font-family="%s" font-weight="700" font-size="166" text-anchor="middle" letter-spacing="2" fill="%s" stroke="%s" stroke-width="%d" stroke-linejoin="round">%s</text>'
    for dy, fill, line_, width in ((8, INK, INK, 34), (0, INK, INK, 34), (8, '#b5661a', '#b5661a', 9), (0, '#ffc53d', '#ffc53d', 7), (-4, '#ffdf7a', 'none', 0)):
        a.add(mark % (500, middle + 76 + dy, font, fill, line_, width, name))
    crest(a, 500, TOP_OF_BOARD - 22)
    return a.text()


def chains():
    a = Art(1080, 240)
    for x in CHAINS:
        for i in range(7):
            y = -6 + i * 33
            if i % 2:
                a.p('M%d %dv30' % (x, y), 'none', 20)
                a.p('M%d %dv30' % (x, y), 'none', 9, '#a9b6c2')
                a.p('M%d %dv24' % (x - 2, y + 2), 'none', 3, '#eef4f8')
            else:
                a.rect(x - 14, y - 6, 28, 44, 14, 'none', 19)
                a.rect(x - 14, y - 6, 28, 44, 14, 'none', 8.5, '#8f9dab')
                a.p('M%d %dv18' % (x - 15, y + 5), 'none', 3, '#eef4f8')
    return a.text()


# ------------------------------------------------------------------ the village
def place(a, svg, x, foot, scale, mirrored=False):
    """a finished picture, standing with its middle on the point"""
    w, h = (float(v) for v in re.search(r'width="(\d+)" height="(\d+)"', svg).groups())
    embed(a, svg, 'translate(%s %s) scale(%s %s) translate(%s %s)' % (n(x), n(foot), n2(-scale if mirrored else scale), n2(scale), n(-w / 2), n(-h)))


def hero(kind, look, carried, direction, step=0):
    a = Art(CELL, CELL)
    parts = [lambda: body(a, direction, step, BODIES[kind]), lambda: head(a, direction, look)]
    carry = lambda: weapon(a, direction, step, carried)
    for part in parts + [carry] if direction in (DOWN, LEFT) else [carry] + parts:
        part()
    return a


def glow_at(a, x, y, r, colour='#ffd37a', strength=.5):
    a.e(x, y, r, f=a.rg(colour, colour, colour, c=(.5, .5, .5), op=(strength, strength * .35, 0)))


def shade(a, top, colour, strength):
    """darkness that thickens from top downwards"""
    name = a._id('g')
    a.defs.append('<linearGradient id="%s" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="%s" stop-opacity="0"/>'
                  '<stop offset="%s" stop-color="%s" stop-opacity="%s"/></linearGradient>' % (name, colour, .3 if strength < .5 else 1, colour, strength))
    a.p('M0 %dH1080V1920H0Z' % top, 'url(#%s)' % name)


def village():
    a = Art(1080, 1920, 5)
    a.rect(0, 0, 1080, 1920, 0, a.lg(NIGHT, NIGHT, '#0c4373', '#3d6fa8', '#c78fa8', '#f6b98a', '#f6b98a', '#f6b98a', '#f6b98a', a=(0, 0, 0, 1)))
    for i in range(90):
        x, y = a.r.uniform(10, 1070), a.r.uniform(40, 700)
        a.e(x, y, a.r.uniform(1.2, 3.4), f='#fff6d8', o=round(a.r.uniform(.3, .95) * (1 - y / 900), 2))
    glow_at(a, 850, 660, 190, '#fff3c8', .55)
    a.e(850, 660, 74, f=a.lg('#fffdf0', '#ffe9b0', '#f0c888', a=(0, 0, .8, 1)))
    for x, y, r in ((826, 640, 13), (872, 684, 17), (868, 630, 8)):
        a.e(x, y, r, f='#e9c58c', o=.6)
    for x, y, k in ((170, 690, 1), (620, 620, .7), (960, 800, .8)):
        a.p('M%s %sq10 -34 46 -26q14 -34 54 -20q36 -10 44 22q34 0 34 24z' % (n(x - 90 * k), n(y)), '#ffd9c4', o=.5)
    # hills behind one another
    for d, light, dark in (('M0 960Q130 800 270 880Q420 740 580 860Q760 760 880 850Q1000 800 1080 870V1300H0Z', '#5d7fae', '#4a6a96'),
                           ('M0 1040Q160 920 330 990Q540 860 740 980Q930 900 1080 1000V1400H0Z', '#4f8a7e', '#3f7468')):
        a.p(d, a.lg(light, dark))
    a.p('M0 1130Q240 1010 540 1030Q840 1010 1080 1120V1920H0Z', a.lg('#6fae5a', '#4f8f50', '#2f6248'), 0)
    green = [svg for svg in trees('summer')]
    for i, x in enumerate(range(-10, 1120, 74)):
        place(a, green[(i * 2 + i // 3) % 4], x + a.r.uniform(-14, 14), 1080 + abs(x - 540) * .08 + a.r.uniform(-12, 12), .74)
    # the castle over the village, and the path down from it
    a.p('M484 1076Q480 1160 560 1220Q680 1300 560 1400Q430 1500 380 1680L340 1930H800L760 1690Q700 1520 690 1430Q760 1290 640 1200Q600 1150 604 1076Z', a.lg('#d9b684', '#c39a66', '#8f6f54'))
    a.p('M484 1076Q480 1160 560 1220Q680 1300 560 1400Q430 1500 380 1680L340 1930M604 1076Q600 1150 640 1200Q760 1290 690 1430Q700 1520 760 1690L800 1930', 'none', 9, '#8fae5c', .8)
    place(a, castle().text(), 544, 1096, 1.56)
    place(a, castle_flag()[0], 544, 1096 + 15, 1.56)
    for building, x, foot, scale in ((temple, 130, 1180, .82), (weapon_smith, 950, 1186, .82), (magic_shop, 262, 1326, 1.04), (tavern, 850, 1332, 1.04), (potion_shop, 118, 1490, 1.14), (armor_smith, 966, 1500, 1.14)):
        place(a, building().text(), x, foot, scale)
    for x, foot, scale, kind in ((20, 1326, 1, 0), (1058, 1330, 1, 1), (372, 1180, .7, 3), (716, 1186, .7, 0)):
        place(a, green[kind], x, foot, scale)
    for x, foot, scale in ((262, 1500, 1), (800, 1512, 1), (60, 1640, 1.3), (1030, 1650, 1.3), (404, 1340, .8)):
        place(a, bush(SEASONS['summer']), x, foot, scale)
    # dusk lies over everything, the lit windows shine through it
    shade(a, 560, '#0a2a6a', .3)
    for x, y, r in ((544, 980, 150), (544, 1050, 110), (200, 1280, 80), (318, 1280, 80), (784, 1280, 90), (912, 1280, 90), (56, 1440, 90), (178, 1440, 90), (966, 1440, 130), (950, 1150, 90), (130, 1140, 80)):
        glow_at(a, x, y, r)
    # who is setting out
    for kind, heads, number, carried, direction, x, foot, scale in (
            ('human_male_mage', 'human_male_head', 0, 'wand1', DOWN, 300, 1600, 2.1), ('elf_female_archer', 'elf_female_head', 0, 'bow', DOWN, 640, 1600, 2.1),
            ('dwarf_male_melee', 'dwarf_male_head', 0, 'axe', DOWN, 190, 1776, 2.7), ('human_female_melee', 'human_female_head', 0, 'sword', DOWN, 470, 1782, 2.8)):
        man = hero(kind, HEADS[heads][number], carried, direction)
        place(a, man.text(), x, foot, scale)
    place(a, unicorn(UNICORNS['unicorn'], mood='glad'), 810, 1796, 2)
    for x, y in ((110, 1540), (420, 1480), (650, 1500), (930, 1590), (340, 1240), (700, 1260), (560, 1640), (1010, 1380)):
        glow_at(a, x, y, 22, '#fffbb0', .9)
        a.e(x, y, 4, f='#fffde0')
    shade(a, 1690, '#04183a', .85)
    return a.text()


# ------------------------------------------------------------------ the bar
def bar_frame():
    a = Art(96, 48)
    a.rect(2.5, 2.5, 91, 43, 15, a.lg('#e0a35c', '#8a5428'), 5)
    a.rect(8, 8, 80, 32, 9, '#2b1a20')
    a.p('M12 6H84', 'none', 2.4, '#ffe0ac', .8)
    return a.text()


def bar_fill():
    a = Art(32, 32)
    a.rect(0, 0, 32, 32, 0, a.lg('#fff08a', '#ffc53d', '#e8912a'))
    a.rect(0, 4, 32, 6, 0, '#ffffff', o=.5)
    return a.text()


def draw():
    folder = 'GFX/Loading/'
    picture(folder + 'Splash_1080x1920_keepvale_1', village(), FOOT)
    picture(folder + 'Splash_1080x240_keepvale_chain', chains(), TOP_CENTRE)
    picture(folder + 'Logo_splash', logo(), TOP_CENTRE)
    picture(folder + 'Logo_splash_zh_simplified', chinese_logo('守谷小镇', 'Noto Sans CJK SC'), TOP_CENTRE)
    picture(folder + 'Logo_splash_zh_traditional', chinese_logo('守谷小鎮', 'Noto Sans CJK TC'), TOP_CENTRE)
    slices(folder + 'loadbar_outer', bar_frame(), (24, 48, 24), (48,))
    picture(folder + 'loadbar_fill', bar_fill(), CORNER)
    white = Art(32, 32)
    white.rect(0, 0, 32, 32, 0, '#ffffff')
    picture(folder + 'fill32x32', white.text(), CORNER)
