"""Icons for what buildings, employees and achievements can do: goods and small signs put together."""
import glyphs
import monsters
from hud_icons import coins, crown, digits, honour, training_card
from interface_parts import *
from item_drawings import hammer
from output import picture

ITEMS = 'GFX/Items/'


def monster(name):
    """the monster's own icon, kept for use in others"""
    a = Art(112, 112)
    a.g('scale(.889) translate(7 13)' if name in monsters.TALL else '')
    monsters.MONSTERS[name](a)
    a.end()
    keep_svg('monster-' + name, a.text(), 112)


for each in monsters.MONSTERS:
    monster(each)


def arrow_up(a, x, y, k=1, colour='#6cbf4b', turn=0):
    a.g(f'translate({x} {y}) rotate({turn}) scale({k})')
    a.p('M0 -22L21 2H9V22H-9V2H-21Z', a.lg(mix(colour, '#ffffff', .45), colour), 5.5 / k)
    a.p('M-1 -14L-11 -2', 'none', 3.5, '#ffffff', .8)
    a.end()


def badge(a, x, y, text, colour='#6cbf4b'):
    """a round seal with a number, such as +2"""
    wide = 21 + 9 * (len(text) - 1)
    a.rect(x - wide, y - 21, 2 * wide, 42, 20, a.lg(mix(colour, '#ffffff', .35), colour), 5)
    k = .74
    width = (len(text) - 1) * 24 + 19
    start = x - width * k / 2
    for number, sign in enumerate(text):
        left = start + number * 24 * k
        if sign == '+':
            a.g(f'translate({n(left + 7)} {y}) scale(.44)')
            glyphs.plus(a)
            a.end()
        else:
            digits(a, sign, left, y - 11, k)


def crack(a, x, y, k=1):
    """a break through a thing"""
    a.g(f'translate({x} {y}) scale({k})')
    a.p('M14 -46L-10 -12L8 -6L-14 20L4 26L-12 50L22 12L6 4L26 -22L8 -28L24 -46Z', '#fff5dc', 4.5)
    a.end()


def speed(a, x, y, colour='#ffe27f'):
    """lines left behind by something fast"""
    d = f'M{x} {y}h26M{x - 8} {y + 17}h24M{x + 2} {y + 34}h18'
    a.p(d, 'none', 12)
    a.p(d, 'none', 5.5, colour)


def skull(a, x, y, k=1, tone=('#fffdf2', '#d9c7ee')):
    a.g(f'translate({x} {y}) scale({k})')
    a.p('M0 -34C-26 -34 -36 -16 -32 2C-30 14 -20 16 -18 18V30Q0 40 18 30V18C20 16 30 14 32 2C36 -16 26 -34 0 -34Z', a.lg(*tone), 6)
    for x0 in (-13, 13):
        a.e(x0, 0, 9, 10, INK)
    a.p('M0 9L-5 17H5ZM-8 24V33M0 25V35M8 24V33', INK, 3)
    a.p('M-24 -8Q-22 -22 -10 -26', 'none', 5, '#fff')
    a.end()


def face(a, x, y, k, skin, hair, style='short', band=None):
    """a small friendly head"""
    shine, shade = mix(hair, '#ffffff', .5), mix(hair, '#2b1208', .22)
    a.g(f'translate({x} {y}) scale({k})')
    if style == 'long':
        a.p('M-33 -6Q-44 20 -37 42Q0 54 37 42Q44 20 33 -6Z', a.lg(hair, shade), 5.5)
    elif style == 'braids':
        for m in (-32, 32):
            for number in range(3):
                a.e(m + (2 if number % 2 else -2), 20 + number * 12, 10 - number, 8.5, a.lg(hair, shade), 4.5)
    a.e(0, 4, 28, 27, a.lg(mix(skin, '#ffffff', .15), skin), 5.5)
    for m in (-1, 1):
        a.e(m * 17, 14, 5, 3.5, '#ee6a55', o=.45)
        a.e(m * 10, 6, 4.3, 6.3, INK)
        a.e(m * 10 + 1.5, 3.5, 1.9, f='#ffffff')
    a.p('M-7 17Q0 24 7 17', 'none', 4)
    parting = {'short': '6 -16Q-16 -12', 'long': '10 -20Q-18 -10'}.get(style, '0 -23Q-24 -12')
    a.p(f'M-31 6Q-36 -34 0 -34Q36 -34 31 6Q24 -14 {parting} -31 6Z', a.lg(hair, shade), 5.5)
    a.p('M-23 -13Q-18 -24 -8 -27', 'none', 4, shine)
    if band:
        a.p('M-29 -10Q0 -28 29 -10L27 -20Q0 -36 -27 -20Z', band, 4)
    a.end()


