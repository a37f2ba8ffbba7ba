"""The small portraits of everybody who can be hired. They differ in face, hair, dress and tool, not in colour alone."""
import re

import glyphs
import specials
from interface_parts import *
from item_drawings import bone, hammer, target
from output import picture, FOOT
from portrait_parts import *

BLACK, BROWN, DARK, RED, BLOND, GREY, WHITE, AUBURN, SAND = '#34262b', '#7a3d1d', '#4f2b1c', '#d9622b', '#f2c14e', '#a9a7ad', '#ece8e0', '#a3482a', '#c99a5b'


def shovel(a):
    stroke(a, 'M14 44V-24', '#b8763f', 7, 4)
    a.p('M-2 -22H30V-42Q28 -58 14 -66Q0 -58 -2 -42Z', a.lg('#f4f7fa', '#98a2ae'), 5)
    a.p('M14 -26V-48', 'none', 4, '#7d8896')


def pickaxe(a):
    stroke(a, 'M14 34L-10 -20', '#b8763f', 8, 4)
    a.p('M-38 -4Q-26 -34 -4 -30Q18 -32 30 -16Q10 -18 -6 -16Q-22 -16 -38 -4Z', a.lg('#f4f7fa', '#98a2ae'), 5)


def ladle(a):
    stroke(a, 'M12 34L-8 -14', '#c3ccd6', 7, 4)
    a.e(-14, -24, 17, 13, a.lg('#f4f7fa', '#98a2ae'), 5)
    a.e(-14, -27, 11, 6, '#d9762b', 3)


def wrench(a):
    stroke(a, 'M14 34L-10 -12', '#aeb7c2', 10, 4)
    a.p('M-26 -12Q-32 -32 -14 -38L-12 -24L0 -22L8 -34Q18 -16 2 -6Q-12 0 -26 -12Z', a.lg('#f4f7fa', '#98a2ae'), 5)


def dumbbell(a):
    a.g('rotate(-24)')
    stroke(a, 'M-18 0H18', '#aeb7c2', 8, 4)
    for x in (-28, 16):
        a.rect(x, -20, 12, 40, 5, '#5d6470', 5)
    a.end()


def whistle(a):
    a.g('translate(-2 4) scale(.86)')
    a.p('M-20 6Q-46 30 -84 -4', 'none', 10)
    a.p('M-20 6Q-46 30 -84 -4', 'none', 4, '#fff5dc')
    a.p('M-8 -20H30V-4H12A20 20 0 1 1 -8 -20Z', a.lg('#fff0a8', '#e09a2c'), 5)
    a.e(-6, 2, 8, f='#7a4a1c')
    a.e(-4, 4, 4, f='#fff5dc')
    a.p('M10 -20V-12', 'none', 5)
    a.end()


def needles(a):
    for d in ('M-24 24L16 -32', 'M24 24L-16 -32'):
        stroke(a, d, '#c9862f', 5, 3.5)
    a.e(0, 10, 20, f=a.lg('#ff9a86', '#c9383a'), w=5)
    a.p('M-14 4Q0 -2 14 8M-16 14Q0 6 12 20', 'none', 3.5, '#ffd0c4')


def tray(a):
    put(a, 'item-beer', 4, -20, 44)
    a.e(0, 6, 34, 9, a.lg('#f4f7fa', '#98a2ae'), 5)


def feather_pen(a):
    a.p('M-12 30Q-18 -10 20 -40Q26 0 -4 22Z', a.lg('#ffffff', '#9fc4e6'), 5)
    a.p('M-14 34Q-4 0 14 -28', 'none', 4)


def crystal_ball(a):
    a.p('M-20 14H20L26 30H-26Z', a.lg('#ffe27f', '#b4701d'), 5)
    a.e(0, -6, 25, f=a.lg('#f3dcff', '#8a4fc9'), w=5)
    spark(a, 2, -6, 12)
    a.p('M-16 -10Q-13 -21 -4 -24', 'none', 4, '#fff')


def trumpet(a):
    a.g('translate(-4 2) rotate(-32) scale(.86)')
    a.p('M-28 4H8V34L-10 26L-28 34Z', a.lg('#5f9be0', '#2f639e'), 5)
    stroke(a, 'M-40 0H10', '#ffd257', 7, 4)
    a.p('M4 -6Q18 -8 28 -22Q36 0 28 22Q18 8 4 6Z', a.lg('#fff0a8', '#e09a2c'), 5)
    a.e(29, 0, 6, 21, '#a8641c', 4.5)
    a.end()


def fork_spoon(a):
    stroke(a, 'M-12 32V-4', '#c3ccd6', 6, 3.5)
    a.p('M-24 -36V-16Q-24 -4 -12 -4Q0 -4 0 -16V-36M-12 -36V-10', 'none', 11)
    a.p('M-24 -36V-16Q-24 -4 -12 -4Q0 -4 0 -16V-36M-12 -36V-10', 'none', 4.5, '#e3e8ee')
    stroke(a, 'M18 32V-8', '#c3ccd6', 6, 3.5)
    a.e(18, -22, 10, 15, a.lg('#f4f7fa', '#98a2ae'), 4.5)


