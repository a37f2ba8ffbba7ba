"""Cards of the heroes, awards of the daily challenge and heaps of diamonds."""
from interface_icons import *
from output import picture, CORNER


def hero_card(golden):
    """The frame round a portrait: a title above the window, a dark strip for the gold below it, then room for his needs."""
    high = 592 if golden else 564
    light, middle, shade = ('#fff3a6', '#efb440', '#a5641a') if golden else ('#d79c60', '#a76b3a', '#6b3d1c')
    a = Art(432, high)
    a.g(f'translate(0 {high - 564})')
    window = 'M22 100H410V340H22Z'
    frame = 'M4 36Q4 4 36 4H396Q428 4 428 36V528Q428 560 396 560H36Q4 560 4 528Z'
    a.add(f'<path d="{frame} {window}" fill-rule="evenodd" fill="{a.lg(light, middle, middle)}"/>')
    a.p('M12 500V38Q12 12 38 12H380', 'none', 5, mix(light, '#ffffff', .5))
    a.p('M420 44V526Q420 552 394 552H50', 'none', 6, shade)
    a.rect(20, 20, 392, 74, 16, '#f7e6c1', 5)
    a.p('M27 78V36Q27 27 36 27H380', 'none', 4, '#fffaea')
    a.rect(20, 344, 392, 62, 14, '#4f2b13', 5)
    a.rect(20, 412, 392, 132, 18, '#f7e6c1', 5)
    a.p('M27 520V430Q27 419 38 419H380', 'none', 4, '#fffaea')
    a.p(window, 'none', 6)
    a.p(frame, 'none', 7)
    for x in (14, 418):
        for y in (96, 344):
            a.e(x, y, 6, f='#ffd66b', w=3.5)
    if golden:
        for m in (1, -1):
            a.g(f'translate(216 0) scale({m} 1)')
            a.p('M16 10Q84 14 124 -12', 'none', 6)
            for x, y, turn in ((40, 1, -28), (64, -3, -36), (88, -10, -46), (52, 18, 12), (78, 14, 2), (102, 5, -10), (126, -13, -34)):     # laurel
                a.g(f'translate({x} {y}) rotate({turn})')
                a.p('M-15 0Q-2 -13 17 0Q-2 13 -15 0Z', a.lg('#fff0a8', '#e9a232'), 4.5)
                a.end()
            a.end()
        star(a, 216, 2, 27, a.lg('#fff6c0', '#f0a832'), 6)
    a.end()
    return a.text()


def award(tones, stars):
    light, middle, shade = tones
    a = Art(128, 128)
    a.p('M40 70L26 116L46 108L60 121L66 80ZM88 70L102 116L82 108L68 121L62 80Z', a.lg('#f0705c', '#b93a33'), 6)
    star(a, 64, 50, 49, shade, 6, 14, .88)
    a.e(64, 50, 36, f=a.lg(light, middle), w=5)
    a.p('M36 46Q40 26 58 22', 'none', 5, '#ffffff')
    for k in range(stars):
        star(a, 64 + (k - (stars - 1) / 2) * 17, 52 + (4 if stars == 4 and k in (0, 3) else 0), 25 if stars == 1 else 13.5 if stars < 4 else 11, '#fff8e4', 4)
    return a.text()


HEAPS = (  # diamonds, each x, y, size, turn; the larger ones lie in front
    ((84, 116, 76, -14), (150, 112, 84, 12)),
    ((120, 84, 78, 4), (70, 122, 76, -16), (168, 122, 80, 14)),
    ((92, 78, 70, -10), (152, 78, 72, 12), (54, 124, 72, -20), (122, 126, 80, 0), (188, 124, 72, 18)),
    ((120, 46, 66, 4), (80, 82, 68, -12), (160, 82, 70, 14), (42, 128, 68, -22), (96, 130, 74, -4), (150, 130, 76, 8), (200, 128, 66, 22)),
)


def heap(number):
    a = Art(280, 210)
    a.g('scale(1.1667)')
    a.e(120, 166 if number > 4 else 158, 104, 10, '#000', o=.18)
    if number <= 4:
        for x, y, size, turn in HEAPS[number - 1]:
            put(a, 'diamond', x, y, size, turn)
        a.end()
        return a.text()
    for x, y, size, turn in ((120, 40, 60, 4), (78, 62, 60, -16), (164, 62, 60, 16), (120, 78, 66, 0)):
        put(a, 'diamond', x, y, size, turn)
    if number == 5:         # a sack full of them
        a.p('M64 84C36 104 30 136 44 158Q54 172 120 172Q186 172 196 158C210 136 204 104 176 84Q120 104 64 84Z', a.lg('#b493f2', '#5d3aa8'), 6)
        a.p('M62 84Q120 108 178 84', 'none', 17)
        a.p('M62 84Q120 108 178 84', 'none', 8, '#ffd66b')
        a.p('M56 140Q52 120 66 106', 'none', 6, '#e2d2ff')
    else:                   # a chest
        a.p('M36 84H204V160Q204 172 192 172H48Q36 172 36 160Z', a.lg('#b8763f', '#8a5428'), 6)
        a.p('M40 112H200M40 142H200', 'none', 4.5, '#5b3418')
        for x in (54, 168):
            a.rect(x, 84, 18, 88, 2, a.lg('#ffe99a', '#dd9a30'), 5)
        a.rect(28, 78, 184, 20, 6, a.lg('#ffe99a', '#dd9a30'), 5.5)
        a.p('M104 94H136V120Q120 134 104 120Z', a.lg('#ffe99a', '#dd9a30'), 5.5)
        a.e(120, 110, 5, f=INK)
        put(a, 'diamond', 28, 154, 46, -18)
    put(a, 'diamond', 208, 152, 52, 18)
    a.end()
    return a.text()


def draw():
    picture('GFX/HeroCard/herocard_420x552', hero_card(False), CORNER)
    picture('GFX/HeroCard/herocard_special_432x592', hero_card(True), CORNER)
    a = Art(396, 246)
    a.rect(0, 0, 396, 246, 0, a.rg('#ffffff', '#f4f4f4', '#cfcfcf', c=(.5, .4, .75)))
    picture('GFX/HeroCard/portrait_heroes_gradient', a.text(), CORNER)
    for stars, (name, tones) in enumerate((('bronze', ('#f0b584', '#c47a42', '#7c4420')), ('silver', ('#ffffff', '#bfc8d2', '#717c89')), ('gold', ('#fff0a8', '#f3b93c', '#a5641a')),
                                           ('platinum', ('#f4ffff', '#9fdcdc', '#4c8f9b'))), 1):
        picture(f'GFX/Items/challenge/league_{name}', award(tones, stars))
    for number in range(1, 7):
        picture(f'GFX/Items/diamonds/diamond_bundle{number}', heap(number))
