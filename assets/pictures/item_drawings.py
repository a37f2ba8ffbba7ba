"""Everything that is sold, worn, eaten or looted, one drawing each, 112 by 112. The shops' icons are made of them."""
import math

from hud_icons import candy, coins, crown
from interface_parts import *

STEEL, GOLDEN, LEATHER, WOODEN = ('#f4f7fa', '#a9b3bf'), ('#fff3a6', '#e9a232'), ('#d99a5c', '#8a5428'), ('#d3965a', '#8a5428')
DRAWINGS = {}


def item(draw):
    DRAWINGS[draw.__name__] = draw
    return draw


def ground(a, rx=36):
    a.e(56, 104, rx, 5.5, '#000', o=.18)


def potion(a, light, dark, mark=None, long=False):
    ground(a)
    glass = 'M46 36V52C26 58 18 74 24 88C29 101 42 104 56 104C70 104 83 101 88 88C94 74 86 58 66 52V36Z'
    if long:
        glass = 'M46 30V44L22 88Q16 104 34 104H78Q96 104 90 88L66 44V30Z'
    a.p(glass, a.lg('#f4fbff', '#b9d6e6'), 5)
    a.g(clip=a.clip(glass))
    a.p('M10 68Q34 60 56 68T102 68V110H10Z', a.lg(light, dark, a=(0, 0, .3, 1)))
    a.p('M10 68Q34 60 56 68T102 68V73Q78 78 56 73T10 73Z', mix(light, '#ffffff', .5), o=.85)
    for x, y, r in ((40, 90, 4), (66, 95, 3), (72, 84, 5)):
        a.e(x, y, r, f='#ffffff', o=.5)
    a.p('M84 60C92 72 92 90 78 104H100V56Z', mix(dark, '#000000', .5), o=.25)
    a.end()
    if mark:
        mark(a)
    a.p(glass, 'none', 5)
    a.p('M33 74C33 66 39 61 45 59' if not long else 'M32 82L48 53', 'none', 5, '#fff', .9)
    a.rect(41, 28, 30, 9, 4.5, '#e9f4fa', 4.5)
    a.p('M46 28L48 12Q56 8 64 12L66 28Z', '#c98a4b', 4.5)
    a.p('M50 25L51.500 14', 'none', 4, '#f0bd82')


@item
def potion_red(a): potion(a, '#ff7a6b', '#b3182f', lambda a: a.p('M57 92C44 83 42 78 42 74C42 70 46 68 49 68C53 68 56 70 57 73C58 70 61 68 65 68C68 68 72 70 72 74C72 78 70 83 57 92Z', '#fff5dc', 3.5))


@item
def potion_blue(a): potion(a, '#8fd4ff', '#2b62c4', lambda a: star(a, 57, 80, 14, '#fff5dc', 3.5, 4, .42))


@item
def potion_green(a): potion(a, '#b6ee7a', '#3f8a2b', lambda a: a.p('M61 64L45 83H56L51 97L69 77H58Z', '#fff5dc', 3.5))


@item
def potion_love(a): potion(a, '#ffb3d9', '#cf4f9e', lambda a: a.p('M57 96C41 84 39 79 39 74C39 69 44 66 48 66C53 66 56 69 57 73C58 69 61 66 66 66C70 66 75 69 75 74C75 79 73 84 57 96Z', '#e2394f', 3.5))


@item
def potion_lvl(a): potion(a, '#ffe27f', '#e08a1f', lambda a: a.p('M56 64L72 81H63V96H49V81H40Z', '#fff5dc', 3.5), long=True)


@item
def beer(a):
    ground(a)
    a.p('M76 48H90Q101 48 101 60V74Q101 88 86 88H76', 'none', 17)
    a.p('M76 48H90Q101 48 101 60V74Q101 88 86 88H76', 'none', 7.5, '#c3ccd6')
    a.p('M20 36H80V98Q80 104 74 104H26Q20 104 20 98Z', a.lg('#ffd257', '#d98a1f'), 5.5)
    a.p('M34 48V92M50 48V92M66 48V92', 'none', 4, '#b4701d')
    a.p('M28 50V88', 'none', 4.5, '#fff3a6')
    a.p('M20 86H80', 'none', 13)
    a.p('M20 86H80', 'none', 5, '#c3ccd6')
    blob(a, [(26, 34, 13), (42, 26, 15), (60, 27, 15), (75, 35, 12), (50, 38, 12)], a.lg('#ffffff', '#f0dfbc'), 4.5)
    a.p('M27 54V44Q27 40 31 40', 'none', 8, '#fff8e6')


