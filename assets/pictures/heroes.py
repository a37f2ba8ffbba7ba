"""The heroes and the street characters on the town map: bodies, heads and weapons in walking sheets."""
from figures import *
from heads import head
from output import sheet, FOOT

# every hand wears a glove, so that one body goes with heads of any skin
BODIES = {
    'human_female_melee': dict(kind='mail', a='#e0604e', b='#a83640', trim=GOLD, belt='#a5683a', boot='#6b3f22', skin='#d9a066'),
    'human_male_mage': dict(kind='robe', a='#7465e0', b='#4a3bab', trim=GOLD, belt='#8a5a2b', boot='#6b3f22', skin='#fff0d2'),
    'elf_female_archer': dict(kind='leather', a='#6fae4c', b='#3f7a3c', trim='#ffe08a', belt='#8a5428', boot='#7a4a26', skin='#d9a066', shirt='#fff3d0', sleeve='#fff3d0', quiver=True),
    'elf_female_mage': dict(kind='robe', a='#45bdb4', b='#23808a', trim='#fff3d0', belt='#d99a3a', boot='#5a6a7a', skin='#fff0d2'),
    'dwarf_male_melee': dict(kind='mail', a='#4f83c8', b='#2f5590', trim='#e0a050', belt='#7a4a22', boot='#4f3422', skin='#b87a45', wide=True),
    'dwarf_male_range': dict(kind='leather', a='#c98a45', b='#8a5428', trim='#ffd66b', belt='#5f3a1e', boot='#4f3422', skin='#8a5a34', shirt='#d9513f', sleeve='#d9513f', quiver=True, wide=True),
    'thief': dict(kind='leather', a='#5a5470', b='#37324a', trim='#c9c3d6', belt='#8a5428', boot='#2f2a3a', skin='#3a3040', shirt='#f4eede', sleeve='#f4eede', sack=True),
}

FAIR, ROSY, TAN, BROWN, DARK = '#fbd9b6', '#f6c9a0', '#e0a878', '#b87a50', '#8a5638'

HEADS = {
    'human_female_head': (
        dict(skin=ROSY, hair='#7a3d1d', style='short', top='helmet', c0='#ff7a66', c1='#b32a36', lashes=True),
        dict(skin=FAIR, hair='#f0c552', style='tails', top='band', c0='#5f9be0', c1='#2f639e', lashes=True, freckles=True),
        dict(skin=BROWN, hair='#4a2c24', style='curls', top='circlet', c0='#ff6f5c', lashes=True),
        dict(skin=FAIR, hair='#d9573f', style='pony', top='wings', c0='#c3d0da', c1='#6f8598', lashes=True, scar=True),
    ),
    'human_male_head': (
        dict(skin=ROSY, hair='#f4f1ec', style='short', top='hat', c0='#7465e0', c1='#3d2f96', beard='long', brows=True),
        dict(skin=FAIR, hair='#8a5428', style='short', glasses=True, freckles=True),
        dict(skin=BROWN, hair='#2f2320', style='short', top='turban', c0='#e0604e', c1='#962f3a', beard='goatee', brows=True),
        dict(skin=TAN, hair='#4a3a52', style='short', top='hood', c0='#4a7fc8', c1='#28498a', beard='round', beard_colour='#a8603a'),
    ),
    'elf_female_head': (
        dict(skin=FAIR, hair='#f4cf63', style='long', top='cap', c0='#6fae4c', c1='#3a6f38', lashes=True, elf=True),
        dict(skin=ROSY, hair='#b5502f', style='short', top='hood', c0='#3f8f5c', c1='#20583f', lashes=True, elf=True, freckles=True),
        dict(skin=TAN, hair='#dfe6ee', style='pony', top='circlet', c0='#6fd06a', lashes=True, elf=True),
        dict(skin=BROWN, hair='#54364e', style='braids', top='band', c0='#ffd257', c1='#e09a2c', lashes=True, elf=True),
        dict(skin=FAIR, hair='#ff9fc4', style='long', top='hat', c0='#3fb0b8', c1='#1f6a78', lashes=True, elf=True, band='#fff3d0'),
        dict(skin=ROSY, hair='#f4f1fa', style='long', top='circlet', c0='#a06cf0', lashes=True, elf=True),
        dict(skin=FAIR, hair='#e0733a', style='curls', top='flowers', lashes=True, elf=True, freckles=True),
        dict(skin=BROWN, hair='#3a2a5a', style='bun', top='circlet', c0='#ffb03c', lashes=True, elf=True, glasses=True),
    ),
    'dwarf_male_head': (
        dict(skin=ROSY, hair='#d9642f', style='short', top='horns', c0='#b9c7d3', c1='#6b8095', beard='braid', brows=True, nose=True),
        dict(skin=TAN, hair='#5a3a2a', style='short', top='kettle', c0='#a9b8c6', c1='#5f7488', beard='full', brows=True, nose=True),
        dict(skin=ROSY, hair='#aeb4bc', style='bald', beard='fork', brows=True, nose=True, scar=True),
        dict(skin=FAIR, hair='#f0c552', style='short', top='wings', c0='#f0b63c', c1='#a86a1c', beard='round', brows=True, nose=True),
        dict(skin=ROSY, hair='#a9683a', style='short', top='cap', c0='#e0604e', c1='#962f3a', beard='full', brows=True, nose=True),
        dict(skin=FAIR, hair='#f7f4ee', style='short', top='hood', c0='#8a97a6', c1='#4f5d70', beard='long', brows=True, nose=True),
        dict(skin=TAN, hair='#e8452f', style='bald', top='mohawk', c0='#f0553a', c1='#a02a2a', beard='goatee', brows=True, nose=True, patch=True),
        dict(skin=DARK, hair='#e8dccb', style='short', top='goggles', beard='braid', brows=True, nose=True),
    ),
    'thief_head': (dict(skin=ROSY, hair='#4a3a3a', style='short', top='hood', c0='#5a5470', c1='#2f2a42', mask=True, beard='stubble'),),
}

CARRIED = ('sword', 'axe', 'bow', 'crossbow', 'wand1', 'wand2', 'thief')


def frames(draw_frame, steps):
    """the pictures of a walking sheet: four directions with so many steps each"""
    pictures = []
    for direction in (DOWN, UP, RIGHT, LEFT):
        for step in range(steps):
            a = Art(CELL, CELL)
            draw_frame(a, direction, step)
            pictures.append(figure_picture(a))
    return pictures


def draw():
    folder = 'GFX/Heroes/sprite_sheet_'
    for name, look in BODIES.items():
        sheet(f'{folder}{name}_body', frames(lambda a, d, step: body(a, d, step, look), 3), FOOT)
    for name, looks in HEADS.items():
        for number, look in enumerate(looks, 1):
            sheet(f'{folder}{name}{number}', frames(lambda a, d, step: head(a, d, look), 1), FOOT)
    for name in CARRIED:
        sheet(f'{folder}weapon_{name}', frames(lambda a, d, step: weapon(a, d, step, name), 3), FOOT)
