"""Treasure chests in three parts that share one canvas: body, closed lid, and the open lid that stands behind the body."""
from interface_icons import *
from output import picture, FOOT

# wood, metal and lining of each kind, from the plain wooden one to the mystery chest
KINDS = {
    1: (('#b8763f', '#8a5428'), ('#c3ccd6', '#7b8796'), '#a8835a'), 2: (('#86ad62', '#43683a'), ('#ffcfa0', '#b8682f'), '#5f9a5a'),
    3: (('#6f9fd0', '#34527c'), ('#ffffff', '#9aa6b5'), '#4a6fb5'), 4: (('#c9564a', '#8a2a2f'), ('#fff0a8', '#e09a2c'), '#c23d5c'),
    5: (('#4fb0b8', '#246a78'), ('#f4ffff', '#8fc3cf'), '#2f8fa8'), 6: (('#5d3340', '#331a28'), ('#ff9a6a', '#b5302c'), '#d9402c'),
    7: (('#fff0fa', '#d9a8d9'), ('#ffe99a', '#e9a232'), '#e069b4'), 8: (('#8a63d8', '#47298c'), ('#8ff0e0', '#2f9a94'), '#3d2278'),
}
SIZE = 350


def chest(wood, metal, lining):
    """the three parts as SVG, on 320 by 300"""
    dark, deep, deepest, shine = mix(wood[1], '#24100a', .45), mix(wood[1], '#000000', .5), mix(wood[1], '#000000', .66), mix(wood[0], '#ffffff', .5)
    fold_deep, fold, fold_light, rivets = mix(lining, '#000000', .5), mix(lining, '#000000', .4), mix(lining, '#ffffff', .5), mix(metal[1], '#000000', .2)
    parts = {}
    planks = lin('w', *wood, x2=1, y2=.6); br = grad('b', *metal)
    strap = lambda x, y0, y1, w=26: f'<path d="M{x} {y0}H{x+w}V{y1}H{x}Z" fill="url(#b)" stroke="{O}" stroke-width="5.500" stroke-linejoin="round"/><path d="M{x+6} {y0+7}V{y1-8}" stroke="#fffbe6" stroke-width="4" stroke-linecap="round"/>'
    rivet = lambda x, y: f'<circle cx="{x}" cy="{y}" r="5" fill="{rivets}" stroke="{O}" stroke-width="3"/><circle cx="{x-1.4}" cy="{y-1.4}" r="1.700" fill="#fff0b0"/>'
    bottom = f'''
<ellipse cx="162" cy="276" rx="144" ry="17" fill="#000" opacity=".2"/>
<path d="M58 134H262L288 168H32Z" fill="{deep}" stroke="{O}" stroke-width="7" stroke-linejoin="round"/>
<path d="M58 134H262L267 141H53Z" fill="{wood[1]}"/><path d="M66 148H254L262 164H58Z" fill="{deepest}"/>
<path d="M28 164H292L284 270Q160 284 36 270Z" fill="url(#w)" stroke="{O}" stroke-width="7" stroke-linejoin="round"/>
<path d="M266 170H289L281 268L252 270.500Z" fill="{dark}" opacity=".35"/>
<path d="M33 200H287M35 236H285" stroke="{dark}" stroke-width="4.500"/>
<path d="M96 212h34M190 218h36M104 250h44M196 186h30M92 188h22" stroke="{dark}" stroke-width="4" stroke-linecap="round" opacity=".7"/>
{strap(54, 166, 271)}{strap(240, 166, 271)}{rivet(67, 214)}{rivet(67, 254)}{rivet(253, 214)}{rivet(253, 254)}
<path d="M24 158H296V180H24Z" fill="url(#b)" stroke="{O}" stroke-width="6.500" stroke-linejoin="round"/>
<path d="M32 164.500H250" stroke="#fffbe6" stroke-width="4.500" stroke-linecap="round"/>
<path d="M132 176H188V212Q188 236 160 242Q132 236 132 212Z" fill="url(#b)" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M160 199A8 8 0 0 1 164.500 213.600L167 227H153L155.500 213.600A8 8 0 0 1 160 199Z" fill="{O}"/>'''
    parts['bottom'] = (bottom, planks + br)
    L = 'M24 162V112Q24 46 92 42H228Q296 46 296 112V162Z'
    lid = f'''
<path d="{L}" fill="url(#w)" stroke="{O}" stroke-width="7" stroke-linejoin="round"/>
<path d="M262 52Q291 68 291 112V158H272V112Q272 74 250 47Z" fill="{dark}" opacity=".35"/>
<path d="M36 78Q160 70 284 78M27 114H293" fill="none" stroke="{dark}" stroke-width="4.500"/>
<path d="M104 94h40M186 98h30M96 130h26M196 132h38M120 58h32" stroke="{dark}" stroke-width="4" stroke-linecap="round" opacity=".7"/>
<path d="M98 50H222" stroke="{shine}" stroke-width="6" stroke-linecap="round"/>
<path d="M54 160V108Q54 66 74 45L100 42Q80 66 80 108V160Z" fill="url(#b)" stroke="{O}" stroke-width="5.500" stroke-linejoin="round"/>
<path d="M61 146V108Q61 72 80 51" fill="none" stroke="#fffbe6" stroke-width="4" stroke-linecap="round"/>
<path d="M266 160V108Q266 66 246 45L220 42Q240 66 240 108V160Z" fill="url(#b)" stroke="{O}" stroke-width="5.500" stroke-linejoin="round"/>
<path d="M247 146V108Q247 84 240 66" fill="none" stroke="#fffbe6" stroke-width="4" stroke-linecap="round"/>
{rivet(67, 122)}{rivet(253, 122)}
<path d="M20 146H300V170H20Z" fill="url(#b)" stroke="{O}" stroke-width="6.500" stroke-linejoin="round"/>
<path d="M28 152.500H252" stroke="#fffbe6" stroke-width="4.500" stroke-linecap="round"/>
<path d="M144 136H176V178Q176 189 160 189Q144 189 144 178Z" fill="url(#b)" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M151 145V172" stroke="#fffbe6" stroke-width="4" stroke-linecap="round"/><circle cx="160" cy="176" r="4.500" fill="{O}"/>'''
    parts['top'] = (lid, planks + br)
    P = 'M50 142L34 62Q34 16 96 12H224Q286 16 286 62L270 142Z'
    R = 'M70 142L56 66Q56 36 102 32H218Q264 36 264 66L250 142Z'
    opened = f'''
<path d="{P}" fill="url(#b)" stroke="{O}" stroke-width="7" stroke-linejoin="round"/>
<path d="M52 120L42 62Q42 24 96 20H200" fill="none" stroke="#fffbe6" stroke-width="5" stroke-linecap="round"/>
<path d="{R}" fill="url(#v)" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M64 66Q64 44 102 40H218Q256 44 256 66L254 80Q250 54 216 52H104Q70 54 66 80Z" fill="{fold_deep}" opacity=".8"/>
<path d="M110 66Q106 104 112 138M160 64V138M210 66Q214 104 208 138" fill="none" stroke="{fold}" stroke-width="5" stroke-linecap="round"/>
<path d="M124 88V120M174 84V118" stroke="{fold_light}" stroke-width="5" stroke-linecap="round" opacity=".6"/>'''
    parts['top_open'] = (opened, br + lin('v', lining, mix(lining, '#000000', .3)))
    return parts


