"""The ground of the village in eight stripes, the river under it, the bridge over it and the town wall, in each season.

Tiles are counted from the lower left corner, as on the map; the pictures' own heights run downwards."""
from kit import *
from output import picture, CORNER
from seasons import SEASONS
from trees import trees, bush, rocks, circle

TILE = 112
COLUMNS, ROWS = 15, 38
WIDTH, HEIGHT = COLUMNS * TILE, ROWS * TILE
STRIPES, STRIPE = 8, HEIGHT // 8
OVERLAP = 2         # each stripe reaches so far over the one below, or a hairline shows between them
RIVER_ROW = 19
MAIN_STREET = 7
VERGE = 17          # grass inside the path's own tiles


def area(column, row, columns, rows):
    """x, y, width and height of some tiles in the picture"""
    return column * TILE, (ROWS - row - rows) * TILE, columns * TILE, rows * TILE


FIELD = area(1, 6, 13, 13)
STREETS = [FIELD, area(-1, 3, 17, 1), area(MAIN_STREET, 3, 1, 4), area(MAIN_STREET, 18, 1, 4), area(2, 21, 11, 1)] + [
    (x + 52, y + 64, w - 104, 130) for x, y, w, h in (area(column, 21, 2, 2) for column in (2, 5, 8, 11))]
PLOTS = [area(column, row, 2, 2) for row in (7, 10, 13, 16) for column in (2, 5, 8, 11)]
RIVER_TOP, RIVER_BOTTOM = HEIGHT - RIVER_ROW * TILE - 208, HEIGHT - RIVER_ROW * TILE - 24


def wobble(dice, x, y, w, h, radius, unevenness, step=26):
    """rounded rectangle with an uneven edge"""
    points = []
    corner = radius * .3

    def put(px, py, nx, ny):
        q = dice.uniform(-unevenness, unevenness)
        points.append((px + nx * q, py + ny * q))

    def side(x0, y0, x1, y1, nx, ny):
        steps = max(1, int(math.hypot(x1 - x0, y1 - y0) / step))
        for i in range(steps + 1):
            put(x0 + (x1 - x0) * i / steps, y0 + (y1 - y0) * i / steps, nx, ny)

    side(x + radius, y, x + w - radius, y, 0, 1)
    put(x + w - corner, y + corner, .7, -.7)
    side(x + w, y + radius, x + w, y + h - radius, 1, 0)
    put(x + w - corner, y + h - corner, .7, .7)
    side(x + w - radius, y + h, x + radius, y + h, 0, 1)
    put(x + corner, y + h - corner, -.7, .7)
    side(x, y + h - radius, x, y + radius, 1, 0)
    put(x + corner, y + corner, -.7, -.7)
    return closed(points)


def ellipse(x, y, rx, ry):
    return 'M%s %sa%s %s 0 1 0 %s 0a%s %s 0 1 0 -%s 0' % tuple(n(v) for v in (x - rx, y, rx, ry, 2 * rx, rx, ry, 2 * rx))


def inside(x, y, box, margin):
    return box[0] - margin < x < box[0] + box[2] + margin and box[1] - margin < y < box[1] + box[3] + margin


def on_grass(x, y, margin):
    if RIVER_TOP - 30 - margin < y < RIVER_BOTTOM + 14 + margin:
        return False
    if any(inside(x, y, plot, VERGE - margin) for plot in PLOTS):
        return True
    return not any(inside(x, y, street, margin - VERGE) for street in STREETS)


def bank(dice_seed, y):
    """one edge of the river, from left to right"""
    dice = random.Random(dice_seed)
    return [(x, y + dice.uniform(-7, 7)) for x in range(-60, WIDTH + 121, 60)]


