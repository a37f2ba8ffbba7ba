"""Buttons and tiles of fixed size: round and square buttons, slots, check boxes, medals and plates."""
import glyphs
from interface_icons import *
from output import picture, CORNER

HUD, MENU = 'GFX/HUD/', 'GFX/Menu/'
GREEN, BLUE, BROWN, RED, GREY, GOLD_TONE, VIOLET = '#6cbf4b', '#4a97dd', '#a76b3a', '#d9513f', '#a39c92', '#efb440', '#8a63d8'


def round_button(size, colour, sign, rim=True):
    """A disc of enamel in a brass ring, with a sign on it."""
    a = Art(size, size)
    a.g(f'scale({size / 128:.4f})')
    a.e(64, 66, 58, f='#a5641a' if rim else mix(colour, '#000000', .45), w=7)
    a.e(64, 62, 53, f=a.lg('#ffe99a', '#e5a133') if rim else mix(colour, '#ffffff', .3))
    if rim:
        a.p('M19 62A45 45 0 0 1 70 17.500', 'none', 4.5, SPARK)
    a.e(64, 62, 41, f=a.lg(mix(colour, '#ffffff', .3), mix(colour, '#000000', .1)), w=5)
    a.p('M31 60A33 33 0 0 1 56 30', 'none', 4.5, mix(colour, '#ffffff', .6))
    a.g('translate(64 62)')
    sign(a)
    a.end(2)
    return a.text()


def square(size, colour, lip=.07, h=None, sign=None):
    """A key seen from the front; flat tiles have a small lip."""
    h = h or size
    k = min(size, h) / 128
    a = Art(size, h)
    r, side = 26 * k, lip * min(size, h)
    a.rect(3 * k, 3 * k, size - 6 * k, h - 6 * k, r, mix(colour, '#10131a', .45), 6 * k)
    a.rect(6 * k, 6 * k, size - 12 * k, h - 12 * k - side, r - 3 * k, a.lg(mix(colour, '#ffffff', .35), colour, colour, a=(0, 0, 0, 1)))
    a.p(f'M{n(size - 11 * k)} {n(r + 8)}V{n(h - side - r - 4)}Q{n(size - 11 * k)} {n(h - side - 11 * k)} {n(size - r - 8)} {n(h - side - 11 * k)}H{n(r + 6)}',
        'none', 4.5 * k, mix(colour, '#000000', .13))
    a.p(f'M{n(12 * k)} {n(h * .55)}V{n(r + 5)}Q{n(12 * k)} {n(12 * k)} {n(r + 5)} {n(12 * k)}H{n(size - 44 * k)}', 'none', 4.5 * k, mix(colour, '#ffffff', .75))
    if sign:
        sign(a)
    return a.text()


def slot(size, fill, h=None, sign=None, rim=None):
    """A tray that holds something, pressed into the wood."""
    h = h or size
    k = min(size, h) / 128
    a = Art(size, h)
    deep = sum(int(fill[i:i + 2], 16) for i in (1, 3, 5)) < 380
    a.rect(2.5 * k, 2.5 * k, size - 5 * k, h - 5 * k, 20 * k, fill, 5 * k)
    a.p(f'M{n(9 * k)} {n(h - 24 * k)}V{n(25 * k)}Q{n(9 * k)} {n(9 * k)} {n(25 * k)} {n(9 * k)}H{n(size - 24 * k)}', 'none', 8 * k, mix(fill, '#3b1d08', .45 if deep else .22))
    a.p(f'M{n(size - 8 * k)} {n(28 * k)}V{n(h - 25 * k)}Q{n(size - 8 * k)} {n(h - 8 * k)} {n(size - 25 * k)} {n(h - 8 * k)}H{n(28 * k)}', 'none', 5 * k, mix(fill, '#ffffff', .14 if deep else .6))
    if rim:
        a.rect(8 * k, 8 * k, size - 16 * k, h - 16 * k, 16 * k, 'none', 7 * k, rim)
        a.rect(12 * k, 12 * k, size - 24 * k, h - 24 * k, 13 * k, 'none', 2.5 * k, mix(rim, INK, .6))
    if sign:
        sign(a)
    return a.text()


