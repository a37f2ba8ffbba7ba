"""The shops and houses inside the town, the castle and the statues."""
from building_parts import *
from output import sheet, FOOT


def armor_smith(winter=False):
    a = Building(winter, 3)
    shadow(a)
    steel = ('#f3f8fb', '#adc0cf', '#647c93')
    # forge chimney
    stones(a, 'M208 160V64H254V180Z', 208, 254, 64, 180, h=19, w0=16, w1=30, w=2.4)
    flame(a, 231, 46, .95)
    a.rect(200, 54, 62, 18, 5, a.lg('#c4bdb3', '#87807a', a=(0, 0, 1, 0)), 6)
    # plume
    a.g('translate(300 0) scale(-1 1)')
    pl = 'M138 58C126 22 160 4 188 10C206 2 232 12 238 30C262 38 276 62 270 82C282 98 280 118 268 130C262 112 250 104 240 104C238 88 226 78 214 78C206 66 188 62 172 66Z'
    a.p(pl, a.lg('#ff7a66', '#d93f3c', '#98202f'), 7)
    a.p('M160 50C184 36 212 44 228 62C244 74 254 90 258 106M178 34C200 28 222 40 232 52M160 30C166 24 174 22 182 22', 'none', 4.5, '#8c1b2b', .6)
    a.p('M144 40C146 26 160 18 174 20', 'none', 6, '#ffc0ad', .85)
    a.end()
    # walls of stone and the forge's mouth
    stones(a, WALL, 40, 262, 196, 300, cols=('#ded3c2', '#988b80'), h=21, sag=6)
    a.g(clip=a.clip(WALL))
    a.p(EAVE, '#3b2314', o=.32)
    a.end()
    mouth = 'M92 302V246Q92 206 150 206Q208 206 208 246V302Q150 308 92 302Z'
    a.p(mouth, a.rg('#ffd35c', '#ef7a2b', '#7d2a18', '#3a1a14', c=(.5, .62, .62)), 7)
    a.g(clip=a.clip(mouth))
    a.p('M92 312V268Q150 276 208 268V312Z', '#5d3526', 4)
    a.end()
    flame(a, 150, 252, 1.25)
    flame(a, 124, 260, .8)
    flame(a, 177, 260, .8)
    # arch stones
    for i in range(7):
        t = math.radians(180 + 180 * (i + .5) / 7)
        x, y = 150 + 66 * math.cos(t), 252 + 54 * math.sin(t)
        a.g('translate(%s %s) rotate(%s)' % (n(x), n(y), n(math.degrees(t) + 90)))
        a.rect(-15, -9, 30, 18, 5, mix('#d8d0c5', '#8d857e', i / 6), 4.5)
        a.end()
    # shields on the wall
    def shield(x, y, c0, c1):
        a.g('translate(%s %s)' % (x, y))
        a.p('M-19 -22Q0 -28 19 -22V0Q18 20 0 29Q-18 20 -19 0Z', c0, 6)
        a.p('M0 -23Q10 -23 16 -20V0Q15 17 0 25Z', c1)
        a.p(starpath(0, -1, 13), GOLD, 3.4)
        a.end()
    shield(62, 244, '#4f8fd0', '#2f639e')
    shield(238, 244, '#4f8fd0', '#2f639e')
    # helmet roof
    dome = 'M30 182Q26 52 150 48Q274 52 270 182Q150 200 30 182Z'
    a.p(dome, a.lg(*steel))
    a.g(clip=a.clip(dome))
    a.p('M196 40C250 70 256 130 246 200L290 200V40Z', '#3d5670', o=.35)
    a.p('M52 158C48 110 68 76 108 64', 'none', 11, '#fff', .8)
    a.end()
    a.p(dome, 'none', 7)
    for m in (1, -1):
        a.g('translate(150 0) scale(%d 1)' % m)
        a.p('M26 112Q60 108 92 122Q96 132 90 142Q58 130 26 136Z', a.lg('#fff3a0', '#ffb73e', a=(0, 0, 0, 1)), 6)
        for j in range(3):
            a.e(40 + j * 20, 157 + j * 2 - (j == 2) * 1, 4.4, f=INK)
        a.end()
    a.p('M136 50Q150 44 164 50L170 192Q150 196 130 192Z', a.lg('#ffe59a', '#f2b93f', '#b97a1f', a=(0, 0, 1, 0)), 6)
    a.p('M143 62L139 180', 'none', 5, '#fff6cf', .8)
    a.e(150, 48, 13, 11, '#ffd66b', 6)
    # brim = eaves
    br = 'M12 182Q10 168 30 168Q150 188 270 168Q290 168 288 182Q286 197 268 199Q150 214 32 199Q14 197 12 182Z'
    a.p(br, a.lg('#f3f8fb', '#b4c6d4', '#6e869c', a=(0, 0, 1, .1)), 7)
    a.p('M24 178Q90 190 150 190', 'none', 4.5, '#fff', .8)
    for x in (34, 74, 112, 150, 188, 226, 264):
        a.e(x, 184 + 10 * (1 - ((x - 150) / 138) ** 2), 4.2, f=GOLD, w=2.6)
    a.snow((66, 96), (104, 62), (132, 52))
    a.snow((168, 52), (204, 66), (236, 100))
    # anvil on its stump
    a.p('M128 288H176V311Q152 317 128 311Z', a.lg('#b87a45', '#70431f', a=(0, 0, 1, 0)), 5.5)
    a.p('M104 258Q118 256 126 256H192V267Q176 270 172 276V282H180V292H124V282H134V276Q120 274 104 258Z', a.lg('#a9b6c2', '#4f5f70', a=(0, 0, .4, 1)), 6)
    a.p('M130 261H186', 'none', 4, '#eaf2f7', .9)
    barrel(a, 262, 310, .86, hoop='#ffd66b')
    return a


