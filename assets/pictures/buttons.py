"""Round buttons, the icons of the HUD and its tabs."""
import math

from kit import Art, INK
from output import CENTRE, CORNER, picture
from symbols import put

HUD = 'GFX/HUD/'
GREEN, BLUE, RED, BROWN, GREY = (('#9be274', '#58aa39', '#39752a'), ('#7cc4f4', '#3b82c8', '#245891'), ('#f0806c', '#c33a30', '#7e1b20'),
                                 ('#c98d55', '#965b2d', '#5f3617'), ('#cfc7bb', '#9b9286', '#6d655c'))
CREAM = '#fff5dc'


def line(a, d, width=9):
    """a thick cream mark with an outline"""
    a.p(d, 'none', width + 8)
    a.p(d, 'none', width, CREAM)


def trash(a):
    a.p('M38 46H90L85 98Q84 104 78 104H50Q44 104 43 98Z', CREAM, 6)
    a.p('M55 58L57 92M73 58L71 92', 'none', 5, '#c9a97a')
    line(a, 'M34 42H94M54 36H74', 6)


def info(a):
    line(a, 'M64 60V96M64 36h.1', 13)


def cycle(a, x=64, y=64, r=30, width=11, colour=CREAM):
    """two arrows that chase each other"""
    def arc(start, end):
        p = [(x + r * math.cos(math.radians(t)), y + r * math.sin(math.radians(t))) for t in (start, end)]
        return 'M%.1f %.1fA%d %d 0 0 1 %.1f %.1f' % (*p[0], r, r, *p[1])
    heads = ''
    for t in (150, 330):
        cx, cy = x + r * math.cos(math.radians(t)), y + r * math.sin(math.radians(t))
        turn = math.radians(t + 90)
        tip = [(cx + d * math.cos(turn + s), cy + d * math.sin(turn + s)) for d, s in ((r * .72, 0), (r * .62, 2), (r * .62, -2))]
        heads += 'M%.1f %.1fL%.1f %.1fL%.1f %.1fZ' % (*tip[0], *tip[1], *tip[2])
    d = arc(200, 318) + arc(20, 138)
    a.p(d, 'none', width + 8)
    a.p(heads, INK, 8)
    a.p(d, 'none', width, colour)
    a.p(heads, colour)


def cog(a, x, y, r, colour=CREAM):
    d = ''
    for k in range(16):
        radius = r if k % 2 else r * .76
        for t in (k - .3, k + .3):
            d += '%s%.1f %.1f' % ('L' if d else 'M', x + radius * math.cos(t * math.pi / 8), y + radius * math.sin(t * math.pi / 8))
    a.p(d + 'Z', colour, 5)
    a.e(x, y, r * .3, r * .3, INK)


def options(a):
    cog(a, 64, 64, 36)


def heroes(a):
    line(a, 'M52 42H90M52 64H90M52 86H90M36 42h.1M36 64h.1M36 86h.1')


def exchange(a):
    cycle(a)


def more(a):
    line(a, 'M64 40V88M40 64H88', 14)


def round_button(name, tones, mark, size=128):
    light, face, lip = tones
    a = Art(128, 128)
    a.e(64, 66, 57, 57, lip, 7)
    a.e(64, 61, 53, 52, a.lg(light, face))
    a.p('M18 62A46 46 0 0 1 54 16', 'none', 6, '#ffffff', .6)
    mark(a)
    a.w = a.h = size
    picture(HUD + name, a.text((0, 0, 128, 128)), CENTRE)


def icon(path, symbol, size, pivot=CENTRE):
    a = Art(size, size)
    put(a, symbol, size / 2, size / 2, size)
    picture(path, a.text(), pivot)