def trimmings(a, kind, part):
    """what only the finest chests wear on their lids; open ones stand under a title, so that horns are shorter there"""
    top, cut = (42, 0) if part == 'top' else (12, 30)
    if kind == 6:
        for m in (1, -1):
            a.g(f'translate(160 0) scale({m} 1)')
            a.p(f'M78 {top + 12}C104 {top + 4} 122 {top - 12 + cut / 2} 116 {top - 46 + cut}C142 {top - 20 + cut / 2} 138 {top + 20} 104 {top + 32}Z', a.lg('#fff0cd', '#c98d55'), 6)
            a.end()
        if part == 'top':
            for x in (122, 198):
                a.e(x, 92, 17, 15, '#ffe14d', 6)
                a.e(x, 94, 5, 10, INK)
            a.p('M98 66L144 82M222 66L176 82', 'none', 9)
    if kind == 7:
        a.p(f'M142 {top + 8}L160 {top - 56 + cut}L178 {top + 8}Z', a.lg('#fff6c0', '#efa832'), 6)
        a.p(f'M147 {top - 8}L172 {top - 16}' + ('' if cut else f'M152 {top - 26}L167 {top - 30}'), 'none', 5, '#b9741f')
        if part == 'top':
            blob(a, [(104, 64, 16), (86, 84, 15), (120, 88, 14), (216, 64, 16), (234, 84, 15), (200, 88, 14)], a.lg('#ff9fcb', '#c45bb6'), 5)
    if kind == 8 and part == 'top':
        a.p('M136 78Q138 52 161 52Q186 54 184 78Q182 94 162 102V110M162 130h.1', 'none', 26)
        a.p('M136 78Q138 52 161 52Q186 54 184 78Q182 94 162 102V110M162 130h.1', 'none', 14, '#ffe27f')
    if kind == 5 and part == 'top':
        a.p('M134 84L148 66H172L186 84L160 116Z', '#a5ecff', 6)
        a.p('M134 84H186L160 116Z', '#43b9e2')
        a.p('M134 84H186M148 84L160 116L172 84', 'none', 3, '#1f7fae')
    if kind == 4 and part == 'top':
        star(a, 160, 88, 28, '#ffe27f', 6)


