"""The monsters of the dungeons as icons, and the bosses among them."""
from kit import *
from output import derived, picture


def spikes(a, d):
    a.p(d, 'none', 9)
    a.p(d, 'none', 3.6, '#fffbe8')


def goblin(a):
    a.e(56, 104, 34, 6, '#000', o=.18)
    sk = ('#8fd05c', '#4c9440')
    # club
    a.g('translate(86 86) rotate(14) scale(.94)')
    a.p('M-4 14L-9 -30Q-9 -42 2 -42Q13 -42 12 -30L4 14Z', a.lg('#c98a4b', '#7a4a22', a=(0, 0, 1, 0)), 5)
    spikes(a, 'M-5 -34L-10 -38M9 -26L14 -28M7 -10L12 -11')
    a.end()
    a.p('M40 88H53V100Q53 105 47 105H37Q33 105 35 100ZM59 88H72L77 100Q79 105 74 105H64Q59 105 59 100Z', sk[1], 5)
    a.p('M37 66Q56 60 75 66L80 92Q56 100 32 92Z', a.lg('#b9783d', '#70431f'), 5)
    a.p('M34 84L42 96L50 86L58 98L66 86L74 95L79 85', 'none', 3, '#4f2b13')
    a.p('M40 68L70 88', 'none', 6.5)
    a.p('M40 68L70 88', 'none', 2.4, GOLD)
    a.p('M38 68Q24 74 23 86', 'none', 15)
    a.p('M38 68Q24 74 23 86', 'none', 6, sk[0])
    a.e(24, 87, 6, f='#76bb4b', w=4)
    a.p('M74 68Q86 72 88 82', 'none', 15)
    a.p('M74 68Q86 72 88 82', 'none', 6, sk[1])
    a.e(89, 84, 6.2, f=sk[1], w=4)
    goblin_head(a, 56, 41, .5, w=5)


def skeleton(a):
    a.e(54, 104, 32, 6, '#000', o=.18)
    bone = lambda d, w=6: (a.p(d, 'none', w + 7.5), a.p(d, 'none', w - 1, '#fbf0d5'))
    # rusty sword
    a.g('translate(91 80) rotate(13) scale(.96)')
    a.p('M-5 -8L-6 -44L1 -54L7 -44L5 -8Z', a.lg('#eef4f8', '#93a6b6', a=(0, 0, 1, 0)), 4.5)
    a.p('M-12 -10H12V-4H-12Z', '#c98a4b', 4)
    a.p('M0 -3V10', 'none', 8.5)
    a.p('M0 -3V10', 'none', 3, '#9a6233')
    a.end()
    bone('M47 88L43 101')
    bone('M63 88L67 101')
    a.p('M45 104H34M65 104H78', 'none', 11)
    a.p('M45 103H35M66 103H77', 'none', 4.5, '#fbf0d5')
    # ribs
    a.p('M37 62Q56 56 75 62Q79 76 68 88Q56 94 44 88Q33 76 37 62Z', '#5b3a4a', 5)
    a.p('M56 62V90', 'none', 6, '#fbf0d5')
    a.p('M41 67Q56 72 71 67M41 76Q56 81 71 76M47 85Q56 88 65 85', 'none', 5, '#fbf0d5')
    bone('M36 65L24 78L28 88')
    a.e(28, 89, 4.6, f='#fbf0d5', w=4)
    bone('M76 65L88 74L91 80')
    a.e(92, 81, 4.6, f='#fbf0d5', w=4)
    # shield
    a.g('translate(25 86)')
    a.e(0, 0, 16, f=a.lg('#b9783d', '#70431f'), w=5)
    a.e(0, 0, 5, f='#aeb7c0', w=3.2)
    a.p('M-9 -6Q-6 -10 -2 -11', 'none', 3, '#f0bd82')
    a.end()
    sk = 'M56 6C30 6 20 22 22 38C23 47 29 50 34 52L36 62Q56 68 76 62L78 52C83 50 89 47 90 38C92 22 82 6 56 6Z'
    a.p(sk, a.lg('#fffdf2', '#f3e6c8', '#c2a585', a=(0, 0, 1, .8)), 5)
    a.p('M30 30Q32 17 46 13', 'none', 5, '#fff')
    for x in (43, 69):
        a.e(x, 36, 9, 10, INK)
        a.e(x + 1, 37, 3.6, f='#ff7a4a')
        a.e(x, 35.6, 1.4, f='#fff')
    a.p('M56 43L52 49H60Z', INK, 1.5)
    a.p('M47 55V63M56 56V65M65 55V63', 'none', 3.4)
    a.p('M66 8L62 16L68 21', 'none', 3, '#8a6a52')