def curve(points):
    middles = [((p[0] + q[0]) / 2, (p[1] + q[1]) / 2) for p, q in zip(points, points[1:])]
    return '%s %s' % (n(middles[0][0]), n(middles[0][1])) + ''.join(
        'Q%s %s %s %s' % (n(p[0]), n(p[1]), n(m[0]), n(m[1])) for p, m in zip(points[1:], middles[1:]))


FAR_BANK, NEAR_BANK = bank(3, RIVER_TOP), bank(8, RIVER_BOTTOM)


class Ground:
    """Everything that lies on the ground, in layers from below. The whole map is laid out once; each stripe then takes
    what touches it, so that the stripes join without a seam."""

    def __init__(self, season_name):
        self.season = SEASONS[season_name]
        self.layers = []
        self.dice = random.Random(7)
        self.streets()
        self.plots()
        self.grass()
        self.plants(season_name)

    def layer(self, pieces, fill, width=0, colour=INK, opacity=1):
        """pieces: (top, bottom, path)"""
        self.layers.append((pieces, fill, width, colour, opacity))

    def shapes(self, boxes, radius, fill, inset):
        pieces = [(y - 40, y + h + 40, wobble(self.dice, x + inset, y + inset, w - 2 * inset, h - 2 * inset, min(radius, min(w, h) * .27), 4)) for x, y, w, h in boxes]
        self.layer(pieces, 'none', 22, self.season['rim'], .35)
        self.layer(pieces, 'none', 8, self.season['rim'])
        self.layer(pieces, fill)

    def streets(self):
        season, dice = self.season, self.dice
        self.shapes(STREETS, 40, season['sand'], VERGE)
        light, dark, pebbles, pebble_tops = [], [], [], []
        for _ in range(9000):
            x, y, wide = dice.uniform(0, WIDTH), dice.uniform(0, HEIGHT), dice.uniform(12, 34)
            kind, pebble = dice.random(), dice.uniform(2, 6.5)
            if on_grass(x, y, -16) or RIVER_TOP - 40 < y < RIVER_BOTTOM + 20:
                continue
            if kind < .3 and not on_grass(x, y, -40):
                (light if kind < .2 else dark).append((y - 20, y + 20, ellipse(x, y, wide, wide * .4)))
            elif kind > .62:
                pebbles.append((y - 9, y + 9, ellipse(x, y + 1.2, pebble, pebble * .7)))
                pebble_tops.append((y - 9, y + 9, ellipse(x - pebble * .12, y, pebble * .9, pebble * .6)))
        self.layer(light, season['sand_light'], opacity=.42)
        self.layer(dark, season['sand_dark'], opacity=.18)
        self.layer(pebbles, season['pebble_dark'], opacity=.55)
        self.layer(pebble_tops, season['pebble'], opacity=.95)

    def plots(self):
        self.shapes(PLOTS, 50, self.season['grass'], -VERGE)

    def grass(self):
        season, dice = self.season, self.dice
        light, dark, blades, tufts = [], [], [], []
        for i in range(2000):
            x, y, rx = dice.uniform(0, WIDTH), dice.uniform(0, HEIGHT), dice.uniform(14, 46)
            ry = rx * dice.uniform(.45, .7)
            if on_grass(x, y, rx + 6):
                (light if i % 2 else dark).append((y - ry, y + ry, ellipse(x, y, rx, ry)))
        for _ in range(5600):
            x, y, k = dice.uniform(0, WIDTH), dice.uniform(0, HEIGHT), dice.uniform(.7, 1.25)
            if on_grass(x, y, 10):
                blades.append((y - 12, y + 3, 'M%s %sl%s %sm%s %sl%s %s' % tuple(n(v) for v in (x, y, -3 * k, -7 * k, 6 * k, 7 * k, 2.5 * k, -8 * k))))
        for x, y, w, h in PLOTS:
            for i in range(22):
                t = dice.random() * 170 + 27
                tx, ty = ((x + t, y + 4 - VERGE), (x + t, y + 222 + VERGE), (x + 4 - VERGE, y + t), (x + 220 + VERGE, y + t))[i % 4]
                tufts.append((ty - 14, ty + 6, 'M%s %sq-1 -7 -6 -10q7 1 8 6q0 -7 3 -11q3 5 2 11q3 -5 7 -6q-4 4 -4 10z' % (n(tx - 5), n(ty + 4))))
        self.layer(light, season['grass_light'], opacity=.6)
        self.layer(dark, season['grass_dark'], opacity=.55)
        self.layer(blades, 'none', 2.4, season['blade'], .55)
        self.layer(tufts, season['grass_dark'])
        self.layer(tufts, 'none', 1.6, season['blade'], .5)

    def plants(self, season_name):
        season, dice = self.season, self.dice
        petals, eyes = {colour: [] for colour in season['flowers']}, []
        for _ in range(season['flower_count']):
            x, y, colour = dice.uniform(0, WIDTH), dice.uniform(0, HEIGHT), dice.choice(season['flowers'])
            for _ in range(dice.choice((1, 2, 3))):
                fx, fy, k = x + dice.uniform(-22, 22), y + dice.uniform(-14, 14), dice.uniform(2.1, 3)
                if on_grass(fx, fy, 14):
                    petals[colour] += [(fy - 6, fy + 6, ellipse(fx + math.cos(q * 1.2566 + .3) * k, fy + math.sin(q * 1.2566 + .3) * k * .85, k * .78, k * .7)) for q in range(5)]
                    eyes.append((fy - 6, fy + 6, ellipse(fx, fy, k * .6, k * .55)))
        for colour, pieces in petals.items():
            self.layer(pieces, colour, opacity=.95)
        self.layer(eyes, season['flower_eye'])
        self.stamps = [(svg, *(float(v) for v in re.search(r'width="(\d+)" height="(\d+)"', svg).groups()))
                       for svg in trees(season_name) + (bush(season), rocks(season))]
        self.standing = sorted(self.wood(), key=lambda thing: thing[1])

    def wood(self):
        """(x, y of the foot, scale, number of the stamp): the wood round the map, where no one walks"""
        dice = random.Random(11)
        tree = lambda: dice.choice((0, 0, 1, 1, 2, 3))
        things = []

        def row(y, first, last, step, size):
            x = first
            while x < last:
                things.append((x + dice.uniform(-14, 14), y + dice.uniform(-14, 14), dice.uniform(size, size + .16), tree()))
                x += step * dice.uniform(.85, 1.15)

        row(96, -20, WIDTH + 30, 104, .95)
        row(186, -60, WIDTH + 60, 112, .98)
        row(278, -20, WIDTH + 40, 122, .92)
        row(HEIGHT + 44, -20, WIDTH + 40, 112, 1)
        row(HEIGHT - 46, -60, WIDTH + 60, 128, .95)
        for y in range(400, 1800, 122):
            for x in (14, WIDTH - 14):
                things.append((x + dice.uniform(-22, 12) * (1 if x < 99 else -1), y + dice.uniform(-18, 18), dice.uniform(.88, 1.02), tree()))
        for x in range(170, WIDTH - 100, 88):
            things.append((x + dice.uniform(-26, 26), (ROWS - 25.7) * TILE + dice.uniform(-30, 30), dice.uniform(.62, .9), dice.choice((4, 4, 5))))
        for x in range(60, WIDTH, 150):
            things.append((x + dice.uniform(-40, 40), 424 + dice.uniform(-12, 14), dice.uniform(.6, .85), dice.choice((4, 4, 5))))
        for x in range(40, WIDTH, 170):
            things.append((x + dice.uniform(-40, 40), HEIGHT - 246 + dice.uniform(-10, 10), dice.uniform(.55, .75), dice.choice((4, 4, 5))))
        for column in (1, 4, 7, 10, 13):        # between the places outside the town
            for row_ in (26.6, 28, 29.4, 30.8, 32.2, 33.4):
                if dice.random() < .8:
                    things.append(((column + dice.uniform(.2, .8)) * TILE, (ROWS - row_ - dice.uniform(0, .8)) * TILE, dice.uniform(.5, .85), dice.choice((4, 4, 5, 2))))
        return things

    def stripe(self, number):
        """number counts from the top, as in the pictures' names, from 0"""
        top, bottom = number * STRIPE, (number + 1) * STRIPE + OVERLAP
        a = Art(WIDTH, STRIPE + OVERLAP)
        has_river = top < RIVER_TOP < bottom
        if has_river:
            bed = 'M%sL%sZ' % (curve(FAR_BANK), curve(NEAR_BANK[::-1]))
            a.defs.append('<mask id="bed"><rect y="%d" width="%d" height="%d" fill="#fff"/><path d="%s" fill="#000"/></mask>' % (top, WIDTH, STRIPE + OVERLAP, bed))
            a.add('<g mask="url(#bed)">')
        a.rect(0, top - 4, WIDTH, STRIPE + 8, 0, self.season['grass'])
        for pieces, fill, width, colour, opacity in self.layers:
            d = ''.join(path for y0, y1, path in pieces if y1 > top and y0 < bottom)
            if d:
                a.p(d, fill, width, colour, opacity)
        if has_river:
            a.end()
            self.banks(a)
        used = set()
        for x, y, scale, number_ in self.standing:
            svg, w, h = self.stamps[number_]
            if y > top - 10 and y - h * scale < bottom:
                if number_ not in used:
                    used.add(number_)
                    a.defs.append(stamp(svg, 'stamp%d' % number_))
                a.add('<use href="#stamp%d" transform="translate(%s %s) scale(%s)"/>' % (number_, n(x - w * scale / 2), n(y - h * scale), n2(scale)))
        return a.text((0, top, WIDTH, STRIPE + OVERLAP))

    def banks(self, a):
        """the far bank shows its earth, the near one only its edge"""
        light, dark = self.season['earth']
        lower = [(x, y + 17) for x, y in FAR_BANK]
        a.p('M%sL%sZ' % (curve(FAR_BANK), curve(lower[::-1])), a.lg(light, dark), 0)
        a.p('M%s' % curve(lower), 'none', 4, mix(dark, INK, .5), .8)
        a.p('M%s' % curve(FAR_BANK), 'none', 7, self.season['grass_dark'])
        a.p('M%s' % curve(NEAR_BANK), 'none', 9, self.season['grass_light'])
        a.p('M%s' % curve([(x, y - 5) for x, y in NEAR_BANK]), 'none', 3.5, mix(dark, INK, .3), .6)


