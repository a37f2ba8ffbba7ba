"""The heroes' thought bubbles and what they think of, as far as it is no item."""
from effects import spark
from figures import WEAPONS
from interface_icons import put
from kit import *
from output import picture, FOOT

NEEDS = 'GFX/Heroes/Needs/'


def bubble(glum):
    """its tail ends in the middle of the lower edge; the thought stands 86 above that"""
    a = Art(152, 156)
    if glum:
        points = []
        for i in range(26):
            t = i * math.tau / 26
            r = 1 if i % 2 else .84
            points.append('%s %s' % (n(76 + 71 * r * math.cos(t)), n(69 + 63 * r * math.sin(t))))
        a.p('M' + 'L'.join(points) + 'Z', a.lg('#fff4ef', '#ffd9cc', '#f0a898', a=(.2, .1, 1, 1)), 5.5)
    else:
        blob(a, [(44, 44, 32), (76, 36, 32), (108, 44, 31), (116, 74, 28), (98, 98, 28), (60, 100, 30), (34, 78, 28), (76, 70, 42)],
             a.lg('#ffffff', '#fffaf0', '#e9dcc6', a=(.2, .2, 1, 1)), 5)
    fill = '#ffd9cc' if glum else '#fffaf0'
    a.e(82, 137, 8.5, 7, fill, 4.5)
    a.e(76, 150, 4.6, 3.8, fill, 3.6)
    return a.text()


def broken_weapon(kind):
    """the weapon as it is carried, in two pieces"""
    a = Art(112, 112)
    # its upper and lower end, where it breaks, and how far it lies beside its grip
    top, foot, middle, shift = {'sword': (-50, 14, -20, 0), 'axe': (-48, 20, -10, 0), 'bow': (-38, 32, -3, -6), 'crossbow': (-46, 16, 0, 0),
                                'wand1': (-54, 21, -14, 0), 'wand2': (-54, 21, -14, -3)}[kind]
    size = 96 / (foot - top)
    crack = 'L-12 %sL-5 %sL1 %sL8 %sL60 %s' % tuple(n(middle + v) for v in (-2, 4, -4, 3, -2))
    for side, (x, y, tilt) in ((-1, (74, 38, 62)), (1, (37, 80, 14))):
        region = 'M-60 %s%sV%sH-60Z' % (n(middle - 2), crack, -90 if side < 0 else 90)
        a.g('translate(%d %d) rotate(%d) scale(%s) translate(%s %s)' % (x, y, tilt, n2(size), shift, n(-(middle + (top if side < 0 else foot)) / 2)))
        a.g(clip=a.clip(region))
        WEAPONS[kind](a)
        a.end(2)
    for d in ('M20 36L31 42M28 18L37 29M46 8L49 21', 'M66 96L60 84M86 90L74 79M96 74L82 70'):
        a.p(d, 'none', 8)
        a.p(d, 'none', 3.6, '#ff8a4a')
    return a.text()


def broken_armour(colours, trim):
    a = Art(112, 112)
    d = 'M30 18Q38 32 56 32Q74 32 82 18L101 30Q98 46 88 52V88Q74 101 56 102Q38 101 24 88V52Q14 46 11 30Z'
    a.p(d, a.lg(*colours, a=(0, 0, 1, .8)), 5.5)
    a.g(clip=a.clip(d))
    a.p('M74 16L92 110H112V10Z', '#2b1a20', o=.18)
    a.p('M20 80Q56 96 92 80', 'none', 12)
    a.p('M20 80Q56 96 92 80', 'none', 6, trim)
    a.end()
    a.p('M30 18Q38 34 56 34Q74 34 82 18', 'none', 4.5, trim)
    a.p('M22 32Q26 25 31 26M30 58V74', 'none', 5, '#fff', .8)
    a.p(d, 'none', 5.5)
    a.p('M62 30L48 50L62 58L46 78L56 84L50 104L68 82L58 76L74 56L60 48L70 32Z', '#fff4ef', 4.5)
    return a.text()


