"""The buildings outside the town: dungeons, where monsters and junk come from, and the ruins of empty places."""
from building_parts import *
from output import picture, sheet, FOOT


def goblin_farm(winter=False):
    a = Building(winter, 12)
    shadow(a)
    wall(a, 'M48 186L40 296Q150 312 262 296L254 186Z', ('#e9bd85', '#cf9459', '#9a6234'), 'M20 170V222Q150 236 282 222V170Z')
    a.p('M62 262q8 -5 16 0M86 226q7 -4 14 0M196 286q8 -5 16 0M232 236q6 -4 12 0M206 232q5 -4 10 0', 'none', 3.5, '#8a5428', .7)
    stones(a, 'M41 276L40 296Q150 312 262 296L261 276Q150 290 41 276Z', 40, 262, 274, 300, h=30, w0=24, w1=40, outline=5.5, sag=14)
    door(a, 146, 300, 66, 82, ('#b98046', '#77461f'), False)
    a.p('M113 252L179 274', 'none', 11)
    a.p('M113 252L179 274', 'none', 5.5, '#c98a4b')
    a.e(170, 252, 4.6, f=GOLD, w=2.6)
    window(a, 222, 248, 36, 34, 16)
    roof = 'M150 58C108 58 72 98 18 176Q8 192 22 199L34 212L50 201L66 216L84 205L102 219L120 207L138 221L156 208L174 220L192 207L210 218L226 204L244 215L256 201L272 210L282 198Q292 190 282 176C228 98 192 58 150 58Z'
    thatch(a, roof, 10, 290, 58, 206, top=56)
    a.p('M60 132L30 174', 'none', 8, '#fff6cf', .7)
    a.snow((28, 178), (70, 118))
    a.snow((230, 118), (272, 178))
    # straw tuft on the ridge
    a.p('M128 66C118 42 104 34 96 32C112 24 128 30 138 44C138 28 146 16 156 10C158 22 160 32 158 44C168 30 184 26 198 32C186 38 176 50 172 66Q150 74 128 66Z', a.lg('#ffe08a', '#cf9638'), 7)
    line(a, 'M128 64Q150 72 172 64', '#c4513c', 8, 3)
    goblin_head(a, 150, 132, 1.18, w=7)
    # fence and the sprouting bed
    a.p('M184 314C176 296 196 284 214 288C228 278 250 280 260 288C280 284 296 298 290 312Q240 326 184 314Z', a.lg('#a5683a', '#6b3d1c'), 6)
    a.p('M196 308q10 4 20 3M232 313q12 1 22 -1', 'none', 3.5, '#4f2b13', .7)
    for x, y, s in ((208, 285, .29), (258, 283, .34)):
        a.p('M%s %sC%s %s %s %s %s %sC%s %s %s %s %s %s' % (x, y - 12, x - 4, y - 34, x - 18, y - 34, x - 20, y - 30, x - 14, y - 22, x - 6, y - 20, x, y - 12), '#a9dc63', 4.5)
        a.p('M%s %sC%s %s %s %s %s %sC%s %s %s %s %s %s' % (x, y - 12, x + 4, y - 38, x + 18, y - 36, x + 20, y - 32, x + 14, y - 22, x + 6, y - 20, x, y - 12), '#7cc04a', 4.5)
        goblin_head(a, x, y, s, w=4.6, asleep=True)
    a.p('M196 298Q214 288 232 300M244 300Q262 288 280 300', 'none', 8, '#8a5530')
    for x in (19, 48, 77):
        a.p('M%d 312V270L%d 260L%d 270V312Z' % (x - 7, x, x + 7), a.lg('#d39a5c', '#91592b', a=(0, 0, 1, 0)), 5)
    line(a, 'M9 280H87', '#c08348', 6, 2.8)
    line(a, 'M9 298H87', '#c08348', 6, 2.8)
    return a


def farm_strip(thing, frames):
    """something that hops out of the farm's door, turns in the air and drops back; drawn where the overlay stands, 68
    above the farm's foot"""
    pictures = []
    for frame in range(frames):
        a = Art(150, 150)
        t = (frame + .5) / frames
        a.g('translate(%s %s) rotate(%s) scale(%s)' % (n(66 + 62 * t * t), n(112 - 62 * math.sin(math.pi * t) + 24 * t), n(360 * t), n2(.45 + .55 * math.sin(math.pi * t))))
        thing(a)
        a.end()
        pictures.append(a.text())
    return pictures


def bone(a):
    d = 'M-16 -5C-26 -14 -32 -4 -27 0C-32 4 -26 14 -16 5H16C26 14 32 4 27 0C32 -4 26 -14 16 -5Z'
    a.p(d, a.lg('#fffdf2', '#e3cfa8'), 5)
    a.p('M-12 -1H8', 'none', 3, '#fff')


def small_skull(a):
    a.p('M0 -20C-18 -20 -24 -6 -21 6C-19 12 -14 13 -12 14L-11 22H11L12 14C14 13 19 12 21 6C24 -6 18 -20 0 -20Z', a.lg('#fffdf2', '#e3cfa8'), 5)
    for x in (-8, 8):
        a.e(x, 0, 5.5, 6.5, INK)
    a.p('M0 7l-3 5h6z', INK, 1)
    a.p('M-4 16v6M4 16v6', 'none', 2.8)


def boulder_hill(a, colours, line_colour, d='M14 300Q4 272 22 250Q14 214 42 196Q38 158 70 146Q76 108 112 100L190 98Q228 108 232 146Q264 158 260 196Q290 214 280 250Q298 272 286 300Q150 320 14 300Z'):
    """a rounded hill of rocks, lighter at the upper left"""
    a.p(d, a.lg(*colours))
    a.g(clip=a.clip(d))
    for facet, o in (('M22 250Q46 236 66 248L58 310H0V260Z', .25), ('M42 196Q66 184 86 200L72 246Q50 234 22 250Z', .32),
                     ('M70 146Q92 136 110 150L88 198Q66 184 42 196Z', .38), ('M76 140Q90 104 112 100L170 98L150 130L110 150Z', .42)):
        a.p(facet, '#fff', o=o)
    for facet, o in (('M280 250Q256 236 238 250L242 320H300V260Z', .3), ('M260 196Q238 186 218 200L238 250Q258 236 280 250Z', .2),
                     ('M232 146Q212 138 196 150L218 200Q238 186 260 196Z', .12)):
        a.p(facet, '#1d1538', o=o)
    a.p('M22 250Q46 236 66 248M42 196Q66 184 86 200L72 246M70 146Q92 136 110 150L88 198M280 250Q256 236 238 250M260 196Q238 186 218 200L238 250'
        'M232 146Q212 138 196 150L218 200M58 272l-4 22M248 270l4 24', 'none', 4, line_colour, .8)
    a.end()
    a.p(d, 'none', 7)