def stamp(svg, name):
    """a finished picture as a definition that can be used many times"""
    body = re.sub(r'^.*?<svg[^>]*>', '', svg, flags=re.S).replace('</svg>', '').strip()
    return '<g id="%s">%s</g>' % (name, re.sub(r'id="', 'id="%s_' % name, body).replace('url(#', 'url(#%s_' % name))


# which neighbours each street tile joins: up, left, right, down
STREET_TILES = {
    'end_right': 'l', 'corner_down_right': 'ul', 'end_left': 'r', 'corner_down_left': 'ur', 'side': 'lr', 'T_down': 'ulr', 'up': 'ud',
    'corner_up_right': 'ld', 'T_right': 'uld', 'corner_up_left': 'rd', 'T_left': 'urd', 'T_up': 'lrd', 'cross': 'ulrd',
}


def tile(joins):
    """one square of grass with the streets that cross it"""
    season = SEASONS['spring']
    a = Art(TILE, TILE, 3)
    a.rect(0, 0, TILE, TILE, 0, season['grass'])
    for _ in range(9):
        x, y = a.r.uniform(12, 100), a.r.uniform(14, 104)
        a.p('M%s %sl-3 -7m6 7l2.5 -8' % (n(x), n(y)), 'none', 2.4, season['blade'], .55)
    if joins:
        arms = ''.join('M56 56L%s' % {'u': '56 -60', 'd': '56 172', 'l': '-60 56', 'r': '172 56'}[side] for side in joins)
        wide = TILE - 2 * VERGE
        a.p(arms, 'none', wide + 8, season['rim'])
        a.p(arms, 'none', wide, season['sand'])
        for _ in range(7):
            x, y, r = a.r.uniform(26, 84), a.r.uniform(26, 84), a.r.uniform(2.4, 5)
            a.e(x, y + 1, r, r * .7, season['pebble_dark'], o=.55)
            a.e(x, y, r * .9, r * .6, season['pebble'])
    return a.text()


