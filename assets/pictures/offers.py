"""Pictures of what the shop offers: chests, diamonds and energy put together, and the cards of the super traders."""
import chests
import employees
import hud_icons
from buttons import card
from chest_goblins import goblin
from interface_icons import *
from output import picture, FOOT

FOLDER = 'GFX/ChestGoblin/'
TRADERS = {79: 'armor_05', 80: 'weapons_08', 81: 'magic_07', 82: 'temple_07', 83: 'restaurant_07', 84: 'potions_07', 85: 'trainer_07'}
PLATINUM, DEVIL, UNICORN = 5, 6, 7


def thing(a, what, x, y, size):
    """A chest by its number, a goblin by a minus sign, or a kept drawing; its foot stands on x, y."""
    if what == 'heap':
        embed(a, chests.gold(), f'translate({n(x - size / 2)} {n(y - size * .42)}) scale({size / 260:.4f})')
        return
    if what == 'cards':
        for side in (-1, 1):
            hud_icons.training_card(a, x + side * size * .2, y - size / 2, size, side * 11)
        return
    if what == 'uncle christmas':
        embed(a, employees.small('junk_06'), f'translate({n(x - size / 2)} {n(y - size)}) scale({size / 160:.4f})')
        return
    if isinstance(what, str):
        put(a, what, x, y - size / 2, size)
        return
    if what < 0:
        embed(a, goblin(-what - 1, arms=(10, 112), look=6), f'translate({n(x - size / 2)} {n(y - size * .95)}) scale({size / 190:.4f})')
    else:
        embed(a, chests.whole(what, 320), f'translate({n(x - size / 2)} {n(y - size * .95)}) scale({size / 320:.4f})')


def scene(w, h, things, shine='#ffe27f'):
    a = Art(w, h)
    a.e(w / 2, h / 2, w / 2, h / 2, a.rg('#fffbe0', shine, shine, op=(.95, .45, 0), c=(.5, .5, .5)))
    for one in things:
        thing(a, *one)
    return a.text()


SMALL = {
    'double_treasure_goblin': ((-1, 80, 232, 160), (-2, 172, 236, 160)), 'blitz_offer_1d': ((UNICORN, 125, 234, 220),), 'blitz_offer_2d': (('unicorn', 125, 226, 196),),
    'blitz_offer_5d': (('diamond', 78, 150, 90), ('diamond', 174, 146, 90), ('diamond', 126, 228, 130)),
    'blitz_offer_pack_1': ((PLATINUM, 100, 214, 180), ('diamond', 196, 232, 92)), 'blitz_offer_pack_2': ((DEVIL, 100, 214, 180), ('diamond', 196, 232, 92)),
    'blitz_offer_pack_3': ((UNICORN, 100, 214, 180), ('diamond', 196, 232, 92)), 'blitz_offer_treasure_goblin': ((-1, 96, 234, 180), ('diamond', 192, 232, 100)),
}
# what lies round the middle, from behind: energy on the right, a heap of diamonds on the left
EXTRAS = (('unicorn', 752, 326, 270), ('diamond', 176, 318, 120), ('diamond', 318, 300, 130), ('diamond', 244, 338, 168))
FRONT = (('heap', 392, 346, 190), ('heap', 600, 348, 210))
WIDE = {
    'offer_1_with_goblins_a': EXTRAS + ((1, 492, 322, 290), (-1, 372, 338, 190), (-2, 628, 340, 190), ('heap', 498, 346, 190)),
    'offer_2_without_goblins_a': EXTRAS + ((UNICORN, 490, 330, 320),) + FRONT,
    'offer_3': EXTRAS + ((PLATINUM, 490, 330, 320),) + FRONT, 'offer_4': EXTRAS + ((DEVIL, 490, 330, 320),) + FRONT,
    'offer_5': ((UNICORN, 250, 318, 280), (UNICORN, 734, 318, 280), (UNICORN, 492, 336, 320)) + FRONT,
    'offer_6': EXTRAS + ((UNICORN, 386, 322, 280), (UNICORN, 596, 334, 290)) + FRONT,
    'offer_8': EXTRAS + ((PLATINUM, 490, 330, 320),) + FRONT, 'offer_9': EXTRAS + ((DEVIL, 490, 330, 320),) + FRONT,
    'offer_10': EXTRAS + ((UNICORN, 490, 330, 320),) + FRONT,
    'offer_santa3': (('uncle christmas', 178, 350, 340), ('cards', 472, 322, 210), ('diamond', 690, 318, 130), ('diamond', 866, 316, 130),
                     ('diamond', 776, 342, 176), ('heap', 610, 346, 190)),
    # the trader's card comes on the left
    'offer_supertrader': (('cards', 386, 322, 230), ('diamond', 640, 318, 130), ('diamond', 826, 316, 130), ('diamond', 730, 342, 176),
                          ('heap', 544, 346, 200), ('heap', 890, 348, 150)),
    'offer_11': ((UNICORN, 170, 312, 250), (UNICORN, 814, 312, 250), (UNICORN, 378, 334, 280), (UNICORN, 612, 334, 280)) + FRONT,
}


def draw():
    for name, things in SMALL.items():
        picture(FOLDER + name, scene(250, 250, things))
    for name, things in WIDE.items():
        picture(FOLDER + name, scene(984, 350, things))
    for number, name in TRADERS.items():
        a = card('santa')
        window = a.clip('M16 184V0H184V184Z')
        a.g(clip=window)
        embed(a, employees.small(name), 'translate(16 16)')
        a.end()
        for x in (56, 100, 144):
            star(a, x, 218, 18, '#ffe27f', 4)
        picture(f'{FOLDER}card_supertrader_{number}_200x264px', a.text())
    a = Art(720, 1280)      # from above the screen down to the floor
    a.p('M290 0H430L640 1210H80Z', a.lg('#ffe27f', '#fff3b0', a=(0, 0, 0, 1)), o=.34)
    a.p('M330 0H390L520 1210H200Z', '#fffbe0', o=.22)
    a.e(360, 1214, 300, 58, a.rg('#fffbe0', '#ffe9a0', '#ffe27f', op=(1, .8, .35), c=(.5, .5, .5)))
    picture(FOLDER + 'chest_spotlight_600', a.text(), FOOT)