@item
def drink(a):
    ground(a)
    a.p('M38 10H60V34Q78 42 78 60V96Q78 104 70 104H28Q20 104 20 96V60Q20 42 38 34Z', a.lg('#8fca5c', '#356b2c'), 5.5)
    a.p('M28 88V60Q28 50 37 45', 'none', 5, '#dcf5b8')
    a.rect(36, 5, 26, 14, 4, '#c98a4b', 5)
    a.rect(20, 58, 58, 31, 2, '#fff0cd', 4.5)
    a.p('M40 64V82M59 64V82M40 64L59 82M59 64L40 82', 'none', 5, '#a8332f')
    a.p('M76 74H102L98 104H80Z', a.lg('#f4fbff', '#b9d6e6'), 5)
    a.p('M79 86H99L97 101H82Z', '#e08a2f')


@item
def meat(a):
    ground(a)
    a.p('M70 62L94 88', 'none', 21)
    a.e(97, 82, 9, f='#fff5dc', w=5)
    a.e(89, 94, 9, f='#fff5dc', w=5)
    a.p('M68 60L94 88', 'none', 11, '#fff5dc')
    a.p('M14 44C14 22 34 8 54 12C76 16 88 38 82 58C78 74 62 82 44 78C24 74 14 62 14 44Z', a.lg('#e08a4a', '#8f3f1c'), 5.5)
    a.p('M74 40C78 62 62 74 42 72C58 84 84 76 84 50Z', '#5d2412', o=.35)
    a.p('M23 42C25 28 36 20 48 20M60 23h.1', 'none', 5.5, '#ffd2a0')
    a.p('M38 40L50 52M54 34L66 46', 'none', 4.5, '#6b2c14')


@item
def snack(a):
    ground(a)
    a.p('M8 96H104Q100 106 90 106H22Q12 106 8 96Z', '#c98d55', 5)
    a.p('M20 62L84 36Q98 50 96 70L22 92Q14 76 20 62Z', a.lg('#ffe27f', '#eeb138'), 5.5)
    a.p('M20 62L96 70L22 92Q14 76 20 62Z', a.lg('#ffd257', '#e39a2a'), 5)
    for x, y, r in ((36, 78, 6), (58, 76, 4.5), (64, 52, 5), (80, 56, 4)):
        a.e(x, y, r, r * .85, '#c9822a', 3)
    a.p('M12 40Q12 22 34 20Q56 22 56 40Q56 50 34 50Q12 50 12 40Z', a.lg('#e0a05a', '#a5641f'), 5.5)
    a.p('M24 30L30 38M34 27L40 36', 'none', 4.5, '#ffe0a8')


def armour(a, tones, trim, crest):
    ground(a, 34)
    for m in (1, -1):
        a.g('translate(56 0) scale(%d 1)' % m)
        a.p('M22 20Q50 22 48 48Q38 54 26 48Z', a.lg(*tones), 5)
        a.p('M28 42Q38 46 46 41', 'none', 4, trim)
        a.end()
    d = 'M32 16Q40 30 56 30Q72 30 80 16L88 30Q82 50 84 64V92Q70 104 56 104Q42 104 28 92V64Q30 50 24 30Z'
    a.p(d, a.lg(*tones), 5.5)
    a.g(clip=a.clip(d))
    a.p('M70 14L84 110H100V10Z', '#2b1a20', o=.2)
    a.p('M20 76Q56 90 92 76', 'none', 12)
    a.p('M20 76Q56 90 92 76', 'none', 5, trim)
    a.end()
    a.p('M34 68V36', 'none', 5, '#fff', .8)
    crest(a)
    a.p(d, 'none', 5.5)


@item
def armor1(a): armour(a, LEATHER, '#ffe0a8', lambda a: a.p('M48 40L64 50M64 40L48 50M48 54L64 64M64 54L48 64', 'none', 4, '#fff0cd'))