def potion_shop(winter=False):
    """the sample's shop again, with the kit's tiles and a flask that shows in the outline"""
    a = Building(winter, 9)
    shadow(a)
    stones(a, 'M210 150V72H242V170Z', 208, 244, 72, 170, h=19, w0=16, w1=26, w=2.4)
    a.rect(202, 62, 48, 17, 5, a.lg('#c4bdb3', '#87807a', a=(0, 0, 1, 0)), 6)
    house(a)
    for d in ('M104 200V276', 'M198 200V276'):
        line(a, d, '#9a6233', 9)
    a.p(WALL, 'none', 7)
    for x in (72, 231):
        window(a, x, 238, 36, 42)
    door(a, 151, 299, 60, 90)
    roof = 'M150 76L14 176Q8 190 24 194Q150 208 278 194Q292 190 286 176Z'
    shingles(a, roof, 70, 196, 12, 290, ('#f5788c', '#8f2348'), '#6d1834', rows=4, tw=30, shine='M110 112L28 172')
    a.snow((24, 180), (108, 110))
    a.snow((192, 110), (276, 180))
    a.snow((208, 60), (248, 60), depth=8)
    f = 'M134 34V74C100 84 92 112 98 134C104 160 126 168 150 168C174 168 196 160 202 134C208 112 200 84 166 74V34Z'
    a.p(f, a.lg('#fbfeff', '#cfe6ef', '#9fc3d4'))
    a.g(clip=a.clip(f))
    a.p('M80 116Q116 104 150 116T220 114V180H80Z', a.lg('#8df0b6', '#2fb585', '#127a5c', a=(0, 0, .5, 1)))
    a.p('M80 116Q116 104 150 116T220 114V121Q184 128 150 122T80 123Z', '#d2ffe0', o=.85)
    for x, y, r in ((132, 142, 6.5), (158, 152, 5), (170, 134, 7.5), (148, 130, 3.5)):
        a.e(x, y, r, f='#d2ffe0', o=.7)
    a.p('M186 84C200 110 196 150 160 168H214V84Z', '#0b4a44', o=.22)
    a.end()
    a.p(f, 'none', 7)
    a.p('M112 112Q114 94 130 87', 'none', 7, '#fff', .95)
    a.rect(124, 30, 52, 13, 6, '#e9f4fa', 6)
    a.p('M134 28L137 10Q150 5 163 10L166 28Z', a.lg('#dba566', '#a5683a', a=(0, 0, 1, 0)), 6)
    a.p('M142 24L143 14', 'none', 4.5, '#f6cf9a')
    a.g('translate(40 274)')
    a.p('M-24 0H20L15 36H-19Z', a.lg('#b9783d', '#77461f', a=(0, 0, 1, 0)), 5.5)
    a.p('M-22 12H18', 'none', 3.5, WOODD)
    blob(a, [(-13, -6, 10), (8, -7, 11), (-2, -14, 11)], a.lg('#a6da5e', '#4c9440'), 5)
    a.e(7, -9, 4, f='#ff8fb1', w=2.4)
    a.e(-12, -6, 3.8, f='#ffe36b', w=2.4)
    a.e(-2, -18, 3.8, f='#fff', w=2.4)
    a.end()
    return a