def burned():
    a = Art(112, 112)
    a.p('M56 106C24 106 16 78 30 56C32 66 38 68 40 62C36 40 50 24 62 8C62 26 76 32 82 48C86 44 86 38 85 34C102 54 98 106 56 106Z', a.lg('#ffc04f', '#ff8a2b', '#e04a2a'), 5.5)
    a.p('M56 102C38 102 34 86 42 74C46 80 52 78 52 70C54 62 60 58 62 52C66 62 76 68 76 82C76 94 70 102 56 102Z', '#ffe97a')
    for x in (47, 67):
        a.p('M%d 76l8 6m0 -6l-8 6' % (x - 4), 'none', 4)
    a.p('M48 94Q56 87 64 94', 'none', 4)
    a.p('M30 74Q28 66 31 62', 'none', 4.5, '#fff', .8)
    return a.text()


def cursed():
    a = Art(112, 112)
    a.e(56, 56, 52, f=a.rg('#b56cff', '#7a35b8', '#7a35b8', c=(.5, .5, .5), op=(.85, .55, 0)))
    a.p('M56 12C28 12 17 32 20 52C22 66 32 70 36 72L38 90Q56 100 74 90L76 72C80 70 90 66 92 52C95 32 84 12 56 12Z', a.lg('#f6e6ff', '#c79ae8', '#7a4fa8', a=(0, 0, .8, 1)), 5.5)
    for x in (41, 71):
        a.e(x, 52, 10.5, 12, INK)
        a.e(x + 1, 53, 4, f='#ff6ad0')
    a.p('M56 62L50 71H62Z', INK, 2)
    a.p('M47 82V94M56 83V96M65 82V94', 'none', 4)
    a.p('M30 40Q32 26 46 21', 'none', 5.5, '#fff', .95)
    for x, y in ((14, 22), (98, 26), (98, 88)):
        spark(a, x, y, 9, '#e9b8ff')
    return a.text()


def enlightened():
    a = Art(112, 112)
    for i in range(12):
        t = i * math.pi / 6
        a.p('M%s %sL%s %s' % tuple(n(v) for v in (56 + 39 * math.cos(t), 62 + 39 * math.sin(t), 56 + 48 * math.cos(t), 62 + 48 * math.sin(t))), 'none', 8)
        a.p('M%s %sL%s %s' % tuple(n(v) for v in (56 + 39 * math.cos(t), 62 + 39 * math.sin(t), 56 + 48 * math.cos(t), 62 + 48 * math.sin(t))), 'none', 3.6, GOLD)
    a.e(56, 64, 31, f=a.lg('#fff9d0', '#ffd95f', '#eaa436', a=(0, 0, .8, 1)), w=5.5)
    a.p('M38 62Q44 69 50 62M62 62Q68 69 74 62M47 76Q56 84 65 76', 'none', 4.5)
    a.p('M33 56Q36 45 46 41', 'none', 5, '#fff')
    a.e(56, 17, 25, 8.5, w=10)
    a.e(56, 17, 25, 8.5, w=4.6, c='#fff3a8')
    return a.text()


def fractured():
    a = Art(112, 112)
    bone = lambda: a.lg('#fffdf2', '#e8d6b0')
    a.g('rotate(-38 56 56)')
    a.p('M50 42H18C8 30 0 42 8 50C-2 60 8 74 18 66H44L52 58L44 52Z', bone(), 5.5)
    a.p('M62 46H94C104 34 112 46 104 54C114 64 104 78 94 70H58L66 62L58 54Z', bone(), 5.5)
    a.p('M20 49H38', 'none', 4.5, '#fff')
    a.end()
    for d in ('M40 20L46 32M60 14V28M80 22L73 33', 'M38 92L44 81M58 98L57 86'):
        a.p(d, 'none', 8.5)
        a.p(d, 'none', 4, '#ff7a4a')
    return a.text()


def level_up():
    a = Art(112, 112)
    a.p('M56 8L98 50H75V82H37V50H14Z', a.lg('#fff3a0', '#ffc93f', '#e0922a', a=(0, 0, .6, 1)), 5.5)
    a.p('M56 20L32 44', 'none', 5, '#fff', .95)
    a.p('M39 92H73V104H39Z', a.lg('#ffe27a', '#e0922a'), 5.5)
    spark(a, 94, 84, 12, '#fff')
    spark(a, 18, 78, 9, '#fff')
    return a.text()


