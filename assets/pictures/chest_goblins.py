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
    t = math.radians(arms[0])
    limb(a, 74, 110, 74 + 32 * math.sin(t), 110 + 32 * math.cos(t), skin[1])
    a.p('M62 104Q86 92 110 104L114 144Q86 154 58 144Z', a.lg(mix(shirt, '#ffffff', .25), shirt), 5)
    a.p('M58 134Q86 144 114 134', 'none', 10)
    a.p('M58 134Q86 144 114 134', 'none', 4.5, '#e8c48f')
    a.g(f'translate(90 74) rotate({-look})')
    goblin_head(a, 0, 0, .68, skin, w=4.5, asleep=asleep)
    headwear(a, worn)
    a.end()
    t = math.radians(arms[1])
    hx, hy = 98 + 34 * math.sin(t), 112 + 34 * math.cos(t)
    limb(a, 98, 112, hx, hy, skin[0])
    a.e(hx, hy, 9, f=skin[0], w=4.5)
    if tool:
        a.p(f'M{n(hx)} {n(hy)}l22 -4l3 5', 'none', 9)
        a.p(f'M{n(hx)} {n(hy)}l22 -4l3 5', 'none', 3.5, '#dfe4ea')
    a.end(3)
    return a.text()


def both(poses):
    """the same poses of the one and then of the other"""
    return [goblin(who, **pose) for who in (0, 1) for pose in poses]


def draw():
    folder = 'GFX/ChestGoblin/sprite_sheet_Truhenkobold_'
    steps = (28, 0, -28, 0)
    sheet(folder + 'walk', both([dict(legs=(s, -s), arms=(-s, s), lean=2) for s in steps]), FOOT)
    sheet(folder + 'push', both([dict(legs=(s - 14, -s - 14), arms=(74, 82), lean=14, reach=34) for s in steps]), FOOT)
    sheet(folder + 'sit', both([dict(seated=True, arms=(30, 40)), dict(seated=True, arms=(60, 84), tool=True, lean=5), dict(seated=True, arms=(60, 72), tool=True, lean=8),
                                dict(seated=True, arms=(20, 30), look=16), dict(seated=True, arms=(10, 20), look=-8, asleep=True)]), FOOT)
    sheet(folder + 'look', both([dict(arms=(10, 14)), dict(arms=(-120, 118), look=20)]), FOOT)
