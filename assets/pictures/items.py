"""The icons of the goods, under the names by which the shops ask for them."""
from interface_parts import *
from item_drawings import DRAWINGS
from output import derived, picture

ITEMS = 'GFX/Items/icon_'
# what a drawing is called by the game, where that differs
NAMES = {
    'armor_silver': 'armor_silver1', 'armor_gold': 'armor_gold1', 'sword': 'weapon_sword2', 'axe': 'weapon_axe', 'bow': 'weapon_bow', 'crossbow': 'weapon_crossbow',
    'wand_fire': 'weapon_wand2_fire', 'wand_ice': 'weapon_wand2_ice', 'wand_blitz': 'weapon_wand2_blitz', 'ring': 'magic_ring', 'amulet': 'magic_amulet',
}
PLUS = {
    'armor2_plus': 'armor1', 'armor_silver_plus': 'armor_silver1', 'armor_gold_plus': 'armor_gold1', 'beer_plus': 'beer', 'meat_plus': 'meat',
    'potion_blue_plus': 'potion_blue', 'potion_green_plus': 'potion_green', 'potion_red_plus': 'potion_red', 'weapon_axe_plus': 'weapon_axe',
    'weapon_bow_plus_a': 'weapon_bow', 'weapon_crossbow_plus': 'weapon_crossbow', 'weapon_sword2_plus': 'weapon_sword2',
}
CURSED = {
    'armor1_cursed': 'armor1', 'armor_silver1_cursed': 'armor_silver1', 'armor_gold1_cursed': 'armor_gold1', 'weapon_axe_cursed': 'weapon_axe',
    'weapon_crossbow_cursed': 'weapon_crossbow', 'weapon_sword_cursed': 'weapon_sword2', 'weapon_wand2_fire_cursed': 'weapon_wand2_fire',
    'weapon_wand2_ice_cursed': 'weapon_wand2_ice',
}


def used(name):
    """A cure that has served before: faded, with a plaster on it."""
    a = Art(112, 112)
    put(a, name, 56, 56, 112)
    a.g('translate(34 88) rotate(-24)')
    a.rect(-28, -11, 56, 22, 11, '#eebf94', 5)
    a.rect(-10, -9, 20, 18, 2, '#fff0dc', 2.5)
    a.p('M-20 -3h.1M-19 4h.1M19 -4h.1M20 3h.1', 'none', 3.5, '#a8693c')
    a.end()
    return a.text()


def mood(skin, eyes, mouth, extra=None):
    a = Art(112, 112)
    a.e(56, 57, 48, f=a.lg(mix(skin, '#ffffff', .5), skin, mix(skin, '#8a3a10', .25), a=(0, 0, .8, 1)), w=6)
    a.p('M18 54Q20 32 40 20', 'none', 6, '#fff', .8)
    a.p(eyes, 'none', 8)
    mouth(a)
    if extra:
        extra(a)
    return a.text()


def grin(a):
    a.p('M28 62Q56 68 84 62Q80 92 56 92Q32 92 28 62Z', '#7e1b20', 5)
    a.p('M34 66Q56 71 78 66L76 73Q56 77 36 73Z', '#fffbe8')
    a.p('M42 86Q56 76 70 86Q64 91 56 91Q48 91 42 86Z', '#f0705c')


def cheeks(a):
    a.e(24, 62, 8, 5, '#f0604e', o=.5)
    a.e(88, 62, 8, 5, '#f0604e', o=.5)


def moods():
    open_eyes = 'M38 42V50M74 42V50'
    picture(ITEMS + 'mood_very_happy_112', mood('#ffcf3f', 'M28 48Q38 34 46 48M66 48Q74 34 84 48', grin, cheeks))
    picture(ITEMS + 'mood_happy_112', mood('#ffcf3f', open_eyes, lambda a: a.p('M32 68Q56 90 80 68', 'none', 8), cheeks))
    picture(ITEMS + 'mood_okay_112', mood('#f5c163', open_eyes, lambda a: a.p('M36 76H76', 'none', 8)))
    picture(ITEMS + 'mood_angry_112', mood('#ef6a4a', 'M38 50V54M74 50V54', lambda a: a.p('M34 84Q56 66 78 84', 'none', 8), lambda a: a.p('M26 34L48 44M86 34L64 44', 'none', 8)))


def draw():
    for name in DRAWINGS:
        if name != 'potion_love':
            picture(f'{ITEMS}shop_{NAMES.get(name, name)}_112', drawing('sold-' + name))
    for look, names in (('plus', PLUS), ('cursed', CURSED)):
        for name, base in names.items():
            derived(f'{ITEMS}shop_{name}_112', f'{ITEMS}shop_{base}_112', look)
    for name in ('heal_burn', 'heal_fracture', 'heal_sick'):
        picture(f'{ITEMS}shop_{name}_used_112', used('sold-' + name))
    picture('GFX/HeroCard/potion', drawing('sold-potion_love'))
    moods()