def horned_skull(a):
    for m in (1, -1):
        a.g('translate(150 0) scale(%d 1)' % m)
        a.p('M30 92C60 100 92 84 96 52C98 36 92 22 82 12C80 40 62 58 30 56Z', a.lg('#fff3d0', '#d9b077') if m < 0 else a.lg('#c99a5e', '#efd3a0'), 7)
        a.p('M54 62Q62 76 58 92M72 50Q84 62 82 78', 'none', 4, '#8a5a2b', .8)
        a.end()
    a.p('M150 44C112 44 98 70 100 96C101 112 110 118 118 122L120 146Q150 156 180 146L182 122C190 118 199 112 200 96C202 70 188 44 150 44Z',
        a.lg('#fffdf2', '#efe0c2', '#b99b78', a=(0, 0, 1, .7)), 7)
    a.p('M112 88Q110 66 130 58', 'none', 7, '#fff', .95)
    for m in (1, -1):
        a.g('translate(150 0) scale(%d 1)' % m)
        a.p('M12 92Q24 78 38 86Q42 104 28 110Q12 110 12 92Z', INK)
        a.e(25, 97, 6, f='#c46bff')
        a.e(24, 95, 2.4, f='#fff')
        a.end()
    a.p('M150 108L143 121H157Z', INK, 2)
    a.p('M136 130V150M150 132V153M164 130V150', 'none', 4.5)


def mushroom(a):
    """the musty cellar's own: a grumpy toadstool"""
    a.p('M118 104Q112 140 122 152Q150 162 178 152Q188 140 182 104Z', a.lg('#fff8e6', '#e8d3ab', '#b8996c', a=(0, 0, 1, .4)), 7)
    cap = 'M150 14C96 14 70 54 68 88Q66 106 84 108Q150 124 216 108Q234 106 232 88C230 54 204 14 150 14Z'
    a.p(cap, a.lg('#c3e46b', '#74ad45', '#3d7a43', a=(.1, 0, .9, 1)), 7)
    for x, y, rx, ry in ((112, 54, 15, 12), (166, 40, 13, 10), (204, 74, 11, 13), (146, 84, 14, 10), (92, 88, 8, 7)):
        a.e(x, y, rx, ry, '#f6ffd6', 4.5)
    a.p('M92 66Q100 40 124 30', 'none', 7, '#fff', .8)
    for x in (136, 164):
        a.e(x, 130, 6, 7.5, INK)
        a.e(x + 2, 127, 2.4, f='#fff')
    a.p('M124 117L142 124M176 117L158 124', 'none', 5.5)
    a.p('M141 145Q150 139 159 145', 'none', 4.5)


def imp(a):
    """the sauna cave's own: a red imp that likes it hot"""
    for m in (1, -1):
        a.g('translate(150 0) scale(%d 1)' % m)
        a.p('M20 56C46 60 66 44 60 8C48 26 28 30 12 38Z', a.lg('#ffe9b0', '#d88a4a') if m < 0 else a.lg('#e0a060', '#a85a34'), 7)
        a.p('M46 84Q78 58 100 70Q92 104 48 110Z', '#ef6a45' if m < 0 else '#a5303a', 7)
        a.end()
    a.p('M150 40C112 40 94 66 96 98C98 132 124 150 150 150C176 150 202 132 204 98C206 66 188 40 150 40Z', a.lg('#ff9a62', '#e8503f', '#a02836', a=(0, 0, .9, 1)), 7)
    a.p('M110 88Q112 64 132 54', 'none', 7, '#ffd9b8', .95)
    for x in (131, 169):
        a.e(x, 96, 12, 13, '#ffe14d', 5)
        a.e(x + (4 if x < 150 else -4), 98, 4.6, 7, INK)
    a.p('M110 78L141 88M190 78L159 88', 'none', 7)
    a.p('M124 121Q150 142 176 121Q150 130 124 121Z', INK, 5)
    a.p('M134 126l4 11l6 -8zM166 126l-4 11l-6 -8z', '#fffbe8', 3)


def one_eye(a):
    """the bottomless hole's own: one eye on many arms"""
    for d, w in (('M104 118C70 128 54 104 66 84C74 74 86 82 82 92', 17), ('M196 118C230 128 246 104 234 84C226 74 214 82 218 92', 17),
                 ('M118 66C104 48 86 52 84 34C84 22 98 20 100 30', 15), ('M182 66C196 48 214 52 216 34C216 22 202 20 200 30', 15)):
        a.p(d, 'none', w + 12)
        a.p(d, 'none', w, '#5fb6b2')
        a.p(d, 'none', w * .3, '#b5ecdf', .7)
    a.e(150, 98, 56, 54, a.lg('#8fe0d0', '#3f9aa8', '#24567e', a=(0, 0, .9, 1)), 7)
    a.e(150, 94, 35, 33, a.lg('#ffffff', '#dfeef2'), 6)
    a.e(152, 97, 18, 19, a.lg('#ffd84f', '#ef7a2b'), 4.5)
    a.e(152, 97, 7, 13, INK)
    a.e(143, 86, 7, 6, '#fff')
    a.p('M106 72Q150 48 194 72Q172 66 150 66Q128 66 106 72Z', '#3f9aa8', 6)
    a.p('M104 92Q106 74 114 66', 'none', 6, '#fff', .8)
    a.p('M128 138Q150 150 172 138', 'none', 5)