def niece(a, x, y, k=1):
    """Philippa, as on her card"""
    face(a, x, y, k, '#f6c9a0', '#f0b040', 'braids')
    crown(a, x, y - 32 * k, 54 * k)


def germ(a, x, y, k=1):
    a.g(f'translate({x} {y}) scale({k})')
    for t in range(8):
        a.g(f'rotate({t * 45})')
        a.p('M0 -24V-36', 'none', 9)
        a.p('M0 -24V-36', 'none', 3.5, '#7fb24a')
        a.e(0, -37, 5.5, f='#b6ee7a', w=4)
        a.end()
    a.e(0, 0, 27, f=a.lg('#d2f58f', '#5f9a35'), w=5.5)
    a.e(-9, -3, 4, 6, INK)
    a.e(10, -3, 4, 6, INK)
    a.p('M-10 12Q0 4 11 12M-18 -14L-5 -10M19 -14L7 -10', 'none', 4.5)
    a.end()


def flame_big(a, x, y, k=1):
    a.g(f'translate({x} {y}) scale({k})')
    flame(a, 0, 0, 2.2)
    a.end()


def cat(a, x, y, k, light, dark):
    a.g(f'translate({x} {y}) scale({k})')
    a.p('M-32 -34L-12 -22Q0 -26 12 -22L32 -34Q36 -10 34 6Q28 32 0 32Q-28 32 -34 6Q-36 -10 -32 -34Z', a.lg(light, dark), 6)
    a.p('M-26 -24L-14 -15L-27 -8ZM26 -24L14 -15L27 -8Z', '#ff9fb8')
    a.e(-12, 2, 5, 7.5, INK)
    a.e(12, 2, 5, 7.5, INK)
    a.e(-10.5, -1, 2, f='#fff')
    a.e(13.5, -1, 2, f='#fff')
    a.p('M-4 11H4L0 16ZM0 16Q-5 23 -10 18M0 16Q5 23 10 18', '#e0705a', 3.5)
    a.p('M-24 12L-42 8M-24 17L-41 20M24 12L42 8M24 17L41 20', 'none', 3.5)
    a.end()


def heart(a, x, y, size): put(a, 'heart', x, y, size)


def house(a, x, y, k, roof='#d9513f'):
    a.g(f'translate({x} {y}) scale({k})')
    a.p('M-28 -4H28V36H-28Z', a.lg('#fff0d0', '#e0b47a'), 5.5)
    a.p('M0 -42L42 0Q42 6 34 6H-34Q-42 6 -42 0Z', a.lg(mix(roof, '#ffffff', .3), roof), 5.5)
    a.p('M-3 -32L-28 -6', 'none', 5, mix(roof, '#ffffff', .7))
    a.p('M-9 36V20Q-9 12 0 12Q9 12 9 20V36Z', '#6b3d1c', 4.5)
    a.end()


def tomb(a, x, y, k=1):
    a.g(f'translate({x} {y}) scale({k})')
    a.p('M-30 36V-10Q-30 -40 0 -40Q30 -40 30 -10V36Z', a.lg('#e3e1e6', '#8f8b98'), 6)
    skull(a, 0, -8, .5, ('#f4f2ea', '#cfc8c0'))
    a.p('M-40 38Q-20 26 0 34Q20 26 40 38Z', '#6cbf4b', 5.5)
    a.end()


