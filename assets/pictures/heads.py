"""Heads for the walking figures, seen from four sides. A head is a table: skin, hair and its style, beard, ears, what it
wears (top, with the colours c0 and c1) and other marks of its face. The neck is at (56, 60) of the figures' canvas."""
from kit import *
from figures import DOWN, UP, RIGHT, LEFT, CELL

SHORT = 'M30 38Q27 12 56 11Q85 12 82 38Q83 52 76 57L56 60L36 57Q29 52 30 38Z'
LONG = 'M28 38Q26 12 56 11Q86 12 84 38Q88 60 76 66L36 66Q24 60 28 38Z'
SHORT_SIDE = 'M32 40Q27 12 56 11Q84 12 82 36L70 58H44Q32 55 32 40Z'
LONG_SIDE = 'M30 40Q26 12 56 11Q84 12 83 36L72 64L38 67Q24 62 30 40Z'


def star4(cx, cy, r):
    k = r * .3
    return 'M%s %sL%s %sL%s %sL%s %sL%s %sL%s %sL%s %sL%s %sZ' % tuple(n(v) for v in (
        cx, cy - r, cx + k, cy - k, cx + r, cy, cx + k, cy + k, cx, cy + r, cx - k, cy + k, cx - r, cy, cx - k, cy - k))