def question():
    a = Art(112, 112)
    d = 'M34 38Q35 17 57 17Q79 18 79 37Q79 50 65 57Q57 62 57 73'
    a.p(d, 'none', 27)
    a.e(57, 94, 13.5, f=INK)
    a.p(d, 'none', 16, '#5f9be0')
    a.e(57, 94, 8, f='#5f9be0')
    a.p('M34 34Q36 21 50 16', 'none', 4.5, '#fff', .85)
    return a.text()


def sick():
    a = Art(112, 112)
    a.e(54, 60, 43, 41, a.lg('#d9f08a', '#9fc95a', '#5f8f45', a=(0, 0, .8, 1)), 5.5)
    a.p('M24 50Q27 34 42 27', 'none', 5.5, '#fff', .85)
    for x in (39, 69):
        a.p('M%d 48q8 -8 16 0' % (x - 8), 'none', 4)
        a.e(x, 55, 4.2, 5.2, INK)
    a.p('M34 80Q44 70 54 79T74 78', 'none', 5)
    for x in (28, 80):
        a.e(x, 68, 6, 4, '#e0705a', o=.55)
    for x, y in ((60, 34), (46, 36), (82, 56)):
        a.e(x, y, 3.6, f='#e8604a', w=2)
    a.g('translate(70 78) rotate(-56)')
    a.p('M0 -5H36Q43 0 36 5H0Z', '#ffffff', 4)
    a.p('M4 0H26', 'none', 3.6, '#e8503f')
    a.end()
    return a.text()


def fight():
    a = Art(112, 112)
    for m in (1, -1):
        a.g('translate(56 0) scale(%d 1) translate(-28 82) rotate(36) scale(1.75)' % m)
        WEAPONS['sword'](a)
        a.end()
    spark(a, 56, 50, 17, '#fff3a0', 4)
    return a.text()


def loot():
    a = Art(112, 112)
    a.p('M36 34Q22 24 30 12Q42 20 56 13Q70 20 82 12Q90 24 76 34Z', a.lg('#e8c48f', '#a8753f'), 5.5)
    a.p('M38 34C14 50 8 72 14 88Q20 103 56 103Q92 103 98 88C104 72 98 50 74 34Z', a.lg('#efcf9c', '#c2925a', '#85582d', a=(0, 0, 1, .8)), 5.5)
    a.p('M36 35Q56 43 76 35', 'none', 10)
    a.p('M36 35Q56 43 76 35', 'none', 5, '#d9513f')
    put(a, 'coin', 57, 73, 46)
    a.p('M24 66Q26 56 34 50', 'none', 5, '#fff', .7)
    return a.text()


THOUGHTS = {
    'emote_burned': burned, 'emote_cursed': cursed, 'emote_enlightened': enlightened, 'emote_fractured': fractured,
    'emote_level': level_up, 'emote_question': question, 'emote_sick': sick, 'icon_need_fight': fight, 'icon_need_loot': loot,
}
ARMOUR = {
    'emote_armor_broken': (('#e0a868', '#a9713c', '#6b4220'), '#ffe0a8'),
    'emote_armor_broken_silver': (('#ffffff', '#b9c8d4', '#74899c'), '#6fa0dc'),
    'emote_armor_broken_gold': (('#fff3a6', '#f4c13e', '#b3741a'), '#e8604a'),
}
BROKEN_WEAPONS = {'axe': 'axe', 'bow': 'bow', 'crossbow': 'crossbow', 'sword': 'sword', 'wand_fire': 'wand1', 'wand_ice': 'wand2'}


def draw():
    picture(NEEDS + 'think_bubble', bubble(False), FOOT)
    picture(NEEDS + 'think_bubble_negativ', bubble(True), FOOT)
    for name, thought in THOUGHTS.items():
        picture(NEEDS + name, thought())
    for name, looks in ARMOUR.items():
        picture(NEEDS + name, broken_armour(*looks))
    for name, kind in BROKEN_WEAPONS.items():
        picture(f'{NEEDS}emote_weapon_broken_{name}', broken_weapon(kind))