@item
def armor_silver(a): armour(a, ('#ffffff', '#8d9bab'), '#5f9be0', lambda a: a.p('M56 38L66 50L56 66L46 50Z', '#4a97dd', 4))


@item
def armor_gold(a): armour(a, ('#fff3a6', '#d98a1f'), '#e8604a', lambda a: star(a, 56, 53, 15, '#e2574a', 4))


def handle(a, x, y0, y1, w=7, colour='#a5683a'):
    a.p(f'M{x} {y0}V{y1}', 'none', w + 10)
    a.p(f'M{x} {y0}V{y1}', 'none', w, colour)
    a.p(f'M{x - w * .25} {y0 + 4}V{y1 - 8}', 'none', w * .28, mix(colour, '#ffffff', .5))


@item
def sword(a):
    ground(a)
    a.g('translate(56 54) rotate(42)')
    handle(a, 0, 30, 50, 8, '#8a5428')
    a.p('M-11 24L-11 -42L0 -60L11 -42L11 24Z', '#f4f7fa', 5.5)
    a.p('M0 -56L9 -41V22H0Z', '#98a2ae')
    a.p('M-5 -36V12', 'none', 4, '#ffffff')
    a.p('M-24 27H24', 'none', 19)
    a.p('M-24 27H24', 'none', 9, '#efae38')
    a.p('M-24 25H2', 'none', 3.5, '#fff0b0')
    a.e(0, 54, 8, f='#e2574a', w=5)
    a.end()


@item
def axe(a):
    ground(a)
    a.g('translate(50 58) rotate(34) scale(.9)')
    handle(a, 0, -46, 54, 9)
    a.p('M-8 -42H10Q28 -56 42 -48Q54 -24 42 0Q28 -8 10 -18H-8Z', a.lg(*STEEL), 5.5)
    a.p('M41 -41Q48 -24 41 -7', 'none', 5, '#fff')
    a.p('M-9 -42L-24 -34V-24L-9 -18Z', a.lg(*STEEL), 5)
    a.p('M0 -43V-17', 'none', 15)
    a.p('M0 -42V-18', 'none', 7, '#efae38')
    a.end()


@item
def bow(a):
    ground(a)
    a.g('translate(54 56) rotate(-42) scale(.88)')
    d = 'M-14 -56Q30 -36 22 0Q30 36 -14 56'
    a.p('M-14 -56V56', 'none', 5.5)
    a.p('M-14 -55V55', 'none', 2.4, '#fff5dc')
    a.p(d, 'none', 17)
    a.p(d, 'none', 8, '#b8763f')
    a.p('M-8 -51Q22 -36 20 -16', 'none', 2.8, '#f0c18c')
    a.p('M22 -12V12', 'none', 19)
    a.p('M22 -11V11', 'none', 10, '#6cbf4b')
    a.p('M-38 0H38', 'none', 11)
    a.p('M-38 0H38', 'none', 4.5, '#e8b47c')
    a.p('M36 -10L54 0L36 10Z', a.lg(*STEEL), 4.5)
    a.p('M-34 0L-46 -10H-30L-20 0L-30 10H-46Z', '#e2574a', 4)
    a.end()


@item
def crossbow(a):
    ground(a)
    a.g('translate(54 58) rotate(42)')
    a.p('M-42 -14L0 6L42 -14', 'none', 5)
    a.p('M-42 -14L0 6L42 -14', 'none', 2, '#fff5dc')
    handle(a, 0, -34, 48, 13)
    a.p('M-7 36L-13 56H13L8 36Z', '#8a5428', 5)
    d = 'M-44 -12Q-30 -36 0 -36Q30 -36 44 -12'
    a.p(d, 'none', 19)
    a.p(d, 'none', 9, '#aeb7c2')
    a.p('M-36 -22Q-24 -34 -4 -36', 'none', 3.5, '#ffffff')
    a.p('M0 2V-46', 'none', 9)
    a.p('M0 2V-46', 'none', 3.6, '#e8b47c')
    a.p('M-9 -44L0 -62L9 -44Z', a.lg(*STEEL), 4.5)
    a.end()


def staff(a, wood, head):
    ground(a)
    a.g('translate(56 56) rotate(32)')
    handle(a, 0, -18, 54, 8, wood)
    a.p('M-16 -18Q-20 -2 0 -2Q20 -2 16 -18', 'none', 15)
    a.p('M-16 -18Q-20 -2 0 -2Q20 -2 16 -18', 'none', 6.5, '#efae38')
    head(a)
    a.end()