def piece(kind, part):
    """A part on the game's canvas: the chest stands on its lower edge."""
    body, defs = chest(*KINDS[kind])[part]
    a = Art(SIZE, SIZE)
    a.defs.append(defs)
    a.g('translate(15 57)')
    if part == 'top_open':
        trimmings(a, kind, part)
    a.add(body)
    if part == 'top':
        trimmings(a, kind, part)
    a.end()
    return a.text()


def whole(kind, size, opened=False, loot=False):
    """The chest put together, cut close."""
    a = Art(size, size)
    k = size / 320
    for part in ('top_open', 'bottom') if opened else ('bottom', 'top'):
        embed(a, piece(kind, part), f'scale({k:.4f}) translate(-15 -30)')
    return a.text()


def gold():
    """The heap that lies before an open chest."""
    a = Art(260, 110)
    a.e(130, 98, 122, 10, '#000', o=.2)
    a.p('M34 98Q50 44 130 30Q210 44 226 98Z', '#b9741f', 6)
    for x, y in ((48, 80), (212, 80), (76, 64), (184, 64), (104, 50), (156, 50), (130, 38), (62, 92), (198, 92), (90, 80), (170, 80), (118, 68), (146, 68), (130, 86), (102, 92), (158, 92)):
        a.e(x, y, 19, 13, '#b9741f', 5)
        a.e(x - .8, y - 2.5, 16, 9, a.lg('#ffe99a', '#dd9a30'))
        a.p(f'M{x - 10} {y - 3}Q{x - 8} {y - 8} {x} {y - 8.5}', 'none', 3, SPARK)
    put(a, 'diamond', 64, 48, 50, -14)
    put(a, 'diamond', 192, 54, 40, 16)
    spark(a, 172, 24, 15)
    return a.text()


def draw():
    for kind in KINDS:
        for part in ('bottom', 'top', 'top_open'):
            picture(f'GFX/Chests/chest_{part}_{kind}', piece(kind, part))
        if kind < 8:
            picture(f'GFX/Chests/icon_daily_chest_{kind}_112', whole(kind, 112), FOOT)
    picture('GFX/Chests/chest_8_cropped', whole(8, 260))
    picture('GFX/Chests/chest_gold2', gold())
    a = Art(1040, 1040)     # its rays reach the edges of the screen
    a.e(520, 420, 150, f=a.rg('#fffbe0', '#ffe27f', '#ffd24a', op=(.9, .4, 0), c=(.5, .5, .5)))
    # weak where the chest stands, since the light lies in front of it
    rays(a, 520, 520, 516, 14, a.rg('#fff6c0', '#fff6c0', '#ffe99a', '#ffe27f', '#ffe27f', op=(.1, .25, 1, .5, 0), c=(.5, .5, .5)), 1)
    picture('GFX/Chests/chest_shine2', a.text())
