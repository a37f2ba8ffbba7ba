"""The two goblins who live off chests: walking, pushing one, picking its lock and watching what comes out."""
import math

from interface_parts import *
from output import sheet, FOOT

SIZE, GROUND = 200, 172
# skin, shirt, and what tells them apart
GOBLINS = ((('#8fd05c', '#4c9440'), '#c9564a', 'bandana'), (('#b5c95a', '#6f8a35'), '#5f7fb5', 'cap'))


def limb(a, x0, y0, x1, y1, colour, w=12):
    d = f'M{n(x0)} {n(y0)}L{n(x1)} {n(y1)}'
    a.p(d, 'none', w + 9)
    a.p(d, 'none', w, colour)


def arm(a, x, y, angle, length, skin, shirt, open_hand=False):
    """A short sleeve, and a hand with three fingers."""
    t = math.radians(angle)
    hx, hy = x + length * math.sin(t), y + length * math.cos(t)
    limb(a, x, y, hx, hy, skin)
    limb(a, x, y, (2 * x + hx) / 3, (2 * y + hy) / 3, shirt, 14)
    a.e(hx, hy, 9, f=skin, w=4.5)
    for k in (-1, 0, 1):
        along, across = (3, 7 * k) if open_hand else (6 - abs(k), 5 * k)
        fx, fy = hx + along * math.sin(t) + across * math.cos(t), hy + along * math.cos(t) - across * math.sin(t)
        a.e(fx, fy, 4.2, f=skin, w=3)
    a.e(hx, hy, 6.5, f=skin)
    return hx, hy


def turned_head(a, s, skin, w=4.5):
    """Looks at what he does, to the right."""
    k = w / s
    a.g(f'scale({s})')
    a.p('M28 -24C38 -44 54 -54 72 -52C68 -36 56 -20 38 -10Z', skin[1], k)
    a.p('M-30 -16C-52 -40 -78 -44 -98 -38C-92 -16 -70 12 -32 16Z', a.lg(*skin), k)
    a.p('M-40 -8C-54 -24 -70 -30 -84 -30C-76 -14 -60 0 -40 6Z', '#e58f7a')
    a.p('M0 -46C-34 -46 -50 -26 -50 0C-50 28 -28 44 0 44C28 44 50 28 50 0C50 -26 34 -46 0 -46Z', a.lg(*skin, a=(0, 0, .8, 1)), k)
    for x, rx in ((8, 12), (35, 8)):
        a.e(x, -2, rx, 13, '#ffe14d', k * .7)
        a.e(x + rx * .45, 1, 4.2, 7, INK)
    a.p('M-8 -20L18 -11M46 -18L32 -11', 'none', k * 1.1)
    a.p('M24 6Q44 8 36 19Q28 23 22 16', skin[1], k * .7)
    a.p('M2 24Q18 36 36 27', 'none', k * .75)
    a.p('M10 28l3 -10l6 13z', '#fffbe8', k * .5)
    a.end()


def headwear(a, kind):
    if kind == 'bandana':
        a.p('M-30 -8Q-30 -40 0 -40Q30 -40 30 -8Q0 -22 -30 -8Z', a.lg('#8a63d8', '#5d3aa8'), 4.5)
        a.p('M-30 -10L-46 -16L-42 0Z', '#5d3aa8', 4.5)
        a.p('M-12 -28h.1M6 -30h.1M18 -20h.1', 'none', 5, '#fff5dc')
    else:
        a.p('M-30 -12Q-28 -42 2 -42Q30 -40 30 -12Z', a.lg('#d79c60', '#8a5428'), 4.5)
        a.p('M-30 -14Q4 -26 46 -10Q44 -2 32 -6Q4 -16 -28 -6Z', '#6b3d1c', 4.5)


def goblin(who, legs=(0, 0), arms=(20, -20), lean=0, seated=False, look=0, tool=False, asleep=False, reach=0):
    """legs and arms swing by degrees, forward is to the right; look turns the head up; reach moves him on from his place, towards what he pushes"""
    skin, shirt, worn = GOBLINS[who]
    a = Art(SIZE + 2 * reach, SIZE)
    a.g(f'translate({12 + 2 * reach} 20)')
    a.e(86, GROUND, 44, 7, '#000', o=.2)
    low = 18 if seated else 0
    hip = 140 + low
    for side, angle in ((0, legs[0]), (1, legs[1])):
        x = 78 + side * 16
        if seated:
            limb(a, x, hip, x + 30, hip + 2 + side * 4, '#6b4a2f', 13)
            a.e(x + 38, hip - 3 + side * 4, 9, 12, '#4f2b13', 5)
        else:
            t = math.radians(angle)
            fx, fy = x + 24 * math.sin(t), hip + 22 * math.cos(t)
            limb(a, x, hip, fx, fy, '#6b4a2f', 13)
            a.e(fx + 5, fy + 3, 13, 8, '#4f2b13', 5)
    a.g(f'rotate({lean} 86 {hip})')
    a.g(f'translate(0 {low})')
    works = reach or tool
    arm(a, 76, 110, arms[0], 34, skin[1], mix(shirt, '#000000', .2), reach)
    a.p('M62 104Q86 92 110 104L114 144Q86 154 58 144Z', a.lg(mix(shirt, '#ffffff', .25), shirt), 5)
    a.p('M58 134Q86 144 114 134', 'none', 10)
    a.p('M58 134Q86 144 114 134', 'none', 4.5, '#e8c48f')
    a.g(f'translate(90 74) rotate({-look})')
    if works:
        turned_head(a, .68, skin)
    else:
        goblin_head(a, 0, 0, .68, skin, w=4.5, asleep=asleep)
    headwear(a, worn)
    a.end()
    hx, hy = 98 + 34 * math.sin(math.radians(arms[1])), 112 + 34 * math.cos(math.radians(arms[1]))
    if tool:
        a.p(f'M{n(hx)} {n(hy)}l24 -5l3 6', 'none', 9)
        a.p(f'M{n(hx)} {n(hy)}l24 -5l3 6', 'none', 3.5, '#dfe4ea')
    arm(a, 98, 112, arms[1], 34, skin[0], shirt, reach)
    a.end(3)
    return a.text()


def both(poses):
    """the same poses of the one and then of the other"""
    return [goblin(who, **pose) for who in (0, 1) for pose in poses]


def draw():
    folder = 'GFX/ChestGoblin/sprite_sheet_Truhenkobold_'
    steps = (28, 0, -28, 0)
    sheet(folder + 'walk', both([dict(legs=(s, -s), arms=(-s, s), lean=2) for s in steps]), FOOT)
    sheet(folder + 'push', both([dict(legs=(s - 14, -s - 14), arms=(104, 74), lean=14, reach=34) for s in steps]), FOOT)
    sheet(folder + 'sit', both([dict(seated=True, arms=(30, 40)), dict(seated=True, arms=(60, 84), tool=True, lean=5), dict(seated=True, arms=(60, 72), tool=True, lean=8),
                                dict(seated=True, arms=(20, 30), look=16), dict(seated=True, arms=(10, 20), look=-8, asleep=True)]), FOOT)
    sheet(folder + 'look', both([dict(arms=(10, 14)), dict(arms=(-120, 118), look=20)]), FOOT)