def tavern(winter=False):
    a = Building(winter, 5)
    shadow(a)
    house(a)
    for d in ('M100 200V276', 'M204 200V276', 'M46 246L98 212', 'M256 246L206 212'):
        line(a, d, '#9a6233', 9)
    a.p(WALL, 'none', 7)
    for x in (70, 233):
        window(a, x, 240, 38, 40, 9)
    # double door
    d = 'M112 301V246Q112 212 152 212Q192 212 192 246V301Q152 306 112 301Z'
    a.p(d, a.lg('#6fa356', '#3d6f3a', a=(0, 0, 1, 0)), 6)
    a.p('M152 213V303', 'none', 4.5)
    a.p('M126 232V300M139 222V302M166 222V302M179 232V300', 'none', 2.8, '#26491f', .7)
    a.p('M120 250Q120 228 142 222V250ZM184 250Q184 228 162 222V250Z', glow(a), 4)
    a.e(144, 268, 4.2, f=GOLD, w=2.4)
    a.e(160, 268, 4.2, f=GOLD, w=2.4)
    # roof
    roof = 'M92 116Q150 110 206 116Q214 117 220 122L286 176Q292 190 276 194Q150 208 26 194Q8 190 15 176L78 122Q84 117 92 116Z'
    shingles(a, roof, 112, 196, 12, 290, ('#ffbe5c', '#b4541f'), '#8a3c14', rows=3, tw=30, shine='M84 124L26 174')
    a.snow((24, 180), (84, 124))
    a.snow((216, 124), (276, 180))
    # the tankard
    line(a, 'M88 178Q150 186 214 178', '#9a6233', 9, 3.5)
    a.p('M196 92H214Q238 94 238 118V130Q236 156 208 156H196', 'none', 27)
    a.p('M196 92H214Q238 94 238 118V130Q236 156 208 156H196', 'none', 14, '#c07b3c')
    a.p('M200 89H214Q232 91 236 106', 'none', 4, '#f0bd82')
    mug = 'M98 60L92 172Q148 186 206 172L200 60Z'
    a.p(mug, a.lg('#e0a35c', '#bd7637', '#7f481c', a=(0, 0, 1, 0)), 7)
    a.p('M118 70L114 178M137 70L135 181M161 70L163 181M181 70L185 178', 'none', 3.2, '#6b3a17', .8)
    for y in (98, 154):
        line(a, 'M%s %sQ149 %s %s %s' % (97 - (y > 120) * 3, y, y + 13, 201 + (y > 120) * 3, y), '#ffd66b', 8, 3)
    a.p('M108 82L104 150', 'none', 6, '#ffe2b0', .7)
    foam = 'M86 70C72 66 72 44 88 42C86 24 108 16 120 26C128 8 158 6 166 22C180 12 202 20 202 38C220 40 224 64 208 70C208 86 188 90 184 76C178 84 170 82 167 76C167 92 164 112 152 112C140 112 142 92 138 78C130 86 118 86 114 76C110 90 90 88 86 70Z'
    a.p(foam, a.lg('#ffffff', '#fff6df', '#ecd3a4', a=(.2, 0, .7, 1)), 7)
    a.p('M102 44Q106 34 116 36M138 30Q146 22 156 28M178 38Q188 32 194 42', 'none', 4, '#dcbf8c')
    a.e(108, 60, 4.5, f='#ecd3a4')
    a.e(176, 58, 5.5, f='#ecd3a4')
    a.e(152, 96, 4, f='#ecd3a4')
    a.e(140, 54, 3.5, f='#ecd3a4')
    # barrels
    barrel(a, 34, 309, 1.02)
    barrel(a, 270, 309, .9)
    return a


def magic_shop(winter=False):
    a = Building(winter, 8)
    shadow(a)
    W = 'M58 176L46 296Q150 312 256 296L244 176Z'
    wall(a, W, ('#efe6ff', '#cfc0f0', '#9c8acb'), EAVE)
    stones(a, 'M48 268L46 296Q150 312 256 296L254 268Q150 283 48 268Z', 46, 256, 268, 300, cols=('#b9b4d0', '#6f6a90'), h=34, w0=26, w1=40, outline=5.5, sag=14)
    for d in ('M108 204L104 276', 'M194 204L198 276'):
        line(a, d, '#7a55a8', 8)
    # door with a moon
    door(a, 151, 298, 62, 88, ('#4fa7b8', '#246479'))
    a.p('M152 228A13 13 0 1 0 163 246A10.5 10.5 0 0 1 152 228Z', GOLD, 3.4)
    for x in (78, 223):
        window(a, x, 238, 32, 44, f=a.rg('#f4ffff', '#9ff0f0', '#3fb6d0', c=(.45, .45, .7)))
    # brim
    brim = 'M10 184Q6 168 30 166Q150 132 270 166Q294 168 290 184Q286 198 262 199Q150 214 38 199Q14 198 10 184Z'
    a.p(brim, a.lg('#9d78ea', '#6a43b8', '#42257f', a=(0, 0, 1, .2)), 7)
    a.p('M24 180Q28 174 44 172', 'none', 6, '#d9c4ff', .9)
    # the bent point
    hat = 'M54 172C82 150 90 112 102 80C114 42 150 12 196 16C232 20 254 48 246 80C244 92 228 92 224 80C220 64 206 58 194 66C194 100 218 148 246 172Q150 194 54 172Z'
    a.p(hat, a.lg('#a987f2', '#7449c4', '#45268a', a=(0, 0, 1, .6)))
    a.g(clip=a.clip(hat))
    a.p('M194 66C186 110 200 150 214 190L270 190L230 90Z', '#2c1563', o=.38)
    a.p('M194 66C186 60 176 60 166 68M192 78C182 74 172 80 164 90', 'none', 4.5, '#331a6e', .8)
    a.p('M74 164C96 144 104 108 116 80C124 56 142 36 170 30', 'none', 9, '#d9c4ff', .75)
    for x, y, r in ((206, 40, 9), (202, 122, 8)):
        a.p(starpath(x, y, r, rot=-80), '#ffe36b')
    for x, y in ((222, 54), (138, 64), (176, 50), (206, 112), (212, 156)):
        a.e(x, y, 2.8, f='#ffe9a0')
    a.end()
    a.p(hat, 'none', 7)
    # band and buckle
    band = 'M66 161Q78 152 84 140Q150 158 220 140Q228 154 240 164Q246 170 248 174Q150 196 52 174Z'
    a.p(band, a.lg('#ffe08a', '#f0ae3c', '#b56f1c', a=(0, 0, 1, 0)), 6)
    a.p('M78 158Q112 168 140 169', 'none', 4, '#fff4c8', .8)
    a.snow((26, 172), (56, 166))
    a.snow((246, 166), (276, 172))
    a.snow((152, 26), (196, 18), (228, 30), depth=10)
    # sign: crystal ball with a star
    a.p('M122 148L114 168Q150 178 186 168L178 148Z', a.lg('#b87a41', '#71411c'), 6)
    a.e(150, 116, 38, f=a.rg('#f2ffff', '#8fe9f2', '#3c9fd0', '#2b5fa8', c=(.38, .32, .8)), w=7)
    a.p(starpath(151, 118, 21, .5), '#fff3a8', 4)
    a.p('M124 108Q128 94 140 88', 'none', 6, '#fff', .95)
    # the dangling star
    a.p('M236 88V104', 'none', 4.5)
    a.p(starpath(236, 118, 20, .52), '#ffd66b', 6)
    a.p('M229 114L236 106', 'none', 3.5, '#fff8d8')
    # crystals
    for d, c0, c1 in (('M16 306L10 276L22 254L36 272L36 306Z', '#b6fbff', '#3fb2d6'), ('M34 309L34 284L46 268L58 284L56 310Z', '#ffc4ee', '#d456ae')):
        a.p(d, a.lg(c0, c1, a=(0, 0, 1, .6)), 6)
    a.p('M22 258L22 304M46 273L46 306', 'none', 3, '#fff', .7)
    # cauldron
    a.g('translate(262 290)')
    a.p('M-22 -10C-30 18 -12 24 0 24C12 24 30 18 22 -10Z', a.lg('#6b6880', '#33304a'), 6)
    a.e(0, -10, 23, 7, '#8df0b6', 5.5)
    a.e(-7, -19, 4.5, f='#c7ffdb', w=3)
    a.e(8, -25, 6, f='#8df0b6', w=3)
    a.p('M-15 4Q-15 12 -9 16', 'none', 4.5, '#b9b6d0')
    a.end()
    return a