def gate(a, x, y, k=1, tone='#9a93a8'):
    a.g(f'translate({x} {y}) scale({k})')
    a.p('M-42 40V-10Q-42 -44 0 -44Q42 -44 42 -10V40Z', a.lg(mix(tone, '#ffffff', .4), tone), 6)
    a.p('M-26 40V-6Q-26 -28 0 -28Q26 -28 26 -6V40Z', '#2b1a20', 5)
    a.p('M-12 -24V40M0 -27V40M12 -24V40M-25 0H25M-25 20H25', 'none', 4.5, '#8f98a5')
    a.end()


def temple(a, x, y, k=1):
    a.g(f'translate({x} {y}) scale({k})')
    a.p('M-36 -10H36V32H-36Z', '#c9d6e8', 5)
    for px in (-27, 0, 27):
        a.rect(px - 7, -10, 14, 42, 3, a.lg('#ffffff', '#c3cede'), 4.5)
    a.p('M0 -44L46 -14V-8H-46V-14Z', a.lg('#7cc4f4', '#2f6cad'), 5.5)
    a.rect(-46, 30, 92, 12, 4, '#dfe7f0', 5)
    star(a, 0, -22, 9, '#ffe27f', 3.5)
    a.end()


def scroll(a, x, y, size): put(a, 'tab-quests', x, y, size)


def stopwatch(a, x, y, k=1):
    a.g(f'translate({x} {y}) scale({k})')
    a.rect(-8, -50, 16, 14, 4, '#efae38', 5)
    a.p('M27 -34L35 -26', 'none', 12)
    a.e(0, 2, 39, f=a.lg(*BRASS), w=6)
    a.e(0, 2, 28, f='#fff8e6', w=5)
    a.p('M0 2V-16M0 2L13 10', 'none', 6, '#d9513f')
    a.e(0, 2, 4.5, f=INK)
    a.end()


def laurel(a, x, y, size): honour(a, x, y, size)


# Each icon: what lies on it, back to front. A text is a kept drawing: (name, x, y, size[, turn]); else (part, arguments...).
SPECIALS = {
    'curse_2': (('item-armor_silver', 56, 58, 100), (skull, 92, 88, .72, ('#f6e6ff', '#a86be0'))),
    'curse_3': (('item-armor_silver', 64, 64, 116), (crack, 64, 66, .95)),
    'fight_twice_2': (('item-sword', 50, 66, 96), ('item-sword', 74, 56, 96), (badge, 92, 100, 'x2', '#d9513f')),
    'heal_burn': (('item-heal_burn', 54, 62, 100), (flame_big, 96, 82, .72)),
    'heal_fracture': (('item-heal_fracture', 64, 64, 122),),
    'heal_sick': (('item-heal_sick', 56, 58, 104), (germ, 94, 90, .62)),
    'hero_plus': (('hero', 54, 60, 104), (badge, 96, 98, '+1')),
    'hungry': (('item-meat', 58, 58, 108), (arrow_up, 98, 90, .95, '#efa832')),
    'monster_AP': (('monster-goblin', 58, 58, 108), (star, 96, 92, 29, '#ffe27f', 5.5)),
    'monster_damage': (('monster-goblin', 58, 56, 108), ('item-sword', 90, 84, 76)),
    'monster_health': (('monster-goblin', 58, 56, 108), ('heart', 96, 92, 56)),
    'potion': (('item-potion_red', 64, 62, 120),),
    'production_plus': ((hammer, 52, 58, 1.05), (badge, 92, 96, '+1')),
    'production_plus_2': ((hammer, 52, 58, 1.05), (badge, 92, 96, '+2')),
    'production_speed': ((speed, 14, 30), (hammer, 78, 60, 1.05)),
    'reproduce_plus_2': ((lambda a: on(a, glyphs.arrow_circle, 58, 54, 1.42, '#9be274'),), (badge, 92, 100, '+2')),
    'reproduce_plus_4': ((lambda a: on(a, glyphs.arrow_circle, 58, 54, 1.42, '#9be274'),), (badge, 92, 100, '+4')),
    'reproduce_plus_10': ((lambda a: on(a, glyphs.arrow_circle, 58, 54, 1.42, '#9be274'),), (badge, 84, 100, '+10')),
    'service_speed': ((speed, 12, 40), ('item-service_speed', 76, 64, 98)),
    'sickness': ((germ, 64, 64, 1.35),),
    'sword': (('item-sword', 64, 62, 122),),
    'treasure_AP': (('item-loot3', 56, 56, 104), (star, 96, 92, 29, '#ffe27f', 5.5)),
    'wand': (('item-wand_ice', 56, 62, 112), (spark, 98, 50, 19, '#fff3a6', 4.5), (spark, 84, 98, 13, '#fff3a6', 4)),
    'weapons_cursed': (('item-sword', 64, 62, 122), (crack, 66, 62, .62)),
    'XP_2': ((star, 58, 60, 50, '#ffd257', 6), (badge, 92, 98, 'x2', '#4a97dd')),
}

