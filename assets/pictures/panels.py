"""Boxes, bars, slots and buttons of the interface: wood, parchment and brass."""
from kit import Art, INK, mix
from output import CENTRE, CORNER, picture, slices

HUD = 'GFX/HUD/'


def box(name, face, rim, light, dark, r=18, size=96, opacity=1, inner=None):
    """Nine slices with corners of a third: a rim, lighter at the upper left, around a quiet face."""
    a = Art(size, size)
    a.rect(2.5, 2.5, size - 5, size - 5, r, rim, 5, INK, opacity)
    a.rect(5, 5, size - 10, size - 10, r - 2, 'none', 3, light, opacity)
    a.rect(10, 10, size - 20, size - 20, r - 5, face, 3.5, dark, opacity)
    if inner:
        a.p('M14 %dV%dQ14 14 %d 14H%d' % (size - 30, r + 6, r + 6, size - 30), 'none', 4, inner, opacity)
    third = size // 3
    slices(HUD + name, a.text(), (third, size - 2 * third, third), (third, size - 2 * third, third))


def bar(name, top, bottom, line=INK, height=64, cap=32, shine=None, lip=None, opacity=1, r=None):
    """Three slices: cap, middle, cap."""
    width = 3 * cap
    r = min(height / 2 - 3, cap - 6) if r is None else r
    a = Art(width, height)
    if lip:
        a.rect(3, 3, width - 6, height - 6, r, lip, 5, line, opacity)
        a.rect(5.5, 5.5, width - 11, height - 18, r - 2, a.lg(top, bottom), 0, line, opacity)
    else:
        a.rect(3, 3, width - 6, height - 6, r, a.lg(top, bottom), 5 if line else 0, line or INK, opacity)
    if shine:
        a.p('M%d 11H%d' % (r + 4, width - r - 4), 'none', 4.5, shine, .8)
    slices(HUD + name, a.text(), (cap, cap, cap), (height,))


def slot(name, fill, dark, light, mark=None):
    a = Art(128, 128)
    a.rect(2.5, 2.5, 123, 123, 20, fill, 5)
    a.p('M9 104V24Q9 9 24 9H104', 'none', 8, dark)
    a.p('M120 28V105Q120 120 105 120H28', 'none', 5, light)
    if mark:
        a.p('M64 32V80M40 56H88', 'none', 28)
        a.p('M64 32V80M40 56H88', 'none', 17, mark)
    picture(HUD + name, a.text(), CORNER)


def square(name, light, middle, lip, shine):
    a = Art(168, 168)
    a.rect(4, 4, 160, 160, 34, lip, 7)
    a.rect(7.5, 7.5, 153, 141, 30, a.lg(light, middle, middle))
    a.p('M14.5 84V44Q14.5 14.5 44 14.5H116', 'none', 6, shine)
    picture(HUD + name, a.text(), CORNER)


