"""The old man and his niece, who send the unicorn, and its box of treats."""
from figures import *
from heads import head
from output import picture, sheet, FOOT

PEOPLE = {
    'oldman': (dict(kind='robe', a='#c79a5c', b='#8f6532', trim='#f4e2b8', belt='#6b3f22', boot='#6b4a2f', skin='#f6c9a0'),
               dict(skin='#f6c9a0', hair='#f7f4ee', style='short', top='straw', c0='#5f9be0', beard='long', brows=True, nose=True)),
    'niece': (dict(kind='robe', a='#ef7f9a', b='#b84a6c', trim='#fff6e0', belt='#fff3dc', boot='#7a4a26', skin='#fbd9b6'),
              dict(skin='#fbd9b6', hair='#f0b84a', style='braids', top='straw', c0='#6fae4c', lashes=True, freckles=True)),
}


def walking_stick(a):
    a.p('M0 20V-28Q0 -38 -9 -37', 'none', 8.4)
    a.p('M0 20V-28Q0 -38 -9 -37', 'none', 3.8, '#b9783d')


def carrot(a):
    a.p('M-2 -12Q-14 -26 -8 -30Q-2 -26 -1 -18Q2 -32 8 -30Q10 -22 3 -12Z', '#7cc04a', 3.2)
    a.p('M-8 -12Q0 -17 8 -12Q8 4 0 16Q-8 4 -8 -12Z', a.lg('#ffb85c', '#e8702a'), 3.4)


def treat(a, x, y, tilt, kind):
    a.g('translate(%d %d) rotate(%d)' % (x, y, tilt))
    if kind == 0:
        a.g('scale(1.15)')
        carrot(a)
        a.end()
    elif kind == 1:
        a.p('M0 -12C-16 -16 -17 8 -5 13Q0 10 5 13C17 8 16 -16 0 -12Z', a.lg('#ff7a66', '#c2323c'), 4)
        a.p('M0 -11Q0 -18 5 -21', 'none', 4)
        a.p('M-8 -5Q-8 -8 -5 -9', 'none', 3, '#fff')
    else:
        a.p('M-12 0L-23 -8V8ZM12 0L23 -8V8Z', '#ff9fd0', 3.6)
        a.e(0, 0, 13, f=a.lg('#ffffff', '#b98bf0'), w=4)
        a.p('M-8 -8Q4 -2 6 11M-1 -12Q10 -6 12 3', 'none', 3.6, '#ff7ab8')
    a.end()


def treat_box():
    """back, fill and front, 96 wide; the fill rises between the two"""
    back, fill, front = Art(96, 96), Art(96, 96), Art(96, 96)
    back.e(48, 90, 44, 6, '#000', o=.22)
    back.p('M8 40H88L84 86H12Z', back.lg('#8a5428', '#4f2b13'), 5)
    for i, (x, y, tilt) in enumerate(((22, 72, -24), (74, 72, 20), (48, 70, 6), (34, 62, 14), (62, 62, -12))):
        treat(fill, x, y, tilt, (0, 1, 2, 2, 0)[i])
    front.p('M6 44H90L86 88Q48 93 10 88Z', front.lg('#dba566', '#a5683a', a=(0, 0, .6, 1)), 5)
    front.p('M8 59H88M9 74H87', 'none', 3.2, WOODD, .7)
    front.p('M6 44H90V51H6Z', '#efc48c', 4)
    for x in (15, 81):
        for y in (54, 67, 81):
            front.e(x, y, 1.9, f=INK)
    front.p('M12 55H30', 'none', 3, '#fff', .45)
    return front.text(), fill.text(), back.text()


def draw():
    folder = 'GFX/Recruiter/'
    for name, (dress, look) in PEOPLE.items():
        bodies, heads = [], []
        for direction in (RIGHT, DOWN):         # turned to the unicorn, at rest
            a = Art(CELL, CELL)
            x, y, tilt = HAND[direction][0]
            a.g('translate(%s %s) rotate(%s)' % (n(x), n(y), tilt * .4))
            (walking_stick if name == 'oldman' else carrot)(a)
            a.end()
            body(a, direction, 0, dress)
            bodies.append(figure_picture(a))
            a = Art(CELL, CELL)
            head(a, direction, look)
            heads.append(figure_picture(a))
        sheet(f'{folder}sprite_sheet_{name}_body', bodies, FOOT)
        sheet(f'{folder}sprite_sheet_{name}_head1', heads, FOOT)
    for number, svg in enumerate(treat_box(), 1):
        picture(f'{folder}unicorn_feeder_{number}_96', svg, FOOT)