def baton(a):
    stroke(a, 'M-22 28L20 -34', '#fff5dc', 5, 4)
    a.e(-22, 28, 8, f='#d9513f', w=4.5)
    a.p('M13 -54V-76L29 -82V-60', 'none', 5)
    a.e(8, -53, 6.5, 5, INK)
    a.e(24, -59, 6.5, 5, INK)


def crate(a):
    a.rect(-27, -20, 54, 50, 5, a.lg('#d39a5c', '#8a5428'), 5.5)
    a.p('M-25 -4H25M-25 14H25', 'none', 4, '#5f3617')
    a.p('M-16 -20L-20 -34L-8 -28L-2 -38L4 -28L16 -34L14 -20', '#7fc24d', 5)


def keys(a):
    a.e(0, -18, 14, w=11)
    a.e(0, -18, 14, w=4.5, c='#aeb7c2')
    for t in (-24, 14):
        a.g(f'translate(0 -6) rotate({t})')
        a.p('M0 0V32M0 22H9M0 31H9', 'none', 12)
        a.p('M0 0V32M0 22H9M0 31H9', 'none', 5, '#ffd257')
        a.end()


# What is to be seen of a charge that looks out from below: its head alone, since all of it would be a speck.
HEADS = {
    'monster-orc': 'M10 0H102V48L84 56Q74 67 56 67Q38 67 28 56L10 48Z', 'monster-golem': 'M22 0H90V46Q88 54 56 54Q24 54 22 46Z',
    'monster-fire_demon': 'M25 0H87V44Q84 74 56 74Q28 74 25 44Z', 'monster-fire_dragon': 'M26 0H86V60Q82 70 56 70Q30 70 26 60Z'}
BLESSED = 'M24 63A32 32 0 1 1 88 63A32 32 0 1 1 24 63ZM24 18A32 14 0 1 1 88 18A32 14 0 1 1 24 18Z'


def charge(a, name):
    if name == 'monster-goblin':
        goblin_head(a, -8, -4, .36)
        return
    a.g('translate(-4 -4) scale(.82) translate(-56 -40)')
    a.g(clip=a.clip(HEADS.get(name, BLESSED)))
    embed(a, drawing(name), '')
    a.end(2)


WATCH, GEAR = (specials.stopwatch, 0, -4, .62), (lambda a: specials.on(a, glyphs.gear, 0, 0, .95, '#c3ccd6'),)
HAMMER = (hammer, 0, -6, .72, 16)

