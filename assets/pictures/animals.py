"""The unicorns that fetch the heroes, and the kittens in the streets."""
from figures import DOWN, UP, RIGHT, LEFT
from kit import *
from output import picture, sheet, FOOT

UNICORN_SIZE = (176, 160)
UNICORNS = {
    'unicorn': dict(coat=('#ffffff', '#e6dff2', '#b3a6cf'), mane=('#ff9fcb', '#e67cbf', '#c45bb6'), horn=('#fff0a0', '#f0a53a'), hoof='#b58be0'),
    'unicorn2': dict(coat=('#8f7ae0', '#6a53bd', '#3f2f86'), mane=('#7ff0e0', '#c7a0ff', '#ff9fd0'), horn=('#f4ffff', '#6fc6e8'), hoof='#ffd66b'),
}


def leg(a, x, y, angle, colour, hoof, join=8, length=36):
    a.g('translate(%s %s) rotate(%s)' % (n(x), n(y), n(angle)))
    a.p('M-9 2V%dQ0 %d 9 %dV2Q9 -12 0 -12Q-9 -12 -9 2Z' % (length - 6, length - 2, length - 6), colour)       # no line where it joins the body
    a.p('M-9 %dV%dQ0 %d 9 %dV%d' % (join, length - 6, length - 2, length - 6, join), 'none', 5.5)
    a.p('M-9.5 %dH9.5V%dQ0 %d -9.5 %dZ' % (length - 11, length, length + 3, length), hoof, 4.5)
    a.end()