def texture(name, base, line, stones):
    """A faint pattern for the inside of large boxes."""
    a = Art(512, 256)
    a.rect(0, 0, 512, 256, 0, base)
    for row in range(4):
        y = row * 64
        a.p('M0 %dH512' % (y + 2), 'none', 4, line)
        step = 128 if stones else 256
        for x in range(step // 2 * (row % 2), 513, step):
            a.p('M%d %dV%d' % (x, y, y + 64), 'none', 4, line)
        if not stones:
            for k in range(6):
                x = (row * 97 + k * 83) % 440
                a.p('M%d %dh%d' % (x, y + 16 + k * 8, 30 + k * 7), 'none', 3, line, .6)
    picture(HUD + name, a.text(), CORNER)


def level_plate(name, width, royal=False):
    a = Art(width, 64)
    a.rect(3, 3, width - 6, 58, 18, a.lg('#ffe99a', '#e5a133') if royal else '#2b1a10', 5, INK, 1 if royal else .85)
    picture(HUD + name, a.text(), (1, 1))


def draw():
    box('shop_box_dark', '#5a3418', '#8a5428', '#c98d55', '#3f2410', inner='#4b2a13')
    box('shop_box_dungeon_9patch', '#4b4a55', '#77747f', '#a9a5b0', '#33323c', inner='#3f3e49')
    box('shop_box_AP', '#f7e6c1', '#a76b3a', '#d79c60', '#c79a5b', inner='#fffaea')
    box('hero_list_box', '#ecd2a0', '#a76b3a', '#d79c60', '#b98a4f', inner='#fbeccb')
    box('offer_box_goblin', '#cfe6a2', '#5c8f35', '#9fce6a', '#41691f', inner='#e9f8c9')
    box('offer_box_special', '#ffe7a8', '#c9502f', '#ff9a6b', '#8e2f1a', inner='#fff5d2')
    box('offer_box_text2', '#fbeccb', '#c98b2e', '#ffe99a', '#b9741f')
    box('team_box', '#34506e', '#4f7aa5', '#8fbbe0', '#22384f', inner='#2b445f')
    box('HUD_quest_scroll_box_96', '#f7e6c1', '#d9b27a', '#fff5dc', '#c79a5b', opacity=.92)
    box('HUD_quest_scroll_box_full_96', '#f7e6c1', '#d9b27a', '#fff5dc', '#c79a5b')
    a = Art(96, 96)
    a.rect(2, 2, 92, 92, 20, '#2b1a10', 0, INK, .62)
    a.rect(3.5, 3.5, 89, 89, 19, 'none', 3, '#fff5dc', .22)
    slices(HUD + 'default_HUD_alpha_box', a.text(), (32, 32, 32), (32, 32, 32))

    for name, height in (('default_HUD_alpha_bar', 64), ('default_HUD_alpha_bar_h88', 88)):
        a = Art(132, height)
        a.rect(2, 2, 128, height - 4, 30, '#2b1a10', 0, INK, .62)
        a.rect(3.5, 3.5, 125, height - 7, 29, 'none', 3, '#fff5dc', .22)
        slices(HUD + name, a.text(), (44, 44, 44), (height,))
    green, blue, grey, red = (('#9be274', '#62b842', '#39752a', '#e2ffc9'), ('#7cc4f4', '#3b82c8', '#245891', '#dff4ff'),
                              ('#cfd3c4', '#9aa08c', '#6a705c', '#f0f3e6'), ('#f0806c', '#c33a30', '#7e1b20', '#ffd0c4'))
    for name, tones in (('default_green_bar1', green), ('default_green_bar2', green), ('default_green_bar5', green),
                        ('default_green_gray_bar2', grey), ('default_darkblue_bar_button', blue), ('default_red_bar', red),
                        ('default_blue_bar', blue), ('default_blue_gray_bar', grey),
                        ('default_violet_bar2', ('#d9a2f2', '#9a55c9', '#5f2b86', '#f5e0ff'))):
        bar(name, tones[0], tones[1], lip=tones[2], shine=tones[3], height=96, cap=36)
    bar('default_yellow_bar2', '#ffe27f', '#f0a832', None, shine='#fffbe6', height=56, cap=24, r=16)
    bar('default_white_outline_bar', '#5f381c', '#6f4324', '#fff5dc', cap=28, r=20)
    bar('default_white_outline_bar_alpha127b', '#5f381c', '#6f4324', '#fff5dc', cap=28, r=20, opacity=.5)
    bar('default_darkblue_bar', '#3d6488', '#2b4a69', shine='#7fa9cf')
    bar('default_brown_bar', '#a76b3a', '#7d4a22', shine='#d79c60', height=72)
    bar('shop_head_192x80', '#b27542', '#8a5428', shine='#e0ac74', height=80, cap=64)
    bar('shop_head_light_192x80', '#fbeccb', '#ecd2a0', shine='#fffaea', height=80, cap=64)
    bar('volume_bar_96x64', '#5f381c', '#6f4324')
    bar('shop_bar_skills_128', '#5a3418', '#45260f', height=128, cap=42, r=20)
    for name, top, bottom, edge, rise in (('bottom_bar_unselected', '#96602f', '#6b3d1c', '#c98d55', 24),
                                          ('bottom_bar_selected', '#fbeccb', '#e3c084', '#ffd66b', 0)):
        a = Art(192, 192)
        a.p('M3 200V%dQ3 %d 40 %dH152Q189 %d 189 %dV200Z' % (rise + 40, rise + 3, rise + 3, rise + 3, rise + 40), a.lg(top, bottom), 6)
        a.p('M11 192V%dQ11 %d 42 %dH150' % (rise + 42, rise + 11, rise + 11), 'none', 5, edge)
        slices(HUD + name, a.text(), (64, 64, 64), (192,))

    slot('shop_square1_128', '#5f381c', '#45260f', '#7d4e2a')
    slot('shop_square_item_128', '#ecd2a0', '#cda66c', '#fff0cd')
    slot('shop_square_item_dungeon_128', '#8d8a97', '#6a6774', '#b9b5c3')
    slot('shop_square_select1_128', '#c9e6a4', '#93bf68', '#ecffd0')
    slot('shop_plus2_128', '#c9e6a4', '#93bf68', '#ecffd0', '#62b842')
    slot('shop_plus2_unselected_128', '#d9d2c2', '#aca397', '#f0ebe0', '#9aa08c')
    slot('shop_plus2_disabled1_128', '#8a7f70', '#6d655c', '#aca397', '#b9b2a4')
    slot('shop_plus_128', '#c9e6a4', '#93bf68', '#ecffd0', '#62b842')
    slot('shop_plus_unselected_128', '#d9d2c2', '#aca397', '#f0ebe0', '#9aa08c')
    a = Art(128, 128)
    a.rect(5, 5, 118, 118, 18, 'none', 12)
    a.rect(5, 5, 118, 118, 18, 'none', 7, '#ffd66b')
    picture(HUD + 'shop_square_overlay_alpha_128', a.text(), CORNER)

    square('button_brown_focus_168x168', '#e3b37c', '#c08350', '#7d4a22', '#f7d9ac')
    square('shop_button_168', '#9be274', '#6cbf4b', '#39752a', '#d8ffba')
    square('shop_button_blue_168', '#7cc4f4', '#4a97dd', '#245891', '#cfeeff')
    square('shop_button_unselected_168', '#cfc7bb', '#aca397', '#6d655c', '#ece6dc')
    square('default_blue_unclickable', '#8fa8bd', '#6f8699', '#45586a', '#c4d6e4')
    square('button_employee_168x168', '#c98d55', '#a76b3a', '#5f3617', '#f0c18c')

    texture('hud_texture_wood1_512x256', '#c98d55', '#5f3617', False)
    texture('hud_texture_stone_512x256', '#b9b5c3', '#4b4a55', True)
    texture('hud_texture_team_512x256', '#8fbbe0', '#34506e', False)
    for width in (64, 96, 128):
        level_plate('level_button_%d_dark_alpha' % width, width)
        if width < 128:
            level_plate('level_button_%d_royal' % width, width, True)
    a = Art(128, 40)
    a.rect(2.5, 2.5, 123, 35, 16, '#2b1a10', 4, INK, .8)
    picture(HUD + 'price_bar2', a.text(), CENTRE)
    for name, colour in (('white32x32', '#ffffff'), ('yellow32x32', '#ffcf4a')):
        a = Art(32, 32)
        a.rect(0, 0, 32, 32, 0, colour)
        picture(HUD + name, a.text(), CENTRE)