def golem(a):
    a.e(56, 104, 42, 6.5, '#000', o=.18)
    li, md, dk = '#cfc8d8', '#9489a6', '#5d5373'
    g = a.lg(li, md, dk)
    g2 = a.lg(md, dk)
    a.p('M34 84H52V99Q52 105 46 105H32Q27 105 28 99ZM60 84H78L84 99Q85 105 80 105H66Q60 105 60 99Z', g2, 5)
    a.p('M22 40Q30 22 56 24Q82 22 90 40L88 72Q80 92 56 92Q32 92 24 72Z', g, 5)
    a.p('M70 28Q88 34 86 60Q84 84 62 90Q86 88 88 70L90 40Q84 28 70 28Z', dk, o=.5)
    # arms and fists
    a.p('M25 34Q6 34 5 54L8 70H26L32 50Z', g, 5)
    a.p('M87 34Q106 34 107 54L104 70H86L80 50Z', g2, 5)
    a.p('M6 66Q2 74 5 84Q8 93 18 92Q31 92 31 80Q31 66 22 65Q12 63 6 66Z', g, 5)
    a.p('M106 66Q110 74 107 84Q104 93 94 92Q81 92 81 80Q81 66 90 65Q100 63 106 66Z', g2, 5)
    a.p('M13 91V82M22 91V83M90 91V83M99 91V82', 'none', 3.2, '#3f3656')
    # head
    a.p('M34 22Q36 7 56 7Q76 7 78 22L80 42Q76 52 56 52Q36 52 32 42Z', a.lg('#ded8e4', '#a79cb8', '#6d6285'), 5)
    for m in (1, -1):
        a.g('translate(56 0) scale(%d 1)' % m)
        a.p('M5 31L22 22L20 36L12 39L6 37Z', '#3b3050', 2.5)
        a.p('M8.5 33L18 28L17 34L12 36Z', '#7df3ff', 2, '#7df3ff')
        a.end()
    a.p('M32 20L38 17L52 25H60L74 17L80 20L79 26L60 33H52L33 26Z', a.lg('#f1edf5', '#b3a8c4', '#75698c'), 3.6)
    a.p('M46 44H66', 'none', 3.8)
    a.p('M41 18Q44 13 52 12M13 48Q14 41 20 40M12 74Q13 71 16 70', 'none', 4.5, '#fff', .7)
    # rune and cracks, moss
    a.p('M56 60L66 70L56 80L46 70Z', '#7df3ff', 3.6)
    a.p('M56 65V75', 'none', 2.6, '#2f8fae')
    a.p('M34 58l6 8l-4 8M78 58l-5 6', 'none', 3, '#3f3656', .8)
    a.p('M52 8Q64 2 74 12Q82 18 78 25Q72 26 70 20Q64 22 62 16Q54 17 52 8Z', '#8fc254', 3.8)
    a.p('M84 35Q98 32 104 44Q100 50 96 45Q92 50 88 44Q82 44 84 35Z', '#6da241', 3.8)



def limb(a, d, colour, width=6, edge=4.5):
    """an arm or a leg: ink below, skin above"""
    a.p(d, 'none', width + 2 * edge)
    a.p(d, 'none', width, colour)