def fire_head(a):
    a.g('translate(0 -24) scale(1.15)')
    flame(a, 0, 0)
    a.end()


def ice_head(a):
    a.p('M0 -58L13 -36L8 -12H-8L-13 -36Z', a.lg('#e9fcff', '#43b9e2'), 5)
    a.p('M0 -54V-14L9 -36Z', '#2691c4', o=.6)
    a.p('M-18 -40L-9 -28L-13 -14L-24 -26ZM18 -40L9 -28L13 -14L24 -26Z', '#a5ecff', 4.5)
    a.p('M-6 -36L-2 -44', 'none', 3.6, '#fff')


def lightning_head(a):
    a.e(0, -32, 21, f=a.lg('#e6d4ff', '#8a63d8'), w=5)
    a.p('M6 -54L-12 -30H-1L-7 -10L13 -36H2Z', '#ffe27f', 4.5)


@item
def wand_fire(a): staff(a, '#8a4528', fire_head)


@item
def wand_ice(a): staff(a, '#6f8fb5', ice_head)


@item
def wand_blitz(a): staff(a, '#6b4a8f', lightning_head)


@item
def ring(a):
    ground(a, 30)
    a.e(56, 68, 31, w=25)
    a.e(56, 68, 31, w=14, c='#efae38')
    a.p('M30 66A26 26 0 0 1 46 41', 'none', 5, '#fff3a6')
    a.p('M40 12H72L86 28L56 54L26 28Z', '#d98ff0', 5.5)
    a.p('M40 12L26 28H44L56 54L68 28L56 12Z', '#f6d4ff')
    a.p('M68 28H86L56 54Z', '#9444c0')
    a.p('M26 28H86M44 28L56 12L68 28', 'none', 2.5, '#7a2fa0', .7)
    a.p('M40 12H72L86 28L56 54L26 28Z', 'none', 5.5)


@item
def amulet(a):
    ground(a, 26)
    a.p('M16 10Q20 54 56 58Q92 54 96 10', 'none', 12)
    a.p('M16 10Q20 54 56 58Q92 54 96 10', 'none', 5, '#efae38')
    a.e(56, 74, 28, f=a.lg(*BRASS), w=5.5)
    a.e(56, 74, 18, f=a.lg('#b8fff0', '#1f9f94'), w=4.5)
    a.p('M45 72Q46 63 54 61', 'none', 4.5, '#fff')
    for t in range(0, 360, 90):
        a.e(56 + 23 * math.cos(math.radians(t + 45)), 74 + 23 * math.sin(math.radians(t + 45)), 3, f='#e2574a', w=2)


def blessing(a, sign, tone):
    """a candle-lit halo over a sign of those it is for"""
    a.e(56, 60, 50, f=a.rg('#fffbe0', '#ffe27f', '#ffe27f', op=(1, .5, 0), c=(.5, .5, .5)))
    for m in (1, -1):
        a.g('translate(56 0) scale(%s 1)' % (.93 * m))
        a.p('M20 66Q34 30 54 34Q56 46 48 54Q54 62 44 68Q46 78 34 80Q26 84 20 78Z', a.lg('#ffffff', '#cfe0f2'), 5)
        a.p('M34 54L46 46M34 66L42 62', 'none', 3.5, '#8fa9c6')
        a.end()
    a.e(56, 64, 31, f=a.lg(mix(tone, '#ffffff', .4), tone), w=5.5)
    sign(a)
    a.e(56, 18, 25, 8, w=11)
    a.e(56, 18, 25, 8, w=5, c='#ffe27f')


def mini_face(a, skin, hair, extra=None):
    a.e(56, 64, 21, 20, skin, 4.5)
    extra and extra(a)
    a.p(hair[0], hair[1], 4)
    a.e(48, 64, 2.8, 4.2, INK)
    a.e(64, 64, 2.8, 4.2, INK)


