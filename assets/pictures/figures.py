"""Walking figures without their heads: twelve frames (down, up, right, left; each standing, left foot first, right foot
first) and what they carry. Body, head and weapon share one canvas and one origin, so that they fit in every frame."""
from kit import *

CELL = 112          # a figure without what sticks out
MARGIN = 16         # room for that at both sides, and half of it above
DOWN, UP, RIGHT, LEFT = range(4)


def figure_picture(a):
    """the finished frame, standing on the middle of its lower edge"""
    a.w, a.h = CELL + 2 * MARGIN, CELL + MARGIN // 2
    return a.text((-MARGIN, -MARGIN // 2, a.w, a.h))


# the weapon hand (the hero's right one) and the tilt of what it holds, for each step; then the free hand
HAND = {DOWN: ((31, 86, -25), (33, 89, -24), (30, 83, -26)),
        UP: ((81, 86, 25), (80, 83, 25), (82, 88, 25)),
        RIGHT: ((84, 81, 23), (86, 80, 21), (82, 83, 26))}
FREE = {DOWN: ((81, 86), (82, 83), (79, 89)), UP: ((31, 86), (32, 88), (30, 83)), RIGHT: ((42, 86), (35, 82), (46, 87))}
HAND[LEFT] = tuple((CELL - x, y, -t) for x, y, t in HAND[RIGHT])


def limb(a, x0, y0, x1, y1, w0, w1, col, w=4):
    """a sleeve: narrow at the shoulder, wide at the cuff (or the other way round)"""
    L = math.hypot(x1 - x0, y1 - y0)
    ux, uy = (x1 - x0) / L, (y1 - y0) / L
    px, py = -uy / 2, ux / 2
    a.p('M%s %sQ%s %s %s %sL%s %sL%s %sZ' % tuple(n(v) for v in (x0 + px * w0, y0 + py * w0, x0 - ux * w0 * .6, y0 - uy * w0 * .6, x0 - px * w0, y0 - py * w0, x1 - px * w1, y1 - py * w1, x1 + px * w1, y1 + py * w1)), col, w)


def arm(a, sx, sy, hx, hy, dress, colour, far=False):
    L = math.hypot(hx - sx, hy - sy)
    ux, uy = (hx - sx) / L, (hy - sy) / L
    a.e(hx, hy, 4.7, f=dress['skin'], w=3.2)
    if dress['kind'] == 'robe':
        limb(a, sx, sy, hx - ux * 4, hy - uy * 4, 9, 14, colour)
        a.p('M%s %sL%s %s' % tuple(n(v) for v in (hx - ux * 6.5 - uy * 4.6, hy - uy * 6.5 + ux * 4.6, hx - ux * 6.5 + uy * 4.6, hy - uy * 6.5 - ux * 4.6)), 'none', 2.6, dress['trim'])
    elif dress['kind'] == 'leather':
        limb(a, sx, sy, hx - ux * 3.5, hy - uy * 3.5, 10, 9, dress.get('sleeve', colour))
        limb(a, hx - ux * 10, hy - uy * 10, hx - ux * 4, hy - uy * 4, 9, 10, dress['belt'], 3)
    else:
        limb(a, sx, sy, hx - ux * 3.5, hy - uy * 3.5, 10, 10.5, colour)
        limb(a, hx - ux * 11, hy - uy * 11, hx - ux * 4, hy - uy * 4, 11, 12, '#a9bccb', 3)


def boot(a, x, y, col, side=False, tilt=0):
    a.g('translate(%s %s)%s' % (n(x), n(y), ' rotate(%s)' % tilt if tilt else ''))
    if side:
        a.p('M-5.5 -15H5V-8Q13 -6 12 0Q11.5 1.5 9 1.5H-5.5Z', col, 3.6)
    else:
        a.p('M-5.8 -15H5.8V-5Q8 1.5 3 1.5H-3Q-8 1.5 -5.8 -5Z', col, 3.6)
    a.end()


def quiver(a, x, y, tilt, dress):
    a.g('translate(%s %s) rotate(%s)' % (n(x), n(y), tilt))
    for i, c in enumerate(('#ffffff', dress['trim'], '#ffffff')):
        a.p('M%s -13V-22l-3 -4v-5l3 3l3 -3v5l-3 4' % n(i * 4.5 - 4.5), c, 2.2)
    a.p('M-7.5 -14H7.5L6 12Q0 15 -6 12Z', dress['belt'], 3.4)
    a.p('M-7 -9H7', 'none', 2.6, dress['trim'])
    a.end()


def sack(a, x, y):
    """the thief's loot"""
    a.p('M%s %sq-18 2 -19 16q0 13 18 13q18 0 18 -14q-1 -13 -13 -16l4 -7h-12z' % (n(x), n(y - 10)), a.lg('#dcb98a', '#94683f'), 3.6)
    a.e(x - 2, y + 6, 6, f=GOLD, w=2.6)


def body(a, direction, pose, dress):
    """dress: kind (robe, mail or leather), a and b (the cloth in light and in shade), trim, belt, boot, skin (the gloves);
    wide: stout. The near leg and the weapon hand are the right ones."""
    swing = (0, 1, -1)[pose]
    cloth, shade, trim = dress['a'], dress['b'], dress['trim']
    wide = 3 if dress.get('wide') else 0
    mirrored = direction == LEFT
    a.e(56, 104, 24, 5.5, '#000', o=.22)
    if mirrored:
        a.g('translate(112 0) scale(-1 1)')
        direction = RIGHT
    far_boot = mix(dress['boot'], '#000000', .22)
    if direction != RIGHT:
        front_side = swing if direction == DOWN else -swing          # which screen side is nearer: + = right
        for x, k in ((48, -front_side), (64.5, front_side)):
            boot(a, x + (k if k > 0 else 0), 102.5 + (2.2 * k if k > 0 else 4.5 * k), dress['boot'] if k >= 0 else far_boot)
        sway = swing * 1.4
        coat = 'M41 62Q56 54 71 62L%s 92Q56 100 %s 92Z' % (n(80 + sway), n(32 + sway))
        if dress['kind'] != 'robe':
            coat = 'M%d 62Q56 54 %d 62L%s 89Q56 96 %s 89Z' % (41 - wide, 71 + wide, n(76 + sway), n(36 + sway))
        a.p(coat, cloth)
        a.g(clip=a.clip(coat))
        a.p('M63 56L68 102H90V56Z', shade)
        if dress['kind'] == 'robe':
            a.p('M%s 87Q56 95 %s 87' % (n(30 + sway), n(82 + sway)), 'none', 4.2, trim)
            if direction == DOWN:
                a.p('M50 54L56 73L62 54Z', '#ffe9b8', 2.6)
            else:
                a.p('M56 84V100', 'none', 2.6, INK, .45)
        elif dress['kind'] == 'leather':
            if direction == DOWN:
                a.p('M48 54L56 70L64 54Z', dress['shirt'], 2.6)
                a.p('M43 60L70 80', 'none', 7)
                a.p('M43 60L70 80', 'none', 2.6, dress['belt'])
            a.p('M%s 84L%s 99L%s 88L%s 99L%s 88L%s 99L%s 84' % tuple(n(v + sway) for v in (36, 42, 49, 56, 63, 70, 76)), 'none', 2.6, shade)
        else:
            a.p('M34 52H78V73Q56 79 34 73Z', a.lg('#eaf1f6', '#a9bccb', '#6d859b', a=(0, 0, 1, .4)), 2.8)
            if direction == DOWN:
                a.p('M56 60V76M46 66Q56 71 66 66', 'none', 2.6, '#4f6377')
            else:
                a.p('M40 66Q56 72 72 66', 'none', 2.6, '#4f6377')
            a.p('M%s 90Q56 97 %s 90' % (n(34 + sway), n(78 + sway)), 'none', 4, trim)
        raised = 0 if dress['kind'] == 'robe' else 4
        a.p('M30 %sQ56 %s 82 %sV%sQ56 %s 30 %sZ' % (76 - raised, 82 - raised, 76 - raised, 82.5 - raised, 88.5 - raised, 82.5 - raised), dress['belt'], 2.6)
        a.end()
        a.p(coat, 'none', 4)
        if direction == DOWN:
            a.rect(51, 76.5 - raised, 10, 9, 2, trim, 2.6)
        if dress.get('sack') and direction == UP:
            sack(a, 58, 74)
        if dress.get('quiver') and direction == UP:
            quiver(a, 56, 73, 24, dress)
        hand_x, hand_y, _ = HAND[direction][pose]
        free_x, free_y = FREE[direction][pose]
        lx, ly, rx, ry = (hand_x, hand_y, free_x, free_y) if direction == DOWN else (free_x, free_y, hand_x, hand_y)
        arm(a, 41, 67, lx, ly, dress, cloth)
        arm(a, 71, 67, rx, ry, dress, shade)
        if dress['kind'] == 'mail':
            for x, c in ((40, '#e4edf3'), (72, '#8ba2b6')):
                a.p('M%s 72Q%s 59 %s 60Q%s 60 %s 72Q%s 75 %s 72Z' % (x - 8, x - 8, x, x + 8, x + 8, x, x - 8), c, 3.6)
    else:
        # near leg is the right one; pose 1 = far (left) leg forward
        free_x, free_y = FREE[direction][pose]
        hand_x, hand_y, _ = HAND[direction][pose]
        if dress.get('quiver'):
            quiver(a, 41, 71, -24, dress)
        if dress.get('sack'):
            sack(a, 34, 76)
        arm(a, 52, 67, free_x, free_y, dress, shade)
        near, far = {0: ((52, 102.5, 0), (60, 101.5, 0)), 1: ((42, 100.5, 24), (66, 102.5, -6)), -1: ((66, 103, -6), (43, 99.5, 24))}[swing]
        boot(a, *far[:2], far_boot, True, far[2])
        boot(a, *near[:2], dress['boot'], True, near[2])
        stride = abs(swing) * 2
        coat = 'M46 61Q56 55 66 61L%s 92Q56 100 %s 92Z' % (74 + stride, 39 - stride)
        if dress['kind'] != 'robe':
            coat = 'M%d 61Q56 55 %d 61L%s 89Q56 96 %s 89Z' % (45 - wide, 67 + wide, 72 + stride, 41 - stride)
        a.p(coat, cloth)
        a.g(clip=a.clip(coat))
        a.p('M30 50H48L43 104H30Z' if mirrored else 'M62 50L67 104H90V50Z', shade)
        if dress['kind'] == 'robe':
            a.p('M34 87Q56 95 80 87', 'none', 4.2, trim)
        elif dress['kind'] == 'leather':
            a.p('M38 84L45 98L53 88L60 98L67 88L75 98', 'none', 2.6, shade)
        else:
            a.p('M34 52H78V77Q56 82 34 77Z', a.lg('#eaf1f6', '#a9bccb', '#6d859b', a=(1, 0, 0, .4) if mirrored else (0, 0, 1, .4)), 2.8)
            a.p('M34 90Q56 97 80 90', 'none', 4, trim)
        raised = 0 if dress['kind'] == 'robe' else 4
        a.p('M30 %sQ56 %s 82 %sV%sQ56 %s 30 %sZ' % (76 - raised, 81 - raised, 76 - raised, 82.5 - raised, 87.5 - raised, 82.5 - raised), dress['belt'], 2.6)
        a.end()
        a.p(coat, 'none', 4)
        arm(a, 56, 68, hand_x, hand_y, dress, cloth)
        if dress['kind'] == 'mail':
            a.p('M46 73Q46 59 55 60Q64 60 64 73Q55 76 46 73Z', '#c9d6e0', 3.6)
    if mirrored:
        a.end()


# ------------------------------------------------------------------ weapons, grip at (0, 0), pointing up
def crystal_staff(a, c=('#ffe0f3', '#e05fae')):
    a.p('M0 19V-30', 'none', 8.6)
    a.p('M0 19V-30', 'none', 3.8, '#b9783d')
    a.p('M-8 -33Q-11 -25 0 -24Q11 -25 8 -33', 'none', 7.6)
    a.p('M-8 -33Q-11 -25 0 -24Q11 -25 8 -33', 'none', 3, GOLD)
    a.p('M0 -51L8 -40L0 -29L-8 -40Z', a.lg(*c), 3.4)
    a.p('M-3 -40L0 -45', 'none', 2.4, '#fff')


def sword(a):
    a.p('M0 10V0', 'none', 8)
    a.p('M0 10V0', 'none', 3.4, '#8a5428')
    a.e(0, 11, 3.4, f=GOLD, w=2.8)
    a.p('M-5.5 -8L-6 -38L0 -47L6 -38L5.5 -8Z', '#eef4f8', 3.6)
    a.p('M1 -10V-43L4.4 -37V-10Z', '#9db1c1')
    a.p('M-12 -10Q0 -5 12 -10V-5Q0 0 -12 -5Z', GOLD, 3)


def axe(a):
    a.p('M0 18V-40', 'none', 8.4)
    a.p('M0 18V-40', 'none', 3.8, '#b9783d')
    a.p('M-3 -38Q-14 -46 -19 -42Q-23 -28 -15 -16Q-10 -22 -3 -23Z', a.lg('#f2f7fa', '#8fa5b8'), 3.6)
    a.p('M3 -36L11 -31L3 -25Z', '#8fa5b8', 3.2)


def moon_staff(a):
    """the elves': a living branch that holds a moon"""
    a.p('M1 19Q-3 -4 1 -30', 'none', 8.6)
    a.p('M1 19Q-3 -4 1 -30', 'none', 3.8, '#d9c08a')
    a.p('M0 -16Q8 -18 10 -26Q2 -26 0 -16Z', '#8fd05c', 2.8)
    a.p('M4 -51A13 13 0 1 0 13 -33A10.5 10.5 0 0 1 4 -51Z', a.lg('#f4ffff', '#57c3e8'), 3.6)
    a.e(6, -42, 3.6, f='#ffe36b', w=2.4)


def bow(a):
    a.p('M13 -34V28', 'none', 2.6, '#fff6dc')
    a.p('M15 -36Q8 -36 5 -27Q-8 -3 5 21Q8 30 15 30', 'none', 8.6)
    a.p('M15 -36Q8 -36 5 -27Q-8 -3 5 21Q8 30 15 30', 'none', 3.8, '#d0924f')
    a.p('M-1 -7V4', 'none', 6, '#6fae4c')


def crossbow(a):
    a.p('M0 14V-30', 'none', 11)
    a.p('M0 13V-29', 'none', 5.4, '#a5683a')
    a.p('M-20 -14Q-16 -28 0 -28Q16 -28 20 -14', 'none', 9)
    a.p('M-20 -14Q-16 -28 0 -28Q16 -28 20 -14', 'none', 4, '#aebccb')
    a.p('M-20 -13L0 -8L20 -13', 'none', 2.4, '#fff6dc')
    a.p('M0 -10V-40', 'none', 6)
    a.p('M0 -44L5 -35H-5Z', '#eef4f8', 2.8)
    a.p('M0 -10V-38', 'none', 2, '#fff3d0')


def dagger(a):
    a.p('M0 9V0', 'none', 8)
    a.p('M0 9V0', 'none', 3.4, '#5a4a5c')
    a.p('M-4.5 -7L-5 -22Q-3 -30 4 -32Q6 -20 4.5 -7Z', '#eef4f8', 3.4)
    a.p('M1 -9V-25L4 -27V-9Z', '#9db1c1')
    a.p('M-9 -9H9V-4H-9Z', '#c98a4b', 3)


WEAPONS = dict(sword=sword, axe=axe, bow=bow, crossbow=crossbow, wand1=crystal_staff, wand2=moon_staff, thief=dagger)


def weapon(a, d, pose, kind):
    """Going down or left the game draws the weapon over the hand, so there the fist is left out of it."""
    x, y, tilt = HAND[d][pose]
    in_front = d in (DOWN, LEFT)
    if in_front:
        name = a._id('fist')
        a.defs.append('<mask id="%s" maskUnits="userSpaceOnUse" x="-30" y="-30" width="180" height="180"><rect x="-30" y="-30" width="180" height="180" fill="#fff"/>'
                      '<circle cx="%s" cy="%s" r="6" fill="#000"/></mask>' % (name, n(x), n(y)))
        a.add('<g mask="url(#%s)">' % name)
    a.g('translate(%s %s) rotate(%s)%s' % (n(x), n(y), tilt, ' scale(-1 1)' if tilt > 0 and kind in ('axe', 'bow') else ''))
    WEAPONS[kind](a)
    a.end(2 if in_front else 1)