def eyes(a, places, colour='#ffe14d', rx=6.5, ry=7, pupil=True, angry=True):
    for x, y in places:
        a.e(x, y, rx, ry, colour, 3.4)
        if pupil:
            a.e(x + (1.4 if x < 56 else -1.4), y + 1, 2.6, 3.8, INK)
        if angry:
            m = 1 if x < 56 else -1
            a.p('M%s %sL%s %s' % (n(x - 8 * m), n(y - ry - 4), n(x + 6 * m), n(y - ry + 1)), 'none', 5)


def zombie(a):
    a.e(56, 104, 34, 6, '#000', o=.18)
    skin = ('#c3dc9a', '#86a86a', '#56754c')
    a.p('M40 84H54V103H36ZM58 84H72L76 103H60Z', a.lg('#6d7fa0', '#40506e'), 5)
    limb(a, 'M38 70L14 62', skin[1], 8)
    limb(a, 'M72 70L98 58', skin[2], 8)
    for x, y in ((11, 61), (101, 57)):
        a.e(x, y, 7, 6, skin[1], 4)
    a.p('M36 62Q56 56 76 62L80 88L72 82L66 92L56 84L48 93L42 83L32 88Z', a.lg('#c9705a', '#7d3a3c'), 5)
    a.p('M46 70L54 76M62 68L56 76', 'none', 3.4, '#f3d9b0')
    a.p('M56 6C30 6 22 22 23 40C24 56 38 64 56 64C74 64 88 56 89 40C90 22 82 6 56 6Z', a.lg(*skin, a=(0, 0, .9, 1)), 5)
    a.p('M24 34Q24 8 54 5Q68 4 78 13L68 18L60 12L50 20L42 14L36 26Z', '#4d3a3a', 4)
    eyes(a, ((43, 36), (70, 38)), '#fff6c8', 8, 9, angry=False)
    a.p('M33 27L50 29', 'none', 4)
    a.p('M40 52Q52 46 72 54', 'none', 4)
    a.p('M47 49v5h6v-6M62 51v5h5v-4', '#fff8e0', 2.6)
    a.p('M76 24l6 8M74 30l8 -4', 'none', 3, '#7a3a4a')
    a.p('M30 44Q28 36 31 30', 'none', 4, '#fff', .7)


def mummy(a):
    a.e(56, 104, 32, 6, '#000', o=.18)
    cloth = ('#fffbea', '#e3d3ac', '#ab956a')
    limb(a, 'M38 70Q20 70 14 56', cloth[1], 9)
    limb(a, 'M74 70Q92 74 98 86', cloth[2], 9)
    a.p('M42 82H55V104H38ZM58 82H71L75 104H58Z', a.lg(*cloth), 5)
    a.p('M37 60Q56 54 75 60L78 86Q56 94 34 86Z', a.lg(*cloth, a=(0, 0, 1, .6)), 5)
    a.p('M36 68L76 74M35 80L78 78M44 60L76 66M40 93L54 96M59 96L73 93', 'none', 3, '#8f7a52')
    a.p('M56 5C30 5 22 22 23 38C24 54 38 63 56 63C74 63 88 54 89 38C90 22 82 5 56 5Z', a.lg(*cloth, a=(0, 0, .9, 1)), 5)
    a.g(clip=a.clip('M56 5C30 5 22 22 23 38C24 54 38 63 56 63C74 63 88 54 89 38C90 22 82 5 56 5Z'))
    a.p('M20 30Q56 20 92 32V46Q56 38 20 46Z', '#3a2a3a', 3.4)
    a.p('M20 20Q52 6 90 22M20 54Q54 46 92 54M40 4Q60 10 78 8M30 62Q54 54 80 62', 'none', 3, '#8f7a52')
    a.end()
    a.e(43, 36, 6, 6.6, '#8affd0')
    a.e(69, 36, 6, 6.6, '#8affd0')
    a.e(43, 35, 2.4, f='#fff')
    a.e(69, 35, 2.4, f='#fff')
    a.p('M84 48Q100 50 102 64Q92 62 86 56Z', cloth[1], 4)
    a.p('M30 22Q34 12 44 9', 'none', 4.5, '#fff')
    a.e(13, 55, 5.5, f=cloth[1], w=4)


