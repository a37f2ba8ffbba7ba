"""The four trees along the town's edges, the bush, and the rocks; each in every season."""
from kit import *
from output import picture, FOOT
from seasons import SEASONS

TREE_SIZE = (160, 220)


def circle(x, y, r):
    return 'M%s %sa%s %s 0 1 0 %s 0a%s %s 0 1 0 -%s 0' % tuple(n(v) for v in (x - r, y, r, r, 2 * r, r, r, 2 * r))


def trunk(a, birch=False):
    bark = ('#fbf6ea', '#b9aa98') if birch else ('#b9783d', '#6b3f1e')
    a.e(82, 206, 52, 11, '#000', o=.2)
    a.p('M64 140Q70 180 54 204Q62 210 74 205Q82 211 92 205Q104 210 110 203Q96 182 100 140Z', a.lg(*bark, a=(0, 0, 1, 0)), 6.5)
    if birch:
        a.p('M70 166H82M88 178H96M70 190H80M84 158H97', 'none', 4, '#5a4a40', .8)
    else:
        a.p('M78 160Q80 182 74 198M91 168V188', 'none', 3.2, WOODD, .75)
    a.p('M66 150Q82 158 99 150L99 142H66Z', INK, o=.45)


def dots(a, kind, places):
    """blossoms in spring, fruit in summer"""
    for x, y in places:
        if kind == 'blossom':
            for q in range(5):
                t = q * 1.2566 - 1.57
                a.e(x + 4.6 * math.cos(t), y + 4.6 * math.sin(t), 3.9, f='#ffd3e2')
            a.e(x, y, 2.8, f='#f08a5a')
        elif kind == 'fruit':
            a.e(x, y, 6, f='#e8503f', w=2.8)
            a.e(x - 1.8, y - 2, 1.8, f='#ffd0c0')


def snowy(a, circles, colours, outline=6.5):
    """frosted leaves, each clump of them with a cap of snow that hangs over its edge; the upper clumps lie in front"""
    blob(a, circles, colours[1], outline)
    a.g(clip=a.clip(''.join(circle(*c) for c in circles)))
    for x, y, r in sorted(circles, key=lambda c: -c[1]):
        a.p(circle(x, y, r), a.lg(*colours))
        a.g('translate(%s %s) scale(%s)' % (n(x), n(y), n2(r)))
        a.p('M-1.1 .12V-1.1H1.1V.12q-.15 .3 -.5 .06q-.2 .38 -.6 .08q-.25 .36 -.6 -.02q-.25 .18 -.5 -.12Z', a.lg('#ffffff', '#ffffff', '#cfe2ee', a=(.2, 0, .8, 1)))
        a.end()
    a.end()


def crown(a, circles, colours, snow, marks):
    """leaves: one outline round all circles, light at the upper left, shade at the lower right"""
    if snow:
        return snowy(a, circles, colours)
    blob(a, circles, a.lg(*colours, a=(.1, 0, .8, 1)), 6.5)
    shade, light = '#1f5f3c', '#d3f08a'
    a.g(clip=a.clip(''.join(circle(*c) for c in circles)))
    a.p(''.join(circle(x + r * .45, y + r * .55, r) for x, y, r in circles[-4:-1]), shade, o=.16)
    a.p(circle(132, 134, 36) + circle(92, 156, 30), shade, o=.3)
    a.p(circle(72, 38, 27) + circle(38, 68, 25) + circle(66, 72, 24), light, o=.45)
    a.end()
    a.p(marks, 'none', 4.5, colours[2], .75)


def round_tree(season, leaves, dotted):
    a = Art(*TREE_SIZE, seed=4)
    trunk(a)
    crown(a, [(80, 46, 34), (44, 74, 32), (116, 76, 33), (36, 112, 27), (124, 114, 27), (80, 118, 34), (80, 84, 38)], leaves, season['snow'],
          'M58 92q8 10 18 3M92 62q9 9 18 1M98 104q9 9 19 1M46 122q8 8 17 1M70 60q6 7 13 2')
    a.p('M52 32Q60 20 74 18M18 70Q20 58 30 52', 'none', 5.5, '#fff', .6)
    if dotted:
        dots(a, season['dots'], ((60, 44), (104, 42), (36, 94), (88, 92), (122, 92), (64, 128), (106, 130)))
    return a.text()


def birch(season):
    """slender, with a high crown"""
    a = Art(*TREE_SIZE, seed=4)
    trunk(a, birch=True)
    crown(a, [(80, 34, 26), (58, 60, 28), (104, 62, 28), (48, 94, 26), (114, 98, 26), (80, 124, 30), (80, 88, 36)],
          season['leaves'][0] if season['snow'] else (mix(season['leaves'][0][0], '#fff27a', .35), mix(season['leaves'][0][1], '#d8d24a', .35), season['leaves'][0][2]),
          season['snow'], 'M60 84q8 9 17 2M88 56q8 8 16 1M92 106q8 8 17 1M62 118q7 7 15 1')
    a.p('M60 24Q68 13 80 12M36 66Q36 54 44 46', 'none', 5.5, '#fff', .6)
    return a.text()