def weapon_smith(winter=False):
    a = Building(winter, 14)
    shadow(a)
    stones(a, 'M212 170V76H248V180Z', 210, 250, 76, 190, h=19, w0=16, w1=26, w=2.4)
    a.rect(204, 66, 52, 17, 5, a.lg('#c4bdb3', '#87807a', a=(0, 0, 1, 0)), 6)
    a.snow((210, 64), (250, 64), depth=9)
    # sword and axe, crossed behind the roof
    a.g('translate(94 128) rotate(-34) scale(1.32)')
    a.p('M-13 20L-14 -62L0 -88L14 -62L13 20Z', a.lg('#ffffff', '#a9bccb', '#7a91a6', a=(0, 0, 1, 0)), 5)
    a.p('M0 -80V16', 'none', 3, '#7a91a6')
    a.end()
    a.g('translate(186 138) rotate(24) scale(1.16)')
    a.p('M0 40V-92', 'none', 17)
    a.p('M0 40V-92', 'none', 9, '#b9783d')
    a.p('M-6 -86Q-36 -104 -48 -92Q-58 -58 -40 -32Q-26 -46 -6 -48Z', a.lg('#f7fbfd', '#b9cad7', '#8fa5b8'), 5)
    a.p('M6 -86Q36 -104 48 -92Q58 -58 40 -32Q26 -46 6 -48Z', a.lg('#c5d3de', '#71889c'), 5)
    a.p('M-42 -88Q-49 -62 -38 -42', 'none', 4, '#fff', .9)
    a.end()
    stones(a, WALL, 40, 262, 196, 300, cols=('#e2d8cb', '#9a8d82'), h=21, sag=6)
    a.g(clip=a.clip(WALL))
    a.p(EAVE, '#3b2314', o=.32)
    a.end()
    # the forge
    mouth = 'M84 302V240Q84 210 118 210H182Q216 210 216 240V302Q150 308 84 302Z'
    a.p(mouth, a.rg('#ffb347', '#c9502a', '#5d2018', '#33150f', c=(.5, .7, .62)), 7)
    a.g(clip=a.clip(mouth))
    a.p('M84 312V274Q150 282 216 274V312Z', '#5d3526', 4)
    a.end()
    for x, s in ((128, .9), (152, 1.15), (176, .85)):
        flame(a, x, 262, s)
    line(a, 'M80 212H220', '#9a6233', 12, 3.4)
    for x in (60, 240):
        a.g('translate(%d 250)' % x)
        a.p('M0 34V-22', 'none', 8)
        a.p('M0 30V-22', 'none', 2.6, '#c98a4b')
        a.p('M0 -34L9 -20L0 -8L-9 -20Z', a.lg('#fff', '#90a6b8'), 4.5)
        a.end()
    roof = 'M92 128H208Q216 129 222 136L286 182Q292 194 276 198Q150 212 26 198Q8 194 15 182L78 136Q84 129 92 128Z'
    shingles(a, roof, 124, 200, 12, 290, ('#8fa9c4', '#3d5273'), '#2b3a55', rows=3, tw=30, shine='M84 138L28 178')
    a.snow((26, 180), (86, 134), (214, 134), (274, 180))
    # the sign: a round shield
    a.e(150, 146, 45, f=a.lg('#c98a4b', '#7a4a22'), w=7)
    a.e(150, 146, 33, f=a.lg('#ef6d59', '#a92f38'), w=4.5)
    a.p('M150 115V177M119 146H181', 'none', 6, '#ffe7a8')
    a.e(150, 146, 12, f=a.lg('#fff3b8', '#e0a02e'), w=5)
    a.p('M116 128Q124 114 138 108', 'none', 5, '#fff', .8)
    for i in range(8):
        a.e(150 + 39 * math.cos(i * .785 + .39), 146 + 39 * math.sin(i * .785 + .39), 3, f=GOLD)
    # anvil
    a.p('M128 290H176V311Q152 317 128 311Z', a.lg('#b87a45', '#70431f', a=(0, 0, 1, 0)), 5.5)
    a.p('M104 262Q118 260 126 260H192V271Q176 274 172 280V285H180V294H124V285H134V280Q120 278 104 262Z', a.lg('#a9b6c2', '#4f5f70', a=(0, 0, .4, 1)), 6)
    a.p('M130 265H186', 'none', 4, '#eaf2f7', .9)
    barrel(a, 30, 310, .86)
    a.p('M16 272L10 240M30 268V232M40 270L50 240', 'none', 8)
    a.p('M16 268L10 240M30 266V232M40 268L50 240', 'none', 3.4, '#dbe6ee')
    return a


