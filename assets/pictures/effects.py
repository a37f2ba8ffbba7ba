"""What flies, falls and rises in the town: coins, hearts, smoke, fog, stones, water sparkles and snow."""
from interface_icons import drawing
from kit import *
from output import picture

PUFFS = {
    'effects_generic_cloud_1': ('#f7f4f0', '#d3ccc6', '#9d948e'),
    'effects_potion_cloud_01': ('#d6ffe0', '#6fe0a0', '#2f9a72'),
    'effects_potion_cloud_02': ('#ffe0f0', '#ff94c0', '#c2508a'),
    'effects_potion_cloud_03': ('#fff6c0', '#ffd04f', '#d08a2a'),
    'effects_magic_cloud_01': ('#f0e0ff', '#b98bf0', '#6a43b8'),
    'effects_magic_cloud_02': ('#e0fbff', '#7fdcf0', '#3a8fc0'),
    'effects_magic_cloud_03': ('#ffe6fb', '#f09ae0', '#a850a8'),
}
SHAPES = (
    ((44, 74, 25), (70, 54, 30), (94, 76, 23), (68, 84, 24)),
    ((40, 66, 23), (62, 50, 25), (88, 60, 26), (82, 84, 21), (54, 86, 22)),
    ((46, 60, 27), (76, 50, 24), (94, 72, 22), (70, 86, 25), (44, 82, 20)),
)


def spark(a, x, y, r, colour, width=3):
    k = r * .26
    a.p('M%s %sL%s %sL%s %sL%s %sL%s %sL%s %sL%s %sL%s %sZ' % tuple(n(v) for v in (
        x, y - r, x + k, y - k, x + r, y, x + k, y + k, x, y + r, x - k, y + k, x - r, y, x - k, y - k)), colour, width)


def puff(colours, shape, magic=False):
    a = Art(136, 136)
    blob(a, SHAPES[shape], a.lg(*colours, a=(.1, 0, .9, 1)), 4, mix(colours[2], INK, .35))
    x, y, r = SHAPES[shape][0]
    a.p('M%s %sQ%s %s %s %s' % (n(x - r * .6), n(y - r * .1), n(x - r * .4), n(y - r * .7), n(x + r * .2), n(y - r * .72)), 'none', 6, '#fff', .85)
    a.p('M66 76q9 9 20 1M50 88q6 6 13 1', 'none', 4, colours[2], .7)
    if magic:
        for x, y, r in ((106, 36, 13), (30, 40, 9), (104, 100, 8)):
            spark(a, x, y, r, '#fff6b8')
    return a.text()


def fog(shape):
    a = Art(220, 120)
    for x, y, rx, ry, o in ((110, 62, 100, 38, .22), ((90, 130)[shape], 54, 70, 30, .28), ((140, 84)[shape], 70, 62, 26, .3), (108, 60, 44, 20, .3)):
        a.e(x, y, rx, ry, a.rg('#f0fff4', '#cfe6da', '#cfe6da', c=(.5, .5, .5), op=(1, .75, 0)), o=round(o * 2, 2))
    return a.text()


def heart():
    a = Art(44, 44)
    a.p('M22 40C8 29 3 21 4 14C6 4 18 3 22 12C26 3 38 4 40 14C41 21 36 29 22 40Z', a.lg('#ff9aa8', '#f0506a', '#b5294a', a=(0, 0, .8, 1)), 4)
    a.p('M10 17Q10 11 15 10', 'none', 3.6, '#fff', .95)
    return a.text()


def falling_stone():
    a = Art(64, 64)
    a.p('M14 40L10 24L22 10L42 8L55 22L52 44L36 56L20 52Z', a.lg('#e6ddd2', '#ada398', '#766c66', a=(0, 0, .8, 1)), 5)
    a.p('M22 10L30 24L55 22M30 24L24 40L10 24M24 40L36 56', 'none', 2.8, '#5a4a40', .7)
    a.p('M16 24L24 14', 'none', 4, '#fff', .85)
    return a.text()


def water_sparkle():
    a = Art(40, 24)
    a.p('M4 14Q12 5 20 12T36 10', 'none', 5, '#ffffff')
    a.e(29, 19, 3, 2, '#ffffff')
    return a.text()


def snowflake(kind):
    a = Art(64, 64)
    rim = '#a9cbe0'
    if kind == 2:       # the large one is a soft ball
        blob(a, [(26, 30, 12), (38, 28, 12), (33, 40, 12)], a.lg('#ffffff', '#e2f0f8'), 3, rim)
        return a.text()
    arms = ''
    for i in range(6):
        t = math.radians(i * 60)
        at = lambda r, turn=0: '%s %s' % (n(32 + r * math.sin(t + turn)), n(32 - r * math.cos(t + turn)))
        arms += 'M32 32L%s' % at(24)
        if kind != 3:
            arms += 'M%sL%sL%s' % (at(22 - kind * 2, .42), at(13 - kind * 3), at(22 - kind * 2, -.42))
    a.p(arms, 'none', 9, rim)
    a.p(arms, 'none', 4.6, '#ffffff')
    a.e(32, 32, 5, f='#ffffff')
    return a.text()


def draw():
    common = 'GFX/Buildings/common/'
    for number, (name, colours) in enumerate(PUFFS.items()):
        picture(common + name, puff(colours, number % 3, 'magic' in name))
    for number in range(2):
        picture(f'{common}fx_Bodennebel_0{number + 1}', fog(number))
    picture(common + 'fx_construct_cloud', puff(('#fff4dc', '#dcbf94', '#a5835a'), 1))
    picture(common + 'fx_rocks2', falling_stone())
    picture(common + 'goldfx44', drawing('coin', 44))
    picture('GFX/Heroes/icon_hud_heart_44', heart())
    picture('GFX/Tileset/common/effects_water_sparcle_01', water_sparkle())
    for kind in range(4):
        picture(f'GFX/Tileset/winter/snow_{kind + 1}', snowflake(kind))