def fir(season):
    light, middle, dark = season['needles']
    a = Art(*TREE_SIZE, seed=4)
    a.e(82, 206, 50, 11, '#000', o=.2)
    a.p('M68 168V204Q80 210 94 204V168Z', a.lg('#b9783d', '#6b3f1e', a=(0, 0, 1, 0)), 6.5)
    tiers = ((178, 66, 84), (134, 54, 50), (92, 42, 8))
    for foot, half, top in tiers:
        d = 'M80 %sQ%s %s %s %sQ%s %s %s %sQ%s %s 80 %sQ%s %s %s %sQ%s %s %s %sQ%s %s 80 %sZ' % tuple(n(v) for v in (
            top, 80 + half * .45, foot - 40, 80 + half, foot - 8, 80 + half * .9, foot + 6, 80 + half * .5, foot - 1, 80 + half * .25, foot + 11, foot + 2,
            80 - half * .25, foot + 11, 80 - half * .5, foot - 1, 80 - half * .9, foot + 6, 80 - half, foot - 8, 80 - half * .45, foot - 40, top))
        a.p(d, a.lg(light, middle, dark, a=(.1, 0, .9, .8)))
        a.g(clip=a.clip(d))
        a.p('M%s %sL%s %sL%s %sZ' % (n(84), n(top - 10), n(96 + half), n(foot + 20), n(80 + half * .2), n(foot + 20)), dark, o=.35)
        if season['snow']:
            a.p('M80 %sL%s %sQ%s %s %s %sQ%s %s %s %sQ%s %s %s %sZ' % tuple(n(v) for v in (
                top - 8, 84 + half * .62, foot - 34, 80 + half * .4, foot - 22, 80 + half * .2, foot - 36, 80, foot - 16, 80 - half * .2, foot - 32,
                80 - half * .5, foot - 10, 74 - half * .9, foot - 20)), '#fbfeff')
        a.end()
        a.p(d, 'none', 6.5)
    a.p('M66 52Q70 36 76 26M50 100Q54 90 60 82', 'none', 5, '#fff', .55)
    return a.text()


def trees(season_name):
    """the pictures of the four trees, in the order of their numbers"""
    season = SEASONS[season_name]
    return (round_tree(season, season['leaves'][0], True), round_tree(season, season['leaves'][1], False), fir(season), birch(season))


def bush(season):
    leaves = season['leaves'][0]
    a = Art(112, 84, 4)
    a.e(57, 74, 46, 8, '#000', o=.2)
    clumps = [(32, 54, 21), (56, 40, 25), (80, 54, 21), (56, 58, 20)]
    if season['snow']:
        snowy(a, clumps, leaves, 6)
    else:
        blob(a, clumps, a.lg(*leaves, a=(.1, 0, .8, 1)), 6)
        a.p('M18 50a16 16 0 0 1 22 -15a18 18 0 0 1 30 -6a20 20 0 0 1 -18 24a20 20 0 0 1 -34 -3z', '#d3f08a', o=.45)
        a.p('M40 50q7 8 15 2M66 46q7 7 14 1M52 64q7 6 14 0', 'none', 4, leaves[2], .75)
        a.p('M36 30Q42 22 52 21', 'none', 5, '#fff', .55)
    for x, y in ((30, 64), (82, 64), (58, 58)) if season['snow'] else ((38, 40), (76, 56), (60, 30)):
        a.e(x, y, 4.2, f='#e8503f' if season['dots'] != 'blossom' else '#ff8fb1', w=2.6)
    return a.text()


def rocks(season):
    a = Art(112, 84, 4)
    a.e(57, 72, 48, 9, '#000', o=.2)
    for d, t in (('M50 70L54 34L70 22L90 32L100 58L96 70Q74 78 50 70Z', .45), ('M12 70L16 46L32 36L52 44L60 62L56 71Q34 78 12 70Z', .1)):
        a.p(d, a.lg(mix('#e6ddd2', '#8b837b', t), '#857c76', a=(0, 0, .8, 1)), 6)
    a.p('M22 50L32 43L44 48M62 38L70 30L84 36', 'none', 5, '#fff', .7)
    if season['snow']:
        a.p('M16 50L32 36L52 44Q46 54 38 48Q28 58 16 50ZM55 38L70 22L90 32Q86 44 76 37Q66 46 55 38Z', '#fbfeff', 4)
    else:
        a.p('M78 70q-2 -12 -8 -15q9 0 11 8q0 -10 5 -16q3 8 2 14q4 -6 10 -6q-6 6 -6 15z', season['blade'], 4)
    return a.text()


def draw():
    for name, season in SEASONS.items():
        for number, svg in enumerate(trees(name), 1):
            picture(f'GFX/Decoration/{name}/kv_objects_tree_{number}{season["ending"]}', svg, FOOT)
