"""The icons of the bars and menus: money, energy, marks of employees, tabs, textures and lights."""
import math

import glyphs
from interface_icons import *
from output import picture, CORNER, FOOT

HUD = 'GFX/HUD/'
# strokes of the few digits that pictures need, in a box of 20 by 30
DIGITS = {'0': 'M10 0Q20 0 20 15Q20 30 10 30Q0 30 0 15Q0 0 10 0Z', '1': 'M2 7L11 0V30', '2': 'M1 7Q3 0 10 0Q19 0 19 8Q19 14 2 30H20', '3': 'M1 5Q10 -4 17 5Q20 13 8 14Q21 15 19 24Q11 35 1 26', '4': 'M13 30V0L0 20H19', '5': 'M18 0H3L2 13Q18 8 19 20Q18 30 8 30Q3 30 0 26',
          'x': 'M1 10L18 30M18 10L1 30', '-': 'M2 17H17', '%': 'M19 1L1 29M4 5h.1M16 25h.1'}


def digits(a, text, x, y, k, colour='#fff5dc', bold=6.5):
    """Written figures, from x, y on, k times 30 high."""
    a.g(f'translate({x} {y}) scale({k})')
    for number, sign in enumerate(text):
        a.g(f'translate({number * 29} 0)')
        a.p(DIGITS[sign], 'none', bold + 8.5)
        a.end()
    for number, sign in enumerate(text):
        a.g(f'translate({number * 29} 0)')
        a.p(DIGITS[sign], 'none', bold, colour)
        a.end()
    a.end()


def sized(size, *things, h=None):
    """several kept drawings on one canvas, each (name, x, y, size[, turn])"""
    a = Art(size, h or size)
    for thing in things:
        put(a, *thing)
    return a.text()


def candy(a, x, y, size, turn=0):
    """a wrapped sweet, the treat of the unicorns"""
    a.g(f'translate({x} {y}) rotate({turn}) scale({size / 112:.3f})')
    for m in (1, -1):
        a.g(f'scale({m} 1)')
        a.p('M26 0L50 -24Q48 -8 54 0Q48 8 50 24Z', a.lg('#ffd9ea', '#e069b4'), 5.5)
        a.p('M34 -2L46 -12M34 4L46 12', 'none', 3.5, '#a63d86')
        a.end()
    a.e(0, 0, 31, f=a.lg('#ffc4e0', '#e069b4'), w=5.5)
    a.p('M-20 -22Q0 -4 -8 29M6 -30Q24 -8 14 26', 'none', 8, '#fff5dc')
    a.e(0, 0, 31, w=5.5)
    a.p('M-20 -8Q-16 -19 -6 -21', 'none', 5, '#ffffff')
    a.end()


def honour(a, x, y, size):
    """a laurel round a star"""
    a.g(f'translate({x} {y}) scale({size / 112:.3f})')
    for m in (1, -1):
        a.g(f'scale({m} 1)')
        a.p('M8 42Q46 36 42 -28', 'none', 11)
        for px, py, turn in ((27, 34, 60), (41, 16, 25), (45, -6, 5), (40, -28, -20)):
            a.g(f'translate({px} {py}) rotate({turn})')
            a.p('M0 13Q-13 0 0 -15Q13 0 0 13Z', a.lg('#c6ef92', '#4f9a37'), 5)
            a.end()
        a.end()
    star(a, 0, -4, 31, a.lg('#fff0a8', '#f0a832'), 5.5)
    a.p('M-9 -12L-3 -24', 'none', 4.5, SPARK)
    a.end()


def crown(a, x, y, size, filled=True):
    a.g(f'translate({x} {y}) scale({size / 112:.3f})')
    a.p('M-38 30L-48 -20L-22 -4L0 -36L22 -4L48 -20L38 30Q0 40 -38 30Z', a.lg('#ffe27f', '#e8961e') if filled else '#ecd9b2', 7, INK if filled else '#c7a673')
    if filled:
        a.p('M-36 18Q0 28 36 18', 'none', 4, '#b4701d')
        a.p('M-40 -8L-36 10M-3 -22L-14 -5', 'none', 5, SPARK)
        a.e(0, 7, 8, f='#e2574a', w=4.5)
        for px, py in ((-48, -22), (0, -38), (48, -22)):
            a.e(px, py, 6.5, f='#ffe99a', w=4.5)
    a.end()