def river():
    a = Art(WIDTH, 240)
    a.rect(0, 0, WIDTH, 240, 0, a.lg('#4aa3cc', '#5cb6d8', '#74c8e4', '#5cb6d8'))
    dice = random.Random(21)
    waves, deep = [], []
    for i in range(150):
        x, y, w = dice.uniform(-20, WIDTH), dice.uniform(24, 226), dice.uniform(20, 54)
        (waves if i % 3 else deep).append('M%s %sq%s -7 %s 0t%s 0' % (n(x), n(y), n(w / 4), n(w / 2), n(w / 2)))
    a.p(''.join(deep), 'none', 6, '#3f93bf', .35)
    a.p(''.join(waves), 'none', 4, '#c4ecf8', .6)
    return a.text()


def shore():
    """foam along both banks"""
    a = Art(WIDTH, 240)
    foot = HEIGHT - RIVER_ROW * TILE - 240
    for points, shift in ((FAR_BANK, 27), (NEAR_BANK, -15)):
        for gap, width, opacity in ((0, 9, .85), (9 if shift > 0 else -9, 3.5, .6)):
            a.p('M%s' % curve([(x, y - foot + shift + gap) for x, y in points]), 'none', width, '#f2fcff', opacity)
    return a.text()


def bridge(season):
    """the main street's wooden bridge, seen from above and a little from the front"""
    a = Art(WIDTH, 240)
    left, right = MAIN_STREET * TILE + 6, (MAIN_STREET + 1) * TILE - 6
    a.p('M%d 20H%dV222H%dZ' % (left + 8, right + 18, left + 8), '#14324a', o=.22)
    a.rect(left, 8, right - left, 220, 6, '#8a5a34', 6)
    for i in range(11):
        shade = mix('#dba566', '#a9713c', a.r.random() * .7)
        a.rect(left + 2, 10 + i * 19.8, right - left - 4, 18.4, 4, shade, 3, '#5f3a1c')
        a.p('M%d %sh%d' % (left + 14 + i % 3 * 9, n(16 + i * 19.8), 22 + i % 4 * 7), 'none', 2.6, '#f2cd96', .7)
    for x in (left, right):
        a.p('M%d 14V222' % x, 'none', 17)
        a.p('M%d 14V222' % x, 'none', 9, '#b9783d')
        a.p('M%d 14V218' % (x - 2), 'none', 2.6, '#efc48c', .8)
        for y in (40, 100, 160, 220):
            a.p('M%d %dV%dH%dV%dZ' % (x - 9, y + 12, y - 26, x + 9, y + 12), a.lg('#cd9152', '#7d4c24', a=(0, 0, 1, 0)), 5)
            a.e(x, y - 27, 10, 5.5, '#fbfeff' if season['snow'] else '#e6b475', 4.5)
    return a.text()


