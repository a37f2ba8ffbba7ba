"""Portraits of the heroes, small and for their cards: their own heads on the shoulders of their kind."""
from figures import DOWN, WEAPONS, quiver
from heads import head
from heroes import BODIES, HEADS
from kit import *
from output import picture, FOOT

# body, heads and the number before its first one, weapon
KINDS = {
    'dwarf_male_melee': ('dwarf_male_melee', 'dwarf_male_head', 0, 'axe'),
    'dwarf_male_range': ('dwarf_male_range', 'dwarf_male_head', 4, 'crossbow'),
    'elf_female_range': ('elf_female_archer', 'elf_female_head', 0, 'bow'),
    'elf_female_mage': ('elf_female_mage', 'elf_female_head', 4, 'wand2'),
    'human_female_melee': ('human_female_melee', 'human_female_head', 0, 'sword'),
    'human_male_mage': ('human_male_mage', 'human_male_head', 0, 'wand1'),
}


def shoulders(a, dress):
    """down to the belt, cut straight; wide people have wide shoulders"""
    half = 44 if dress.get('wide') else 38
    d = 'M%d 104Q%d 66 %d 62Q56 54 %d 62Q%d 66 %d 104Z' % (56 - half, 54 - half, 72 - half, 40 + half, 58 + half, 56 + half)
    light, shade, trim = dress['a'], dress['b'], dress['trim']
    a.p(d, a.lg(mix(light, '#ffffff', .15), light, shade, a=(0, 0, 1, .4)))
    a.g(clip=a.clip(d))
    if dress['kind'] == 'mail':
        a.p('M30 50H82V84Q56 92 30 84Z', a.lg('#f3f8fb', '#b1c2d0', '#6d859b', a=(0, 0, 1, .4)), 3)
        a.p('M56 60V88M40 72Q56 79 72 72', 'none', 2.8, '#4f6377')
    elif dress['kind'] == 'robe':
        a.p('M42 54L56 84L70 54Z', '#ffe9b8', 3)
        a.p('M40 54L56 88L72 54', 'none', 8)
        a.p('M40 54L56 88L72 54', 'none', 3.6, trim)
    else:
        a.p('M44 54L56 78L68 54Z', dress['shirt'], 3)
        a.p('M26 62L80 100', 'none', 11)
        a.p('M26 62L80 100', 'none', 5, dress['belt'])
    a.end()
    a.p(d, 'none', 4)
    if dress['kind'] == 'mail':
        for m, c in ((-1, ('#ffffff', '#c3d0da')), (1, ('#b9c8d4', '#71889c'))):
            x = 56 + m * (half - 9)
            a.p('M%s 86Q%s 62 %s 62Q%s 62 %s 86Q%s 92 %s 86Z' % tuple(n(v) for v in (x - 14, x - 14, x, x + 14, x + 14, x, x - 14)), a.lg(*c), 4)
            a.p('M%s 80Q%s 85 %s 80' % tuple(n(v) for v in (x - 12, x, x + 12)), 'none', 2.8, trim)


def portrait(kind, number, large):
    body_name, heads, before, weapon = KINDS[kind]
    dress = BODIES[body_name]
    a = Art(396, 240) if large else Art(128, 136)
    if large:
        wide = weapon in ('axe', 'crossbow')
        a.g('translate(%d 84) rotate(%d) scale(%s)' % ((9, -8, 1.25) if wide else (6, -13, 1.42)))
        WEAPONS[weapon](a)
        a.end()
        a.e(9 if wide else 4, 86, 8, f=dress['skin'], w=4)
    if dress.get('quiver') and large:
        a.g('translate(-22 -26) scale(1.45)')
        quiver(a, 80, 68, 28, dress)
        a.end()
    shoulders(a, dress)
    head(a, DOWN, HEADS[heads][before + number])
    return a.text((-26, -12, 164, 99.4) if large else (1, -26.6, 110, 116.8))


def draw():
    for kind in KINDS:
        for number in range(4):
            picture(f'GFX/HeroShopPortraits/portrait_shop_heroes_{kind}_{number + 1}', portrait(kind, number, False), FOOT)
            picture(f'GFX/HeroCard/portrait_heroes_{kind}_{number + 1}', portrait(kind, number, True), FOOT)