def training_card(a, x, y, size, turn=0):
    """a card with a rising arrow"""
    a.g(f'translate({x} {y}) rotate({turn}) scale({size / 112:.3f})')
    a.rect(-33, -46, 66, 92, 13, a.lg('#7cc4f4', '#2f6cad'), 7)
    a.rect(-23, -36, 46, 72, 7, '#fff5dc', 4)
    a.p('M0 -27L19 -4H9V24H-9V-4H-19Z', a.lg('#9be274', '#4d9a33'), 5)
    a.p('M-28 26V-32Q-28 -41 -20 -41H14', 'none', 3.5, '#d8f1ff')
    a.end()


def coins(a, x, y, size, heap=False):
    k = size / 128
    places = ((-28, 26, 70), (28, 28, 70), (0, -12, 84)) if not heap else ((-40, 34, 56), (40, 34, 56), (0, 38, 60), (-22, 2, 58), (24, 2, 58), (0, -30, 62))
    for px, py, s in places:
        put(a, 'coin', x + px * k, y + py * k, s * k)


def light(size, count, reach=1):
    """white light: a glow and rays, for the game to tint and turn"""
    a = Art(size, size)
    m = size / 2
    a.e(m, m, m * reach, f=a.rg('#ffffff', '#ffffff', '#ffffff', op=(.95, .35, 0), c=(.5, .5, .5)))
    if count:
        star(a, m, m, m * .96 * reach, a.rg('#ffffff', '#ffffff', op=(.8, 0), c=(.5, .5, .5)), 0, count, .3)
    return a.text()


def texture(name, colour, marks):
    a = Art(512, 256, seed=4)
    a.rect(0, 0, 512, 256, 0, colour)
    marks(a)
    picture(f'{HUD}hud_texture_{name}_512x256', a.text(), CORNER)


def wood_marks(a):
    """Boards that stand upright, since the game stretches them to any height; strong, since it shows a tenth of them."""
    for board in range(8):
        x = board * 64
        a.rect(x, 0, 64, 256, 0, ('#f0b878', '#6b3d1c', '#c98d55', '#3b2314', '#e5a866', '#54300f', '#b8763f', '#45260f')[board])
        for k in range(3):
            a.p(f'M{n(x + a.r.uniform(10, 54))} {n(a.r.uniform(0, 90))}q6 40 0 {n(a.r.uniform(80, 150))}', 'none', 2.5, '#2b1208', .5)
        a.p(f'M{x} 0V256', 'none', 5, '#000000')
        a.p(f'M{x + 4} 0V256', 'none', 2.5, '#ffffff', .8)


def stone_marks(a):
    stones(a, 'M0 0H512V256H0Z', 0, 512, 0, 256, h=43, w0=60, w1=110, outline=0)


def team_marks(a):
    """Striped cloth, which the game may stretch to any height."""
    for stripe in range(8):
        a.rect(stripe * 64, 0, 32, 256, 0, '#8fd0f7', o=.75)
        a.p(f'M{stripe * 64 + 40} 0V256M{stripe * 64 + 56} 0V256', 'none', 3, '#8fd0f7', .5)


def tabs():
    """The name of a chosen tab stands on the lower edge of its icon."""
    def icon(name):
        a = Art(180, 180)
        put(a, f'tab-{name}', 90, 78, 156)
        return a

    for number, name in (('1', 'shop'), ('2', 'employees'), ('3a', 'town'), ('4', 'quests'), ('5', 'social')):
        picture(f'{HUD}bottom_bar_icon_{number}', icon(name).text())
    a = icon('town')
    a.g('translate(136 116) scale(1.05)')
    a.e(0, 0, 32, f='#4a97dd', w=6)
    glyphs.arrow_back(a)
    a.end()
    picture(HUD + 'bottom_bar_icon_3b', a.text())
    for name, fill, edge in (('dark', '#45260f', .5), ('light', '#fff6d0', .9)):
        a = Art(180, 180)
        a.e(90, 90, 84, f=a.rg(fill, fill, fill, op=(edge, edge * .7, 0), c=(.5, .5, .5)))
        picture(f'{HUD}bottom_bar_icon_bg_{name}', a.text())