def weapon_smith_fire():
    """the forge's fire, five frames laid over the whole building"""
    frames = []
    for frame in range(5):
        a = Building()
        for x, size, start in ((128, .95, 0), (152, 1.3, 2), (176, .9, 4)):
            t = (frame + start) % 5
            a.g('translate(%d 0) scale(%s 1)' % (x, -1 if t % 2 else 1))
            flame(a, 0, 262 - t % 3, size * (1 + .09 * math.sin(t * 1.257)))
            a.end()
        for i in range(3):
            t = ((frame + i * 2) % 5) / 5
            a.e(122 + i * 28 + 5 * math.sin(frame + i), 246 - 32 * t, 3 - 2 * t, f='#ffe36b', o=round(1 - t * .7, 2))
        # what stands in front of the fire stays in front
        a.p('M104 262Q118 260 126 260H192V271Q176 274 172 280V285H180V294H124V285H134V280Q120 278 104 262Z', a.lg('#a9b6c2', '#4f5f70', a=(0, 0, .4, 1)), 6)
        a.p('M130 265H186', 'none', 4, '#eaf2f7', .9)
        frames.append(a.text())
    return frames


def temple(winter=False):
    a = Building(winter, 17)
    shadow(a)
    marble = ('#ffffff', '#f2e9dc', '#c9b9a6')
    # rays and sun above the roof
    for i in range(11):
        t = math.radians(180 + i * 18)
        a.g('translate(150 92) rotate(%s)' % n(math.degrees(t) + 90))
        a.p('M-9 -48L0 -%dL9 -48Z' % (76 if i % 2 else 88), a.lg('#fff1a6', '#f2b234'), 5.5)
        a.end()
    a.e(150, 92, 50, f=a.lg('#fff6c8', '#ffd04f', '#d98f23'), w=7)
    a.p('M114 84Q118 60 138 52', 'none', 6, '#fff', .9)
    for x in (132, 168):
        a.p('M%d 84q8 -9 16 0' % (x - 8), 'none', 5)
    a.p('M138 100Q150 111 162 100', 'none', 5)
    for x in (120, 180):
        a.e(x, 98, 7, 4.5, '#f0806a', o=.55)
    body = 'M50 190L50 282Q150 296 250 282L250 190Z'
    wall(a, body, marble, 'M20 170V206Q150 216 282 206V170Z')
    door(a, 150, 290, 58, 84, ('#f0bb52', '#b0701f'), False)
    a.p('M150 208V290', 'none', 4)
    a.p('M128 246h12M160 246h12', 'none', 5)
    for x in (64, 108, 192, 236):
        a.rect(x - 11, 196, 22, 92, 4, a.lg(*marble, a=(0, 0, 1, 0)), 5.5)
        a.p('M%d 206V280M%d 206V280' % (x - 3, x + 4), 'none', 2.6, '#b9a792', .8)
        a.rect(x - 15, 190, 30, 11, 3, '#fff8ec', 5)
        a.rect(x - 15, 280, 30, 11, 3, '#efe4d4', 5)
    for y, half in ((290, 112), (301, 124)):
        a.p('M%d %dQ150 %d %d %dV%dQ150 %d %d %dZ' % (150 - half, y, y + 8, 150 + half, y, y + 12, y + 21, 150 - half, y + 12), a.lg('#fdf6ea', '#b8a793', a=(0, 0, 1, 0)), 5.5)
    roof = 'M150 118L20 178Q12 186 22 196H278Q288 186 280 178Z'
    a.p(roof, a.lg('#fffdf6', '#e5d6c2', '#b9a58e'), 7)
    a.p('M150 137L62 182H238Z', a.lg('#7fb7e6', '#3f6fb0'), 5)
    a.p('M126 178Q124 160 150 150Q176 160 174 178Z', '#fff', 4)
    a.p('M150 155V159M136 161L139 164M164 161L161 164M131 173H135M169 173H165', 'none', 3, '#f0b23c')
    a.p('M140 177A10 10 0 0 1 160 177Z', '#ffd04f', 3)
    a.p('M140 128L34 178', 'none', 5, '#fff', .9)
    a.snow((26, 182), (148, 122), (274, 182))
    for x in (22, 278):
        a.p('M%d 312L%d 284H%dL%d 312Z' % (x - 10, x - 14, x + 14, x + 10), a.lg('#f7d78b', '#b0701f', a=(0, 0, 1, 0)), 5)
        flame(a, x, 274, .95)
    return a


