"""Boxes and bars that stretch: the panels of menus and dialogs, tooltips, price buttons, progress bars and tabs.
Only their corners and caps hold details, since the rest is drawn out to any length."""
from interface_parts import *
from output import slices

HUD = 'GFX/HUD/'
# light, middle and dark tone of a rim
WOOD_RIM, STONE_RIM, BRASS_RIM = ('#d79c60', '#a76b3a', '#6b3d1c'), ('#d4d3d2', '#9b9a9e', '#5d5c66'), ('#fff0b0', '#efb440', '#a5641a')
GREEN_RIM, RED_RIM, BLUE_RIM = ('#cdeb8c', '#7fb24a', '#42702c'), ('#ff9d86', '#d9513f', '#8a2a27'), ('#bfe3fb', '#4a97dd', '#245891')
VIOLET_RIM, SILVER_RIM = ('#dcc6ff', '#8a63d8', '#47298c'), ('#ffffff', '#c3ccd6', '#7b8796')
PAPER = '#f7e6c1'


def dark(colour):
    return sum(int(colour[i:i + 2], 16) for i in (1, 3, 5)) < 380


def box(path, rim, fill, corner=48, edge=14, studs=None, opacity=1, radius=None, plates=None, warm=None, ribbon=False):
    """A rim with light on its upper left, round a plain field. Dark fields lie deep, light ones lie on top like paper."""
    size = 3 * corner
    radius = radius or corner * .55
    light, middle, shade = rim
    a = Art(size, size)
    a.rect(2.5, 2.5, size - 5, size - 5, radius, shade, 5)
    a.rect(5, 5, size - 10, size - 14, radius - 2, middle)
    a.p(f'M8 {size - corner * .8:g}V{radius + 7:g}Q8 8 {radius + 7:g} 8H{size - corner * .8:g}', 'none', 3.5, light)
    field = size - 2 * edge
    bend = max(radius - edge * .55, 6)
    a.rect(edge, edge, field, field - 2, bend, fill, 4, mix(shade, INK, .6))
    inner = edge + 5
    if warm:    # white titles stand near the upper edge: on a band of their own, or on paper that is browner there
        y = edge + 2
        a.p(f'M{y} {corner}V{y + bend:g}Q{y} {y} {y + bend:g} {y}H{size - y - bend:g}Q{size - y} {y} {size - y} {y + bend:g}V{corner}Z',
            a.lg(mix(warm, '#ffffff', .18), warm, a=(0, 0, 0, 1)) if ribbon else a.lg(warm, warm, mix(warm, fill, .45), fill, a=(0, 0, 0, 1)))
        if ribbon:
            a.p(f'M{y} {corner - 4}H{size - y}', 'none', 5, mix(warm, INK, .55))
    upper = f'M{inner} {size - corner:g}V{inner + bend:g}Q{inner} {inner} {inner + bend:g} {inner}H{size - corner:g}'
    lower = f'M{size - inner} {corner}V{size - inner - bend - 2:g}Q{size - inner} {size - inner - 2} {size - inner - bend:g} {size - inner - 2}H{corner}'
    a.p(upper, 'none', 5, mix(fill, '#000000', .28) if dark(fill) else mix(fill, '#ffffff', .75))
    a.p(lower, 'none', 4, mix(fill, '#ffffff', .13) if dark(fill) else mix(fill, '#8a5428', .22))
    if plates:
        _plates(a, plates)
    elif studs:
        _stud_corners(a, edge, studs)
    _cut(path, a, corner, opacity)


def _plates(a, metal):
    """Metal round the corners, each with a rivet."""
    light, middle, shade = metal
    for turn in range(4):
        x, y = ((a.w, 0), (a.w, a.w), (0, a.w), (0, 0))[turn - 1]
        a.g(f'translate({x} {y}) rotate({90 * turn})')
        a.p('M3 42V27Q3 3 27 3H42V11Q42 17 36 17H26Q17 17 17 26V36Q17 42 11 42Z', a.lg(light, middle) if turn < 3 else a.lg(middle, shade), 5)
        a.e(12.5, 12.5, 3.6, f=mix(middle, '#ffffff', .35), w=2.5)
        a.end()
    a.p('M8 36V27Q8 8 27 8H36', 'none', 3, '#fffbe6')