def lock_and_chain():
    picture(HUD + 'icon_dungeon_lock', drawing('lock', 128))
    a = Art(100, 64)
    for k in range(4):
        x = 88 - k * 25
        if k % 2:
            a.p(f'M{x - 13} 32H{x + 13}', 'none', 17)
            a.p(f'M{x - 13} 32H{x + 13}', 'none', 8, '#c3ccd6')
        else:
            a.rect(x - 16, 20, 32, 24, 12, 'none', 16)
            a.rect(x - 16, 20, 32, 24, 12, 'none', 7.5, '#9aa3ae')
    picture(HUD + 'icon_dungeon_chain', a.text(), (1, .5))
    a = Art(128, 128)
    a.p('M34 30L64 8L94 30', 'none', 6, '#6b3d1c')
    a.e(64, 9, 6, f='#c3ccd6', w=4)
    a.p('M10 34L118 28L120 106L12 112Z', a.lg('#c98d55', '#8a5428'), 7)
    a.p('M18 42L108 36', 'none', 4.5, '#f0c18c')
    a.p('M20 92h30M76 52h28M88 96h20', 'none', 3.5, '#6b3d1c')
    for x, y in ((22, 48), (107, 43), (109, 94), (23, 99)):
        a.e(x, y, 4.5, f='#c3ccd6', w=3)
    picture(HUD + 'icon_dungeon_sign', a.text())


def warnings():
    picture(HUD + 'icon_hud_warning', drawing('warning', 96))
    a = Art(96, 96)
    a.g('scale(.857)')
    a.p('M34 8H78L104 34V78L78 104H34L8 78V34Z', a.lg('#ff8a72', '#c42f2c'), 7)
    a.p('M17 58V38L38 17H70', 'none', 5, '#ffd0c4')
    a.p('M56 30V60M56 81h.1', 'none', 24)
    a.p('M56 30V60M56 81h.1', 'none', 13, '#fff5dc')
    a.end()
    picture(HUD + 'icon_hud_warning2', a.text())


def discounts():
    for name, number, colour, sheet in (('offer_10', '10', '#6cbf4b', 12), ('offer_15', '15', '#4a97dd', 13), ('offer2_20', '20', '#efa832', 14), ('offer2_25', '25', '#d9513f', 15)):
        a = Art(200, 200)
        star(a, 100, 100, 95, a.lg(mix(colour, '#ffffff', .35), colour), 7, sheet, .84)
        a.g('rotate(-9 100 100)')
        digits(a, '-' + number + '%', 44, 82, 1.12, bold=9)
        a.end()
        picture(HUD + name, a.text())