def medal(tones, sign=None):
    """A shield-cornered frame for an achievement, in its metal."""
    light, middle, shade = tones
    a = Art(168, 168)
    d = 'M40 6H128Q134 6 136 12Q140 28 156 32Q162 34 162 40V128Q162 134 156 136Q140 140 136 156Q134 162 128 162H40Q34 162 32 156Q28 140 12 136Q6 134 6 128V40Q6 34 12 32Q28 28 32 12Q34 6 40 6Z'
    a.p(d, shade)
    a.g('translate(0 -5)')
    a.p(d, a.lg(light, middle))
    a.end()
    a.p(d, 'none', 7)
    a.p('M14 122V46Q34 40 42 14H122', 'none', 4.5, mix(light, '#ffffff', .6))
    a.rect(25, 25, 118, 116, 26, mix(shade, '#2a1a12', .35), 5)
    a.rect(31, 32, 106, 104, 21, a.rg(mix(middle, '#ffffff', .55), mix(middle, '#ffffff', .12), c=(.4, .35, .8)))
    for x, y in ((21, 21), (147, 21), (21, 145), (147, 145)):
        a.e(x, y, 6, f=light, w=3.5)
    if sign:
        sign(a)
    return a.text()


def demon(a):
    for flip in ('', 'translate(168 0) scale(-1 1)'):
        a.g(flip)
        a.p('M30 34C8 30 4 14 10 2C18 14 32 12 46 22Z', a.lg('#ffd66b', '#b4601d'), 5)
        a.end()


def plate(w, royal):
    a = Art(w, 64)
    fill = '#ffe27f' if royal else '#2b170c'
    a.rect(2.5, 2.5, w - 5, 59, 18, fill, 5, INK if royal else '#fff0cd', 1 if royal else .75)
    if royal:
        a.p(f'M10 38V26Q10 10 26 10H{w - 26}', 'none', 4, '#fffbe6')
    return a.text()


def check_box(ticked, colour=GREEN):
    a = Art(64, 64)
    a.rect(4, 4, 56, 56, 14, '#fff5dc', 6)
    a.p('M11 46V22Q11 11 22 11H46', 'none', 5, '#d3b284')
    if ticked:
        a.p('M17 32L29 44L52 13', 'none', 17)
        a.p('M17 32L29 44L52 13', 'none', 9, colour)
        a.p('M18 29L24 35', 'none', 3, '#d8ffba')
    return a.text()


def on(glyph, x, y, size, c=None):
    """a sign for square(), with its middle at x, y"""
    def sign(a):
        a.g(f'translate({x} {y}) scale({size / 60:.3f})')
        glyph(a, c) if c else glyph(a)
        a.end()
    return sign


def drawn(name, x, y, size, opacity=1):
    return lambda a: put(a, name, x, y, size, opacity=opacity)


def both(*signs):
    return lambda a: [sign(a) for sign in signs]


def plus_tiles():
    """Tiles to buy one more place: green when it can be paid, brown when not, grey when the level is too low."""
    for name, y, scale in (('shop_plus', 64, 62), ('shop_plus2', 50, 52)):
        picture(f'{HUD}{name}_128', slot(128, '#8fca5c', sign=on(glyphs.plus, 64, y, scale)), CORNER)
        picture(f'{HUD}{name}_unselected_128', slot(128, '#8a5f3c', sign=on(glyphs.plus, 64, y, scale, '#d8b88a')), CORNER)
    picture(HUD + 'shop_plus2_disabled1_128', slot(128, '#85807a', sign=on(glyphs.plus, 64, 50, 52, '#c9c3ba')), CORNER)


CARD_LOOKS = {
    'normal': ('#d79c60', '#a76b3a', '#6b3d1c', '#f3e3bd', '#cfae78'),
    'rare_2': ('#bfe3fb', '#4a97dd', '#245891', '#e6f5fd', '#8fc3e6'),
    'legendary_2': ('#fff0b0', '#efb440', '#a5641a', '#fff6c9', '#f3c057'),
    'santa': ('#ffb09c', '#d9513f', '#8e1f2c', '#fff0b8', '#ee8f5d'),
    'castle': ('#dcc6ff', '#8a63d8', '#47298c', '#fbe6ff', '#b287e8'),
}