def rat(a):
    a.e(56, 104, 42, 6, '#000', o=.18)
    fur = ('#c9bcb4', '#8f7f7a', '#5d4f50')
    a.p('M82 92Q108 96 104 74Q100 60 92 66', 'none', 12)
    a.p('M82 92Q108 96 104 74Q100 60 92 66', 'none', 4.5, '#e8a0a0')
    a.p('M30 100Q18 62 52 56Q90 54 92 84Q92 102 78 103H34Z', a.lg(*fur, a=(0, 0, .9, 1)), 5)
    for x, y, r in ((26, 26, 17), (78, 24, 17)):
        a.e(x, y, r, f=a.lg(*fur[:2]), w=5)
        a.e(x + 1, y + 1, r * .56, f='#f0a8a4')
    a.p('M52 22C28 22 18 38 20 52C22 66 38 76 52 80C66 76 82 66 84 52C86 38 76 22 52 22Z', a.lg(*fur, a=(0, 0, .9, 1)), 5)
    eyes(a, ((38, 45), (66, 45)), '#ffe98a', 6, 7)
    a.e(52, 66, 8, 6, '#f58f96', 4)
    a.p('M47 78H57V89L52 86L47 89Z', '#fffbe8', 3.6)
    a.p('M34 62L16 58M34 67L17 70M70 62L88 58M70 67L87 70', 'none', 3)
    a.p('M28 44Q30 33 42 29', 'none', 4.5, '#fff', .8)
    for x in (38, 70):
        a.e(x + 4, 100, 9, 5.5, '#f0b0aa', 4)


def orc(a):
    a.e(56, 104, 40, 6, '#000', o=.18)
    skin = ('#cbd977', '#96b04f', '#5f7a3a')
    a.p('M36 86H53V104H32ZM59 86H76L80 104H59Z', a.lg(skin[1], skin[2]), 5)
    a.p('M24 62Q56 50 88 62L82 88Q56 96 30 88Z', a.lg(*skin), 5)
    a.p('M30 82Q56 88 82 82L86 97L74 93L66 101L56 94L46 101L38 93L26 97Z', a.lg('#e8604a', '#a3303a'), 4.5)
    a.p('M32 81Q56 87 80 81', 'none', 11)
    a.p('M32 81Q56 87 80 81', 'none', 4.5, '#c98a4b')
    a.e(56, 84, 6.5, f='#ffd66b', w=4)
    # his axe stands beside him
    a.g('translate(98 74)')
    a.p('M0 28V-26', 'none', 11)
    a.p('M0 28V-26', 'none', 4.5, '#b9783d')
    a.p('M-4 -26Q-14 -30 -14 -18Q-13 -12 -10 -9Q-8 -13 -4 -13ZM4 -26Q15 -30 16 -17Q15 -9 11 -5Q9 -12 4 -12Z', a.lg('#ffffff', '#93a6b6'), 4.5)
    a.end()
    limb(a, 'M26 66Q10 72 12 86', skin[0], 11)
    limb(a, 'M86 68Q98 74 96 84', skin[1], 11)
    a.e(97, 86, 7.5, f=skin[1], w=4.5)
    for x in (23, 87):
        a.p('M%d 70Q%d 54 %d 54Q%d 54 %d 70Z' % (x - 12, x - 12, x, x + 12, x + 12), a.lg('#eef4f8', '#8397a8'), 4.5)
    a.p('M56 8C32 8 24 24 24 38C24 58 40 68 56 68C72 68 88 58 88 38C88 24 80 8 56 8Z', a.lg(*skin, a=(0, 0, .9, 1)), 5)
    a.p('M25 32L10 22L14 42ZM87 32L102 22L98 42Z', skin[1], 4.5)
    a.p('M48 12Q44 2 56 -2Q68 2 64 12Q68 18 56 18Q44 18 48 12Z', '#3a2622', 4)
    eyes(a, ((43, 35), (69, 35)), '#ff9a4a', 6, 6.4)
    a.p('M50 45Q56 50 62 45', skin[2], 3.4)
    a.p('M34 55Q56 48 78 55Q70 65 56 65Q42 65 34 55Z', '#4a2a2a', 4)
    a.p('M37 58L40 41L47 57ZM75 58L72 41L65 57Z', '#fffbe8', 3.8)
    a.p('M32 28Q36 17 45 14', 'none', 4.5, '#fff', .7)