def tray(path, corner=32, fill=('#6f4324', '#52301a'), rim=WOOD_RIM):
    """A small wooden board with a sunk field: the counters over the town and the cards of rewards."""
    size = 3 * corner
    a = Art(size, size)
    a.rect(2.5, 2.5, size - 5, size - 5, 19, rim[2], 5)
    a.rect(5, 5, size - 10, size - 12, 17, rim[1])
    a.p(f'M7.500 {size - corner}V24Q7.500 7.500 24 7.500H{size - corner}', 'none', 3, rim[0])
    a.rect(10.5, 10.5, size - 21, size - 22, 12, fill[0], 3, mix(fill[1], INK, .6))
    a.p(f'M14 {size - corner}V24Q14 14 24 14H{size - corner}', 'none', 4, mix(fill[1], '#000000', .25))
    a.p(f'M{size - 14} {corner}V{size - 25}Q{size - 14} {size - 15} {size - 24} {size - 15}H{corner}', 'none', 3, mix(fill[0], '#ffffff', .14))
    _cut(path, a, corner, 1)


def pill(path, h):
    """The same board as a bar for one number."""
    a = Art(h + 24, h)
    r = h * .3
    a.rect(2.5, 2.5, h + 19, h - 5, r, '#6b3d1c', 5)
    a.rect(5, 5, h + 14, h - 12, r - 2, '#a76b3a')
    a.p(f'M7.500 {h * .55:g}V{r + 5:g}Q7.500 7.500 {r + 5:g} 7.500H{h - 4}', 'none', 3, '#d79c60')
    a.rect(10.5, 10.5, h + 3, h - 22, r - 7, '#5b3519', 3, '#3b2314')
    a.p(f'M14 {h * .55:g}V{r + 5:g}Q14 14 {r + 7:g} 14H{h - 4}', 'none', 4, '#45260f')
    slices(path, a.text(), (h // 2, 24, h // 2), (h,))


def panel(path, colour, h=216):
    """A board for several lines: drawn high, since its border grows with it."""
    cap, light, shade = 60, mix(colour, '#ffffff', .28), mix(colour, '#2b1208', .45)
    w = 2 * cap + 24
    a = Art(w, h)
    a.rect(3.5, 3.5, w - 7, h - 7, 30, shade, 7)
    a.rect(7, 7, w - 14, h - 20, 27, a.lg(mix(colour, '#ffffff', .1), colour, mix(colour, '#2b1208', .16), a=(0, 0, 0, 1)))
    a.p(f'M12 {h - 60}V36Q12 12 36 12H{w - cap}', 'none', 5, light)
    slices(path, a.text(), (cap, 24, cap), (h,))


def frame(path, rim, corner=48, edge=14, studs=None):
    """A rim round nothing: what the box shows scrolls behind it."""
    size = 3 * corner
    light, middle, shade = rim
    place, field, radius = edge / 2 + 2.5, size - edge - 5, corner * .5
    a = Art(size, size)
    a.rect(place, place, field, field, radius, 'none', edge + 5, shade)
    a.rect(place, place, field, field, radius, 'none', edge - 4, middle)
    a.p(f'M8 {size - corner * .8:g}V{radius + 7:g}Q8 8 {radius + 7:g} 8H{size - corner * .8:g}', 'none', 3.5, light)
    if studs:
        _stud_corners(a, edge, studs)
    _cut(path, a, corner, 1)


def veil(path, corner=32, fill='#2b170c', opacity=.62, line='#fff0cd', size=None):
    """A see-through box over the town."""
    size = size or 3 * corner
    a = Art(size, size)
    a.rect(2, 2, size - 4, size - 4, corner * .62, fill, o=opacity)
    a.rect(3.5, 3.5, size - 7, size - 7, corner * .6, 'none', 3, line, .45)
    _cut(path, a, corner, 1)


def _stud_corners(a, edge, colour):
    for x in (edge + 1, a.w - edge - 1):
        for y in (edge + 1, a.h - edge - 1):
            a.e(x, y, 6.5, f=colour, w=3)
            a.e(x - 2, y - 2, 2.1, f='#fffbe6')


def _cut(path, a, corner, opacity):
    if opacity != 1:
        a.out.insert(0, f'<g opacity="{opacity}">')
        a.end()
    middle = a.w - 2 * corner
    slices(path, a.text(), (corner, middle, corner), (corner, middle, corner))


def glowing_box(path, corner=64):
    """Light round a chosen card, soft on its outside."""
    size = 3 * corner
    a = Art(size, size)
    for step in range(9):
        a.rect(3 + step * 2.4, 3 + step * 2.4, size - 6 - step * 4.8, size - 6 - step * 4.8, 40 - step * 2, 'none', 5, '#ffd84f', .1 + step * .085)
    a.rect(24, 24, size - 48, size - 48, 24, 'none', 7, '#fff3a6')
    _cut(path, a, corner, 1)


def key(path, colour, h=112, flat=False, cap=48):
    """A bar to press: a thick key whose side shows below its face."""
    w = 2 * cap + 32
    light, side = mix(colour, '#ffffff', .42), mix(colour, '#10131a', .42)
    lip = 5 if flat else h * .11
    r = min(h * .3, cap - 8)
    a = Art(w, h)
    a.rect(3, 3, w - 6, h - 6, r, side, 6)
    a.rect(6, 6, w - 12, h - 12 - lip, r - 3, a.lg(light, colour, colour, a=(0, 0, 0, 1)))
    a.p(f'M{w - 11} {r + 8:g}V{h - r - lip - 4:g}Q{w - 11} {h - lip - 11:g} {w - r - 6:g} {h - lip - 11:g}H{r + 6:g}', 'none', 4.5, mix(colour, '#000000', .13))
    a.p(f'M12 {h * .52:g}V{r + 6:g}Q12 12 {r + 6:g} 12H{w - cap:g}', 'none', 5, mix(colour, '#ffffff', .75))
    slices(path, a.text(), (cap, w - 2 * cap, cap), (h,))


def strip(path, colour, h=64, side=True):
    """A bar that only carries words: a colour sunk into a wooden rim."""
    cap = round(h * .5)
    w = 2 * cap + 24
    r = h * .32
    a = Art(w, h)
    a.rect(2.5, 2.5, w - 5, h - 5, r, mix(colour, '#000000', .45), 5)
    a.rect(5, 5, w - 10, h - 13, r - 2, mix(colour, '#ffffff', .18))
    a.p(f'M8.5 {h * .6:g}V{r + 6:g}Q8.5 8.5 {r + 6:g} 8.5H{w - cap:g}', 'none', 3, mix(colour, '#ffffff', .5))
    a.rect(11, 11, w - 22, h - 24, r - 6, mix(colour, '#000000', .25), 2.5, mix(colour, '#000000', .5))
    slices(path, a.text(), (cap, 24, cap), (h,))


def trough(path, fill='#ece3d1', line='#ffffff', opacity=1):
    """The frame of a progress bar, 64 high; its filling lies 4 inside it. It is light, since the game also tints it."""
    a = Art(72, 64)
    a.rect(1.5, 1.5, 69, 61, 18, INK, o=opacity)
    a.rect(4.5, 4.5, 63, 55, 15, line, o=opacity)
    a.rect(7, 7, 58, 50, 13, fill, o=opacity)
    a.p('M10.500 40V24Q10.500 11 24 11H44', 'none', 5, mix(fill, '#000000', .12), opacity)
    slices(path, a.text(), (24, 24, 24), (64,))


def filling(path, colour, h=56):
    """What rises in a progress bar; short ones are squeezed, so the ends are narrow."""
    a = Art(56, h)
    a.rect(0, 0, 56, h, 13, mix(colour, '#3b2314', .35))
    a.rect(0, 0, 56, h - 6, 12, a.lg(mix(colour, '#ffffff', .4), colour, a=(0, 0, 0, 1)))
    a.p('M12 11H44', 'none', 6, mix(colour, '#ffffff', .75))
    slices(path, a.text(), (20, 16, 20), (h,))


def tab(path, chosen):
    w = 192
    a = Art(w, 192)
    top, rim = (3, 14) if chosen else (12, 0)
    outline = f'M3 200V{top + 34}Q3 {top} 37 {top}H{w - 37}Q{w - 3} {top} {w - 3} {top + 34}V200Z'
    if chosen:
        a.p(outline, '#ffd66b', 6)
        a.p(f'M10 190V40Q10 10 40 10H{w - 48}', 'none', 5, '#fff6d0')
        a.p(f'M{w - 9} 46V200', 'none', 6, '#c98b2e')
        a.p(f'M{rim + 4} 200V44Q{rim + 4} 18 44 18H{w - 44}Q{w - rim - 4} 18 {w - rim - 4} 44V200Z', a.lg('#fbeccb', '#ecd2a0', a=(0, 0, 0, 1)), 4)
        a.p(f'M24 190V46Q24 24 46 24H{w - 56}', 'none', 5, '#fffaea')
    else:
        a.p(outline, a.lg('#96602f', '#754521', a=(0, 0, 0, 1)), 6)
        a.p(f'M10 190V{top + 34}Q10 {top + 7} 37 {top + 7}H{w - 56}', 'none', 5, '#c98d55')
        a.p(f'M{w - 9} {top + 36}V200', 'none', 6, '#54300f')
        a.p('M24 70v34M24 124v48M168 82v54M168 152v24', 'none', 3, '#54300f', .55)
    slices(path, a.text(), (64, 64, 64), (192,))


def speech():
    """The bubble of the speakers and the tail that hangs from its lower edge."""
    a = Art(144, 144)
    a.rect(3, 3, 138, 138, 38, '#fff8e4', 6)
    a.p('M133 50V102Q133 133 102 133H48', 'none', 5, '#e7cf9d')
    a.p('M11 92V44Q11 11 44 11H92', 'none', 4, '#ffffff')
    slices('GFX/Tutorial/speech_bubble_body', a.text(), (48, 48, 48), (48, 48, 48))


def draw():
    box(HUD + 'shop_box_dark', WOOD_RIM, '#754825', plates=BRASS_RIM)
    box(HUD + 'shop_box_dungeon_9patch', STONE_RIM, '#5b5866', plates=SILVER_RIM)
    box(HUD + 'team_box', WOOD_RIM, '#2f5d80', plates=BRASS_RIM)
    frame(HUD + 'hero_list_box', BRASS_RIM, studs='#e2574a')
    box(HUD + 'shop_box_AP', WOOD_RIM, PAPER, corner=88, studs='#ffd66b', warm='#c98f4e')
    box(HUD + 'offer_box_special', RED_RIM, '#fff0c4', corner=88, plates=BRASS_RIM, warm='#d9513f', ribbon=True)
    box(HUD + 'offer_box_goblin', GREEN_RIM, '#f3f0c8', corner=88, plates=BRASS_RIM, warm='#a3bd62')
    box(HUD + 'offer_box_text2', BRASS_RIM, '#fff8e4')
    box(HUD + 'HUD_quest_scroll_box_96', WOOD_RIM, PAPER, corner=88, edge=12, radius=24, plates=BRASS_RIM, warm='#c98f4e')
    box(HUD + 'HUD_quest_scroll_box_full_96', ('#fff6dc', '#dcb980', '#9a7040'), PAPER, corner=32, edge=9)
    box(HUD + 'employee_normal_box', WOOD_RIM, PAPER, corner=32, edge=10)
    box(HUD + 'employee_rare_box', BLUE_RIM, '#dff0fb', corner=32, edge=10)
    box(HUD + 'employee_legendary_box', BRASS_RIM, '#fff2bf', corner=32, edge=10)
    box(HUD + 'employee_normal_box2', WOOD_RIM, '#e2bd84', corner=32, edge=9)
    box(HUD + 'employee_rare_box2', SILVER_RIM, '#2f6cad', corner=32, edge=9)
    box(HUD + 'employee_legendary_box2', BRASS_RIM, '#a34a22', corner=32, edge=9)
    box(HUD + 'employee_castle_box2', VIOLET_RIM, '#ffdf7a', corner=32, edge=9)
    box('GFX/Tutorial/unicorn_tip_box3', ('#ffd9ea', '#e069b4', '#8c3173'), '#fff3e6', corner=48, edge=12)
    tray(HUD + 'default_HUD_alpha_box')
    glowing_box('GFX/HeroCard/herocard_glow_box2_192')
    speech()

    for name, colour in (('green_bar5', '#6cbf4b'), ('green_gray_bar2', '#a39c8c'), ('red_bar', '#d9513f'), ('darkblue_bar_button', '#4570a8')):
        key(f'{HUD}default_{name}', colour)
    for name, colour in (('green_bar1', '#6cbf4b'), ('green_bar2', '#6cbf4b'), ('blue_gray_bar', '#7d94a8')):
        key(f'{HUD}default_{name}', colour, h=64, flat=True, cap=28)
    key(HUD + 'default_blue_bar', '#4a97dd', flat=True)
    panel(HUD + 'default_brown_bar', '#8a5428')
    strip(HUD + 'default_darkblue_bar', '#37598a', 72)
    for name, h in (('bar', 64), ('bar_h88', 88)):
        pill(f'{HUD}default_HUD_alpha_{name}', h)
    trough(HUD + 'default_white_outline_bar')
    trough(HUD + 'default_white_outline_bar_alpha127b', opacity=.5)
    filling(HUD + 'default_yellow_bar2', '#f7b93a')
    filling(HUD + 'default_violet_bar2', '#a56be0')

    a = Art(128, 128)
    a.rect(2.5, 2.5, 123, 123, 24, '#6b3d1c', 5)
    a.rect(6, 6, 116, 112, 21, '#a76b3a')
    a.rect(12, 12, 104, 102, 16, '#7d4e2a', 3, '#45260f')
    a.p('M17 96V32Q17 17 32 17H88', 'none', 5, '#63391b')
    slices(HUD + 'shop_bar_skills_128', a.text(), (48, 32, 48), (128,))
    for name, colour in (('head', '#a76b3a'), ('head_light', '#d39a5c')):
        a = Art(192, 80)
        a.rect(3, 3, 186, 74, 22, mix(colour, '#000000', .45), 6)
        a.rect(6, 6, 180, 62, 19, a.lg(mix(colour, '#ffffff', .2), colour, a=(0, 0, 0, 1)))
        a.p('M12 44V26Q12 12 26 12H130', 'none', 4.5, mix(colour, '#ffffff', .5))
        slices(f'{HUD}shop_{name}_192x80', a.text(), (64, 64, 64), (80,))
    a = Art(96, 64)
    a.rect(3, 16, 90, 32, 16, '#5f381c', 5)
    a.p('M12 32Q12 23 21 23H70', 'none', 5, '#45260f')
    slices(HUD + 'volume_bar_96x64', a.text(), (32, 32, 32), (64,))
    tab(HUD + 'bottom_bar_selected', True)
    tab(HUD + 'bottom_bar_unselected', False)