# colours of the rock and of its lines, moss, the portal's glow, the stones round it, and the sign of the house
DUNGEONS = (
    (('#b9c4a4', '#7f9078', '#46574e'), '#3c4a40', ('#a4d862', '#6da241'), ('#e4ff9a', '#7fb23a', '#2c4a1c', '#14240e'), ('#e3e4d2', '#7c8870'), mushroom),
    (('#b7aec4', '#81789a', '#4d4668'), '#3f3656', ('#8fc254', '#6da241'), ('#d58bff', '#7a35b8', '#2c1250', '#140a26'), ('#e4dce8', '#7a7190'), horned_skull),
    (('#d9a088', '#a35c50', '#5a2e38'), '#4d2430', None, ('#fff09a', '#ff8a2b', '#8a2a18', '#3a1014'), ('#f0d0b8', '#8f5a50'), imp),
    (('#a3b8cf', '#5f7699', '#2e3c62'), '#26304f', ('#7fd0c0', '#4f9a98'), ('#9ff0f0', '#2f8fb8', '#123a66', '#081428'), ('#dbe6f0', '#64789a'), one_eye),
)


def dungeon(number, winter=False):
    rock, lines, moss, light, arch, sign = DUNGEONS[number]
    a = Building(winter, 21 + number)
    shadow(a, rx=142)
    boulder_hill(a, rock, lines)
    if moss:
        a.p('M40 196Q38 164 66 148Q84 142 88 156Q84 166 74 164Q72 178 60 178Q58 194 40 196Z', moss[0], 4.5)
        a.p('M230 146Q248 152 256 170Q250 178 242 170Q232 172 230 160Q222 154 230 146Z', moss[1], 4.5)
    else:
        for d in ('M48 196Q62 214 52 236Q66 250 58 276', 'M252 190Q240 212 252 232'):
            a.p(d, 'none', 11)
            a.p(d, 'none', 5, '#ffb03c')
    for ledge in (((27, 211), (33, 203), (44, 196)), ((48, 162), (57, 153), (72, 146)), ((80, 118), (92, 107), (112, 100)),
                  ((190, 99), (211, 106), (222, 118)), ((232, 147), (246, 154), (255, 164)), ((260, 197), (270, 205), (276, 213))):
        a.snow(*ledge)
    hole = 'M92 304V222Q92 160 150 160Q208 160 208 222V304Q150 312 92 304Z'
    a.p(hole, a.rg(*light, c=(.5, .5, .62)), 7)
    a.g(clip=a.clip(hole))
    if number == 3:
        for y, rx, ry, o in ((296, 50, 15, .9), (292, 38, 10, .95)):
            a.e(150, y, rx, ry, '#050b18', o=o)
    else:
        for i, (y, x) in enumerate(((262, 34), (276, 42), (291, 52))):
            a.p('M%d %dQ150 %d %d %dV%dH%dZ' % (150 - x, y, y + 6, 150 + x, y, y + 30, 150 - x), mix(light[2], arch[0], .25 + i * .25), 4.5)
    for x, y in ((128, 226), (170, 222)):
        a.e(x, y, 5.5, 7, '#ffe36b')
        a.e(x + 1, y, 2, 5, INK)
    a.end()
    for m in (1, -1):
        for j in range(3):
            a.rect(150 + m * 66 - 16, 226 + j * 26, 32, 26, 6, mix(*arch, (.1 if m < 0 else .6) + j * .1), 5.5)
    for i in range(8):
        t = math.radians(180 + 180 * (i + .5) / 8)
        a.g('translate(%s %s) rotate(%s)' % (n(150 + 66 * math.cos(t)), n(224 + 66 * math.sin(t)), n(math.degrees(t) + 90)))
        a.rect(-14, -15, 28, 30, 6, mix(*arch, i / 8), 5.5)
        a.end()
    sign(a)
    for x in (38, 262):
        line(a, 'M%d 300V250' % x, '#9a6233', 8, 3)
        a.p('M%d 252h26l-5 14h-16z' % (x - 13), mix(arch[1], '#404050', .3), 5)
        flame(a, x, 240, 1.2)
    if number == 0:
        barrel(a, 74, 312, .8)
    else:
        a.g('translate(100 307) scale(.62)')
        bone(a)
        a.end()
    tuft(a, 214, 310, .75, '#7db548')
    return a


def fire_pit(winter=False):
    """a small volcano; the bubbles rise from the lava, 200 above its foot"""
    a = Building(winter, 37)
    shadow(a, rx=142)
    hill = 'M16 300Q2 286 20 268Q30 236 52 218Q56 176 78 130Q88 112 150 108Q212 112 222 130Q244 176 248 218Q270 236 280 268Q298 286 284 300Q150 320 16 300Z'
    a.p(hill, a.lg('#a9868a', '#6e4c5a', '#3a2438'))
    a.g(clip=a.clip(hill))
    a.p('M78 130L104 142L86 214L52 218ZM52 218L86 214L70 262L20 268Z', '#fff', o=.2)
    a.p('M222 130L200 144L222 214L248 218ZM248 218L222 214L240 266L280 268L290 320H220Z', '#160a1c', o=.28)
    a.p('M52 218Q72 208 86 214L104 142M86 214L70 262Q44 258 20 268M248 218Q230 208 222 214L200 144M222 214L240 266', 'none', 4, '#2e1a2a', .8)
    a.end()
    a.p(hill, 'none', 7)
    a.snow((24, 264), (50, 220))
    a.snow((250, 220), (276, 264))
    # the crater with its lava, which runs over
    a.e(150, 122, 76, 24, a.lg('#c9a0a0', '#7a5562', a=(0, 0, 1, .3)), 7)
    lava = a.lg('#fff27a', '#ffae2e', '#f0602a')
    a.e(150, 122, 62, 17, '#a52c22', 5)
    a.p('M92 120Q120 106 150 108Q184 106 208 120Q206 134 190 138L188 186Q186 200 176 198Q166 196 166 182V168Q158 160 152 170L150 240Q148 262 134 262Q120 260 120 242L118 164Q114 156 108 162Q104 172 98 166Q92 160 94 148Z', lava, 6.5)
    a.p('M102 122Q124 113 150 114', 'none', 5, '#fffbd0', .95)
    a.p('M132 176V232M178 150V182', 'none', 5, '#fff6a8', .8)
    for x, y, r in ((126, 126, 5), (176, 124, 6), (152, 132, 4)):
        a.e(x, y, r, r * .7, '#fff6a8', 3, '#e0702a')
    # pool at the foot, with a fire spirit in it
    a.p('M78 290Q82 268 112 266Q150 258 188 266Q222 270 224 290Q220 310 150 312Q84 310 78 290Z', a.lg('#ffd34f', '#f0702a'), 6.5)
    a.p('M98 282Q112 274 130 274', 'none', 5, '#fffbd0', .9)
    a.g('translate(172 276)')
    flame(a, 0, 0, 1.9)
    for x in (-7, 7):
        a.e(x, 2, 3.6, 5, INK)
    a.p('M-5 12Q0 16 5 12', 'none', 3.4)
    a.end()
    for x, y, s in ((30, 300, 1), (268, 302, .85), (60, 308, .6)):
        a.p('M%s %sq2 -%s 16 -%s q16 2 18 %sq-16 8 -34 0z' % (n(x - 16), n(y), n(20 * s), n(22 * s), n(22 * s)), a.lg('#9a7a84', '#4a3040'), 5.5)
    # horned gate posts
    for m in (1, -1):
        a.g('translate(150 0) scale(%d 1)' % m)
        a.p('M92 262C96 230 112 210 128 196C126 226 124 250 116 270Z', a.lg('#fff3d0', '#c99a5e') if m < 0 else a.lg('#d9b077', '#8a5a3a'), 6)
        a.end()
    return a