class Head:
    def __init__(self, a, direction, look):
        self.a, self.look = a, look
        self.mirrored = direction == LEFT
        self.view = RIGHT if self.mirrored else direction
        self.hair = look['hair']
        self.dark, self.light = mix(self.hair, '#3b1a10', .35), mix(self.hair, '#ffffff', .35)
        self.style = look.get('style', 'short')

    def shade(self, *colours):
        """light always comes from the left, also when the head is mirrored"""
        return self.a.lg(*colours, a=(1, 0, 0, .5) if self.mirrored else (0, 0, 1, .5))

    def draw(self):
        a = self.a
        if self.mirrored:
            a.g('translate(%d 0) scale(-1 1)' % CELL)
        self.behind()
        if self.style != 'bald':
            side, long = self.view == RIGHT, self.style in ('long', 'braids')
            a.p((LONG_SIDE if long else SHORT_SIDE) if side else (LONG if long else SHORT), self.shade(self.hair, self.hair, self.dark), 4)
        if self.look.get('elf') and self.look.get('top') != 'hood':
            self.ears()
        {DOWN: self.front, UP: self.back, RIGHT: self.side}[self.view]()
        if self.look.get('beard'):
            self.beard()
        self.top()
        if self.view == RIGHT and self.look.get('elf') and self.look.get('top') in ('band', 'circlet', 'flowers'):
            self.side_ear()     # it sticks out over what is tied round the head
        if self.mirrored:
            a.end()

    # ---- hair that hangs or stands out
    def behind(self):
        a, view, style = self.a, self.view, self.style
        fill = self.shade(self.hair, self.dark)
        if style == 'tails':
            for x, y in {RIGHT: ((26, 52),)}.get(view, ((22, 50), (90, 50))):
                m = 1 if x < 56 else -1
                a.p('M%s %sQ%s %s %s %sQ%s %s %s %sQ%s %s %s %sZ' % tuple(n(v) for v in (
                    x + 12 * m, y - 12, x - 8 * m, y - 14, x - 9 * m, y + 3, x - 7 * m, y + 16, x + 2 * m, y + 20, x + 12 * m, y + 12, x + 14 * m, y)), fill, 4)
                a.e(x + 10 * m, y - 8, 4.4, f=self.look.get('c0', GOLD), w=2.8)
        elif style == 'pony':
            if view == RIGHT:
                a.p('M40 16Q18 6 14 28Q10 48 22 62Q32 56 30 40Q30 28 42 26Z', fill, 4)
            elif view == DOWN:
                a.p('M74 18Q98 14 98 36Q98 52 90 62Q80 54 82 36Z', fill, 4)
        elif style == 'bun':
            a.e(34 if view == RIGHT else 56, 14 if view == RIGHT else 9, 11, f=fill, w=4)
        elif style == 'curls':
            ring = [(32, 26, 11), (44, 16, 11), (58, 13, 11), (72, 18, 11), (81, 30, 11), (84, 44, 10), (28, 40, 11), (29, 54, 10), (83, 56, 9), (38, 60, 9), (74, 61, 9)]
            if view == RIGHT:
                ring = [(30, 30, 11), (38, 19, 11), (52, 13, 11), (66, 16, 10), (76, 24, 8), (26, 44, 11), (30, 57, 10), (42, 62, 9)]
            blob(a, ring, fill, 4)

    def ears(self):
        """the elves' pointed ears"""
        a, skin = self.a, self.look['skin']
        if self.view == RIGHT:
            return
        for m in (1, -1):
            a.g('translate(56 0) scale(%d 1)' % m)
            a.p('M20 41L46 27Q45 47 20 54Z', skin if m == -1 else mix(skin, '#c97a4a', .3), 3.4)
            a.p('M29 44L39 36', 'none', 2.4, mix(skin, '#a8503a', .5))
            a.end()

    # ---- the three views
    def front(self):
        a, skin = self.a, self.look['skin']
        a.p('M34 38Q34 %s 56 %sQ78 %s 78 38Q80 60 56 61Q32 60 34 38Z' % ((25,) * 3 if self.style != 'bald' else (12,) * 3), a.lg(skin, skin, mix(skin, '#8a4a2a', .3), a=(0, 0, 1, .5)), 3.4 if self.style != 'bald' else 4)
        if self.style == 'bald':
            a.p('M40 26Q46 18 54 17', 'none', 4, '#fff', .7)
        else:
            fringe = {'long': 'M33 41Q35 27 56 21Q77 27 79 41', 'curls': 'M33 38Q38 34 40 28Q46 33 52 27Q58 33 64 27Q68 33 74 29Q75 35 79 38',
                      'bun': 'M33 38Q40 26 56 26Q72 26 79 38'}.get(self.style, 'M33 40Q36 28 48 29Q56 30 60 24Q66 32 79 40')
            a.p(fringe + 'Q80 18 56 17Q32 18 33 %sZ' % fringe.split('Q')[0].split(' ')[-1], self.hair)
            a.p(fringe, 'none', 2.6)
            a.p('M36 24Q42 16 52 15', 'none', 4, self.light, .9)
        if self.style == 'braids':
            for x in (31, 81):
                for i in range(3):
                    a.e(x, 62 + i * 6.5, 5 - i * .5, 4.4, self.hair if x < 56 else self.dark, 3)
                a.e(x, 80, 2.8, 3.6, self.look.get('c0', GOLD), 2.4)
        self.face(((47, 1), (65, -1)))
        a.p('M52 54Q56 57.5 60 54' if not self.look.get('grim') else 'M51.5 55.5H60.5', 'none', 2.5)

    def back(self):
        a = self.a
        if self.style == 'bald':
            skin = self.look['skin']
            for x in (32, 80):
                a.e(x, 44, 5, 6, skin, 3.4)
            a.p('M32 38Q32 12 56 12Q80 12 80 38Q80 60 56 61Q32 60 32 38Z', a.lg(skin, skin, mix(skin, '#8a4a2a', .3), a=(0, 0, 1, .5)), 4)
            a.p('M40 26Q46 18 54 17', 'none', 4, '#fff', .7)
            a.p('M47 49Q56 53 65 49M49 55Q56 58 63 55', 'none', 2.6, mix(skin, '#8a4a2a', .5))
            return
        a.p('M44 44Q45 53 43 59M56 42V59M68 44Q67 53 69 59', 'none', 2.6, self.dark)
        a.p('M36 30Q40 18 52 15', 'none', 4, self.light, .9)
        if self.style == 'pony':
            a.p('M47 16Q56 8 65 16Q72 44 62 68Q56 74 50 68Q40 44 47 16Z', self.shade(self.hair, self.dark), 4)
            a.p('M48 20Q56 25 64 20', 'none', 5, self.look.get('c0', GOLD))
        elif self.style == 'braids':
            for i in range(4):
                a.e(56, 58 + i * 7, 7 - i * .8, 5, self.shade(self.hair, self.dark), 3)

    def side(self):
        a, skin = self.a, self.look['skin']
        bald = self.style == 'bald'
        a.p(('M52 36Q54 25 68 25Q83 26 83 41Q88 45 83 48Q83 61 66 61Q51 60 52 36Z' if not bald else 'M34 38Q34 12 60 12Q83 14 83 41Q88 45 83 48Q83 61 66 61Q36 62 34 38Z'),
            self.shade(skin, skin, mix(skin, '#8a4a2a', .3)), 3.4 if not bald else 4)
        if not bald:
            a.p('M50 50Q46 40 52 36Q62 36 66 26Q72 34 84 36Q84 16 56 15Q36 18 36 40Z', self.hair)
            a.p('M50 50Q46 40 53 36Q62 36 66 26Q72 34 83.5 37', 'none', 2.6)
        a.p('M70 17Q78 20 80 28' if self.mirrored else 'M36 26Q42 17 52 15', 'none', 4, self.light if not bald else '#fff', .8)
        if self.look.get('elf'):
            self.side_ear()
        elif bald:
            a.e(54, 46, 5, 6, skin, 3)
        if self.style == 'braids':
            for i in range(3):
                a.e(46, 62 + i * 6.5, 5 - i * .5, 4.4, self.hair, 3)
        self.face(((73, 1),))
        a.p('M73 55Q76.5 56.5 79 53.5', 'none', 2.5)

    def side_ear(self):
        skin = self.look['skin']
        self.a.p('M58 51Q46 50 34 30Q50 32 61 41Z', skin, 3.2)
        self.a.p('M55 46Q49 43 44 37', 'none', 2.2, mix(skin, '#a8503a', .5))

    def face(self, eyes):
        a, look, side = self.a, self.look, self.view == RIGHT
        if look.get('mask'):
            a.p('M33 40Q56 34 79 40L78 52Q66 55 56 49Q46 55 34 52Z' if not side else 'M51 42Q68 36 84 41L84 49Q76 55 66 50Q58 53 51 50Z', '#3a3040', 2.8)
        if look.get('patch'):
            a.p('M34 32L74 48' if not side else 'M54 34L84 46', 'none', 2.8)
        for x, _ in eyes:
            if look.get('patch') and x in (65, 73):
                a.e(x, 46, 6.2, 6.4, '#3a2a2a')
                continue
            a.e(x, 46, 3.5 if not side else 3.3, 5.2, INK if not look.get('mask') else '#fff')
            if look.get('mask'):
                a.e(x + (1 if side else 0), 46.5, 2, 3.2, INK)
            a.e(x + 1.2, 44, 1.5, f='#fff')
            if look.get('lashes'):
                m = -1 if x < 56 else 1
                a.p('M%s 43L%s 40' % (n(x + 2.6 * m), n(x + 5.6 * m)), 'none', 2.2)
        if look.get('brows'):
            for x, m in eyes:
                a.p('M%s %sL%s %s' % (n(x - 5), n(37.5 - m * (0 if side else .8)), n(x + 5), n(37.5 + m * (1.4 if side else .8))), 'none', 4.2, mix(self.dark, INK, .35))
        if look.get('glasses'):
            for x, _ in eyes:
                a.e(x, 46, 7, f='#e8fbff', w=0, o=.35)
                a.e(x, 46, 7, w=2.6, c='#6b3f22')
            a.p('M54 45H58M40 44L34 42M72 44L78 42' if not side else 'M66 45L52 42', 'none', 2.4, '#6b3f22')
        for x in ((40.5, 71.5) if not side else (65,)):
            a.e(x, 52.5 if not side else 52, 3.8, 2.4, '#f0705a', o=.5)
        if look.get('freckles'):
            for x in ((39, 42, 70, 73) if not side else (63, 66)):
                a.e(x, 50.5 + x % 2, .9, f='#a8603a')
        if look.get('scar'):
            a.p('M70 35L73 42M69 39L74 38' if not side else 'M77 34L79 41M75 39L80 37', 'none', 2, '#b0503f')
        if look.get('nose'):
            a.e(56 if not side else 83, 50.5 if not side else 47, 5.2, 4.4, mix(look['skin'], '#e07a5a', .35), 2.6)

    def beard(self):
        a, kind, view = self.a, self.look['beard'], self.view
        if view == UP:
            return
        colour = self.look.get('beard_colour', self.hair)
        dark = mix(colour, '#3b1a10', .35)
        fill = self.shade(mix(colour, '#ffffff', .12), colour, dark)
        if kind == 'stubble':
            a.p('M36 50Q40 61 56 61Q72 61 76 50Q68 57 56 57Q44 57 36 50Z' if view == DOWN else 'M54 52Q62 60 80 55Q80 61 66 61Q56 60 54 52Z', dark, o=.4)
            return
        if view == DOWN:
            tail = {'full': 'Q31 72 44 80Q50 88 56 90Q62 88 68 80Q81 72 78 43', 'long': 'Q30 74 42 88Q50 99 56 102Q62 99 70 88Q82 74 78 43',
                    'fork': 'Q31 70 38 84L45 94L56 78L67 94L74 84Q81 70 78 43', 'round': 'Q29 74 56 78Q83 74 78 43', 'goatee': None, 'braid': 'Q31 70 44 76Q56 82 68 76Q81 70 78 43'}[kind]
            if tail:
                a.p('M34 43%sQ74 53 65 52Q60 49 56 51Q52 49 47 52Q38 53 34 43Z' % tail, fill, 3.8)
                a.p('M46 64Q46 74 50 80M56 66V82M66 64Q66 74 62 80' if kind != 'round' else 'M44 62q5 6 10 1M58 66q6 5 10 -1M50 72q5 4 10 0', 'none', 2.6, dark)
            else:
                a.p('M48 57Q56 54 64 57Q64 68 56 73Q48 68 48 57Z', fill, 3)
            if kind == 'braid':
                for x in (44, 68):
                    for i in range(3):
                        a.e(x, 79 + i * 6, 5.2 - i * .6, 4.2, fill, 3)
                    a.e(x, 95, 3, f=GOLD, w=2.4)
            a.p('M56 52Q48 48 41 56Q46 61 56 57Q66 61 71 56Q64 48 56 52Z', mix(colour, '#ffffff', .2), 2.8)
        else:
            tail = {'full': 'Q52 72 62 80Q70 88 76 84Q90 72 86 52', 'long': 'Q50 74 60 88Q68 100 76 98Q92 76 86 52', 'fork': 'Q52 70 60 84L68 92L74 80L84 88Q90 70 86 52',
                    'round': 'Q50 74 70 77Q90 74 86 52', 'goatee': None, 'braid': 'Q52 70 62 76Q72 82 80 76Q90 68 86 52'}[kind]
            if tail:
                a.p('M52 44%sQ80 50 74 53Q62 54 52 44Z' % tail, fill, 3.8)
                a.p('M62 62Q64 72 68 78M74 64Q75 72 75 80' if kind != 'round' else 'M62 62q4 6 9 1M72 68q4 4 8 -1', 'none', 2.6, dark)
            else:
                a.p('M68 57Q76 54 83 56Q83 68 77 72Q70 67 68 57Z', fill, 3)
            if kind == 'braid':
                for i in range(3):
                    a.e(70, 79 + i * 6, 5.2 - i * .6, 4.2, fill, 3)
                a.e(70, 95, 3, f=GOLD, w=2.4)
            a.p('M84 51Q74 48 67 57Q76 61 86 56Z', mix(colour, '#ffffff', .2), 2.8)
        if self.look.get('nose'):
            a.e(56 if view == DOWN else 84, 50 if view == DOWN else 47, 5.2, 4.4, mix(self.look['skin'], '#e07a5a', .35), 2.6)

    # ---- what he or she wears
    def top(self):
        name = self.look.get('top')
        if name:
            getattr(self, 'top_' + name)(self.a, self.look.get('c0', GOLD), self.look.get('c1', '#8a5428'), self.view)

    def top_hat(self, a, c0, c1, view):
        """a wizard's hat"""
        a.g('translate(2.2 1.8) scale(.96)')
        a.p('M17 32Q17 25 34 26Q56 31 78 26Q95 25 95 32Q93 39 78 38Q56 43 34 38Q19 39 17 32Z', self.shade(c0, c1), 4)
        a.p('M33 30C36 16 45 5 60 3C75 1 88 8 89 18C83 16 78 17 75 20C77 23 78 27 79 30Q56 40 33 30Z', self.shade(mix(c0, '#ffffff', .12), c0, c1), 4)
        a.p('M35 24Q56 33 77 24L79 30Q56 39 33 30Z', self.look.get('band', GOLD), 2.8)
        a.p('M42 19Q46 11 55 8' if not self.mirrored else 'M66 8Q74 10 76 16', 'none', 3.6, '#fff', .6)
        a.p(star4(60, 15, 5), '#ffe9a0')
        a.end()

    def top_straw(self, a, c0, c1, view):
        a.p('M12 33Q14 26 34 27Q56 32 78 27Q98 26 100 33Q98 41 78 39Q56 45 34 39Q14 41 12 33Z', self.shade('#ffe9a6', '#d09a3c'), 4)
        a.p('M32 30Q34 8 56 8Q78 8 80 30Q56 40 32 30Z', self.shade('#fff0b8', '#e8bd5c', '#c48a30'), 4)
        a.p('M33 24Q56 33 79 24L80 31Q56 40 32 31Z', c0, 2.8)
        a.p('M42 14L40 22M54 12V22M66 13L69 22', 'none', 2.4, '#b07a2c', .7)

    def top_helmet(self, a, c0, c1, view):
        """steel with a plume in the colours"""
        plume = self.shade(c0, c1)
        if view == RIGHT:
            a.p('M56 12Q34 -2 14 12Q20 14 20 20Q14 25 16 34Q28 24 42 24Z', plume, 3.6)
        if view == DOWN:
            a.p('M52 12Q66 -3 94 8Q89 12 91 19Q97 24 93 32Q84 24 72 22Z', plume, 3.6)
        self.bowl(a, ('#f3f8fb', '#adc0cf', '#647c93'), GOLD)
        if view == DOWN:
            a.p('M53 28H59L58 42Q56 44 54 42Z', GOLD, 2.6)
        if view == UP:
            a.p('M62 8Q44 -2 20 10Q25 14 22 20Q16 26 19 34Q30 25 44 23Q56 20 62 8Z', plume, 3.6)

    def bowl(self, a, metal, rim):
        a.p('M27 35Q26 11 56 10Q86 11 85 35Q56 29 27 35Z', self.shade(*metal), 4)
        a.p('M25 32Q56 24 87 32L86 39Q56 31 26 39Z', rim, 3)
        a.p('M70 13Q78 17 80 24' if self.mirrored else 'M34 24Q38 15 50 13', 'none', 4, '#fff', .85)

    def top_horns(self, a, c0, c1, view):
        for m, f in ((1, '#fff3d0'), (-1, '#e0bd84')):
            a.g('translate(56 0) scale(%s 1)' % (-m if view != RIGHT else m * .55))
            a.p('M24 30Q46 30 47 4Q39 6 36 15Q32 20 20 19Z', f, 3.6)
            a.end()
        self.bowl(a, (mix(c0, '#ffffff', .45), c0, c1), '#b0703c')
        a.p('M56 10V30' if view != RIGHT else 'M60 10Q64 20 64 30', 'none', 5.5)
        a.p('M56 11V29' if view != RIGHT else 'M60 11Q64 20 64 29', 'none', 2.4, GOLD)

    def top_wings(self, a, c0, c1, view):
        self.bowl(a, (mix(c0, '#ffffff', .5), c0, c1), mix(c0, '#ffffff', .5))
        for m in ((1, -1) if view != RIGHT else (1,)):
            a.g('translate(56 0) scale(%d 1)' % m if view != RIGHT else 'translate(76 2) scale(-1 1)')
            a.p('M24 34Q32 14 50 2Q50 8 46 12Q52 12 53 14Q48 20 44 21Q49 22 49 24Q42 32 24 38Z', self.shade('#ffffff', '#cfe0ec'), 3.4)
            a.end()

    def top_kettle(self, a, c0, c1, view):
        a.p('M30 28Q32 6 56 5Q80 6 82 28Z', self.shade(mix(c0, '#ffffff', .5), c0, c1), 4)
        a.p('M18 34Q20 25 56 24Q92 25 94 34Q92 39 56 35Q20 39 18 34Z', self.shade(mix(c0, '#ffffff', .4), c1), 4)
        a.p('M38 18Q42 10 50 9', 'none', 4, '#fff', .85)

    def top_hood(self, a, c0, c1, view):
        fill = self.shade(mix(c0, '#ffffff', .12), c0, c1)
        if view == DOWN:
            a.p('M24 44Q20 8 56 6Q92 8 88 44Q88 58 78 64Q82 50 78 36Q72 24 56 24Q40 24 34 36Q30 50 34 64Q24 58 24 44Z', fill, 4)
        elif view == UP:
            a.p('M24 44Q20 8 56 6Q92 8 88 44Q88 60 76 66H36Q24 60 24 44Z', fill, 4)
            a.p('M34 40Q32 52 37 63M78 40Q80 52 75 63', 'none', 2.8, c1)
            a.p('M33 18Q42 9 56 9Q70 9 79 18Q72 36 58 50Q40 36 33 18Z', self.shade(mix(c0, '#ffffff', .28), c0))      # its point hangs down the back
            a.p('M33 18Q40 36 58 50Q72 36 79 18', 'none', 3.4)
        else:
            a.p('M25 46Q20 32 6 30Q16 12 38 11Q47 7 58 7Q84 9 85 30Q72 22 60 30Q50 40 58 64L40 66Q28 60 28 52Q25 50 25 46Z', fill, 4)
        a.p('M34 26Q40 14 52 12' if not self.mirrored else 'M66 12Q76 14 80 22', 'none', 4, '#fff', 0 if view == UP else .5)

    def top_cap(self, a, c0, c1, view):
        """an archer's cap with a feather"""
        if view != UP:
            a.p('M76 26Q88 2 104 -1Q106 14 86 28Z' if view == DOWN else 'M40 24Q24 4 8 6Q10 20 32 30Z', self.shade('#ffffff', '#e8503f'), 3.4)
        a.p('M26 33Q30 8 58 8Q82 8 86 30Q56 38 26 33Z', self.shade(mix(c0, '#ffffff', .15), c0, c1), 4)
        a.p('M20 36Q22 28 56 30Q86 29 98 34Q90 42 56 39Q26 42 20 36Z' if view == RIGHT else 'M20 35Q24 27 56 30Q88 27 92 35Q88 41 56 38Q24 41 20 35Z', self.shade(c0, c1), 4)
        if view == UP:
            a.p('M36 26Q24 2 8 -1Q6 14 26 28Z', self.shade('#ffffff', '#e8503f'), 3.4)
        a.p('M38 18Q44 12 52 12', 'none', 3.6, '#fff', .5)

    def top_band(self, a, c0, c1, view):
        a.p('M28 33Q56 24 84 33L84 40Q56 31 28 40Z', self.shade(c0, c1), 3)
        if view == RIGHT:
            a.p('M30 36L12 42L18 34L10 28L30 32Z', self.shade(c0, c1), 3)
        if view == UP:
            a.p('M56 32L44 48L52 46L54 54L60 46L68 48Z', self.shade(c0, c1), 3)

    def top_circlet(self, a, c0, c1, view):
        a.p('M29 33Q56 24 83 33', 'none', 8)
        a.p('M29 33Q56 24 83 33', 'none', 3.4, GOLD)
        if view != UP:
            x = 56 if view == DOWN else 76
            a.p('M%d 20L%d 29L%d 37L%d 29Z' % (x, x + 6, x, x - 6), self.shade(mix(c0, '#ffffff', .5), c0), 3)

    def top_flowers(self, a, c0, c1, view):
        for i, x in enumerate((30, 40, 51, 62, 73, 82)):
            y = 31 - 7 * (1 - ((x - 56) / 27) ** 2)
            a.e(x, y, 6, f=('#ff9fc0', '#fff6e0', '#ffe36b')[i % 3], w=3)
            a.e(x, y, 2, f='#f08a3a')

    def top_turban(self, a, c0, c1, view):
        a.p('M24 34Q20 8 56 5Q92 8 88 34Q56 24 24 34Z', self.shade(mix(c0, '#ffffff', .25), c0, c1), 4)
        a.p('M28 22Q56 34 86 20M34 12Q60 24 82 12M25 31Q44 22 58 8', 'none', 2.8, c1)
        if view != UP:
            x = 56 if view == DOWN else 74
            a.p('M%d -2Q%d 10 %d 20Q%d 10 %d -2Z' % (x, x + 9, x, x - 9, x), '#fff', 3)
            a.e(x, 20, 5, f='#63d6f5', w=3)

    def top_goggles(self, a, c0, c1, view):
        a.p('M28 34Q56 25 84 34', 'none', 9.5)
        a.p('M28 34Q56 25 84 34', 'none', 4.4, '#8a5428')
        if view != UP:
            for x in ((46, 66) if view == DOWN else (72,)):
                a.e(x, 28, 8.4, f='#c98a4b', w=3.4)
                a.e(x, 28, 5, f='#9fe8f5', w=2.4)
                a.p('M%d 27l3 -2' % (x - 3), 'none', 2, '#fff')

    def top_mohawk(self, a, c0, c1, view):
        if view == UP:
            a.p('M50 44Q46 6 42 -1Q50 1 54 5Q56 0 62 -2Q62 4 64 8Q68 14 62 44Q56 50 50 44Z', self.shade(mix(c0, '#ffffff', .2), c0, c1), 4)
            return
        a.p('M50 26Q46 6 42 -1Q50 1 54 5Q56 0 62 -2Q62 4 64 8Q70 14 62 26Z' if view != RIGHT else 'M76 20Q82 6 76 0Q70 4 66 3Q60 -2 54 1Q50 4 46 2Q38 2 38 8Q30 8 28 14Q24 18 28 26Q24 32 30 40Q36 18 76 20Z', self.shade(mix(c0, '#ffffff', .2), c0, c1), 4)


def head(a, direction, look):
    Head(a, direction, look).draw()
