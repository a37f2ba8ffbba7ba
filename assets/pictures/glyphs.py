"""Plain signs for buttons, drawn round 0, 0 and about 60 across: light on their dark outline."""
import math

from interface_parts import *

LIGHT = '#fff5dc'


def _mark(a, d, w=11, c=LIGHT):
    a.p(d, 'none', w + 9)
    a.p(d, 'none', w, c)


def info(a):
    a.e(0, -19, 11)
    _mark(a, 'M-4 0H1V20M-7 21H9', 9)
    a.e(0, -19, 6.5, f=LIGHT)


def list_lines(a):
    _mark(a, 'M-8 -18H22M-8 0H22M-8 18H22M-23 -18h.1M-23 0h.1M-23 18h.1', 8)


def gear(a, c=LIGHT):
    d = ''
    for k in range(8):
        t = math.pi * k / 4
        d += f'M0 0L{n(27 * math.cos(t))} {n(27 * math.sin(t))}'
    a.p(d, 'none', 19)
    a.e(0, 0, 26, f=INK)
    a.p(d, 'none', 10.5, c)
    a.e(0, 0, 20.5, f=c)
    a.e(0, 0, 8.5, f=INK)


def trash(a, open_lid=False):
    a.p('M-19 -10L-15 27H15L19 -10Z', LIGHT, 5)
    a.p('M-7 0L-5 18M7 0L5 18', 'none', 4.5, '#a3754a')
    a.g('rotate(-14 -20 -12)' if open_lid else '')
    a.p('M-9 -17Q-9 -27 0 -27Q9 -27 9 -17', 'none', 5)
    a.rect(-25, -19, 50, 10, 4, LIGHT, 5)
    a.end()


def arrow_circle(a, c=LIGHT, r=22, w=9):
    """two arrows that run after each other"""
    parts = []
    for turn in (0, 180):
        parts.append(f'rotate({turn})')
    arc = f'M{-r} 5A{r} {r} 0 0 1 {n(r * .62)} {n(-r * .78)}'
    head = f'M{n(r * .45)} {n(-r * 1.5)}L{n(r * 1.42)} {n(-r * .55)}L{n(r * .2)} {n(-r * .25)}Z'
    for transform in parts:
        a.g(transform)
        a.p(arc, 'none', w + 9)
        a.p(head, INK, 9)
        a.end()
    for transform in parts:
        a.g(transform)
        a.p(arc, 'none', w, c)
        a.p(head, c)
        a.end()


def arrow_back(a):
    d, head = 'M-8 -12H8A15 15 0 0 1 8 20H-14', 'M-8 -29V5L-28 -12Z'
    a.p(d, 'none', 18)
    a.p(head, INK, 9)
    a.p(d, 'none', 9, LIGHT)
    a.p(head, LIGHT)


def arrows_exchange(a):
    for transform in ('translate(0 -13)', 'translate(0 13) rotate(180)'):
        a.g(transform)
        a.p('M-24 0H8', 'none', 17)
        a.p('M6 -13L25 0L6 13Z', INK, 9)
        a.p('M-24 0H8', 'none', 8, LIGHT)
        a.p('M6 -13L25 0L6 13Z', LIGHT)
        a.end()


def cross(a):
    _mark(a, 'M-15 -15L15 15M15 -15L-15 15', 11)


def plus(a, c=LIGHT):
    _mark(a, 'M0 -20V20M-20 0H20', 13, c)


def tick(a, c=LIGHT):
    _mark(a, 'M-19 2L-5 16L20 -15', 12, c)


def left(a):
    _mark(a, 'M9 -18L-10 0L9 18', 12)


def right(a):
    _mark(a, 'M-9 -18L10 0L-9 18', 12)


def speech(a):
    a.p('M-26 -20Q-26 -27 -18 -27H18Q26 -27 26 -20V4Q26 11 18 11H2L-14 26V11H-18Q-26 11 -26 4Z', LIGHT, 5)
    a.p('M-11 -8h.1M0 -8h.1M11 -8h.1', 'none', 7, '#a3754a')


def people(a):
    for x, y, k in ((-17, 2, .8), (17, 2, .8), (0, 0, 1)):
        a.g(f'translate({x} {y}) scale({k})')
        a.p('M-20 28Q-20 4 0 4Q20 4 20 28Z', LIGHT, 5)
        a.e(0, -12, 13, f=LIGHT, w=5)
        a.end()