def troll(a):
    a.e(56, 104, 42, 6, '#000', o=.18)
    skin = ('#bfe4f2', '#78b0d0', '#44719c')
    a.g('translate(22 78) rotate(-4) scale(.92)')
    a.p('M-6 28L-12 -28Q-14 -46 0 -46Q14 -46 12 -28L6 28Z', a.lg('#c98a4b', '#70431f', a=(0, 0, 1, 0)), 5)
    spikes(a, 'M-12 -34L-17 -38M-10 -14L-16 -14M0 -46V-50')
    a.end()
    a.p('M36 84H53V104H31ZM60 84H77L82 104H60Z', a.lg(*skin), 5)
    a.p('M26 56Q56 44 88 56Q96 84 82 96Q56 104 32 96Q18 80 26 56Z', a.lg(*skin, a=(0, 0, .9, 1)), 5)
    a.p('M38 62Q58 56 76 62Q80 76 74 84Q56 90 40 84Q34 74 38 62Z', '#e4f4f8', o=.55)
    a.p('M28 80Q56 90 86 80L88 96L77 92L68 101L58 93L48 101L38 92L27 96Z', a.lg('#d99a58', '#8a5428'), 4.5)
    limb(a, 'M30 62Q14 72 19 88', skin[0], 11)
    limb(a, 'M86 62Q102 76 96 90', skin[1], 11)
    a.p('M58 10C34 8 26 26 28 40C30 54 42 60 58 60C76 60 86 54 88 40C90 26 80 12 58 10Z', a.lg(*skin, a=(0, 0, .9, 1)), 5)
    a.p('M28 32Q12 24 10 36Q14 46 29 44ZM88 32Q104 24 106 36Q102 46 87 44Z', skin[1], 4.5)
    a.p('M30 26Q24 6 42 8Q48 -2 58 5Q70 -2 76 8Q92 8 86 28Q78 18 70 24Q62 14 54 24Q44 16 30 26Z', a.lg('#8fc254', '#4c8a40'), 4.5)
    eyes(a, ((43, 34), (73, 34)), '#ffe98a', 5.6, 6, angry=False)
    a.p('M58 32Q46 44 50 54Q58 62 68 54Q70 44 58 32Z', a.lg('#c3e2ee', '#6f9fc0'), 4.4)
    a.p('M38 56Q46 70 72 66Q82 62 82 54', 'none', 4.5)
    a.p('M43 61l3 -10l6 13z', '#fffbe8', 3.4)
    a.p('M15 90v-5M22 91v-5M92 92v-5M99 91v-5', 'none', 3, skin[2])


def wings(a, light, dark):
    for m in (1, -1):
        a.g('translate(56 0) scale(%d 1)' % m)
        a.p('M14 62Q26 26 54 18Q46 30 50 42Q44 46 46 58Q38 60 36 72Q26 70 16 80Z', a.lg(light, dark), 5)
        a.p('M18 64Q32 40 50 24M20 70Q34 54 46 46', 'none', 3, mix(dark, INK, .5))
        a.end()