def trainer(winter=False):
    a = Building(winter, 19)
    shadow(a)
    # the striped tent
    side = 'M46 170L34 298Q150 314 266 298L254 170Z'
    a.p(side, '#fff4dc')
    a.g(clip=a.clip(side))
    for i in range(6):
        x0, x1 = 34 + i * 39, 46 + i * 35
        a.p('M%d 165H%dL%d 320H%dZ' % (x1, x1 + 18, x0 + 20, x0), a.lg('#ef6d59', '#b9333a'))
    a.p('M200 160L216 320H300V160Z', '#5a1c28', o=.18)
    a.p('M20 170V204Q150 222 282 204V170Z', '#3b2314', o=.28)
    a.end()
    a.p(side, 'none', 7)
    a.p('M150 196Q124 250 106 305Q150 311 194 305Q176 250 150 196Z', a.lg('#5a3a2c', '#2b1812'), 6)
    a.p('M150 196Q124 250 106 305L124 307Q138 250 150 196ZM150 196Q176 250 194 305L176 307Q162 250 150 196Z', '#ffe9bd', 5)
    top = 'M150 44Q120 112 18 172Q12 184 24 190Q40 206 56 194Q76 212 96 198Q118 216 140 200Q162 216 184 200Q206 212 226 196Q244 208 262 194Q292 190 282 172Q180 112 150 44Z'
    a.p(top, '#fff4dc')
    a.g(clip=a.clip(top))
    for i in range(-3, 4):
        a.p('M150 30L%d 220H%dZ' % (150 + i * 41 - 10, 150 + i * 41 + 11), a.lg('#ef6d59', '#b9333a'))
    a.p('M150 30Q190 120 300 170V220H200Z', '#5a1c28', o=.2)
    a.p('M132 92Q104 134 46 168', 'none', 7, '#fff', .6)
    a.end()
    a.p(top, 'none', 7)
    a.snow((30, 172), (112, 118), (150, 58), (188, 118), (270, 172))
    line(a, 'M150 48V14', '#9a6233', 6, 3)
    a.p('M153 12Q172 4 188 14Q198 18 210 12L204 26L210 38Q196 44 184 38Q168 30 153 38Z', a.lg('#ffd66b', '#e39a2d'), 5.5)
    # the sign: a target with an arrow
    for r, c in ((46, '#fff8e6'), (34, '#5f9be0'), (22, '#e8503f'), (10, '#ffd66b')):
        a.e(150, 136, r, f=c, w=7 if r == 46 else 3.5)
    a.p('M116 120Q122 106 136 98', 'none', 5, '#fff', .9)
    line(a, 'M152 134L204 92', '#b9783d', 5, 2.8)
    a.p('M198 84L216 74L214 88L226 92L208 102L200 99Z', '#ffffff', 4.5)
    # the straw man
    line(a, 'M38 316V240M12 262H66', '#9a6233', 8, 3)
    a.p('M22 250Q38 244 56 250L58 290Q38 298 20 290Z', a.lg('#ffe08a', '#c48f38'), 5.5)
    a.p('M22 272H57', 'none', 5, '#8a4f2a')
    a.e(38, 232, 17, 16, a.lg('#ffe9a6', '#d8a448'), 5.5)
    a.p('M29 228l7 6m0 -6l-7 6M41 228l7 6m0 -6l-7 6M33 241h12', 'none', 3)
    # dumb-bells
    line(a, 'M222 304H272', '#9db1c1', 6, 3)
    for x in (226, 268):
        a.rect(x - 8, 288, 16, 30, 5, a.lg('#7f8fa0', '#414f60', a=(0, 0, 1, 0)), 5)
    return a