LEGENDARY = {
    'armor': (('item-armor_gold', 50, 52, 90), ('coin', 84, 82, 48), (lambda a: a.p('M64 102L104 62', 'none', 14),), (lambda a: a.p('M64 102L104 62', 'none', 6.5, '#e2574a'),)),
    'armor_special': ((speed, 13, 26), ('item-armor_gold', 66, 56, 92)),
    'bless_unicorn': (('item-bless_unicorn', 56, 56, 108), (spark, 96, 92, 15, '#fff3a6', 4)),
    'cursed_weapons': (('item-axe', 54, 46, 84, -76), ('item-sword', 58, 48, 84), (skull, 56, 82, .72, ('#f6e6ff', '#a86be0'))),
    'eating': (('monster-goblin', 54, 46, 88), ('item-meat', 78, 80, 58)),
    'food_production': (('item-meat', 46, 46, 82), (hammer, 82, 76, .66)),
    'gold': ((coins, 52, 58, 100, True), (arrow_up, 92, 34, .85)),
    'love': (('item-potion_love', 50, 58, 96), ('heart', 90, 30, 38)),
    'magic_special': (('item-training_magic', 48, 54, 88), (arrow_up, 92, 78, .85)),
    'potion_service': (('item-potion_blue', 38, 42, 74), ('item-service_speed', 72, 74, 72)),
    'reindeer': (),
    'service': (('item-service_speed', 40, 40, 70), ('item-service_speed', 70, 74, 76)),
    'sickness': ((germ, 38, 42, .85), (germ, 78, 76, .72)),
    'speed_dragon': ((speed, 13, 62), ('monster-fire_dragon', 62, 52, 98)),
    'temple_special': ((speed, 13, 22), (temple, 64, 64, .92)),
    'trainer_special': (('item-training_range', 48, 54, 88), (arrow_up, 92, 78, .85)),
    'weapon_special': (('item-sword', 50, 54, 94), (arrow_up, 92, 78, .85)),
}

SKILLS = {
    'building': ((house, 48, 50, .98), ('hero', 86, 84, 48)),
    'dungeon': ((gate, 48, 56, 1), (lambda a: on(a, glyphs.arrow_circle, 86, 82, .85, '#9be274'),)),
    'fight': (('item-sword', 56, 52, 96), (arrow_up, 92, 82, .85, '#e2574a')),
    'hero': (('hero', 54, 62, 92), (crown, 50, 22, 50), (star, 94, 88, 18, '#ffe27f', 5)),
    'kittens': ((cat, 38, 44, .8, '#ffd9a0', '#e08f3a'), (cat, 76, 74, .82, '#f4f4f6', '#9a9aa8')),
    'loot': (('item-loot5', 50, 54, 94), (arrow_up, 92, 36, .85)),
    'medicine': (('item-heal_sick', 48, 50, 88), (lambda a: on(a, glyphs.arrow_circle, 86, 84, .85, '#9be274'),)),
    'niece': ((niece, 56, 57, .92),),
    'thief': ((face, 52, 52, 1.12, '#e6b48a', '#3d3550'), (lambda a: mask(a, 52, 59),), ('item-loot5', 90, 88, 46)),
    'treasure': (('item-loot4', 50, 54, 94), (lambda a: key_sign(a, 84, 76),)),
    'unicorn': (('unicorn', 50, 52, 96), (lambda a: training_card(a, 90, 86, 50, 10),)),
}