def draw():
    round_button('button_trash', RED, trash)
    round_button('button_rounded_trash', RED, trash)
    round_button('button_rounded_trash_left', RED, trash)
    round_button('button_rounded_trash_right', RED, trash)
    round_button('button_info', BLUE, info)
    round_button('button_reproduce', GREEN, cycle)
    round_button('button_reproduce_disabled', GREY, cycle)
    def stop(a):
        cycle(a)
        a.p('M34 94L94 34', 'none', 16)
        a.p('M34 94L94 34', 'none', 9, '#e2574a')
    round_button('button_reproduce_stop', BROWN, stop)
    round_button('button_rounded_option', BROWN, options)
    round_button('button_rounded_list', BROWN, heroes)
    round_button('button_exchange_quest6_64', BLUE, exchange, 64)
    round_button('button_diamonds', GREEN, more)
    round_button('button_rounded_diamonds', GREEN, more, 64)

    for name, symbol, size in (('gold_64', 'icon-coin', 64), ('gold', 'icon-coin', 64), ('gold_128', 'icon-coin', 128),
                               ('diamond', 'icon-diamond', 128), ('people', 'icon-hero', 72), ('unicorn', 'icon-unicorn', 144),
                               ('icon_dungeon_lock', 'icon-lock', 128), ('honor_64', 'icon-level-shield', 64)):
        icon(HUD + name, symbol, size)
    for number, symbol in (('1', 'shop'), ('2', 'employees'), ('3a', 'town'), ('3b', 'town'), ('4', 'quests'), ('5', 'social')):
        icon(HUD + 'bottom_bar_icon_' + number, 'tab-icon-' + symbol, 140)
    for name, fill, rim in (('dark', '#5a3418', '#7d4a22'), ('light', '#fff5dc', '#e3c084')):
        a = Art(180, 180)
        a.e(90, 90, 84, 84, fill, 6, rim)
        picture(HUD + 'bottom_bar_icon_bg_' + name, a.text())
    icon('GFX/Menu/button_close_64', 'icon-close', 64, CORNER)
    icon('GFX/Menu/plus', 'icon-plus', 64)

    a = Art(128, 128)
    put(a, 'icon-coin', 50, 64, 84)
    a.p('M88 46L112 82M112 46L88 82', 'none', 17)
    a.p('M88 46L112 82M112 46L88 82', 'none', 9, '#ffd66b')
    a.w = a.h = 64
    picture(HUD + 'gold_2x', a.text((0, 0, 128, 128)))
    a = Art(64, 64)
    cog(a, 32, 32, 27, '#fff5dc')
    picture(HUD + 'config', a.text(), CORNER)
    a = Art(128, 128)
    cycle(a, 64, 64, 42, 15, '#9be274')
    picture(HUD + 'cycle2', a.text())
    a = Art(64, 64)
    a.e(32, 32, 28, 28, '#a8332f', 6)
    a.e(32, 30, 24, 24, '#e2574a')
    picture(HUD + 'button_notification', a.text())
    a = Art(128, 128)
    points = ['%.1f %.1f' % (64 + r * math.cos(k * math.pi / 10), 64 + r * math.sin(k * math.pi / 10))
              for k in range(20) for r in ((60, 52, 58, 48)[k % 4] if k % 2 else 30,)]
    a.p('M' + 'L'.join(points) + 'Z', a.rg('#ffffff', '#ffe08a', '#e2574a'), 5)
    picture(HUD + 'splash', a.text())
    a = Art(112, 112)
    a.p('M20 40L34 52L34 60L20 72ZM92 40L78 52L78 60L92 72Z', '#ff9fcb', 5.5)
    a.e(56, 56, 26, 24, a.lg('#ffd0e6', '#e069b4'), 5.5)
    a.p('M42 40Q52 56 44 72M58 33Q68 56 60 79', 'none', 6, '#ffffff', .8)
    picture(HUD + 'hud_candy_112', a.text())
    a = Art(256, 256)
    for k in range(12):
        t = k * math.pi / 6
        a.p('M128 128L%.1f %.1fL%.1f %.1fZ' % (128 + 124 * math.cos(t - .13), 128 + 124 * math.sin(t - .13), 128 + 124 * math.cos(t + .13),
                                               128 + 124 * math.sin(t + .13)), a.rg('#fffbe6', '#fff0b0', '#ffe27f', op=(.9, .5, 0)))
    a.e(128, 128, 90, 90, a.rg('#fffbe6', '#fff0b0', '#ffe27f', op=(.9, .4, 0)))
    picture('GFX/HeroCard/FX_shine_5', a.text())