def employee_marks():
    for name, colour, sign in (('on', '#6cbf4b', glyphs.tick), ('off', '#8f97a8', None)):
        a = Art(64, 64)
        a.e(32, 32, 26, f=a.lg(mix(colour, '#ffffff', .35), colour), w=5)
        a.g('translate(32 32) scale(.72)')
        if sign:
            sign(a)
        else:
            a.p('M8 -22A23 23 0 1 0 23 6A18 18 0 0 1 8 -22Z', '#fff0a8', 6)
        a.end()
        picture(f'{HUD}employee_card_{name}_64', a.text())
    for name in ('filled', 'empty'):
        a = Art(80, 80)
        crown(a, 40, 43, 76, name == 'filled')
        picture(f'{HUD}employee_skill_crown_{name}', a.text())
    a = Art(64, 64)
    training_card(a, 32, 32, 68, 8)
    picture(HUD + 'trainingcard', a.text())
    a = Art(88, 88)
    star(a, 44, 46, 41, a.lg('#fff0a8', '#f0a832'), 6)
    stroke(a, 'M44 62V38M33 47L44 36L55 47', '#6cbf4b', 8, 4)
    picture('GFX/Employee/new_level', a.text())
    a = Art(112, 112)
    star(a, 56, 56, 53, a.lg('#ff9a86', '#d9513f'), 6, 12, .78)
    a.p('M56 28V60M56 80h.1', 'none', 23)
    a.p('M56 28V60M56 80h.1', 'none', 12, '#fff5dc')
    picture('GFX/Employee/new', a.text())
    for name, near, far in (('gradient_02', '#ffffff', '#b9b9b9'), ('gradient_castle', '#fff6c4', '#eeb13c')):
        a = Art(376, 196)
        a.rect(0, 0, 376, 196, 18, a.rg(near, far, c=(.5, .45, .65), op=None if name.endswith('castle') else (.5, .95)))
        if not name.endswith('castle'):     # a workshop: shelves with jars and boxes, a lamp's light in the middle
            a.g(clip=a.clip('M18 0H358Q376 0 376 18V178Q376 196 358 196H18Q0 196 0 178V18Q0 0 18 0Z'))
            rays(a, 188, 90, 260, 14, '#ffffff', .22)
            a.end()
            for side in (1, -1):
                a.g(f'translate(188 0) scale({side} 1)')
                for y in (72, 136):
                    a.rect(84, y, 92, 7, 2, '#5a5a5a', o=.55)
                    for x, w, h, r in ((92, 17, 26, 7), (114, 24, 18, 2), (143, 13, 30, 6), (160, 12, 20, 3)):
                        a.rect(x + (6 if y > 100 else 0), y - h, w, h, r, '#5a5a5a', o=.4)
                a.end()
        if name.endswith('castle'):
            rays(a, 188, 100, 260, 16, '#fffbe6', .4)
        picture(f'GFX/Employee/portrait_employee_{name}', a.text())
    a = Art(400, 66)        # the name stands in the middle, so that the stars keep to the sides, and clear of the button
    for x, y, r in ((20, 20, 9), (44, 44, 12), (58, 14, 6), (15, 50, 5), (39, 8, 4),
            (347, 15, 9), (341, 37, 5), (359, 50, 8), (386, 53, 5)):
        star(a, x, y, r, '#ffe27f', 0)
    picture(HUD + 'santa_header_stars_400', a.text())


def awards():
    a = Art(192, 192)
    for x, turn, colour in ((62, -14, '#6cbf4b'), (130, 14, '#d9513f'), (96, 0, '#8a63d8')):
        a.g(f'translate({x} 104) rotate({turn})')
        a.rect(-42, -66, 84, 132, 14, a.lg(mix(colour, '#ffffff', .45), colour), 6)
        a.rect(-30, -54, 60, 80, 9, '#fff5dc', 4)
        a.e(0, -20, 17, f='#cba468')
        a.p('M-26 24Q-26 2 0 2Q26 2 26 24Z', '#cba468')
        star(a, 0, 46, 13, '#ffe27f', 4)
        a.end()
    picture(HUD + 'supertrader_choice_192', a.text(), FOOT)
    a = Art(192, 192)
    training_card(a, 64, 104, 148, -12)
    training_card(a, 126, 100, 148, 10)
    picture(HUD + 'supertrader_improvement_192', a.text(), FOOT)