# portrait, who it is, features
PEOPLE = {
    'sister_in_law': dict(  # Tilda
        face='round', hair=('bun', AUBURN), eyes_='glasses', nose_='button',
        wears=('apron', '#7fb8d8', '#fff5dc'), tool_=('item-potion_green',)),
    'brother': dict(  # Benno
        skin='tan', face='wide', hair=('rim', GREY), beard_=('mutton', GREY), nose_='big', mouth_='grin',
        wears=('vest', '#7a9a4a', '#5f3617'), tool_=(charge, 'monster-goblin')),
    'nephew': dict(  # Toby
        face='small', hair=('spiky', SAND), marks=('freckles', 'plaster'), mouth_='teeth',
        wears=('stripes', '#d9b06a', '#a8332f'), tool_=(wrench,)),
    'sister': dict(  # Bertha
        face='wide', hair=('curls', DARK), eyes_='happy', mouth_='grin',
        wears=('apron', '#c9564a', '#fff5dc'), hat_=('scarf', '#e2574a', '#fff5dc'), tool_=(tray,)),
    'armor_01': dict(  # Bruno
        face='round', hair=('short', RED), beard_=('full', '#d9762b'), moustache_=('full', '#ee9440'), nose_='big', mouth_='grin',
        wears=('strong', '#f3e3bd', '#8a5428'), hat_=('bandana', '#d9513f', '#fff5dc'), tool_=HAMMER),
    'graveyard_01': dict(  # Mortimer
        skin='pale', face='long', hair=('side', BLACK), eyes_='sleepy', brows='worried', nose_='long', mouth_='flat',
        wears=('coat', '#4a4458', '#8a63d8'), hat_=('top', '#3d3550', '#8b4893'), tool_=(shovel,), low=8),
    'potions_02': dict(  # Rosalind
        face='heart', hair=('wavy', '#c9384a'), eyes_='lashes', mouth_='lips', marks=('mole',),
        wears=('robe', '#8a2f5f', '#ffd9ea'), hat_=('flower', '#ff9fcb', '#ffe27f'), tool_=('item-potion_love',)),
    'armor_02': dict(  # Gustav
        skin='tan', face='square', hair=('bald', BROWN), beard_=('forked', BROWN), moustache_=('full', BROWN), brows='raised', nose_='big',
        wears=('strong', '#b8502f', '#7b5a3a'), tool_=('item-armor_silver', 131, 132, 62)),
    'restaurant_02': dict(  # Pauline
        skin='brown', face='heart', hair=('braid', BLACK), eyes_='lashes', mouth_='grin',
        wears=('vest', '#d98a3a', '#7e1b20'), hat_=('band', '#fff5dc', '#fff'), tool_=(feather_pen,)),
    'service_04': dict(  # Matteo
        skin='olive', face='long', hair=('slick', BLACK), moustache_=('thin', BLACK), mouth_='smile', brows='raised',
        wears=('vest', '#3d6a8a', '#ffd66b'), tool_=('item-service_speed', 131, 132, 60)),
    'weapon_01': dict(  # Mira
        skin='olive', face='round', hair=('bob', DARK), marks=('tattoo',), mouth_='grin',
        wears=('strong', '#6fa8dc', '#7b4a26'), hat_=('bandana', '#3f9c63', '#fff5dc'), tool_=HAMMER),
    'magic_01': dict(  # Ilka
        skin='pale', face='heart', hair=('long', '#8fd0f7'), eyes_='lashes', nose_='button',
        wears=('fur', '#4a86c9', '#ffffff'), hat_=('beanie', '#fff5dc', '#4a97dd'), tool_=('item-wand_ice',)),
    'potions_03': dict(  # Anton
        skin='light', face='long', hair=('tuft', RED), eyes_='square', brows='worried', nose_='long', mouth_='worried',
        wears=('coat', '#5f9a8a', '#fff5dc'), tool_=('item-potion_blue',)),
    'goblin_02': dict(  # Martha
        skin='tan', face='wide', hair=('bun', GREY), brows='angry', nose_='big', mouth_='smirk', marks=('wrinkles',),
        wears=('shawl', '#a87a4a', '#d67443'), tool_=(ladle,)),
    'service_01': dict(  # Fabian
        face='small', hair=('short', BLOND), eyes_='happy', mouth_='teeth',
        wears=('tunic', '#6cbf4b', '#fff5dc'), hat_=('cap', '#4d9a33', '#fff'), tool_=('hero', 131, 134, 52)),
    'potions_04': dict(  # Oscar
        skin='light', face='round', hair=('rim', WHITE), beard_=('long', WHITE), moustache_=('full', '#ffffff'), eyes_='half', nose_='big', marks=('wrinkles',),
        wears=('robe', '#5b8f5a', '#e3d2a0'), tool_=('item-potion_lvl',)),
    'restaurant_03': dict(  # Maestro Ragout
        skin='light', face='wide', hair=('side', BLACK), moustache_=('curled', BLACK), eyes_='closed', brows='raised', nose_='big',
        wears=('coat', '#ffffff', '#d9513f'), hat_=('chef', '#fff', '#ffd257'), tool_=(ladle,), big=.88, low=10),
    'junk_02': dict(  # Olga
        skin='pale', face='square', hair=('braids', BLOND), marks=('freckles',), nose_='big',
        wears=('shawl', '#8f6fae', '#e8c48f'), tool_=('item-loot5', 131, 132, 58)),
    'weapons_02': dict(  # Radomir
        skin='pale', face='long', hair=('long', BLACK), beard_=('goatee', BLACK), brows='angry', mouth_='flat', nose_='long',
        wears=('fur', '#6a2f3a', '#5d4a52'), tool_=('item-axe',)),
    'magic_02': dict(  # Tarek
        skin='olive', face='square', hair=('short', BLACK), beard_=('stubble', BLACK), eyes_='dot', mouth_='grin',
        wears=('robe', '#3f5fa8', '#ffd66b'), hat_=('turban', '#ffd257', '#63d6f5'), tool_=('item-wand_blitz',)),
    'temple_01': dict(  # Agatha
        skin='pale', face='long', hair=('bun', WHITE), eyes_='half', brows='angry', nose_='long', mouth_='flat', marks=('wrinkles',),
        wears=('robe', '#f0ece0', '#4a86da'), tool_=('item-heal_sick',)),
    'armor_03': dict(  # Conrad
        face='square', hair=('slick', BLOND), eyes_='monocle', brows='raised', mouth_='smirk',
        wears=('coat', '#3d5f9a', '#ffd66b'), tool_=(lambda a: target_shine(a),)),
    'graveyard_02': dict(  # Doctor Mould
        skin='green', face='long', hair=('rim', GREY), eyes_='tinted', brows='raised', mouth_='grin', nose_='long',
        wears=('coat', '#f2f0e4', '#8b4893'), hat_=('goggles', '#5f3617', '#b6ee7a'), tool_=(lambda a: specials.skull(a, 0, 0, .72),)),
    'weapons_03': dict(  # Yumi
        skin='pale', face='small', hair=('buns', BLACK), eyes_='dot', nose_='dot',
        wears=('tunic', '#e2574a', '#ffffff'), tool_=('item-bow',)),
    'magic_03': dict(  # Casimir
        skin='tan', face='long', hair=('wavy', '#c94f2c'), beard_=('goatee', '#c94f2c'), brows='raised', mouth_='smirk',
        wears=('coat', '#3a4f8f', '#ff8a2b'), hat_=('feather', '#7a2f6a', '#ff8a2b'), tool_=('item-wand_fire',)),
    'potions_05': dict(  # Baldwin
        face='round', hair=('spiky', SAND), moustache_=('full', SAND), eyes_='glasses', marks=('soot',), brows='worried',
        wears=('apron', '#9a7fc9', '#c9a97a'), tool_=('item-potion_red',)),
    'restaurant_06': dict(  # Hubert
        skin='light', face='wide', hair=('short', BROWN), beard_=('mutton', BROWN), nose_='big', mouth_='oh', brows='raised',
        wears=('vest', '#5a8f4a', '#d9513f'), hat_=('straw', '#d9513f', '#fff'), tool_=('item-drink',)),
    'junk_03': dict(  # Otmar
        skin='tan', face='square', hair=('side', GREY), moustache_=('full', GREY), eyes_='monocle', nose_='big',
        wears=('ruff', '#8a4f2a', '#ffd257'), tool_=('item-loot2', 131, 132, 58)),
    'weapons_04': dict(  # Master Mumble
        skin='pale', face='small', hair=('rim', WHITE), beard_=('long', '#d8d3cb'), moustache_=('full', WHITE), eyes_='closed', brows='angry', nose_='big', marks=('wrinkles',),
        wears=('robe', '#4a3a5a', '#a86be0'), hat_=('hood', '#5d4a78', '#fff'), tool_=('item-sword',)),
    'temple_02': dict(  # Clara
        face='round', hair=('bob', BLOND), eyes_='happy', nose_='button', marks=('freckles',),
        wears=('robe', '#ffffff', '#7cc4f4'), hat_=('band', '#7cc4f4', '#fff'), tool_=(charge, 'item-bless_humans')),
    'goblin_03': dict(  # Bogdan
        skin='tan', face='wide', hair=('bald', BLACK), moustache_=('curled', DARK), eyes_='closed', mouth_='oh', nose_='big',
        wears=('stripes', '#f3e3bd', '#4a6f9a'), tool_=(charge, 'monster-orc')),
    'graveyard_03': dict(  # Ottilie
        skin='pale', face='round', hair=('curls', GREY), eyes_='square', mouth_='smile', marks=('wrinkles',),
        wears=('shawl', '#5d5867', '#b9a3d0'), tool_=('item-heal_fracture', 131, 134, 58)),
    'temple_03': dict(  # Severin
        skin='brown', face='square', hair=('short', BLACK), beard_=('stubble', BLACK), eyes_='dot', mouth_='smirk',
        wears=('coat', '#ffffff', '#4a86da'), hat_=('cap', '#4a86da', '#fff'), tool_=(bone,)),
    'trainer_01': dict(  # Hector
        skin='tan', face='square', hair=('mohawk', RED), marks=('scar',), mouth_='grin', brows='angry',
        wears=('sport', '#9a4fd0', '#ffd66b'), tool_=('item-training_melee', 131, 130, 64)),
    'service_02': dict(  # Mr Presto
        face='long', hair=('slick', BROWN), moustache_=('thin', BROWN), eyes_='dot', brows='raised', mouth_='grin',
        wears=('coat', '#2f2f3d', '#ffd257'), hat_=('cap', '#a8332f', '#ffd257'), tool_=('item-present_2', 132, 134, 58)),
    'armor_04': dict(  # Iron Ida
        skin='light', face='square', hair=('braids', RED), marks=('scar', 'freckles'), brows='angry', mouth_='smirk',
        wears=('armour', '#7d8896', '#d9513f'), hat_=('horns', '#8f9aa8', '#ffd257'), tool_=HAMMER),
    'weapons_05': dict(  # Zahra
        skin='brown', face='heart', hair=('long', BLACK), eyes_='lashes', mouth_='lips', marks=('rings',),
        wears=('tunic', '#2f8f7a', '#ffd257'), hat_=('scarf', '#3fae9a', '#ffe27f'), tool_=('item-bow',)),
    'trainer_02': dict(  # Nils
        skin='pale', face='small', hair=('side', BLOND), brows='worried', mouth_='worried', eyes_='dot', marks=('plaster',),
        wears=('sport', '#4a86c9', '#fff5dc'), hat_=('helmet', '#a9b3bf', '#d9513f'), tool_=(target, 0, 0, 27)),
    'temple_04': dict(  # Rupert
        skin='light', face='round', hair=('bald', BROWN), beard_=('full', BROWN), moustache_=('full', AUBURN), nose_='big',
        wears=('robe', '#b8763f', '#fff0cd'), hat_=('monk', BROWN, '#f6c9a0'), tool_=(charge, 'item-bless_dwarfs')),
    'stonepit_01': dict(  # Petra
        skin='tan', face='square', hair=('pony', DARK), brows='angry', nose_='button', mouth_='flat', marks=('soot',),
        wears=('vest', '#5f6f9a', '#c98d55'), hat_=('miner', '#efb440', '#fff'), tool_=(pickaxe,)),
    'potions_06': dict(  # Selma
        skin='light', face='heart', hair=('buns', '#f08fb4'), eyes_='happy', nose_='button', marks=('freckles',),
        wears=('apron', '#ff9fb8', '#fff5dc'), hat_=('bow', '#e2394f', '#fff'), tool_=('item-potion_red',)),
    'restaurant_04': dict(  # Barnaby
        skin='light', face='wide', hair=('bald', RED), beard_=('full', AUBURN), moustache_=('curled', AUBURN), nose_='big', mouth_='grin',
        wears=('apron', '#6b8f4a', '#c9a97a'), tool_=('item-beer',)),
    'trainer_03': dict(  # Ingrid
        skin='pale', face='square', hair=('braid', BLOND), brows='angry', mouth_='flat',
        wears=('sport', '#d9513f', '#ffffff'), hat_=('band', '#4a86da', '#fff'), tool_=(whistle,)),
    'stonepit_02': dict(  # Pavel
        skin='light', face='long', hair=('short', SAND), eyes_='glasses', beard_=('full', SAND), mouth_='smile',
        wears=('coat', '#7d8a98', '#efb440'), hat_=('miner', '#9aa3ae', '#fff'), tool_=(charge, 'monster-golem')),
    'weapons_06': dict(  # Eugene
        skin='pale', face='long', hair=('rim', BROWN), eyes_='square', brows='worried', mouth_='glum', nose_='long',
        wears=('vest', '#a8856a', '#5f6f9a'), tool_=('item-crossbow',)),
    'magic_04': dict(  # Xenia
        skin='olive', face='heart', hair=('wavy', '#6a3fa8'), eyes_='lashes', brows='raised', mouth_='smirk', marks=('rings',),
        wears=('robe', '#243a78', '#63d6f5'), hat_=('wizard', '#3a4fa8', '#ffe27f'), tool_=('item-wand_blitz',), big=.9, low=12),
    'temple_05': dict(  # Brother Anselm
        skin='tan', face='round', hair=('bald', GREY), eyes_='closed', nose_='big', mouth_='smile', marks=('wrinkles',),
        wears=('robe', '#8a5f3c', '#ffe27f'), hat_=('monk', GREY, '#e6b184'), tool_=(charge, 'item-bless_unicorn')),
    'firepit_01': dict(  # Ignatius
        skin='light', face='round', hair=('tuft', BLACK), brows=None, marks=('soot',), mouth_='oh', eyes_='dot',
        wears=('apron', '#a8453a', '#6b3d1c'), hat_=('goggles', '#8a5428', '#ff9a4a'), tool_=(charge, 'monster-fire_demon')),
    'junk_04': dict(  # Dorothea
        skin='light', face='heart', hair=('bob', GREY), eyes_='monocle', brows='raised', mouth_='lips', marks=('wrinkles',),
        wears=('ruff', '#5a7a3a', '#ffd257'), tool_=('item-loot1',)),
    'stonepit_03': dict(  # Helga
        skin='pale', face='wide', hair=('braids', AUBURN), mouth_='grin', marks=('freckles',), nose_='big',
        wears=('strong', '#c9564a', '#8a6a4a'), hat_=('horns', '#a9b3bf', '#c98d55'), tool_=(lambda a: cookie(a),)),
    'firepit_02': dict(  # Amina
        skin='dark', face='round', hair=('afro', BLACK), eyes_='lashes', mouth_='smile', marks=('rings',),
        wears=('shawl', '#d9762b', '#7e2a4a'), hat_=('band', '#ffd257', '#fff'), tool_=(lambda a: put(a, 'item-training_universal', 0, 0, 62),)),
    'temple_06': dict(  # Lucia
        skin='olive', face='small', hair=('pony', BLACK), eyes_='happy', nose_='button', mouth_='grin', marks=('plaster',),
        wears=('apron', '#7cc4f4', '#ffffff'), hat_=('band', '#ffffff', '#fff'), tool_=('item-heal_burn',)),
    'trainer_04': dict(  # Ravi
        skin='brown', face='long', hair=('wavy', BLACK), beard_=('goatee', BLACK), marks=('dots',), mouth_='smile',
        wears=('tunic', '#e08f3a', '#7a3fae'), tool_=('item-sword',)),
    'firepit_03': dict(  # Granny Ember
        skin='light', face='round', hair=('bun', WHITE), eyes_='glasses', nose_='button', marks=('wrinkles',),
        wears=('shawl', '#7a3a4a', '#e2574a'), hat_=('bandana', '#a8332f', '#ffb43a'), tool_=(needles,)),
    'trainer_05': dict(  # Leonie
        skin='tan', face='heart', hair=('pony', AUBURN), eyes_='lashes', brows='raised', mouth_='smirk',
        wears=('sport', '#3d8f5a', '#ffe27f'), hat_=('band', '#ffe27f', '#fff'), tool_=WATCH),
    'firepit_04': dict(  # Kofi
        skin='dark', face='square', hair=('short', BLACK), beard_=('full', BLACK), mouth_='grin',
        wears=('sport', '#d9513f', '#ffb43a'), hat_=('goggles', '#5f3617', '#8fd0f7'), tool_=(charge, 'monster-fire_dragon')),
    'service_03': dict(  # Simon
        skin='light', face='small', hair=('side', BLACK), eyes_='square', mouth_='flat', brows='soft',
        wears=('vest', '#8f8f9f', '#5f9a5a'), tool_=('coin', 131, 134, 50)),
    'graveyard_04': dict(  # Hannah
        skin='pale', face='heart', hair=('long', '#5f4a7a'), eyes_='sleepy', mouth_='smirk', marks=('freckles',),
        wears=('stripes', '#3d3550', '#a98fd0'), hat_=('beanie', '#8b4893', '#3d3550'), tool_=(bone,)),
    'restaurant_05': dict(  # Paco
        skin='olive', face='round', hair=('curls', BLACK), moustache_=('full', BLACK), eyes_='happy',
        wears=('apron', '#e2a13a', '#ffffff'), hat_=('bandana', '#2f8f5a', '#ffe27f'), tool_=('item-meat',)),
    'junk_05': dict(  # Felix
        skin='light', face='small', hair=('curls', RED), marks=('freckles',), mouth_='grin', eyes_='glasses',
        wears=('vest', '#4a7fb5', '#97c230'), tool_=GEAR),
    'trainer_06': dict(  # Eustace
        skin='pale', face='round', hair=('side', SAND), eyes_='glasses', brows='worried', mouth_='oh',
        wears=('robe', '#7a54cf', '#ffe27f'), hat_=('wizard', '#8a63d8', '#ffe27f'), tool_=('item-training_magic',), big=.9, low=12),
    'weapons_07': dict(  # Victor
        skin='grey', face='long', hair=('slick', BLACK), brows='angry', mouth_='smirk', nose_='long', eyes_='sleepy',
        wears=('coat', '#2f2436', '#a86be0'), tool_=(lambda a: (put(a, 'item-sword', 0, 0, 74), spark(a, 24, 22, 10, '#c79af0', 3)),)),
    'magic_05': dict(  # Madame Discount
        skin='olive', face='wide', hair=('curls', '#8f2f5f'), eyes_='lashes', mouth_='lips', marks=('rings', 'mole'),
        wears=('shawl', '#5a2f8a', '#e069b4'), hat_=('turban', '#d52bae', '#ffe27f'), tool_=(crystal_ball,)),
    'castle_01': dict(  # Countess Gallop
        skin='light', face='heart', hair=('pony', '#e08fb8'), eyes_='lashes', brows='raised',
        wears=('ruff', '#8a3f7a', '#ffd257'), hat_=('tiara', '#63d6f5', '#fff'), tool_=('unicorn', 131, 128, 66)),
    'castle_02': dict(  # Baron Haul
        skin='tan', face='wide', hair=('short', DARK), beard_=('full', DARK), nose_='big', mouth_='grin',
        wears=('strong', '#4f6f9a', '#8a5428'), hat_=('crown', '#e2574a', '#fff'), tool_=(crate,), big=.94, low=6),
    'castle_03': dict(  # Lady Fanfare
        skin='pale', face='round', hair=('wavy', '#f2c14e'), mouth_='grin', eyes_='happy',
        wears=('ruff', '#d9513f', '#ffe27f'), hat_=('feather', '#7a2f8a', '#ffffff'), tool_=(trumpet,)),
    'castle_04': dict(  # Aunt Purr
        skin='light', face='round', hair=('bun', GREY), eyes_='glasses', marks=('wrinkles',), nose_='button',
        wears=('shawl', '#a8739a', '#e8b4cf'), tool_=(specials.cat, 0, -2, .68, '#ffd9a0', '#e08f3a')),
    'castle_05': dict(  # Lady Velvet
        skin='olive', face='heart', hair=('long', '#2b2238'), mouth_='smirk', brows='raised',
        wears=('robe', '#3d2f5a', '#8a63d8'), hat_=('hood', '#5a3f8a', '#fff'), tool_=('item-loot5', 131, 134, 54)),
    'castle_06': dict(  # Count Brisk
        skin='brown', face='long', hair=('side', BLACK), moustache_=('thin', BLACK), brows='angry', mouth_='flat',
        wears=('ruff', '#2f4f7a', '#ffd257'), hat_=('crown', '#4a97dd', '#fff'), tool_=WATCH, big=.94, low=6),
    'castle_07': dict(  # Lord Seconds
        skin='light', face='wide', hair=('curls', AUBURN), moustache_=('full', AUBURN), nose_='big', eyes_='happy',
        wears=('ruff', '#5a8f4a', '#ffd257'), hat_=('crown', '#6cbf4b', '#fff'), tool_=(fork_spoon,), big=.94, low=6),
    'castle_08': dict(  # Sir Twice
        skin='tan', face='square', hair=('short', BLOND), beard_=('goatee', BLOND), moustache_=('curled', BLOND), brows='angry',
        wears=('armour', '#9aa6b5', '#8a63d8'), hat_=('helmet', '#aab6c4', '#ffd257'), tool_=(lambda a: (put(a, 'item-sword', -8, 2, 66), put(a, 'item-sword', 12, -4, 66)),)),
    'castle_09': dict(  # Princess Click
        skin='dark', face='small', hair=('buns', BLACK), eyes_='lashes', mouth_='grin',
        wears=('ruff', '#e069b4', '#ffe27f'), hat_=('tiara', '#e2574a', '#fff'), tool_=(keys,)),
    'castle_10': dict(  # Doctor Thrift
        skin='pale', face='long', hair=('rim', WHITE), eyes_='half', beard_=('goatee', WHITE), nose_='long', marks=('wrinkles',),
        wears=('ruff', '#2f5f4a', '#ffd257'), tool_=('item-heal_sick',)),
    'castle_11': dict(  # Philippa
        skin='light', face='round', hair=('braids', '#e8a33a'), marks=('freckles',), mouth_='grin',
        wears=('tunic', '#e069b4', '#fff5dc'), hat_=('crown', '#ff9fcb', '#fff'), tool_=('level-shield', 138, 134, 46), big=.94, low=6),
    'junk_06': dict(  # Uncle Christmas
        skin='light', face='wide', hair=('short', WHITE), beard_=('full', '#f4f1ea'), moustache_=('full', '#ffffff'), nose_='big', eyes_='glasses', mouth_='grin',
        wears=('fur', '#4d8f3f', '#ffffff'), hat_=('santa', '#5fa63f', '#fff'), tool_=('item-present_2', 131, 134, 54)),
    'weapons_08': dict(  # Bolint
        skin='tan', face='square', hair=('bald', BLACK), beard_=('forked', '#3d3a48'), moustache_=('full', '#5d5a68'), eyes_='patch', mouth_='grin', marks=('scar',),
        wears=('strong', '#a8332f', '#4f3a2c'), tool_=(hammer, 2, 2, .78, 16)),
    'magic_07': dict(  # Stargazer
        skin='brown', face='long', hair=('long', WHITE), beard_=('long', WHITE), moustache_=('full', '#ffffff'), eyes_='happy',
        wears=('robe', '#1f2f6a', '#ffe27f'), hat_=('wizard', '#24388a', '#ffe27f'), tool_=(lambda a: star(a, 0, 0, 28, '#ffe27f', 5),), big=.88, low=12),
    'restaurant_07': dict(  # Ottovis
        skin='olive', face='long', hair=('spiky', WHITE), moustache_=('curled', GREY), eyes_='closed', brows='raised', mouth_='oh',
        wears=('coat', '#2b2b38', '#ffffff'), tool_=(baton,)),
    'potions_07': dict(  # Little Emmy
        skin='light', face='wide', hair=('pony', RED), marks=('freckles',), mouth_='grin', brows='raised', nose_='button',
        wears=('strong', '#3f9fb8', '#fff5dc'), hat_=('goggles', '#8a5428', '#b6ee7a'), tool_=(lambda a: (put(a, 'item-potion_blue', -12, 2, 56), put(a, 'item-potion_red', 16, 4, 56)),)),
    'trainer_07': dict(  # Bo
        skin='brown', face='round', hair=('mohawk', '#63d6f5'), mouth_='smile', eyes_='dot', marks=('rings', 'tattoo'),
        wears=('sport', '#8a3fc8', '#ffe27f'), tool_=(dumbbell,)),
}