def castle(winter=False):
    a = Building(winter, 23)
    shadow(a, rx=144)
    stone = ('#f1e9dd', '#a89e94')

    def tower(x0, x1, top, foot):
        d = 'M%d %dV%dH%dV%dZ' % (x0, foot, top, x1, foot)
        stones(a, d, x0, x1, top, foot, cols=stone, h=20, w0=20, w1=36)

    def cone(x, y, half, height, flag=False):
        d = 'M%d %dL%d %dQ%d %d %d %dZ' % (x, y - height, x - half, y, x, y + 12, x + half, y)
        shingles(a, d, y - height, y + 6, x - half, x + half, ('#6fa0ea', '#2c4d96'), '#1f3567', rows=4, tw=22, sag=6, cx=x, w=2.8)
        a.snow((x - half + 6, y - 2), (x, y - height + 16), (x + half - 6, y - 2), depth=9)

    def battlement(x0, x1, y):
        d = 'M%d %dV%d' % (x0, y + 16, y - 12)
        x = x0
        while x + 30 < x1:
            d += 'H%dV%dH%dV%d' % (x + 18, y, x + 30, y - 12)
            x += 30
        a.p(d + 'H%dV%dZ' % (x1, y + 16), a.lg('#fbf4e9', '#b8aea3', a=(0, 0, 1, 0)), 6)
        a.p('M%d %dH%d' % (x0 + 4, y - 8, x0 + 14), 'none', 4, '#fff', .9)
        a.snow((x0 + 4, y - 14), (x1 - 4, y - 14), depth=7)

    # keep
    tower(104, 196, 96, 230)
    battlement(96, 204, 100)
    for x in (128, 172):
        window(a, x, 142, 22, 34, sill=False)
    # body
    tower(58, 242, 186, 300)
    battlement(52, 248, 186)
    # side towers
    for x in (46, 254):
        tower(x - 30, x + 30, 140, 304)
        a.p('M%d 142H%dV156H%dZ' % (x - 27, x + 27, x - 27), '#4a342a', o=.28)
        cone(x, 142, 42, 82)
        window(a, x, 186, 20, 32, sill=False)
        a.p('M%d 222H%dV262L%d 252L%d 262Z' % (x - 13, x + 13, x, x - 13), a.lg('#ef6d59', '#a92f38'), 5)
        a.p(starpath(x, 237, 8), GOLD, 2.6)
    # gate
    gate = 'M106 304V250Q106 208 150 208Q194 208 194 250V304Q150 311 106 304Z'
    a.p(gate, a.lg('#6b4630', '#2e1a12'), 7)
    a.g(clip=a.clip(gate))
    a.p('M122 200V310M136 200V310M150 200V310M164 200V310M178 200V310M100 232H200M100 254H200M100 276H200', 'none', 8)
    a.p('M122 200V310M136 200V310M150 200V310M164 200V310M178 200V310M100 232H200M100 254H200M100 276H200', 'none', 3.6, '#b9c4cc')
    a.end()
    for i in range(7):
        t = math.radians(180 + 180 * (i + .5) / 7)
        a.g('translate(%s %s) rotate(%s)' % (n(150 + 54 * math.cos(t)), n(250 + 50 * math.sin(t)), n(math.degrees(t) + 90)))
        a.rect(-14, -8, 28, 16, 5, mix('#fbf4e9', '#a3998e', i / 6), 4.5)
        a.end()
    # crown over the gate
    a.p('M126 196L118 168L136 180L150 160L164 180L182 168L174 196Q150 203 126 196Z', a.lg('#fff0a0', '#e8a42e'), 6)
    for x, y in ((118, 167), (150, 159), (182, 167)):
        a.e(x, y, 5, f='#ef6d59', w=3.5)
    line(a, 'M150 90V22', '#b9783d', 6, 3)
    return a