def unicorn(look, legs=(0, 0, 0, 0), lift=0, mood='awake', wind=0, head=0, right=False):
    """seen from the side, looking left. legs: angles of the near front, near hind, far front and far hind leg"""
    a = Art(*UNICORN_SIZE)
    coat = lambda: a.lg(*look['coat'], a=(1, 0, 0, 1) if right else (0, 0, .8, 1))
    front, middle, back = look['mane']
    a.e(92, 150, 56, 8, '#000', o=.2)
    if right:
        a.g('translate(%d 0) scale(-1 1)' % UNICORN_SIZE[0])
    a.g('translate(0 %s)' % n(-lift))
    leg(a, 72, 112, legs[2], look['coat'][2], look['hoof'], 0)
    leg(a, 122, 112, legs[3], look['coat'][2], look['hoof'], 0)
    # tail
    for colour, dy, w in ((back, 0, 0), (middle, 9, -2), (front, 18, -4)):
        a.p('M128 %sC%s %s %s %s %s %sC%s %s %s %s 126 %sZ' % tuple(n(v) for v in (
            82 + dy * .4, 146 + w, 60 + dy - wind * .2, 166 + wind * .2, 78 + dy - wind * .4, 160 + w + wind * .3, 110 + dy - wind, 150, 104 + dy - wind * .6, 142, 106 + dy * .3, 98 + dy * .3)), colour, 5)
    # body
    a.p('M66 84C82 74 118 72 132 88C144 102 136 126 116 128H78C58 128 54 96 66 84Z', coat(), 6)
    a.p('M118 80C138 92 138 122 114 126C134 128 146 104 132 88Z', look['coat'][2], o=.45)
    skin = mix(look['coat'][0], look['coat'][1], .6)
    leg(a, 80, 114, legs[0], skin, look['hoof'], 13)
    leg(a, 114, 114, legs[1], mix(skin, look['coat'][1], .6), look['hoof'], 13)
    # neck and head
    a.g('translate(0 %s) rotate(%s 80 92)' % (n(abs(head) * .3), n(-head)))
    a.p('M56 66L98 76Q96 100 74 106Q58 100 56 66Z', coat())
    for colour, dx in ((back, 20), (middle, 10), (front, 0)):
        a.p('M56 24C%s 16 %s 34 %s 52C%s 70 %s 84 %s 98C%s 90 %s 80 %s 70C62 54 60 40 56 24Z' % tuple(n(v) for v in (
            80 + dx, 92 + dx + wind * .3, 88 + dx + wind * .4, 86 + dx + wind * .6, 94 + dx + wind * .7, 90 + dx + wind * .8, 80 + dx, 76 + dx, 74)), colour, 5)
    a.p('M42 30L30 -2Q44 8 54 26Z', a.lg(*look['horn']), 5)
    a.p('M35 12L42 10M39 21L48 17', 'none', 3)
    a.p('M60 34Q58 16 70 12Q80 24 72 40Z', coat(), 5)
    a.p('M50 28C28 28 24 46 20 60C8 62 4 76 12 86C20 94 36 92 46 90C70 92 80 76 78 58C76 38 68 28 50 28Z', coat(), 6)
    a.p('M30 42Q36 34 46 33', 'none', 5, '#fff', .9)
    a.e(14, 74, 2.6, 3.4, INK)
    if mood == 'awake':
        a.e(46, 58, 6, 9, INK)
        a.e(44, 54, 2.6, 3.2, '#fff')
        a.p('M52 50L58 47M53 56L59 55', 'none', 3)
        a.p('M16 84Q22 88 29 84', 'none', 3.6)
    elif mood == 'glad':
        a.p('M38 60Q46 48 54 60', 'none', 5)
        a.p('M14 82Q24 92 34 80Q24 84 14 82Z', '#c2405a', 3.4)
    elif mood == 'keen':
        a.e(46, 58, 6, 8, INK)
        a.e(44, 55, 2.4, 2.8, '#fff')
        a.p('M37 47L54 51', 'none', 4.5)
        a.p('M14 84H31', 'none', 4)
    else:
        a.p('M38 57Q46 64 54 57', 'none', 5)
        a.p('M17 86Q23 82 29 86', 'none', 3.6)
        a.p('M60 44Q52 56 60 60Q68 58 60 44Z', '#7fd3f2', 3.4)
    a.e(54, 72, 7, 4.6, '#ff8fa8', o=.6)
    a.p('M54 28C40 22 32 30 34 44C42 44 52 40 60 30Z', front, 5)
    a.end()
    if mood == 'glad':
        for x, y, r in ((138, 40, 9), (118, 22, 6)):
            a.p('M%d %dl%s %sl%s %sl-%s %sl-%s %sl-%s -%sl-%s -%sl%s -%sZ' % ((x, y - r) + tuple(n(v) for v in (r * .3, r * .7, r * .7, r * .3, r * .7, r * .3, r * .3, r * .7, r * .3, r * .7, r * .7, r * .3, r * .7, r * .3))), '#fff6b8', 3)
    a.end()
    if right:
        a.end()
    a.h += 12       # the horn's tip
    return a.text((0, -12, a.w, a.h))


def dust(colours):
    a = Art(96, 96)
    blob(a, [(30, 54, 17), (48, 40, 19), (66, 52, 17), (48, 60, 18)], a.lg(*colours), 3.5, mix(colours[1], '#5a3a22', .35))
    a.p('M34 44Q40 34 50 32M52 58q8 6 16 0', 'none', 4, '#fff', .7)
    return a.text()