def lava_bubble():
    """a bubble that swells and bursts"""
    frames = []
    for size in (7, 12, 17, 20, 0):
        a = Art(70, 50)
        if size:
            a.e(35, 44 - size * .5, size, size * .9, a.lg('#fff6a8', '#ffae2e', '#f0602a'), 4.5)
            a.e(35 - size * .35, 44 - size * .9, size * .25, size * .2, '#fff')
        else:
            for x, y, r in ((12, 30, 4), (22, 14, 4.5), (35, 8, 5), (49, 14, 4.5), (58, 30, 4)):
                a.e(x, y, r, f='#ffc23c', w=3.4)
            a.e(35, 43, 15, 4, '#fff27a')
        frames.append(a.text())
    return frames


def graveyard(winter=False):
    a = Building(winter, 41)
    shadow(a, rx=140)
    # the crooked tree
    a.p('M216 300C222 250 214 214 230 176C222 160 204 156 196 138M230 176C240 150 238 128 252 108M236 152C250 148 262 142 270 126M222 206C246 196 262 196 276 182', 'none', 19)
    a.p('M216 300C222 250 214 214 230 176C222 160 204 156 196 138M230 176C240 150 238 128 252 108M236 152C250 148 262 142 270 126M222 206C246 196 262 196 276 182', 'none', 9, '#8a6a78')
    # the vault
    wall_ = 'M52 176V296Q130 308 208 296V176Z'
    stones(a, wall_, 52, 208, 176, 300, cols=('#c8cfd8', '#6f778a'), h=22, w0=24, w1=42)
    hole = 'M94 302V242Q94 206 130 206Q166 206 166 242V302Q130 308 94 302Z'
    a.p(hole, a.rg('#b4ff9a', '#4f9a5a', '#1c3a38', '#10202a', c=(.5, .6, .65)), 7)
    a.p('M112 212V304M130 207V306M148 212V304M94 250H166', 'none', 7)
    a.p('M112 212V304M130 207V306M148 212V304M94 250H166', 'none', 2.6, '#8f9aa8')
    for x in (66, 194):
        a.rect(x - 13, 184, 26, 114, 4, a.lg('#dde3ea', '#7d869a', a=(0, 0, 1, 0)), 5.5)
        a.rect(x - 17, 178, 34, 13, 3, '#e9eef3', 5)
    roof = 'M130 92L34 166Q28 180 40 184H220Q232 180 226 166Z'
    a.p(roof, a.lg('#a9b4c6', '#6f7a94', '#3f4863'), 7)
    a.p('M118 106L46 164', 'none', 6, '#fff', .6)
    a.snow((40, 168), (124, 102), (136, 102), (220, 168))
    # the sign: a skull with a candle on it
    a.g('translate(130 126) scale(1.95)')
    small_skull(a)
    a.end()
    a.p('M120 88V64Q130 58 140 64V88Q130 94 120 88Z', a.lg('#fffdf2', '#e0cba0', a=(0, 0, 1, 0)), 5.5)
    a.p('M120 72q4 10 8 2', 'none', 3.4, '#d9bd88')
    flame(a, 130, 50, 1)
    # tombstones
    for x, y, s, t, d in ((32, 308, 1, -7, 'M-20 0V-34Q-20 -54 0 -54Q20 -54 20 -34V0Z'), (246, 310, 1.12, 6, 'M-18 0V-30H-8V-54H8V-30H18V0Z'), (196, 314, .78, 3, 'M-20 0V-34Q-20 -54 0 -54Q20 -54 20 -34V0Z')):
        a.g('translate(%d %d) rotate(%d) scale(%s)' % (x, y, t, s))
        a.p(d, a.lg('#dfe4ea', '#9099aa', '#687084', a=(0, 0, 1, .3)), 6 / s)
        a.p('M-9 -30H9M-9 -21H6', 'none', 4, '#5d6579')
        a.snow((-14, -52 if d[5] != '-' or '54H' not in d else -56), (14, -52), depth=8)
        a.end()
    a.p('M66 314Q62 260 86 258Q110 260 106 314L98 306L92 314L86 306L80 314L74 306Z', a.lg('#ffffff', '#d5f2ea', '#9ccfcb', a=(0, 0, 1, .8)), 5.5)
    for x in (79, 93):
        a.e(x, 280, 3.6, 5.2, INK)
    a.e(86, 292, 3.4, 4.4, '#7a3a5a')
    a.p('M74 274Q76 266 82 265', 'none', 3.6, '#fff')
    tuft(a, 148, 314, .7, '#7fae6a')
    return a


