"""What the buildings share: their canvas, plain walls, thatch, and snow on the ledges."""
from kit import *
from output import picture, FOOT

WALL = 'M40 176L40 296Q150 312 262 296L262 176Z'
PLINTH = 'M40 268L40 296Q150 312 262 296L262 268Q150 283 40 268Z'
EAVE = 'M20 170V208Q150 224 282 208V170Z'


class Building(Art):
    """300 wide; it stands on the middle of its lower edge, its walls end at about 300. Anything drawn can lie under snow."""

    def __init__(self, winter=False, seed=1):
        super().__init__(300, 324, seed)
        self.winter = winter

    def snow(self, *points, depth=13):
        """in winter, a lumpy white cap along these points (left to right)"""
        if not self.winter:
            return
        d = 'M' + 'L'.join('%s %s' % (n(x), n(y)) for x, y in points)
        drips = []
        for (x0, y0), (x1, y1) in zip(points, points[1:]):
            steps = max(1, round(math.hypot(x1 - x0, y1 - y0) / 17))
            for i in range(steps):
                t = (i + self.r.uniform(.3, .7)) / steps
                drips.append('M%s %sv%s' % (n(x0 + (x1 - x0) * t), n(y0 + (y1 - y0) * t), n(depth * self.r.uniform(.3, .85))))
        drips = ''.join(drips)
        self.p(d, 'none', depth + 11)
        self.p(drips, 'none', depth * .9 + 10)
        self.p(drips, 'none', depth * .9, '#dfecf4')
        self.p(d, 'none', depth, '#ffffff')


def starpath(cx, cy, r, k=.48, rot=-90, m=5):
    q = []
    for i in range(2 * m):
        t = math.radians(rot + i * 180 / m)
        R = r if i % 2 == 0 else r * k
        q.append('%s %s' % (n(cx + R * math.cos(t)), n(cy + R * math.sin(t))))
    return 'M' + 'L'.join(q) + 'Z'


def house(a, plinth=True, cols=('#fff0d0', '#f6d39d', '#d8a870')):
    wall(a, WALL, cols, EAVE)
    if plinth:
        stones(a, PLINTH, 40, 262, 268, 300, h=34, w0=26, w1=40, outline=5.5, sag=14)


def thatch(a, d, x0, x1, y0, y1, cols=('#ffe08a', '#b07a2c'), cx=150, top=60):
    """straw: strands that fan out from the top"""
    li, da = cols
    a.p(d, a.lg(li, mix(li, da, .45), da, a=(0, 0, 1, .5)))
    a.g(clip=a.clip(d))
    dk, lt = [], []
    for ring, (f0, f1) in enumerate(((.1, .42), (.4, .72), (.7, 1.05))):
        for i in range(26):
            u = (i + a.r.random() * .7) / 25.5 * 2 - 1
            q0 = f0 + a.r.uniform(0, .1)
            q1 = f1 - a.r.uniform(0, .12)
            X = lambda q: cx + u * (x1 - x0) / 2 * (.12 + .95 * q)
            Y = lambda q: top + (y1 - top) * q + 12 * (1 - u * u) * q
            (dk if i % 2 else lt).append('M%s %sL%s %s' % (n(X(q0)), n(Y(q0)), n(X(q1)), n(Y(q1))))
    a.p(''.join(dk), 'none', 3, '#8f5f1f', .65)
    a.p(''.join(lt), 'none', 3.5, '#fff0b5', .55)
    a.end()
    a.p(d, 'none', 7)


def building_pictures(name, building):
    """the building as it is, and under snow"""
    picture(f'GFX/Buildings/common/objects_buildings_{name}', building(False).text(), FOOT)
    picture(f'GFX/Buildings/winter/objects_buildings_{name}_snow', building(True).text(), FOOT)