def town_wall(season):
    """stone wall with a gate where the main street passes"""
    height = 150
    a = Art(WIDTH, height, 5)
    gate = (MAIN_STREET * TILE - 4, (MAIN_STREET + 1) * TILE + 4)
    a.p('M0 %dH%dV%dH0ZM%d %dH%dV%dH%dZ' % (height - 14, gate[0], height, gate[1], height - 14, WIDTH, height, gate[1]), '#000', o=.18)
    for x0, x1 in ((-20, gate[0] - 40), (gate[1] + 40, WIDTH + 20)):
        top = []
        x = x0
        while x < x1:
            top.append('L%s 62L%s 46L%s 46L%s 62' % (n(x + 8), n(x + 8), n(min(x + 44, x1)), n(min(x + 44, x1))))
            x += 58
        d = 'M%s 62%sL%s 62L%s %dL%s %dZ' % (n(x0), ''.join(top), n(x1), n(x1), height - 10, n(x0), height - 10)
        stones(a, d, x0, x1, 44, height - 10, cols=('#dcd3c6', '#b3a99d'), h=23, w0=30, w1=54, outline=0)
        a.p('M%s 66H%sV78H%sZ' % (n(x0), n(x1), n(x0)), '#4a342a', o=.22)
        a.p('M%s %dH%sV%dH%sZ' % (n(x0), height - 30, n(x1), height - 10, n(x0)), '#4a342a', o=.16)
        a.p(d, 'none', 6)
        x = x0
        while x < x1:
            a.p('M%s 47H%s' % (n(x + 9), n(min(x + 43, x1))), 'none', 9 if season['snow'] else 4.5, '#fff', 1 if season['snow'] else .65)
            x += 58
        x = x0 + 90
        while x < x1:
            if season['snow']:
                a.e(x, height - 10, 30, 10, '#f4fafd')
            else:
                blob(a, [(x, 132, 12), (x + 14, 126, 14), (x + 30, 133, 11)], a.lg(*season['leaves'][0]), 4.5)
            x += a.r.uniform(190, 330)
    for side, x in ((-1, gate[0] - 26), (1, gate[1] + 26)):
        d = 'M%d 30H%dV%dQ%d %d %d %dZ' % (x - 30, x + 30, height - 8, x, height - 2, x - 30, height - 8)
        stones(a, d, x - 30, x + 30, 30, height - 4, cols=('#ebe2d5', '#a0968b'), h=21, w0=18, w1=34)
        a.p('M%d 34H%dV48H%dZ' % (x - 27, x + 27, x - 27), '#4a342a', o=.25)
        a.p('M%d 32V10H%dV20H%dV10H%dV20H%dV10H%dV32Z' % (x - 37, x - 17, x - 9, x + 9, x + 17, x + 37), a.lg('#efe7db', '#a89e92', a=(0, 0, 1, 0)), 6)
        a.p('M%d 13H%d' % (x - 33, x - 20), 'none', 4 if not season['snow'] else 8, '#fff', .9)
        a.p('M%d 62H%dV102L%d 92L%d 102Z' % (x - 14, x + 14, x, x - 14), a.lg('#5f9be0', '#2f639e'), 5)
        a.e(x, 76, 6.5, f=GOLD, w=3)
    return a.text()


def draw():
    picture('GFX/Tileset/tile_grass_v7', tile(''), CORNER)
    for name, joins in STREET_TILES.items():
        picture(f'GFX/Tileset/tile_street_{name}_v7', tile(joins), CORNER)
    picture('GFX/Tileset/common/map_river_01', river(), CORNER)
    picture('GFX/Tileset/common/map_river_02', shore(), CORNER)
    for name, season in SEASONS.items():
        folder, ending = f'GFX/Tileset/{name}/', season['ending']
        ground = Ground(name)
        for number in range(STRIPES):
            picture(f'{folder}map_BG_0{number + 1}{ending}', ground.stripe(number), (0, OVERLAP / (STRIPE + OVERLAP)))
        picture(f'{folder}map_BG_04_bridge{ending}', bridge(season), CORNER)
        picture(f'{folder}map_BG_07_wall{ending}', town_wall(season), CORNER)