def junk_factory(winter=False):
    a = Building(winter, 43)
    shadow(a, rx=142)
    # chimney of barrels
    for y, c in ((150, '#b9754a'), (116, '#8a98a6'), (82, '#c98a4b')):
        a.rect(190, y, 42, 42, 6, a.lg(mix(c, '#ffffff', .35), c, mix(c, '#2b1a20', .35), a=(0, 0, 1, 0)), 6)
        a.p('M193 %dH229' % (y + 10), 'none', 4, INK, .5)
    a.rect(184, 72, 54, 14, 5, a.lg('#c4cdd6', '#6f7c8a', a=(0, 0, 1, 0)), 6)
    # walls of planks and tin
    d = 'M44 170L40 296Q150 312 262 296L258 170Z'
    a.p(d, a.lg('#f6c98c', '#d0955a', '#96623a', a=(0, 0, 1, 0)))
    a.g(clip=a.clip(d))
    for i in range(9):
        a.p('M%d 160V316' % (62 + i * 25), 'none', 3.4, WOODD, .7)
    a.p('M194 224L270 214V286L198 290Z', a.lg('#a9bccb', '#5f7488'), 5)
    a.p('M208 222V288M222 220V288M236 218V287M250 217V286', 'none', 3, '#4a5d70', .7)
    a.p(EAVE, '#3b2314', o=.3)
    a.end()
    a.p(d, 'none', 7)
    # the hatch where the junk comes out
    a.rect(112, 226, 76, 62, 8, a.lg('#4a3a42', '#221820'), 6.5)
    a.p('M104 226H196', 'none', 12)
    a.p('M104 226H196', 'none', 5.5, '#ffd14a')
    a.p('M112 226l8 0M130 226l8 0M148 226l8 0M166 226l8 0M184 226l6 0', 'none', 5.5, '#4a3a32')
    # roof of crooked tin sheets
    roof = 'M70 108L26 178L40 190L72 184L104 196L142 186L178 198L214 186L252 196L280 180L230 116Z'
    a.p(roof, a.lg('#c4f0e6', '#6fb8b4', '#3a7480', a=(0, 0, 1, .7)))
    a.g(clip=a.clip(roof))
    a.p('M98 104L72 190M128 104L110 200M160 104L152 200M190 106L194 200M214 108L234 200', 'none', 4, '#2f6470', .8)
    a.p('M150 104L196 106L200 156L152 152Z', a.lg('#e89a6a', '#a85a3c'), 5)
    a.p('M66 124L38 174', 'none', 7, '#fff', .7)
    a.end()
    a.p(roof, 'none', 7)
    a.snow((34, 176), (76, 116), (96, 112))
    a.snow((206, 118), (232, 122), (270, 176))
    cog(a, 128, 122, 54, 0)
    belt(a, 0)
    # what is left over
    a.g('translate(34 262) rotate(-14)')
    a.p('M-14 -34H8V-8L26 0Q32 10 24 14H-14Z', a.lg('#ff8a72', '#b9333a'), 5.5)       # a boot
    a.p('M-14 8H25', 'none', 4.5, '#6b1f2a')
    a.p('M-8 -28V-8', 'none', 4, '#fff', .7)
    a.end()
    a.g('translate(72 272) rotate(12)')
    a.p('M-16 -14H16L12 18H-12Z', a.lg('#ffffff', '#8fa3b5'), 5.5)      # a bucket
    a.p('M-19 -14H19', 'none', 10)
    a.p('M-19 -14H19', 'none', 4, '#eef4f8')
    a.end()
    a.p('M5 314Q3 292 18 284Q34 272 50 282Q70 274 84 288Q98 298 96 314Q48 322 5 314Z', a.lg('#e8b87c', '#9a6a40'), 6)
    a.p('M14 302Q16 292 26 290', 'none', 4.5, '#fff', .6)
    a.p('M34 296V318M23 307H45M26 299L42 315M42 299L26 315', 'none', 12)
    a.p('M34 296V318M23 307H45M26 299L42 315M42 299L26 315', 'none', 5.5, GOLD)
    a.e(34, 307, 9, f=GOLD)
    a.e(34, 307, 4, f=INK)
    a.p('M62 312L68 292L79 295L74 313Z', a.lg('#b5f0c0', '#4fa870'), 5)         # a bottle
    a.p('M70 292L72 283L79 285L77 294Z', '#c98a4b', 4)
    return a


def cog(a, x, y, radius, turn):
    """the factory's sign, a cog with eight teeth"""
    a.g('translate(%d %d) rotate(%s)' % (x, y, n(turn)))
    teeth = ''
    for i in range(8):
        for angle, r in ((-13, .8), (-9, 1), (9, 1), (13, .8)):
            t = math.radians(i * 45 + angle)
            teeth += '%s%s %s' % ('L' if teeth else 'M', n(radius * r * math.sin(t)), n(-radius * r * math.cos(t)))
    a.p(teeth + 'Z', '#e9a53a', 7)
    a.end()
    a.e(x, y, radius * .62, f=a.lg('#ffe08a', '#e29a30', '#9c5a18', a=(0, 0, 1, 1)), w=0)
    a.e(x, y, radius * .36, f=a.lg('#8498aa', '#455a6e'), w=6)
    a.g('translate(%d %d) rotate(%s)' % (x, y, n(turn)))
    a.p('M-9 0H9M0 -9V9', 'none', 6, '#dce6ee')
    a.end()
    a.p('M%s %sQ%s %s %s %s' % (n(x - radius * .52), n(y - radius * .1), n(x - radius * .48), n(y - radius * .44), n(x - radius * .12), n(y - radius * .52)), 'none', 5, '#fff', .8)


def belt(a, shift):
    """the conveyor with its goods"""
    for i in range(3):
        x = 116 + i * 33 + shift
        if x < 184:
            a.p(('M%d 290v-24h9v-9h12v9h-3v24z', 'M%d 290q-4 -28 11 -28t11 28z', 'M%d 290l4 -26h13l5 26z')[i] % x, ('#ffd66b', '#8fd05c', '#7db9e8')[i], 4.5)
    a.rect(98, 290, 104, 20, 10, a.lg('#6f6a78', '#3a3644'), 6)
    for i in range(4):
        a.e(112 + i * 25, 300, 6, f='#c4cdd6', w=3.5)
        t = shift / 12
        a.p('M%s %sL%s %s' % tuple(n(v) for v in (112 + i * 25 - 4 * math.cos(t), 300 - 4 * math.sin(t), 112 + i * 25 + 4 * math.cos(t), 300 + 4 * math.sin(t))), 'none', 2.6)