def card(quality):
    """An employee's box: a window of 168 x 168 above a bar of 160 x 52."""
    light, middle, shade, near, far = CARD_LOOKS[quality]
    a = Art(200, 264)
    a.rect(3, 3, 194, 258, 26, shade, 6)
    a.rect(6, 6, 188, 247, 23, a.lg(light, middle))
    a.p('M11 212V32Q11 11 32 11H160', 'none', 4, mix(light, '#ffffff', .7))
    window = 'M16 184V36Q16 16 36 16H164Q184 16 184 36V184Z'
    a.p(window, a.rg(near, far, c=(.5, .42, .75)))
    a.g(clip=a.clip(window))
    if quality not in ('normal', 'rare_2'):
        rays(a, 100, 110, 170, 12, SPARK, .42)
    if quality in ('santa', 'castle'):
        for x, y, r in ((38, 44, 12), (164, 38, 9), (34, 120, 7), (168, 112, 11)):
            spark(a, x, y, r)
    a.end()
    a.p(window, 'none', 5)
    a.rect(18, 188, 164, 56, 15, mix(shade, '#1c0f08', .25), 4)
    if quality in ('legendary_2', 'santa', 'castle'):
        # on the rim, since the game lays the portrait's ground over the window
        star(a, 100, 9.5, 9, '#ffe27f', 3) if quality != 'castle' else a.p(
            'M87 15L84 4L92 8L100 2L108 8L116 4L113 15Z', a.lg(*BRASS), 3)
    if quality == 'rare_2':
        a.p('M100 2L108 9L100 16L92 9Z', '#63d6f5', 3)
    return a


def offer_tiles():
    """Tall tiles of the shop, richer from one to the next."""
    looks = {
        'diamond_blue': ('#4a97dd', '#c8ecfb', '#7cc4ea', 0), 'offer_special': ('#4a97dd', '#dff2fb', '#9fd0ee', 0),
        'offer_special4': ('#d9513f', '#fff0c4', '#f5b865', 1), 'offer_mystery4': ('#6cbf4b', '#f0fbd4', '#a9d97c', 1),
        'offer_mystery5': ('#8a63d8', '#f6e6ff', '#c3a0ee', 2), 'offer_mystery6': ('#efb440', '#fffbe0', '#ffd257', 3),
    }
    for name, (rim, near, far, wealth) in looks.items():
        a = Art(280, 360)
        a.rect(3.5, 3.5, 273, 353, 32, mix(rim, '#10131a', .45), 7)
        a.rect(7, 7, 266, 338, 29, a.lg(mix(rim, '#ffffff', .35), rim))
        a.p('M13 290V40Q13 13 40 13H228', 'none', 5, mix(rim, '#ffffff', .7))
        window = 'M22 254V46Q22 24 44 24H236Q258 24 258 46V254Z'
        a.p(window, a.rg(near, far, c=(.5, .45, .7)))
        a.g(clip=a.clip(window))
        if wealth:
            rays(a, 140, 140, 260, 14, '#ffffff', .35)
        for x, y, r in ((50, 56, 13), (232, 66, 10), (46, 216, 9), (234, 206, 14), (140, 40, 9))[:wealth * 2 - 1 if wealth else 0]:
            spark(a, x, y, r)
        a.end()
        a.p(window, 'none', 5)
        picture(f'{HUD}background_{name}_280x360', a.text(), CORNER)
    a = Art(260, 340)
    a.rect(3.5, 3.5, 253, 333, 30, '#5f381c', 7)
    a.p('M12 300V42Q12 12 42 12H214', 'none', 9, '#45260f')
    a.p('M248 46V296Q248 326 218 326H44', 'none', 6, '#7d4e2a')
    a.rect(34, 44, 192, 196, 24, 'none', 5, '#8a5a33')
    a.e(130, 226, 74, 12, '#45260f')
    picture(HUD + 'background_treasure_260x340', a.text(), CORNER)