def gargoyle(a):
    a.e(56, 104, 36, 6, '#000', o=.18)
    stone = ('#dfe4ea', '#9aa4b4', '#5c667c')
    wings(a, '#b9c2d0', '#6a7489')
    a.p('M36 84Q30 104 40 104H52V88ZM76 84Q82 104 72 104H60V88Z', a.lg(*stone), 5)
    a.p('M36 60Q56 52 76 60L80 86Q56 100 32 86Z', a.lg(*stone, a=(0, 0, .9, 1)), 5)
    limb(a, 'M37 66Q28 82 40 92', stone[1], 8)
    limb(a, 'M75 66Q84 82 72 92', stone[2], 8)
    for m, f in ((1, stone[1]), (-1, stone[0])):
        a.g('translate(56 0) scale(%d 1)' % m)
        a.p('M14 18Q34 20 32 0Q22 2 18 8Q14 10 8 12Z', f, 4.5)
        a.p('M28 32L46 24L40 44Z', f, 4.5)
        a.end()
    a.p('M56 8C34 8 25 22 26 38C27 54 40 64 56 64C72 64 85 54 86 38C87 22 78 8 56 8Z', a.lg(*stone, a=(0, 0, .9, 1)), 5)
    eyes(a, ((44, 36), (68, 36)), '#ff8a5a', 6, 6)
    a.p('M40 52Q56 60 72 52', 'none', 4.4)
    a.p('M44 53l3 8l5 -6zM68 53l-3 8l-5 -6z', '#fffbe8', 2.8)
    a.p('M70 14l-5 8l6 5M40 72l6 6l-4 6', 'none', 3, '#4a5368')
    a.p('M32 30Q36 18 46 14', 'none', 4.5, '#fff', .9)


def red_head(a, skin, y=0):
    """horned, with pointed ears: the imp's and the demon's"""
    for m, f in ((1, '#e0bd84'), (-1, '#fff3d0')):
        a.g('translate(56 %s) scale(%d 1)' % (n(y), m))
        a.p('M12 16Q32 20 30 -4Q22 -1 18 5Q14 9 5 10Z', f, 4.5)
        a.p('M27 34L50 22L44 46Z', skin[1 if m < 0 else 2], 4.5)
        a.end()
    a.g('translate(0 %s)' % n(y))
    a.p('M56 8C34 8 25 22 26 38C27 54 40 64 56 64C72 64 85 54 86 38C87 22 78 8 56 8Z', a.lg(*skin, a=(0, 0, .9, 1)), 5)
    eyes(a, ((43, 35), (69, 35)), '#ffe14d', 7, 7.6)
    a.p('M38 49Q56 66 74 49Q56 55 38 49Z', '#4a1a22', 4)
    a.p('M43 51l3 7l5 -5zM69 51l-3 7l-5 -5z', '#fffbe8', 2.4)
    a.p('M32 30Q36 18 46 14', 'none', 4.5, '#fff', .85)
    a.end()


def imp(a):
    a.e(56, 104, 28, 6, '#000', o=.18)
    skin = ('#ff9c7a', '#e8503f', '#a5303a')
    a.p('M70 90Q94 98 94 80L88 82L95 70L102 80L97 80Q98 104 70 96Z', skin[1], 4)
    a.g('translate(22 74) rotate(-10)')
    a.p('M0 30V-28M-9 -36V-26Q-9 -18 0 -18Q9 -18 9 -26V-36M0 -18V-40', 'none', 10)
    a.p('M0 30V-28M-9 -36V-26Q-9 -18 0 -18Q9 -18 9 -26V-36M0 -18V-40', 'none', 3.8, '#ffd66b')
    a.end()
    a.p('M42 84H54V104H38ZM58 84H70L74 104H58Z', a.lg(*skin), 5)
    a.p('M40 62Q56 56 72 62L75 88Q56 96 37 88Z', a.lg(*skin, a=(0, 0, .9, 1)), 5)
    a.p('M46 74Q56 84 66 74', 'none', 4, '#ffc9a8')
    limb(a, 'M40 67Q28 72 24 80', skin[1], 7)
    limb(a, 'M72 67Q84 72 80 84', skin[2], 7)
    red_head(a, skin)