def cookie(a):
    a.e(0, 0, 26, f=a.lg('#f0c48a', '#b8763f'), w=5)
    for x, y in ((-10, -8), (8, -12), (12, 6), (-6, 10), (0, -1)):
        a.e(x, y, 3.6, f='#5f3617')


def target_shine(a):
    put(a, 'item-armor_silver', 0, 4, 58)
    spark(a, 18, -18, 13, '#ffffff', 3.5)


def kittens():
    """the Meow gang"""
    a = Art(168, 168)
    specials.cat(a, 46, 74, 1, '#f4f4f6', '#9a9aa8')
    specials.cat(a, 124, 72, 1, '#5d5360', '#342b38')
    a.p('M30 172Q34 132 84 130Q134 132 138 172Z', a.lg('#ffd9a0', '#e08f3a'), 6)
    specials.cat(a, 84, 112, 1.2, '#ffd9a0', '#e08f3a')
    a.p('M50 142Q84 164 118 142L84 168Z', '#d9513f', 5)
    return a.text()


def wisp():
    """Lumi, a will-o'-the-wisp with a hat"""
    a = Art(168, 168)
    a.e(84, 96, 82, 78, a.rg('#ffffff', '#a8f0ff', '#7ab8ff', op=(.9, .5, 0), c=(.5, .5, .5)))
    a.p('M84 10C74 40 36 52 34 104Q34 156 84 158Q134 156 134 104C134 76 116 70 112 44C104 52 102 60 98 62C98 40 92 26 84 10Z', a.lg('#ffffff', '#8fe4ff', '#4fa8ee'), 5.5)
    a.p('M84 70C78 88 60 92 60 116Q62 140 84 142Q106 140 108 116C108 100 92 92 84 70Z', '#f4ffff', o=.8)
    for x in (68, 100):
        a.e(x, 108, 6.5, 10, INK)
        a.e(x + 2, 104, 2.8, f='#fff')
    a.e(56, 122, 7, 4.5, '#ff9fcb', o=.7)
    a.e(112, 122, 7, 4.5, '#ff9fcb', o=.7)
    a.p('M74 124Q84 134 94 124', 'none', 5)
    put(a, 'item-ring', 131, 134, 54)
    return a.text()