def junk_machine():
    """three frames over the whole factory: the cog turns, the belt runs"""
    frames = []
    for frame in range(3):
        a = Building()
        cog(a, 128, 122, 54, frame * 15)
        a.p('M115 232H185V290H115Z', '#2f242c')
        belt(a, frame * 11)
        frames.append(a.text())
    return frames


def quarry(winter=False):
    """a golem's head out of the rock; the way in is its mouth"""
    a = Building(winter, 47)
    shadow(a, rx=142)
    # the crane on its head
    line(a, 'M206 84V20M206 56L236 22', '#9a6233', 9, 3.4)
    line(a, 'M164 30L272 16', '#c98a4b', 10, 3.4)
    a.p('M262 20V44', 'none', 5)
    a.p('M244 56L262 42L280 56', 'none', 4.5)
    a.rect(241, 54, 42, 32, 4, a.lg('#ffffff', '#cdbfae'), 6)
    a.p('M250 64l9 6M264 76l9 -4', 'none', 3.4, '#9a8a7a')
    # shoulders and head
    for d, tones in (('M14 302Q6 262 22 238Q40 216 72 226V304Z', ('#e8d2ac', '#b08d66')), ('M286 302Q294 262 278 238Q260 216 228 226V304Z', ('#b08d66', '#6f5240'))):
        a.p(d, a.lg(*tones), 7)
    head = 'M52 304L44 226L38 176Q38 146 56 134L62 104Q70 76 104 70L150 62L198 72Q228 78 236 106L243 134Q262 146 262 176L256 226L248 304Q150 314 52 304Z'
    a.p(head, a.lg('#f6e6c6', '#cfae84', '#856349'))
    a.g(clip=a.clip(head))
    a.p('M30 180L56 134L62 104Q70 76 104 70L150 62L128 92L84 104L74 140Z', '#fff', o=.42)
    a.p('M270 170L243 134L236 106Q228 78 198 72L206 102L226 144L222 204L236 310H280Z', '#4a2a2a', o=.24)
    a.p('M84 104L128 92L150 62M74 140L84 104M206 102L226 144M206 102L198 72M222 204L236 310M64 204L74 250L64 310', 'none', 4, '#8f6d50', .75)
    a.end()
    a.p('M168 70L160 86L174 96L166 112M60 214L78 222L72 238M236 186L222 196L230 212', 'none', 5, '#6b4c3a')
    a.p(head, 'none', 7)
    # deep eyes under a heavy brow
    for m in (1, -1):
        a.g('translate(150 0) scale(%d 1)' % m)
        a.p('M30 164L90 140L84 182L62 196L36 190Z', '#3d2b45', 5)
        a.p('M42 176L76 164L72 180L58 187L46 184Z', '#5fe0f2', 5, '#5fe0f2')
        a.e(58 - 3 * m, 176, 5, 4, '#fff')
        a.end()
    a.p('M44 138L60 112L104 120L136 144H164L196 120L240 112L256 138L244 160L204 156L170 176H130L96 156L56 160Z', a.lg('#fff3d8', '#d9ba90', '#96735a'), 6.5)
    a.p('M64 126L98 132L122 148', 'none', 6, '#fff', .85)
    a.p('M204 156L196 138L206 128M96 156L92 146', 'none', 4, '#7a5a45')
    a.p('M136 170H164L178 200L164 212H134L122 200Z', a.lg('#f6e2bf', '#a98563'), 6)
    # the mouth, propped with beams
    mouth = 'M88 306V230H212V306Q150 312 88 306Z'
    a.p(mouth, a.rg('#ffb95a', '#a8552c', '#42221c', c=(.5, .75, .75)), 6)
    line(a, 'M92 304V236M208 304V236', '#9a6233', 12, 3.4)
    line(a, 'M80 230H220', '#c98a4b', 13, 3.4)
    # a cart with blocks and a crystal
    a.rect(116, 254, 32, 28, 4, a.lg('#ffffff', '#d8c9b6'), 5)
    a.rect(152, 260, 30, 24, 4, a.lg('#fdf3e2', '#c4b29c'), 5)
    a.p('M140 272L146 246L156 236L164 248L164 274Z', a.lg('#d5fbff', '#3fb2d6'), 5)
    a.p('M106 276H194L184 304H116Z', a.lg('#93a4b5', '#4f5f70'), 6)
    a.p('M114 284H182', 'none', 4, '#dfe9f0', .9)
    for x in (130, 170):
        a.e(x, 306, 9, f='#c98a4b', w=5)
    # moss, a pickaxe and stones
    a.p('M88 76Q104 58 128 64L150 60Q156 72 146 78Q138 78 134 74Q130 90 118 88Q110 86 108 82Q96 92 88 76Z', a.lg('#a6da5e', '#5f9f45'), 5)
    a.snow((58, 128), (66, 98), (104, 70), (150, 62))
    a.snow((152, 62), (194, 72), (230, 92))
    a.snow((20, 238), (42, 224))
    a.p('M228 214Q246 206 262 214Q280 222 282 238Q272 244 266 234Q256 242 250 230Q236 232 228 214Z', a.lg('#8fc254', '#4f8a3c'), 5)
    a.g('translate(40 276) rotate(-10) scale(.92)')
    line(a, 'M0 36V-40', '#b9783d', 8, 3)
    a.p('M-34 -22Q-24 -46 0 -48Q24 -46 34 -22Q18 -36 0 -36Q-18 -36 -34 -22Z', a.lg('#ffffff', '#8fa3b5'), 5)
    a.end()
    for x, y, r in ((72, 308, 13), (256, 308, 17), (232, 311, 10)):
        a.p('M%d %dq2 -%d %d -%dq%d 2 %d %dz' % (x - r, y, r, r, r + 3, r, r, r + 3), a.lg('#fff0d6', '#b0906c'), 5)
    return a