def castle_flag():
    """three frames, drawn where the overlay stands: one to the left of the castle and ten below"""
    frames = []
    for frame in range(3):
        a = Building()
        a.g('translate(1 -1)')
        s = (0, 8, -6)[frame]
        d = 'M152 16Q176 %d 198 %dT242 %dL234 %dL244 %dQ220 %d 198 %dT152 58Z' % (6 + s, 18, 14 - s, 34 - s // 2, 54 - s, 64 - s, 58, )
        a.p(d, a.lg('#ff8a72', '#d9413f', '#98202f', a=(0, 0, 1, .4)), 6)
        a.p(starpath(190, 37, 13), GOLD, 3.6)
        a.p('M160 22Q176 %d 190 %d' % (15 + s, 21 + s // 3), 'none', 4, '#fff', .6)
        a.e(150, 14, 7, f=GOLD, w=4.5)
        a.end()
        frames.append(a.text())
    return frames


# light, middle, dark and the stone of the pedestal
STATUES = (
    ('#f2b27a', '#c07a42', '#7a4522', ('#d8d0c5', '#8d857e')),
    ('#ffffff', '#c3d0da', '#7b8c9c', ('#d3d8e0', '#7f8794')),
    ('#fff3a6', '#f4c13e', '#b3741a', ('#efe2c9', '#a08a6a')),
    ('#ffffff', '#b8ecf2', '#5f9fb8', ('#e9eef5', '#8fa0b8')),
    ('#ff9a7a', '#b8324a', '#4d1530', ('#7a6f8c', '#3d3352')),
)


def statue(number, winter=False):
    """the founder on his pedestal: from bronze to the demonic one, each with a finery of its own"""
    light, middle, dark, rock = STATUES[number]
    a = Building(winter, 29)
    a.e(152, 304, 112, 17, '#000', o=.2)
    metal = lambda: a.lg(light, middle, dark, a=(0, 0, 1, .8))
    # pedestal
    for y, half, h in ((280, 106, 30), (262, 88, 22)):
        d = 'M%d %dQ150 %d %d %dV%dQ150 %d %d %dZ' % (150 - half, y, y + 8, 150 + half, y, y + h - 6, y + h + 4, 150 - half, y + h - 6)
        a.p(d, a.lg(*rock, a=(0, 0, 1, 0)), 6.5)
    stones(a, 'M82 262L88 196H212L218 262Q150 272 82 262Z', 82, 218, 196, 268, cols=rock, h=24, w0=26, w1=46)
    a.p('M74 196Q72 182 84 182H216Q228 182 226 196Q150 206 74 196Z', a.lg(mix(rock[0], '#ffffff', .3), rock[1], a=(0, 0, 1, 0)), 6.5)
    a.rect(118, 214, 64, 34, 6, a.lg('#ffe9a6', '#d39a34'), 5)
    a.p(starpath(150, 231, 11), '#fff6cf', 3)
    if number == 4:
        for m in (1, -1):
            a.g('translate(150 0) scale(%d 1)' % m)
            a.p('M30 118C60 70 96 62 126 74C114 84 118 96 104 100C108 112 92 116 82 112C76 126 54 128 34 132Z', a.lg('#8a3a5a', '#3a1430'), 6.5)
            a.p('M40 116C64 88 90 80 112 80M44 122C62 106 76 104 96 102', 'none', 3.4, '#2a0c22')
            a.end()
    if number == 3:
        for m in (1, -1):
            a.g('translate(150 0) scale(%d 1)' % m)
            a.p('M26 128C42 84 74 66 112 64C108 78 100 84 92 88C98 90 100 92 102 94C92 106 84 108 76 110C80 112 82 114 84 118C66 132 44 136 28 136Z', a.lg('#ffffff', '#bfe3ee'), 6.5)
            a.p('M44 116C62 96 78 90 92 88M46 124C60 114 68 112 76 110', 'none', 3.4, '#6fa6bc')
            a.end()
    # cape, legs, body
    a.p('M120 108Q98 150 100 184H200Q202 150 180 108Z', a.lg(middle, dark), 6.5)
    a.p('M126 150H147V186H120Q118 180 126 176ZM153 150H174V176Q182 180 180 186H153Z', metal(), 6)
    a.p('M118 110Q150 98 182 110L178 156Q150 166 122 156Z', metal(), 6.5)
    a.p('M124 140Q150 150 177 140', 'none', 7)
    a.p('M124 140Q150 150 177 140', 'none', 2.6, light)
    a.p('M136 116Q150 122 164 116', 'none', 3.4, dark)
    # the left arm holds the shield, the right one lifts the sword
    a.g('translate(196 96) rotate(18)')
    a.p('M-8 -4L-10 -66L0 -84L10 -66L8 -4Z', a.lg(light, middle, dark, a=(0, 0, 1, 0)), 5.5)
    a.p('M0 -74V-8', 'none', 3, dark, .7)
    a.p('M-20 -8Q0 -2 20 -8V2Q0 8 -20 2Z', metal(), 5)
    a.end()
    a.p('M176 118L194 98', 'none', 27)
    a.p('M176 118L194 98', 'none', 14, middle)
    a.e(195, 97, 10, f=middle, w=5.5)
    a.p('M96 118Q114 110 132 118V140Q131 160 114 170Q97 160 96 140Z', metal(), 6.5)
    a.p(starpath(114, 138, 11), light, 3, dark)
    # head
    a.p('M150 34C118 34 112 60 114 80C116 102 134 110 150 110C166 110 184 102 186 80C188 60 182 34 150 34Z', metal(), 6.5)
    a.p('M116 66Q150 52 184 66L183 78Q150 66 117 78Z', middle, 5)
    for x in (137, 163):
        a.e(x, 86, 4.4, 6, '#ff5a3c' if number == 4 else INK, 3 if number == 4 else 0)
    a.p('M141 99Q150 105 159 99', 'none', 3.6)
    a.p('M126 54Q132 44 144 42', 'none', 6, '#fff', .9)
    if number == 4:
        for m in (1, -1):
            a.g('translate(150 0) scale(%d 1)' % m)
            a.p('M22 46C40 44 46 30 42 12C30 18 14 26 10 38Z', a.lg('#ffe0b0', '#b06a4a'), 5.5)
            a.end()
    elif number == 2:
        a.p('M122 42L116 12L134 26L150 6L166 26L184 12L178 42Q150 32 122 42Z', a.lg('#fff6c0', '#efb030'), 6)
        for x, y in ((134, 32), (150, 28), (166, 32)):
            a.e(x, y, 4, f='#ef6d59', w=2.8)
    else:
        a.p(('M150 36Q138 16 150 4Q176 8 190 26Q172 22 162 36Z', 'M148 36Q134 10 158 2Q196 6 198 44Q182 26 164 34Z', '', 'M140 34Q138 14 150 2Q162 14 160 34Z')[number],
            metal(), 6)
    a.snow((84, 184), (98, 183), depth=9)
    a.snow((128, 38), (150, 32), (172, 38), depth=10)
    # flowers at its foot, or embers
    for x in (52, 250):
        if number == 4:
            flame(a, x, 292, 1.1)
        else:
            blob(a, [(x - 12, 304, 10), (x + 10, 304, 11), (x, 296, 12)], a.lg('#a6da5e', '#4c9440'), 5)
            for dx, dy, c in ((-9, 300, '#ff8fb1'), (8, 302, '#ffe36b'), (0, 292, '#fff')):
                a.e(x + dx, dy, 4, f=c, w=2.4)
    return a


BUILDINGS = {
    'Ruestungen': armor_smith, 'potion_v2': potion_shop, 'Gasthaus': tavern, 'zauber': magic_shop,
    'Waffenschmiede': weapon_smith, 'priester': temple, 'trainer': trainer, 'schloss': castle,
}


def draw():
    for name, building in BUILDINGS.items():
        building_pictures(name, building)
    for number in range(len(STATUES)):
        building_pictures(f'statue{number + 1}', lambda winter, number=number: statue(number, winter))
    sheet('GFX/Buildings/common/animation_buildings_Waffenschmiede', weapon_smith_fire(), FOOT)
    sheet('GFX/Buildings/common/objects_castle_flag', castle_flag(), FOOT)