def fire_demon(a):
    a.e(56, 104, 40, 6, '#000', o=.18)
    skin = ('#ff7d5c', '#d0354a', '#84204a')
    wings(a, '#b56ad8', '#5d2f8a')
    a.p('M36 86H53V104H30ZM59 86H76L82 104H59Z', a.lg('#8a3f9a', '#4a2466'), 5)
    a.p('M26 60Q56 50 86 60L80 92Q56 102 32 92Z', a.lg(*skin, a=(0, 0, .9, 1)), 5)
    a.p('M56 62V92M44 72L50 80M68 72L62 80M44 88L50 84M68 88L62 84', 'none', 4.5, '#ffd24f')
    for m, tone in ((1, skin[0]), (-1, skin[1])):
        a.g('translate(56 0) scale(%d 1)' % -m)
        limb(a, 'M27 66Q40 72 42 86', tone, 11)
        a.e(42, 89, 8, f=tone, w=4.5)
        flame(a, 46, 76, .72)
        a.end()
    red_head(a, skin, 2)
    flame(a, 56, 7, .6)


def fire_element(a):
    a.e(56, 104, 34, 6, '#ff8a2b', o=.35)
    a.p('M56 102C22 102 12 74 24 54C26 62 32 64 34 58C30 38 46 26 54 4C58 24 74 28 78 46C84 42 84 34 82 28C104 50 100 102 56 102Z', a.lg('#ffd34f', '#ff8a2b', '#d9402f'), 5)
    a.p('M56 98C34 98 30 80 38 66C42 72 48 70 48 62C50 54 56 48 58 42C62 56 76 62 78 78C78 92 70 98 56 98Z', a.lg('#fff6a8', '#ffd04f'))
    limb(a, 'M24 70Q8 66 8 52', '#ffb43c', 7)
    limb(a, 'M90 70Q106 66 106 52', '#ff8a2b', 7)
    for x in (46, 68):
        a.e(x, 72, 5.6, 8, INK)
        a.e(x - 1, 69, 2.2, f='#fff')
    a.p('M36 58L50 63M78 58L64 63', 'none', 5)
    a.p('M46 87Q57 96 68 87Q57 89 46 87Z', INK, 4)
    for x, y, r in ((16, 28, 3.6), (96, 22, 4), (30, 14, 3)):
        a.e(x, y, r, f='#ffd34f', w=2.6, c='#d9602f')


def dragon(a):
    a.e(56, 104, 42, 6, '#000', o=.18)
    skin = ('#ff9a62', '#dd4a3a', '#8f2536')
    wings(a, '#ffb45c', '#b5402f')
    a.p('M78 94Q108 100 102 74L94 76L102 62L110 74L108 78Q114 110 78 104Z', skin[1], 4.5)
    a.p('M34 82Q26 104 38 104H52V90ZM78 82Q86 104 74 104H60V90Z', a.lg(*skin), 5)
    a.p('M34 62Q56 52 78 62Q88 92 56 100Q24 92 34 62Z', a.lg(*skin, a=(0, 0, .9, 1)), 5)
    a.p('M44 64Q56 60 68 64Q74 86 56 94Q38 86 44 64Z', '#ffe0a0', 3.6)
    a.p('M43 73H69M43 82H69', 'none', 3, '#c98a4b')
    for m, f in ((1, '#e0bd84'), (-1, '#fff3d0')):
        a.g('translate(56 0) scale(%d 1)' % m)
        a.p('M14 14L28 -6L28 18Z', f, 4.5)
        a.p('M26 28L44 24L36 38Z', skin[1 if m < 0 else 2], 4.5)
        a.end()
    a.p('M56 4C36 4 28 16 28 28C28 38 22 44 24 54C27 66 42 68 56 68C70 68 85 66 88 54C90 44 84 38 84 28C84 16 76 4 56 4Z', a.lg(*skin, a=(0, 0, .9, 1)), 5)
    eyes(a, ((43, 28), (69, 28)), '#b8ff6a', 6.6, 7.4)
    a.p('M26 48Q56 38 86 48', 'none', 3.4, skin[2])
    for x in (46, 66):
        a.e(x, 47, 3, 3.8, INK)
    a.p('M30 57Q56 65 82 57', 'none', 4.4)
    a.p('M36 59l3 8l5 -6zM76 59l-3 8l-5 -6z', '#fffbe8', 2.8)
    a.p('M50 8L56 -2L62 8Z', '#ffd34f', 3.6)
    a.p('M34 22Q38 12 46 9', 'none', 4.5, '#fff', .85)