def broken_wall(a, d, x0, x1, top, window_=None):
    """masonry with a real hole in it"""
    if window_:
        a.defs.append('<mask id="hole"><rect width="300" height="330" fill="#fff"/><path d="%s" fill="#000"/></mask>' % window_)
        a.add('<g mask="url(#hole)">')
    stones(a, d, x0, x1, top, 300, cols=('#e0d8ca', '#958c82'), h=22, w0=26, w1=46)
    if window_:
        a.end()
        a.p(window_, 'none', 7)
    a.p(d, 'none', 7)


def ivy(a, leaves):
    blob(a, leaves, a.lg('#a4d862', '#5f9e42', '#3f7a38', a=(0, 0, .6, 1)), 6)
    a.p(''.join('M%s %sq%s %s %s 0' % (n(x - r * .5), n(y + 1), n(r * .5), n(r * .7), n(r)) for x, y, r in leaves), 'none', 3, '#2f6630', .7)
    for x, y, r in leaves[1::4]:
        a.e(x, y - 4, 4, f='#fff2f6', w=2.4)
        a.e(x, y - 4, 1.4, f=GOLD)


def rubble(a, places):
    for x, y, rx, ry, t in places:
        a.p('M%s %sQ%s %s %s %sQ%s %s %s %sQ%s %s %s %sQ%s %s %s %sZ' % tuple(n(v) for v in (
            x - rx, y + 2, x - rx, y - ry, x - rx * .2, y - ry, x + rx * .8, y - ry, x + rx, y, x + rx, y + ry * .7, x, y + ry * .7, x - rx, y + ry * .7, x - rx, y + 2)),
            mix('#d8d0c4', '#8b837b', t), 5.5)
        a.p('M%s %sq%s -5 %s -4' % (n(x - rx * .55), n(y - ry * .4), n(rx * .3), n(rx * .7)), 'none', 3.5, '#fff', .7)


def build_sign(a, x, y):
    """the board with a hammer: something can be built here"""
    line(a, 'M%d %dV%d' % (x, y, y - 82), '#9a6233', 10, 3.4)
    a.g('translate(%d %d) rotate(-5)' % (x, y - 102))
    a.rect(-42, -30, 86, 60, 8, a.lg('#ffe9bd', '#e0ad68'), 6.5)
    a.p('M-36 -10H38M-36 12H38', 'none', 2.8, '#b57b3c', .5)
    a.g('translate(1 0) rotate(38)')
    line(a, 'M0 24V-10', '#a5683a', 7, 2.8)
    a.p('M-19 -22Q-8 -26 14 -22L20 -14L14 -7H-19Z', a.lg('#dfe8ef', '#7c90a3'), 5)
    a.end(2)


def overgrown_arch(winter=False):
    a = Building(winter, 51)
    shadow(a, rx=134, ry=16)
    broken_wall(a, 'M40 294V176L52 160L50 128L74 120L96 96L130 90L160 96L184 112L196 108L210 134L204 156L226 168L224 200L236 214V294Q150 310 40 294Z', 40, 236, 90,
                'M92 298V220Q92 166 136 166Q180 166 180 220V298Z')
    for i in range(7):
        t = math.radians(180 + 180 * (i + .5) / 7)
        a.g('translate(%s %s) rotate(%s)' % (n(136 + 54 * math.cos(t)), n(216 + 56 * math.sin(t)), n(math.degrees(t) + 90)))
        a.rect(-14, -11, 28, 22, 5, mix('#efe7da', '#958c82', i / 7), 5)
        a.end()
    a.snow((52, 124), (96, 98), (130, 90), (180, 108))
    ivy(a, [(200, 290, 14), (214, 272, 13), (196, 258, 12), (210, 240, 12), (222, 222, 10), (206, 206, 10), (216, 188, 9), (204, 170, 10), (210, 152, 8)])
    ivy(a, [(52, 134, 10), (66, 126, 11), (60, 148, 9), (54, 164, 8)])
    rubble(a, ((46, 304, 18, 12, .1), (76, 309, 12, 8, .3), (190, 308, 14, 9, .5)))
    build_sign(a, 250, 318)
    tuft(a, 110, 312, .9, '#7db548')
    return a


def fallen_tower(winter=False):
    a = Building(winter, 53)
    shadow(a, rx=134, ry=16)
    broken_wall(a, 'M58 294V120L50 118V92L72 96V84L94 82V98L112 90L128 110L122 140L142 160L138 196L162 214V294Q110 306 58 294Z', 50, 162, 82,
                'M84 190V164Q84 146 98 146Q112 146 112 164V190Z')
    a.snow((54, 92), (94, 84), (118, 96))
    # the roof that slid off
    cone = 'M142 300L168 214L196 196L262 276L258 298Q200 312 142 300Z'
    shingles(a, cone, 196, 304, 140, 264, ('#d58a7a', '#7a3a42'), '#54242c', rows=4, tw=26, sag=6, cx=200)
    a.snow((156, 246), (170, 214), (196, 198), (224, 226))
    line(a, 'M128 300L190 236', '#8d6a4c', 12, 3.4)
    ivy(a, [(64, 290, 14), (50, 274, 12), (66, 262, 12), (54, 244, 11), (66, 226, 10), (56, 208, 10), (66, 192, 8)])
    rubble(a, ((100, 306, 18, 12, .2), (36, 308, 12, 8, .1), (132, 311, 12, 8, .4)))
    build_sign(a, 244, 318)
    tuft(a, 196, 314, .8, '#7db548')
    return a