@item
def bless_dwarfs(a):
    def dwarf(a):
        mini_face(a, '#f6c9a0', ('M36 60Q35 41 56 41Q77 41 76 60Q56 48 36 60Z', '#9aa3ae'),
                  lambda a: a.p('M36 66Q36 92 56 96Q76 92 76 66Q64 78 56 72Q48 78 36 66Z', '#d9762b', 4.5))
        a.e(56, 70, 5, 4, '#eda283', 3)
    blessing(a, dwarf, '#c98d55')


@item
def bless_elves(a):
    def ears(a):
        for m in (1, -1):
            a.g('translate(56 0) scale(%d 1)' % m)
            a.p('M17 58L42 44L20 72Z', '#f6d3b0', 4.5)
            a.end()
    blessing(a, lambda a: mini_face(a, '#f6d3b0', ('M34 74Q30 42 56 42Q82 42 78 74Q74 56 58 52Q42 54 34 74Z', '#ffd66b'), ears), '#6cbf4b')


@item
def bless_humans(a): blessing(a, lambda a: mini_face(a, '#f6c9a0', ('M35 66Q31 40 56 40Q81 40 77 66Q72 54 52 54Q42 56 35 66Z', '#7a3d1d'), lambda a: a.p('M49 75Q56 81 63 75', 'none', 3.5)), '#4a97dd')


@item
def bless_unicorn(a): blessing(a, lambda a: put(a, 'unicorn', 57, 61, 64), '#ffb3d9')


@item
def candy_2(a):
    ground(a)
    candy(a, 40, 38, 72, -28)
    candy(a, 68, 72, 84, 18)


@item
def heal_burn(a):
    ground(a)
    a.p('M18 60H94V92Q94 104 82 104H30Q18 104 18 92Z', a.lg('#fff5dc', '#d9b98a'), 5.5)
    a.rect(12, 40, 88, 24, 8, a.lg('#7cc4f4', '#2f6cad'), 5.5)
    a.p('M22 47H72', 'none', 4.5, '#d8f1ff')
    a.g('translate(56 86) scale(.62)')
    flame(a, 0, 0)
    a.end()
    a.p('M34 40Q30 20 50 24Q50 8 66 12Q82 14 78 28Q86 32 82 40Z', a.lg('#e9ffe0', '#9fd98a'), 5)


def bone(a):
    a.g('rotate(-40)')
    a.p('M-16 -7H16Q18 -20 28 -14Q34 -8 28 0Q34 8 28 14Q18 20 16 7H-16Q-18 20 -28 14Q-34 8 -28 0Q-34 -8 -28 -14Q-18 -20 -16 -7Z', a.lg('#ffffff', '#e3d2ac'), 5)
    a.end()


@item
def heal_fracture(a):
    ground(a)
    a.g('rotate(-28 56 56)')
    a.p('M16 38H96V74H16Z', '#fff8e6', 5.5)
    for x in (24, 40, 56, 72, 88):
        a.p(f'M{x} 38L{x - 9} 74', 'none', 4, '#cbb58f')
    a.p('M16 38H96V74H16Z', 'none', 5.5)
    a.e(16, 56, 11, 20, '#fffdf6', 5.5)
    a.e(16, 56, 4, 9, '#cbb58f', 3)
    a.end()
    a.g('translate(80 82) scale(.9)')
    bone(a)
    a.end()


@item
def heal_sick(a):
    ground(a)
    a.p('M14 62H98Q96 100 70 104H42Q16 100 14 62Z', a.lg('#e8a35f', '#9a5a2a'), 5.5)
    a.e(56, 62, 42, 11, '#f3d9a0', 5.5)
    a.p('M24 62Q40 56 56 62T88 62', 'none', 5, '#d98a1f')
    a.p('M70 58L96 24', 'none', 15)
    a.p('M70 58L96 24', 'none', 6, '#c98d55')
    for x, y, t in ((34, 54, -18), (48, 50, 12)):
        a.g(f'translate({x} {y}) rotate({t})')
        a.p('M0 8Q-14 -8 0 -24Q14 -8 0 8Z', a.lg('#b6ee7a', '#4d9a33'), 4.5)
        a.p('M0 4V-14', 'none', 3, '#2c6b20')
        a.end()
    a.p('M24 76Q28 90 40 95', 'none', 5, '#ffd9a8')