ACHIEVEMENTS = {
    'armor': (('item-armor_silver', 56, 56, 104),),
    'buildings': ((house, 36, 50, .62, '#4a97dd'), (house, 80, 48, .62, '#6cbf4b'), (house, 58, 68, .86)),
    'castle': (('tab-town', 56, 56, 112),),
    'daily_quest': ((laurel, 56, 58, 112), (digits, '1', 50, 42, .8)),
    'devil': (('monster-imp1', 56, 56, 112),),
    'dungeon': ((gate, 56, 56, 1.08),),
    'employees_25': (('tab-employees', 50, 50, 98), (badge, 80, 86, '25', '#4a97dd')),
    'employees_40': (('tab-employees', 50, 50, 98), (badge, 80, 86, '40', '#8a63d8')),
    'employees_castle2': (('tab-employees', 54, 62, 92), (crown, 54, 24, 62)),
    'food': (('item-beer', 40, 42, 74), ('item-meat', 74, 74, 70)),
    'graveyard': ((tomb, 56, 58, 1.15),),
    'heal': (('item-heal_burn', 42, 42, 70), ('item-heal_fracture', 68, 74, 78)),
    'hero': (('hero', 34, 44, 56), ('hero', 80, 44, 56), ('hero', 57, 68, 72)),
    'hero_blessing': (('item-bless_humans', 56, 56, 110),),
    'hero_specials': (('hero', 48, 58, 90), (spark, 90, 34, 19, '#fff3a6', 4.5), (spark, 94, 78, 13, '#fff3a6', 4)),
    'hero_training': (('item-training_melee', 56, 56, 106),),
    'improvements_chest': (('item-loot3', 52, 62, 92), (lambda a: training_card(a, 82, 36, 60, 14),)),
    'junk': (('item-loot1', 38, 46, 66), (lambda a: on(a, glyphs.gear, 72, 70, 1, '#b6bfca'),)),
    'kittens2': ((cat, 56, 56, 1.22, '#ffd9a0', '#e08f3a'),),
    'level_30': (('level-shield', 56, 56, 96), (digits, '30', 34, 42, .88)),
    'level_40': (('level-shield', 56, 56, 96), (digits, '40', 34, 42, .88)),
    'loot': (('item-loot5', 56, 56, 106),),
    'money': ((coins, 56, 58, 106, True),),
    'monster': (('monster-goblin', 56, 52, 96), ('item-sword', 84, 82, 56)),
    'monsterfarm': (('monster-goblin', 34, 40, 62), ('monster-skeleton', 78, 40, 62), ('monster-golem', 56, 74, 72)),
    'potions': (('item-potion_red', 34, 48, 66), ('item-potion_blue', 78, 48, 66), ('item-potion_green', 56, 70, 74)),
    'quest_50': (('tab-quests', 50, 50, 94), (badge, 80, 86, '50')),
    'quest_money': (('tab-quests', 46, 48, 90), (coins, 82, 82, 56)),
    'quest_moneyless': (('tab-quests', 46, 48, 90), ('coin', 84, 82, 48), (lambda a: a.p('M64 102L104 62', 'none', 14),), (lambda a: a.p('M64 102L104 62', 'none', 6.5, '#e2574a'),)),
    'quest_time': (('tab-quests', 44, 46, 84), (stopwatch, 80, 78, .68)),
    'sell_like_hell': (('tab-shop', 50, 50, 96), (flame_big, 84, 80, .7)),
    'sell_magic': (('item-wand_fire', 44, 50, 88), ('item-amulet', 78, 70, 66)),
    'sell_weapons': (('item-axe', 54, 54, 100, -76), ('item-sword', 58, 56, 100)),
    'temple': ((temple, 56, 58, 1.08),),
    'trainer': (('item-training_range', 56, 56, 106),),
    'treasure': (('item-loot3', 56, 56, 106),),
    'treasure_unicorn': (('item-loot4', 48, 68, 84), ('unicorn', 66, 36, 66)),
    'women': ((face, 31, 42, .6, '#a8704a', '#4f2b1c', 'long', '#3f9c63'), (face, 81, 42, .6, '#f6d3b0', '#d9622b', 'long', '#4a97dd'), (niece, 56, 72, .66)),
}