def signs():
    for name, sign, colour in (('community_logo', glyphs.speech, '#6cbf4b'), ('social_logo', glyphs.people, '#4a97dd')):
        a = Art(256, 256)
        a.e(128, 128, 116, f=a.lg(mix(colour, '#ffffff', .35), colour), w=12)
        a.g('translate(128 128) scale(2.5)')
        sign(a)
        a.end()
        picture(HUD + name, a.text())
    for name, sign in (('config', glyphs.gear), ('cycle2', glyphs.arrow_circle)):
        a = Art(128, 128)
        a.g('translate(64 64) scale(1.5)')
        sign(a)
        a.end()
        picture(HUD + name, a.text())
    a = Art(560, 120)
    for k in range(5):
        star(a, 64 + k * 108, 62, 54, a.lg('#fff0a8', '#f0a832'), 7)
        a.p(f'M{44 + k * 108} 42L{54 + k * 108} 40', 'none', 6, SPARK)
    picture(HUD + '5star', a.text())
    a = Art(128, 128)
    for k in range(8):
        t = k * math.pi / 4
        a.e(64 + 44 * math.sin(t), 64 - 44 * math.cos(t), 12 - k * .7, f=mix('#ffd66b', '#8a5428', k / 8), w=4)
    picture(HUD + 'spinner2', a.text())
    a = Art(128, 128)
    star(a, 64, 64, 60, '#fff5dc', 6, 9, .55)
    star(a, 64, 64, 42, '#ffb14a', 0, 9, .5)
    star(a, 64, 64, 24, '#fff3a6', 0, 9, .5)
    picture(HUD + 'splash', a.text())
    a = Art(160, 160)
    a.rect(24, 66, 112, 82, 12, a.lg('#b493f2', '#6a45bd'), 7)
    a.rect(14, 44, 132, 30, 9, a.lg('#cdb5f8', '#7a54cf'), 7)
    a.rect(68, 46, 24, 100, 2, '#ffd66b', 5)
    a.p('M80 44C58 46 40 34 46 20C54 8 74 20 80 44C86 20 106 8 114 20C120 34 102 46 80 44Z', a.lg('#ffe99a', '#e9a232'), 6)
    a.p('M104 88Q106 78 115 79Q125 81 122 90Q119 96 113 99V104M113 117h.1M38 88Q40 78 49 79Q59 81 56 90Q53 96 47 99V104M47 117h.1', 'none', 6.5, '#fff5dc')
    picture(HUD + 'icon_offer_mystery', a.text())
    a = Art(128, 128)
    a.e(64, 64, 57, f=a.lg('#d8f1ff', '#6fa8dc'), w=7)
    star(a, 64, 64, 36, '#fff5dc', 5, 4, .45)
    picture(HUD + 'vorlind128', a.text())


def draw():
    tabs()
    lock_and_chain()
    warnings()
    discounts()
    employee_marks()
    awards()
    signs()
    texture('wood1', '#a5683a', wood_marks)
    texture('stone', '#6f665f', stone_marks)
    texture('team', '#37617e', team_marks)

    picture(HUD + 'diamond', drawing('diamond', 128))
    picture(HUD + 'unicorn', drawing('unicorn'))
    picture(HUD + 'gold_64', drawing('coin', 64))
    picture(HUD + 'gold_spend_64', drawing('coin', 64))
    for name, size, heap in (('gold_128', 128, False), ('gold', 76, True), ('gold_heap_128', 128, True)):
        a = Art(size, size)
        coins(a, size / 2, size / 2, size, heap)
        picture(HUD + name, a.text())
    a = Art(128, 128)
    put(a, 'coin', 52, 52, 104)
    digits(a, '2x', 54, 78, 1.22)
    picture(HUD + 'gold_2x', a.text())
    a = Art(64, 64)         # with air between it and the number before it
    honour(a, 35, 32, 58)
    picture(HUD + 'honor_64', a.text())
    a = Art(112, 112)
    candy(a, 56, 56, 108, -24)
    picture(HUD + 'hud_candy_112', a.text())
    picture(HUD + 'people', sized(96, ('hero', 34, 40, 58), ('hero', 66, 58, 66)))

    for name, colour in (('white', '#ffffff'), ('yellow', '#ffd21f')):
        a = Art(32, 32)
        a.rect(0, 0, 32, 32, 0, colour)
        picture(f'{HUD}{name}32x32', a.text())
    a = Art(128, 128)
    for step in range(8):
        a.rect(step * 3, step * 3, 128 - step * 6, 128 - step * 6, 30 - step * 2, '#ffffff', o=.11)
    picture(HUD + 'generic_overlay_alpha_128', a.text())
    picture('GFX/HeroCard/FX_shine_5', light(128, 8, .68))
    a = Art(984, 420)
    a.e(492, 210, 490, 208, a.rg('#fffbe0', '#ffe27f', '#ffd24a', op=(.95, .45, 0), c=(.5, .5, .5)))
    picture(HUD + 'offer_box_special_shine', a.text())