def foundations(winter=False):
    a = Building(winter, 57)
    shadow(a, rx=134, ry=16)
    broken_wall(a, 'M34 294V232L56 222L60 196L86 190L92 168L120 172L124 206L150 214L156 236H186L192 222L220 226L226 250L252 254V294Q150 310 34 294Z', 34, 252, 168)
    a.snow((60, 194), (92, 172), (118, 172))
    # the frame of a house that was never finished
    line(a, 'M64 296V128M172 300V140M64 136L118 84L172 146M64 176H172', '#b9783d', 11, 3.4)
    line(a, 'M118 84V176', '#9a6233', 9, 3.2)
    a.snow((70, 128), (116, 84), (166, 134), depth=8)
    ivy(a, [(246, 288, 14), (254, 270, 11), (236, 266, 11), (244, 250, 9)])
    ivy(a, [(66, 296, 12), (62, 276, 9), (66, 258, 8), (62, 240, 7)])
    # stacked bricks and a barrow
    for i, (x, y) in enumerate(((92, 304), (116, 304), (104, 292))):
        a.rect(x - 12, y - 12, 25, 13, 3, mix('#e89a6a', '#b5603c', i / 3), 4.5)
    rubble(a, ((34, 306, 14, 10, .1), (150, 309, 13, 8, .5)))
    build_sign(a, 214, 318)
    tuft(a, 268, 312, .8, '#7db548')
    return a


def soil(winter, colours, details, depth=170):
    """the worn ground under a building"""
    a = Art(300, depth, 61)
    points = []
    for i in range(22):
        t = i * math.tau / 22
        k = a.r.uniform(.9, 1.02)
        points.append((150 + 146 * k * math.cos(t), depth / 2 + (depth / 2 - 5) * k * math.sin(t)))
    d = closed(points)
    a.p(d, a.lg(*(('#f4fafd', '#d5e3ec') if winter else colours)))
    a.g(clip=a.clip(d))
    for _ in range(40):
        x, y, r = a.r.uniform(10, 290), a.r.uniform(10, depth - 10), a.r.uniform(3, 20)
        a.e(x, y, r, r * .45, colours[1] if r > 9 else details, o=.28 if r > 9 else .8)
    a.end()
    return a.text()


def house_ruin(winter=False):
    a = Building(winter, 33)
    shadow(a, rx=134, ry=16)
    w = 'M46 292V150L58 138L62 112L84 104L96 84L112 96L120 128L138 136L146 166L168 176L178 204L200 206L212 184L232 190L244 216L256 222V294Q150 310 46 292Z'
    hole = 'M78 214V184Q78 164 94 164Q110 164 110 184V214Z'
    broken_wall(a, w, 46, 258, 84, hole)
    a.rect(70, 211, 48, 10, 3, '#b9afa2', 5)
    a.p('M150 190l-8 20l10 16M222 214l-6 18M130 262l12 16', 'none', 3.5, '#5a4a40', .8)
    # fallen beams
    line(a, 'M104 300L204 116', '#8d6a4c', 14, 3.6)
    line(a, 'M110 286L196 128', '#b08a66', 3, 0)
    line(a, 'M142 230L262 172', '#7d5b40', 13, 3.6)
    line(a, 'M150 223L254 173', '#a57f5d', 3, 0)
    a.p('M192 122l2 -16l8 6l8 -4l4 14l-8 6z', '#8d6a4c', 5)
    # a cart's wheel
    a.g('translate(266 286) rotate(14)')
    a.e(0, 0, 22, f='none', w=15)
    a.p('M0 -20V20M-17 -10L17 10M-17 10L17 -10', 'none', 9.5)
    a.e(0, 0, 22, f='none', w=6.5, c='#a5714a')
    a.p('M0 -20V20M-17 -10L17 10M-17 10L17 -10', 'none', 4, '#a5714a')
    a.e(0, 0, 6, f='#c9a27a', w=4)
    a.p('M-16 -15Q-10 -21 -3 -22', 'none', 3, '#e0b98c')
    a.end()
    a.snow((62, 112), (94, 86), (116, 104))
    rubble(a, ((62, 300, 20, 13, .1), (94, 306, 16, 11, .35), (38, 306, 13, 9, .2), (168, 308, 15, 10, .5), (138, 311, 11, 7, .3)))
    ivy(a, [(50, 288, 15), (40, 268, 12), (60, 262, 13), (46, 246, 13), (36, 228, 10), (56, 226, 11), (46, 206, 11), (56, 190, 9), (42, 186, 9), (50, 168, 10), (58, 152, 8), (72, 284, 11)])
    tuft(a, 118, 312, .9, '#7db548')
    tuft(a, 18, 312, .7, '#7db548')
    tuft(a, 98, 88, .6, '#8fc254')
    build_sign(a, 226, 318)
    return a


RUINS = (house_ruin, overgrown_arch, fallen_tower, foundations)
BUILDINGS = {'goblinfarm': goblin_farm, 'lava': fire_pit, 'Friedhof': graveyard, 'ramschfabrik': junk_factory, 'steinmetz': quarry}
FARM_DOOR = (.5, .3)       # what hops out of the door starts a little below the overlay's place
GRAVE_SOIL, RUIN_SOIL = (('#a5a08a', '#7a7868'), '#c9c6b0'), (('#d2ac6f', '#b08a55'), '#ead0a0')


def draw():
    for name, building in BUILDINGS.items():
        building_pictures(name, building)
    for number in range(len(DUNGEONS)):
        building_pictures(f'dungeon_{number + 1}', lambda winter, number=number: dungeon(number, winter))
    for number, ruin in enumerate(RUINS, 1):
        building_pictures(f'ruins_{number}', ruin)

    common = 'GFX/Buildings/common/'
    # the patches reach a little in front of the building's foot; only that under the graves also far behind it
    picture(common + 'objects_buildings_Friedhof_ground', soil(False, *GRAVE_SOIL), (.5, .12))
    picture('GFX/Buildings/winter/objects_buildings_Friedhof_ground_snow', soil(True, *GRAVE_SOIL), (.5, .12))
    picture(common + 'objects_buildings_Ruins_ground', soil(False, *RUIN_SOIL, depth=60), (.5, .55))
    sheet(common + 'kv_animation_monsterfarm_skull_01', farm_strip(small_skull, 9), FARM_DOOR)
    sheet(common + 'kv_animation_monsterfarm_bone_01', farm_strip(bone, 11), FARM_DOOR)
    sheet(common + 'kv_animation_flammenschmiede_bubble_01', lava_bubble(), (.5, .28))
    sheet(common + 'animation_buildings_ramschfabrik', junk_machine(), FOOT)