@item
def loot1(a):
    ground(a, 26)
    a.p('M26 12H86Q86 56 64 62V78Q78 82 82 100H30Q34 82 48 78V62Q26 56 26 12Z', a.lg(*GOLDEN), 5.5)
    a.e(56, 14, 30, 7, '#b4701d', 5)
    a.p('M35 26Q36 42 44 50', 'none', 5, SPARK)
    for x, c in ((42, '#e2574a'), (57, '#63d6f5'), (72, '#6cbf4b')):
        a.e(x, 37, 5.5, f=c, w=3.5)
    a.p('M36 92H66', 'none', 4, '#fff3a6')


@item
def loot2(a):
    ground(a)
    crown(a, 56, 60, 104)


def small_chest(a, wood, metal, open_gold):
    ground(a, 44)
    a.p('M10 52Q12 22 34 20H78Q100 22 102 52Z', a.lg(*wood), 5.5)
    a.p('M22 36Q26 28 36 27H62', 'none', 4.5, mix(wood[0], '#ffffff', .5))
    if open_gold:
        for x in (24, 40, 56, 72, 88):
            a.e(x, 52, 11, 8, '#ffd257', 4)
    a.p('M10 56H102V96Q102 102 96 102H16Q10 102 10 96Z', a.lg(*wood), 5.5)
    for x in (20, 80):
        a.p(f'M{x} 23V52H{x + 12}V23ZM{x} 56V102H{x + 12}V56Z', a.lg(*metal), 4)
    a.p('M8 50H104V62H8Z', a.lg(*metal), 5)
    a.p('M46 48H66V72Q56 82 46 72Z', a.lg(*metal), 5)
    a.e(56, 62, 4, f=INK)


@item
def loot3(a): small_chest(a, WOODEN, STEEL, False)


@item
def loot4(a): small_chest(a, ('#e2617a', '#8e2344'), GOLDEN, True)


def money_bag(a, cloth, ribbon, rich):
    ground(a, 40)
    a.p('M38 32Q26 22 34 9Q44 17 56 10Q68 17 78 9Q86 22 74 32Z', a.lg(*cloth), 5.5)
    a.p('M40 32C16 48 8 72 14 88Q20 104 56 104Q92 104 98 88C104 72 96 48 72 32Z', a.lg(*cloth), 5.5)
    a.p('M38 34Q56 42 74 34', 'none', 14)
    a.p('M38 34Q56 42 74 34', 'none', 6, ribbon)
    a.p('M25 66Q28 54 38 48', 'none', 5.5, mix(cloth[0], '#ffffff', .6))
    put(a, 'coin', 56, 74, 46)
    if rich:
        put(a, 'diamond', 92, 88, 36, 10)
        put(a, 'coin', 18, 92, 32)


@item
def loot5(a): money_bag(a, ('#e8c48f', '#9a6a38'), '#d9513f', False)


@item
def loot6(a): money_bag(a, ('#b493f2', '#5d3aa8'), '#ffd66b', True)


@item
def present_2(a):
    ground(a, 40)
    a.rect(18, 50, 76, 53, 6, a.lg('#ff8a76', '#c42f3c'), 5.5)
    a.rect(10, 34, 92, 22, 6, a.lg('#ffa590', '#d9434a'), 5.5)
    a.p('M48 36H64V102H48Z', '#ffe27f', 4.5)
    for m in (1, -1):
        a.g('translate(56 34) scale(%d 1)' % m)
        a.p('M0 0C12 -34 44 -34 38 -12C34 0 14 2 0 0Z', a.lg('#ffe99a', '#e9a232'), 5)
        a.end()
    a.e(56, 32, 7, f='#ffe27f', w=4.5)
    a.p('M18 41H38', 'none', 4, '#ffe0d8')


def target(a, x, y, r):
    for k, c in ((1, '#e2574a'), (.72, '#fff5dc'), (.45, '#e2574a'), (.18, '#fff5dc')):
        a.e(x, y, r * k, f=c, w=4 if k == 1 else 2.5)