def draw():
    plus_tiles()
    for quality in CARD_LOOKS:
        picture(f'{HUD}employee_box_{quality}_200x264', card(quality).text(), CORNER)
    offer_tiles()
    for name, size, colour, sign in (
            ('button_info', 128, BLUE, glyphs.info), ('button_trash', 128, RED, glyphs.trash), ('button_rounded_trash', 128, RED, glyphs.trash),
            ('button_reproduce', 128, GREEN, glyphs.arrow_circle), ('button_reproduce_disabled', 128, GREY, glyphs.arrow_circle),
            ('button_rounded_trash_left', 128, BROWN, glyphs.left), ('button_rounded_trash_right', 128, BROWN, glyphs.right),
            ('button_diamonds', 120, GREEN, glyphs.plus), ('button_rounded_list', 100, BLUE, glyphs.list_lines),
            ('button_rounded_option', 100, BROWN, glyphs.gear), ('button_exchange_quest6_64', 64, BLUE, glyphs.arrows_exchange)):
        picture(HUD + name, round_button(size, colour, sign))

    def stopped(a):
        glyphs.arrow_circle(a, '#ffd9b0')
        a.p('M-25 25L25 -25', 'none', 17)
        a.p('M-25 25L25 -25', 'none', 9, '#ffffff')
    picture(HUD + 'button_reproduce_stop', round_button(128, RED, stopped))
    picture(HUD + 'button_rounded_diamonds', round_button(64, BLUE, drawn('diamond', 0, 2, 62)))
    picture(HUD + 'button_notification', round_button(96, RED, lambda a: None, rim=False))
    picture(MENU + 'button_close_64', round_button(64, RED, glyphs.cross), CORNER)
    picture(MENU + 'button_exchange1_64', round_button(64, BLUE, glyphs.arrows_exchange), CORNER)
    picture(MENU + 'button_set_back_64', round_button(64, BROWN, glyphs.arrow_back), CORNER)
    picture(MENU + 'button_set_back_skillpoints_64', round_button(64, BROWN, glyphs.arrow_back))
    picture(MENU + 'button_checkbox_checked_64', check_box(True))
    picture(MENU + 'button_checkbox3_checked_64', check_box(True))
    picture(MENU + 'button_checkbox_empty_64', check_box(False))
    picture(MENU + 'plus', drawing('plus', 96))
    picture(MENU + 'mystery_plus8_128', drawing('plus', 128))

    picture(HUD + 'button_brown_focus_168x168', square(168, BROWN), CORNER)
    picture(HUD + 'button_employee_168x168', slot(168, '#e3c692', rim='#b98046'), CORNER)
    picture(HUD + 'shop_button_168', square(168, GREEN), CORNER)
    picture(HUD + 'shop_button_blue_168', square(168, BLUE), CORNER)
    picture(HUD + 'shop_button_unselected_168', square(168, GREY), CORNER)
    picture(HUD + 'default_blue_unclickable', slot(168, '#8fb9d8'), CORNER)
    picture(HUD + 'shop_square1_128', slot(128, '#5f381c'), CORNER)
    picture(HUD + 'shop_square_item_128', slot(128, '#ecd2a0'), CORNER)
    picture(HUD + 'shop_square_item_dungeon_128', slot(128, '#b9b6c2'), CORNER)
    for name, fill, edge in (('overlay_alpha', '#ffe27f', .35), ('select1', 'none', 1)):
        a = Art(128, 128)
        a.rect(6, 6, 116, 116, 18, fill, o=edge)
        a.rect(6, 6, 116, 116, 18, 'none', 11)
        a.rect(6, 6, 116, 116, 18, 'none', 6, '#ffe27f')
        picture(f'{HUD}shop_square_{name}_128', a.text(), CORNER)
    for name, fill, rim in (('icon_shop_legendary', '#fbf6ea', '#fffdf4'), ('icon_skill_castle', '#ffe27f', '#b493f2'), ('icon_bg_santa', '#ffd9ea', '#d9513f')):
        picture(f'{HUD}{name}_112', slot(112, fill, rim=rim), CORNER)

    a = Art(112, 112)       # tinted by the game in strong colours, so the paper behind it shines through
    a.rect(3, 3, 106, 106, 18, a.rg('#ffffff', '#f4f4f4', '#cfcfcf', c=(.5, .45, .75), op=(.35, .6, .95)), 5, '#5a4630')
    a.p('M9 74V26Q9 9 26 9H84', 'none', 4, '#ffffff', .8)
    picture(f'{HUD}shop_employee_skill_112', a.text(), CORNER)
    for name, tones in (('bronze', ('#f0b584', '#c47a42', '#7c4420')), ('silver', ('#ffffff', '#bfc8d2', '#717c89')), ('gold', ('#fff0a8', '#f3b93c', '#a5641a')),
                        ('platin', ('#f4ffff', '#9fdcdc', '#4c8f9b')), ('locked', ('#cfc8bd', '#98918a', '#5f5952'))):
        picture(f'{HUD}button_achievement_{name}_168', medal(tones), CORNER)
    picture(HUD + 'button_achievement_devil_168', medal(('#ff9a72', '#c93a2f', '#5d1522'), demon), CORNER)
    a = Art(168, 168)
    a.rect(26, 26, 116, 114, 25, '#fff3a6', o=.32)
    a.p('M30 104L104 30H140L30 140ZM64 140L140 64V92L92 140Z', '#ffffff', o=.3)
    picture(HUD + 'button_achievement_overlay1_168', a.text(), CORNER)

    for w, suffix in ((64, 'dark_alpha'), (96, 'dark_alpha'), (128, 'dark_alpha'), (64, 'royal'), (96, 'royal')):
        picture(f'{HUD}level_button_{w}_{suffix}', plate(w, suffix == 'royal'), (1, 1))
    for name, colour in (('green', GREEN), ('white', '#f3e8d0')):
        a = Art(160, 52)
        a.rect(2, 2, 156, 48, 13, mix(colour, '#3b2314', .4), 4)
        a.rect(4, 4, 152, 40, 11, a.lg(mix(colour, '#ffffff', .35), colour, a=(0, 0, 0, 1)))
        a.p('M10 26V20Q10 9 20 9H138', 'none', 3.5, mix(colour, '#ffffff', .75))
        picture(f'{HUD}employee_{name}_bar_160x52', a.text(), CORNER)
    for number, colour, sign in ((1, VIOLET, 'star'), (2, BLUE, 'house')):
        def toggle(a, sign=sign):
            glyph = (lambda x: star(a, x, 28, 17, '#ffe27f', 4)) if sign == 'star' else (lambda x: a.p(f'M{x - 18} 28L{x} 11L{x + 18} 28H{x + 13}V43H{x - 13}V28Z', LIGHT_WALL, 4))
            glyph(40)
            a.g('translate(88 28) scale(.5)')
            glyphs.list_lines(a)
            a.end()
        picture(f'{HUD}button_toggle_employees_{number}', square(128, colour, h=64, sign=toggle), CORNER)
    for name, fill in (('', '#5f381c'), ('_filled', '#ffd66b')):
        a = Art(40, 40)
        a.e(20, 20, 16, f=fill, w=4, c='#fff5dc' if not name else INK)
        if name:
            a.p('M11 18Q12 11 19 10', 'none', 3.5, SPARK)
        picture(f'{HUD}white_dot{name}_40', a.text())
    picture(HUD + 'volume_toggle_80', round_button(80, GREEN, lambda a: None))
    a = Art(112, 40)
    a.rect(1.5, 1.5, 109, 37, 12, '#f3efe6', 3)
    picture(HUD + 'price_bar_skill2', a.text())
    a = Art(112, 40)
    a.rect(1.5, 1.5, 109, 37, 12, '#2b170c', 3, '#fff0cd', .8)
    picture(HUD + 'price_bar2', a.text())


LIGHT_WALL = '#fff5dc'