def kitten(direction, step, colours):
    """a little one: 52 wide"""
    a = Art(56, 52)
    light, middle, dark = colours
    swing = (0, 1, -1)[step]
    a.e(28, 46, 16, 3.6, '#000', o=.2)
    coat = lambda: a.lg(light, middle, dark, a=(0, 0, 1, 1))
    if direction == LEFT:
        a.g('translate(56 0) scale(-1 1)')
    if direction in (RIGHT, LEFT):
        a.p('M14 32Q%s 26 %s 14' % (n(3 + swing), n(7 + 2 * swing)), 'none', 8)
        a.p('M14 32Q%s 26 %s 14' % (n(3 + swing), n(7 + 2 * swing)), 'none', 3.6, middle)
        for x, m in ((18, 1), (25, -1), (32, 1), (37, -1)):
            a.p('M%s 36L%s 45' % (n(x), n(x + 3.5 * swing * m)), 'none', 8)
            a.p('M%s 36L%s 45' % (n(x), n(x + 3.5 * swing * m)), 'none', 3.4, light if m > 0 else middle)
        a.p('M12 32Q12 24 24 24H36Q42 26 40 38Q26 42 14 38Z', coat(), 3.2)
        a.p('M20 25v5M26 25v5', 'none', 2.4, dark)
        head_x, eyes = 39, (37, 46)
    else:
        for x, m in ((21, 1), (35, -1)):
            up = max(0, swing * m) * 3
            a.p('M%d 34V%s' % (x, n(45 - up)), 'none', 9)
            a.p('M%d 34V%s' % (x, n(45 - up)), 'none', 4, light)
        a.p('M17 34Q17 24 28 24Q39 24 39 34Q39 43 28 43Q17 43 17 34Z', coat(), 3.2)
        if direction == UP:
            a.p('M28 38Q%s 30 %s 20' % (n(36 + swing), n(40 + 2 * swing)), 'none', 8)
        head_x, eyes = 28, (22.5, 33.5)
    for m in (-1, 1):
        a.p('M%s 12L%s 1L%s 8Z' % (n(head_x + 12 * m), n(head_x + 11 * m), n(head_x + 2 * m)), coat(), 3)
        if direction != UP:
            a.p('M%s 9L%s 5' % (n(head_x + 9 * m), n(head_x + 9.5 * m)), 'none', 2.6, '#ffb0b8')
    a.e(head_x, 18, 14, 12, coat(), 3.2)
    a.p('M%s 8v4M%s 8v4' % (n(head_x - 2.5), n(head_x + 2.5)), 'none', 2.4, dark)
    if direction == UP:
        a.p('M28 38Q%s 30 %s 20' % (n(36 + swing), n(40 + 2 * swing)), 'none', 3.6, middle)
    else:
        for x in eyes:
            a.e(x, 18, 2.4, 3.2, INK)
            a.e(x + .8, 16.8, 1, f='#fff')
        x = sum(eyes) / 2
        a.p('M%s 21.5h3l-1.5 2z' % n(x - 1.5), '#ff8fa0', 1.6)
        a.p('M%s 25q2.5 1.6 2.5 -1q0 2.6 2.5 1' % n(x - 2.5), 'none', 1.8)
    if direction == LEFT:
        a.end()
    return a.text((-2, -3.7, 60, 55.7))        # room for the ears


def draw():
    folder = 'GFX/Recruiter/'
    for name, look in UNICORNS.items():
        sheet(f'{folder}sprite_sheet_{name}_status', [unicorn(look), unicorn(look, mood='glad', lift=2), unicorn(look, mood='tired', head=14)], FOOT)
        sheet(f'{folder}sprite_sheet_{name}_trot', [
            unicorn(look, (0, 0, 0, 0), mood='glad', right=True),
            unicorn(look, (24, -20, -22, 22), 5, 'glad', 6, right=True),
            unicorn(look, (-22, 22, 24, -20), 5, 'glad', 6, right=True)], FOOT)
        sheet(f'{folder}sprite_sheet_{name}_run', [
            unicorn(look, (34, 20, -30, -24), 3, 'keen', 8, -6),
            unicorn(look, (-30, -24, 34, 20), 6, 'keen', 12, -6),
            unicorn(look, (62, -58, 46, -42), 14, 'keen', 26, 8),
            unicorn(look, (-36, 40, -20, 26), 8, 'keen', 22, 4)], FOOT)
    picture(folder + 'unicorn_run_dust', dust(('#f4e2bd', '#cda873')))
    picture(folder + 'unicorn_run_dust_snow', dust(('#ffffff', '#cfe0ec')))
    for name, colours in (('kitten', ('#ffcf8a', '#f0a04a', '#b8662a')), ('kitten_grey', ('#ffffff', '#e4e4e8', '#a8a8b4'))):
        sheet(f'GFX/Heroes/sprite_sheet_{name}_walk', [kitten(direction, step, colours) for direction in (DOWN, UP, RIGHT, LEFT) for step in range(3)], FOOT)