def on(a, sign, x, y, k, colour):
    a.g(f'translate({x} {y}) scale({k})')
    sign(a, colour)
    a.end()


def mask(a, x, y):
    a.p(f'M{x - 32} {y - 10}Q{x} {y - 16} {x + 32} {y - 10}Q{x + 30} {y + 12} {x + 12} {y + 8}Q{x} {y + 2} {x - 12} {y + 8}Q{x - 30} {y + 12} {x - 32} {y - 10}Z', '#3d3550', 4)
    for m in (-11, 11):
        a.e(x + m, y - 1, 5.5, f='#ffffff')
        a.e(x + m + 1, y - 1, 3, f=INK)


def key_sign(a, x, y):
    a.g(f'translate({x} {y}) rotate(38) scale(.84)')
    a.p('M0 -8V30M0 18H11M0 29H13', 'none', 17)
    a.e(0, -16, 13, w=17)
    a.p('M0 -8V30M0 18H11M0 29H13', 'none', 7.5, '#ffd257')
    a.e(0, -16, 13, w=7.5, c='#ffd257')
    a.end()


def reindeer(a):
    """the friend of the winter days, with a red nose"""
    for m in (1, -1):
        a.g(f'translate(56 0) scale({m} 1)')
        d = 'M12 42Q20 22 38 10M24 28Q36 30 44 24M30 18Q28 10 30 4'
        a.p(d, 'none', 14)
        a.p(d, 'none', 6, '#e8c48f')
        a.p('M22 46L46 40Q42 58 26 60Z', '#b8763f', 5)
        a.end()
    a.p('M32 52Q32 34 56 34Q80 34 80 52Q80 66 76 76Q74 104 56 104Q38 104 36 76Q32 66 32 52Z', a.lg('#d39a5f', '#8f5a2c'), 5.5)
    a.e(56, 90, 17, 13, '#f0d3a5')
    a.e(45, 62, 4.5, 7, INK)
    a.e(67, 62, 4.5, 7, INK)
    a.e(56, 84, 11, 9, '#e2374a', 5)
    a.e(52, 81, 3, 2.2, '#ffffff')


def compose(size, parts, scale=1):
    a = Art(round(size * scale), round(size * scale))
    a.g(f'scale({scale}) translate({size * .035:g} {size * .035:g}) scale(.93)')        # signs at the corners keep their outline
    for part in parts:
        if isinstance(part[0], str):
            put(a, *part)
        else:
            part[0](a, *part[1:])
    a.end()
    return a.text()


def draw():
    for name, parts in SPECIALS.items():
        picture(f'{ITEMS}specials/icons_specials_{name}', compose(128, parts))
    for name, parts in LEGENDARY.items():
        picture(f'{ITEMS}icon_shop_legendary_{name}_112', compose(112, parts or ((reindeer,),)))
    for name, parts in SKILLS.items():
        picture(f'{ITEMS}icon_skill_{name}', compose(112, parts))
    for name, parts in ACHIEVEMENTS.items():
        picture(f'{ITEMS}achievements/achievement_{name}', compose(112, parts, 1.25))