def empty_armour():
    """Mr Morr: nobody is inside"""
    a = Art(168, 168)
    dress(a, 'armour', '#6f7c8c', '#8a63d8', '#2b1a20')
    a.p('M84 6Q66 0 58 22Q70 30 84 28Z', a.lg('#c79af0', '#6a3fae'), 5)
    a.p('M38 118V70Q38 24 84 24Q130 24 130 70V118Q84 136 38 118Z', a.lg('#f4f7fa', '#a9b3bf', '#66717f'), 6)
    a.p('M46 70H122V92Q84 102 46 92Z', '#1c1220', 5)
    a.e(68, 82, 6, 5, '#c79af0')
    a.e(100, 82, 6, 5, '#c79af0')
    a.p('M84 28V70M84 98V124', 'none', 5, '#66717f')
    a.p('M60 108h.1M70 112h.1M98 112h.1M108 108h.1', 'none', 6)
    a.p('M48 60Q50 40 68 34', 'none', 5.5, '#fff')
    put(a, 'item-armor_gold', 131, 136, 54)
    return a.text()


def stubborn_unicorn():
    """Tassilo's big sister looks the other way"""
    a = Art(168, 168)
    a.g('translate(168 0) scale(-1 1)')
    put(a, 'unicorn', 84, 88, 164)
    a.p('M92 74L112 84', 'none', 6)
    a.end()
    a.g('translate(88 66) rotate(14) scale(.8)')
    hat(a, 'flower', '#ff9fcb', '#ffe27f')
    a.end()
    return a.text()