@item
def training_melee(a):
    """a straw man on his pole"""
    ground(a, 26)
    handle(a, 56, 70, 100, 9)
    a.p('M12 50H100', 'none', 17)
    a.p('M12 50H100', 'none', 8, '#b8763f')
    a.p('M34 42Q56 34 78 42L74 84Q56 92 38 84Z', a.lg('#f3d28a', '#c98f3a'), 5.5)
    a.p('M36 62Q56 70 76 62', 'none', 5, '#8a5428')
    a.e(56, 24, 18, 17, a.lg('#f7dfa5', '#d3a04c'), 5.5)
    a.p('M46 20l6 6m0 -6l-6 6M61 20l6 6m0 -6l-6 6M49 33H63', 'none', 3.5)
    a.p('M10 42V58M102 42V58', 'none', 8, '#ffe6a0')
    a.p('M46 52L60 74', 'none', 4.5, '#a5641f')


@item
def training_range(a):
    ground(a, 34)
    a.p('M34 74L22 102M78 74L90 102', 'none', 14)
    a.p('M34 74L22 102M78 74L90 102', 'none', 5.5, '#b8763f')
    target(a, 56, 52, 42)
    a.p('M58 54L90 22', 'none', 10)
    a.p('M58 54L90 22', 'none', 4, '#e8b47c')
    a.p('M86 26L88 8L96 16L104 24Z', '#4a97dd', 4.5)


def book(a, colour, sign):
    ground(a, 40)
    a.p('M16 16H84Q96 16 96 28V94Q96 104 86 104H26Q14 104 14 92V18Z', mix(colour, '#000000', .35), 5.5)
    a.p('M24 88H92V98H26Q20 98 20 93T24 88Z', '#fff5dc', 4)
    a.p('M16 10H80Q92 10 92 20V88H26Q14 88 14 96V18Q14 10 20 10Z', a.lg(mix(colour, '#ffffff', .35), colour), 5.5)
    a.p('M28 14V85', 'none', 4.5, mix(colour, '#000000', .35))
    a.p('M22 74V24', 'none', 3.5, mix(colour, '#ffffff', .65))
    sign(a)


@item
def training_magic(a): book(a, '#7a54cf', lambda a: (star(a, 60, 49, 23, '#ffe27f', 4.5), spark(a, 80, 24, 8), spark(a, 40, 74, 7)))


@item
def training_universal(a):
    def crossed(a):
        for m in (1, -1):
            a.p(f'M{60 - 19 * m} 32L{60 + 19 * m} 66', 'none', 13)
            a.p(f'M{60 - 19 * m} 32L{60 + 19 * m} 66', 'none', 5.5, '#dfe4ea' if m == 1 else '#e8b47c')
        a.p('M60 22L66 38L60 50L54 38Z', '#63d6f5', 4)
    book(a, '#d9513f', crossed)


def bell(a, x=50, y=52, k=1):
    a.g(f'translate({x} {y}) scale({k})')
    a.p('M-42 34H42Q42 44 34 44H-34Q-42 44 -42 34Z', a.lg('#a76b3a', '#6b3d1c'), 5.5)
    a.p('M-36 32Q-36 -20 0 -20Q36 -20 36 32Z', a.lg(*BRASS), 5.5)
    a.p('M-26 18Q-24 -4 -8 -10', 'none', 5.5, SPARK)
    a.e(0, -25, 7.5, f='#efae38', w=5)
    a.end()


@item
def service_speed(a):
    bell(a, 50, 58)
    a.p('M90 26L100 18M94 41H105M76 16L81 7', 'none', 10)
    a.p('M90 26L100 18M94 41H105M76 16L81 7', 'none', 4.5, '#ffe27f')


@item
def service_money(a):
    bell(a, 46, 48, .9)
    coins(a, 80, 82, 56)


@item
def service_production(a):
    bell(a, 46, 48, .9)
    hammer(a, 84, 78, .62, 28)


def hammer(a, x, y, k=1, turn=30):
    a.g(f'translate({x} {y}) rotate({turn}) scale({k})')
    handle(a, 0, -10, 48, 12, '#c98d55')
    a.rect(-32, -40, 64, 34, 9, a.lg(*STEEL), 7)
    a.p('M-22 -30H12', 'none', 6, '#ffffff')
    a.end()


def keep_all():
    """Each twice: on the ground for the shops, and without its shadow for pictures that are made of it."""
    for name, draw_item in DRAWINGS.items():
        a = Art(112, 112)
        draw_item(a)
        keep_svg('sold-' + name, a.text(), 112)
        if 'cy="104"' in a.out[0]:
            del a.out[0]
        keep_svg('item-' + name, a.text(), 112)


keep_all()