def boss(monster, aura, gem, great):
    """the chief of his kind: crowned, before a burst of light"""
    a = Art(112, 112)
    rays = []
    for i in range(28):
        t = i * math.tau / 28
        r = 55 if i % 2 else (46 if great else 43)
        rays.append('%s %s' % (n(56 + r * math.cos(t)), n(56 + r * math.sin(t))))
    a.p('M' + 'L'.join(rays) + 'Z', a.rg(*aura, c=(.5, .5, .55)), 3, mix(aura[-1], INK, .4))
    a.g('translate(10 19) scale(.82)')
    monster(a)
    a.end()
    a.g('translate(56 23) scale(%s)' % (1 if great else .86))
    a.p('M-20 6L-24 -14L-11 -5L0 -20L11 -5L24 -14L20 6Q0 12 -20 6Z', a.lg('#fff3a6', '#ffc93f', '#e0922a'), 4.5)
    a.e(0, -1, 4.6, f=gem, w=2.8)
    for x in (-12, 12):
        a.e(x, 1, 3, f='#ffffff' if not great else gem, w=2.2)
    a.end()
    return a.text()


MONSTERS = {
    'goblin': goblin, 'skeleton': skeleton, 'golem': golem, 'zombie': zombie, 'mummy': mummy, 'rat': rat, 'orc': orc, 'troll': troll,
    'gargoyle': gargoyle, 'imp1': imp, 'fire_demon': fire_demon, 'fire_element': fire_element, 'fire_dragon': dragon,
}
TALL = {'orc', 'troll', 'gargoyle', 'imp1', 'fire_demon', 'fire_element', 'fire_dragon'}       # their horns and weapons need more room
IMPROVED = {'skeleton': 'plus', 'zombie': 'plus', 'mummy': 'plus', 'golem': 'improved', 'fire_dragon': 'improved'}
# the daily bosses in the order of their numbers
GREEN, SAND, FIRE, STONE = ('#f4ffb8', '#b8d95a', '#6a9a3a'), ('#fff8d0', '#f0cf7a', '#b98a3a'), ('#fff3a0', '#ffa94a', '#d9502f'), ('#f2f6ff', '#b8c4e8', '#6f7cb0')
NIGHT = ('#ffe0ff', '#c07ae8', '#5d2f9a')
BOSSES = ((orc, GREEN, '#e8503f', False), (mummy, SAND, '#5fc6e8', False), (dragon, FIRE, '#8affd0', False), (golem, STONE, '#7df3ff', False),
          (mummy, NIGHT, '#ff6ad0', True), (golem, NIGHT, '#ff6ad0', True))


def draw():
    folder = 'GFX/Items/icon_'
    for name, monster in MONSTERS.items():
        a = Art(112, 112)
        monster(a)
        picture(f'{folder}shop_{name}_112', a.text((-7, -13, 126, 126) if name in TALL else None))
    for name, word in IMPROVED.items():
        derived(f'{folder}shop_{name}_{word}_112', f'{folder}shop_{name}_112', 'plus')
    for number, looks in enumerate(BOSSES, 1):
        picture(f'{folder}daily_boss_{number}c_112', boss(*looks))