CREATURES = {'service_05': kittens, 'magic_06': wisp, 'armor_05': empty_armour, 'temple_07': stubborn_unicorn}


def frames():
    """what stands behind the portraits, and in place of one"""
    a = Art(128, 128)
    a.e(64, 46, 28, f='#ffffff')
    a.p('M12 128Q14 80 64 80Q114 80 116 128Z', '#ffffff')
    picture('GFX/Employee/portrait_shop_employee_empty2', a.text(), FOOT)
    a = Art(192, 192)
    # tinted by the game in strong colours, so the light of the card shines through
    a.rect(0, 0, 192, 192, 22, a.rg('#ffffff', '#f4f4f4', '#c4c4c4', c=(.5, .45, .78), op=(.42, .62, .92)))
    picture('GFX/Employee/shop_employee_BG_192', a.text())
    a = Art(192, 192)
    shape = 'M22 0H170Q192 0 192 22V170Q192 192 170 192H22Q0 192 0 170V22Q0 0 22 0Z'
    a.g(clip=a.clip(shape))
    a.rect(0, 0, 192, 192, 0, a.lg('#c99adf', '#7a4fa8', a=(0, 0, 0, 1)))
    for x in (18, 118):
        a.p(f'M{x} 130V60Q{x} 26 {x + 28} 26Q{x + 56} 26 {x + 56} 60V130Z', a.lg('#cdeeff', '#ffe9b8', a=(0, 0, 0, 1)), 5, '#5a3580')
        a.p(f'M{x + 28} 28V130M{x} 78H{x + 56}', 'none', 4, '#5a3580')
    a.p('M78 0H114V192H78Z', a.lg('#ffe9a8', '#e0a23a'), 5, '#5a3580')
    a.p('M0 0H192Q160 34 128 10Q96 38 64 10Q32 34 0 0Z', a.lg('#e2574a', '#a8272f'), 5, '#5a1522')
    a.rect(-6, 150, 204, 50, 0, '#5a3580')
    a.end()
    picture('GFX/Employee/shop_employee_BG_castle_192', a.text())


def finer(svg, k):
    """Large pictures have thinner lines for their size."""
    return re.sub(r'stroke-width="([\d.]+)"', lambda m: f'stroke-width="{float(m.group(1)) * k:.2f}"', svg)


def small(name):
    return CREATURES[name]() if name in CREATURES else portrait(**PEOPLE[name])


def draw():
    for name in (*PEOPLE, *CREATURES):
        svg = small(name)
        picture(f'GFX/Employee/portrait_employee_{name}_shop', svg, FOOT)
        a = Art(460, 320)       # larger than its canvas: the dress runs out below
        embed(a, finer(svg, .82), f'translate({230 - 84 * 2.15:.1f} {320 - 168 * 2.15 + 34:.1f}) scale(2.15)')
        picture(f'GFX/EmployeeCardPortraits/portrait_employee_{name}', a.text(), FOOT)
    frames()
