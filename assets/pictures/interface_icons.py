"""The small signs of the interface, kept under short names. Who puts them on buttons, bars and tabs imports this module
in place of interface_parts, which it hands on."""
from interface_parts import *

# coin: two discs make its edge; a keep stands on it
keep('coin', 112, 112, f'''
<g stroke="{O}" stroke-width="12"><circle cx="53" cy="52" r="43"/><circle cx="59" cy="59" r="43"/></g>
<circle cx="59" cy="59" r="43" fill="#b9741f"/><circle cx="53" cy="52" r="43" fill="url(#a)"/>
<circle cx="53" cy="52" r="32" fill="#f2b440" stroke="#b9741f" stroke-width="4"/>
<path d="M36 72V50H33V34H42V41H48.500V34H57.500V41H64V34H73V50H70V72Z" fill="#ffe99a" stroke="#a5641a" stroke-width="4" stroke-linejoin="round"/>
<path d="M47 72V62Q47 55 53 55T59 62V72Z" fill="#a5641a"/>
<path d="M15.500 51A38 38 0 0 1 38 17M48 14.200h.1" fill="none" stroke="#fffbe6" stroke-width="6" stroke-linecap="round"/>''', grad('a', '#ffe27f', '#f0ac36'))

# diamond
keep('diamond', 112, 112, f'''
<path d="M33 16H79L102 44L56 101L10 44Z" fill="#63d6f5" stroke="{O}" stroke-width="12" stroke-linejoin="round"/>
<path d="M33 16L10 44H38Z" fill="#a5ecff"/><path d="M33 16H56L38 44Z" fill="#e9fcff"/><path d="M56 16L38 44H74Z" fill="#b4f0ff"/>
<path d="M56 16H79L74 44Z" fill="#7fdff8"/><path d="M79 16L102 44H74Z" fill="#43b9e2"/>
<path d="M10 44H38L56 101Z" fill="#7bdcf6"/><path d="M38 44H74L56 101Z" fill="#4cc6ec"/><path d="M74 44H102L56 101Z" fill="#2691c4"/>
<path d="M10 44H102M38 44L56 101L74 44L56 16Z" fill="none" stroke="#1f7fae" stroke-width="2.500" stroke-linejoin="round" opacity=".55"/>
<path d="M34 24L22 39" stroke="#fff" stroke-width="6" stroke-linecap="round"/>''')

# level shield: a quiet field, made to carry a number
keep('level-shield', 144, 160, f'''
<path d="M72 7C90 19 112 24 134 21V80C134 116 108 141 72 153C36 141 10 116 10 80V21C32 24 54 19 72 7Z" fill="url(#a)" stroke="{O}" stroke-width="8" stroke-linejoin="round"/>
<path d="M18 78V30C38 31 56 27 72 17C80 22 88 25 97 27.500" fill="none" stroke="#fffbe6" stroke-width="4.500" stroke-linecap="round"/>
<path d="M72 27C86 35 102 39 118 39V80C118 107 98 126 72 136C46 126 26 107 26 80V39C42 39 58 35 72 27Z" fill="#4a86da"/>
<path d="M72 27C86 35 102 39 118 39V80C118 107 98 126 72 136Z" fill="#3669b8"/>
<path d="M72 27C86 35 102 39 118 39V80C118 107 98 126 72 136C46 126 26 107 26 80V39C42 39 58 35 72 27Z" fill="none" stroke="{O}" stroke-width="5" stroke-linejoin="round"/>
<path d="M34 80V48.500" stroke="#a8d2ff" stroke-width="5" stroke-linecap="round"/>''', grad('a', '#ffe99a', '#e09e30'))

# heart
HEART = 'M56 99C22 75 10 56 10 38C10 21 23 12 35 12C46 12 53 19 56 28C59 19 66 12 77 12C89 12 102 21 102 38C102 56 90 75 56 99Z'
keep('heart', 112, 112, f'''
<path d="{HEART}" fill="url(#a)" stroke="{O}" stroke-width="12" stroke-linejoin="round"/><path d="{HEART}" fill="url(#a)"/>
<path d="M98 24C94 48 78 72 46 91.500L56 99C90 75 102 56 102 38C102 33 100.500 28 98 24Z" fill="#8e1730" opacity=".45"/>
<path d="M21 40C21 30 27 24 35 23M47 27.500h.1" fill="none" stroke="#ffd9d2" stroke-width="7" stroke-linecap="round"/>''', grad('a', '#ff7a6b', '#cf2c40'))

# hourglass
keep('hourglass', 112, 112, f'''
<path d="M27 22C27 44 48 47 48 56C48 65 27 68 27 90H85C85 68 64 65 64 56C64 47 85 44 85 22Z" fill="url(#a)" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M34.500 36H77.500C73 45 61 48 59 56H53C51 48 39 45 34.500 36Z" fill="#f5b73c"/>
<path d="M34.500 36H77.500L75.500 40.500H36.500Z" fill="#ffe08a"/>
<path d="M54 54H58V80H54Z" fill="#f5b73c"/><path d="M31 88C33 78 46 72 56 72C66 72 79 78 81 88Z" fill="#f5b73c"/>
<path d="M36 84C40 78 48 74.500 56 74.500" fill="none" stroke="#ffe08a" stroke-width="4" stroke-linecap="round"/>
<path d="M35 28C36 32 38 35 41 37" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round"/>
<rect x="16" y="8" width="80" height="17" rx="7" fill="#a76b3a" stroke="{O}" stroke-width="6"/>
<rect x="16" y="87" width="80" height="17" rx="7" fill="#8a5428" stroke="{O}" stroke-width="6"/>
<path d="M24 14H70M24 93H62" stroke="#e0ac74" stroke-width="4" stroke-linecap="round"/>''', grad('a', '#f4fbff', '#b9d6e6'))

# lock
keep('lock', 112, 112, f'''
<path d="M33 56V38C33 22 43 15 56 15C69 15 79 22 79 38V56" fill="none" stroke="{O}" stroke-width="24"/>
<path d="M33 56V38C33 22 43 15 56 15C69 15 79 22 79 38V56" fill="none" stroke="#a9a39b" stroke-width="12"/>
<path d="M30 46V38C30 24 40 12.500 54 12.500" fill="none" stroke="#ece6dc" stroke-width="4.500" stroke-linecap="round"/>
<rect x="15" y="46" width="82" height="59" rx="15" fill="url(#a)" stroke="{O}" stroke-width="6"/>
<path d="M90 60V88Q90 98 80 98H30" fill="none" stroke="#b9741f" stroke-width="6" stroke-linecap="round"/>
<path d="M23 80V63Q23 54 32 54H70" fill="none" stroke="#fffbe6" stroke-width="5" stroke-linecap="round"/>
<path d="M56 62A9.500 9.500 0 0 1 61.500 79.300L64 92H48L50.500 79.300A9.500 9.500 0 0 1 56 62Z" fill="{O}"/>''', grad('a', '#ffe07a', '#eaa634'))

# close: a round button, red enamel in a brass ring
keep('close', 112, 112, f'''
<circle cx="56" cy="58" r="49.500" fill="#a5641a" stroke="{O}" stroke-width="6"/><circle cx="56" cy="54.500" r="43" fill="url(#a)"/>
<path d="M17.500 55A38.500 38.500 0 0 1 62 16.500" fill="none" stroke="#fffbe6" stroke-width="4" stroke-linecap="round"/>
<circle cx="56" cy="54.500" r="33.500" fill="url(#b)" stroke="{O}" stroke-width="5"/>
<path d="M29 55A27 27 0 0 1 50 28.500" fill="none" stroke="#ffb9a8" stroke-width="4.500" stroke-linecap="round"/>
<path d="M43 42L69 68M69 42L43 68" stroke="#7e1b20" stroke-width="18" stroke-linecap="round"/>
<path d="M43 41L69 67M69 41L43 67" stroke="#fff5dc" stroke-width="11" stroke-linecap="round"/>''', grad('a', '#ffe99a', '#e5a133') + grad('b', '#f0705c', '#c33a30'))

# check and plus: thick strokes, known by their outline alone
def stroke_icon(name, d, shine, w=24):
    keep(name, 112, 112, f'''
<path d="{d}" fill="none" stroke="{O}" stroke-width="{w+12}" stroke-linecap="round" stroke-linejoin="round"/>
<path d="{d}" fill="none" stroke="#3f8a2b" stroke-width="{w}" stroke-linecap="round" stroke-linejoin="round"/>
<path d="{d}" transform="translate(-1.500 -3)" fill="none" stroke="#72cb4e" stroke-width="{w-6}" stroke-linecap="round" stroke-linejoin="round"/>
<path d="{shine}" fill="none" stroke="#d8ffba" stroke-width="5.500" stroke-linecap="round" stroke-linejoin="round"/>''')
stroke_icon('check', 'M23 60L45 82L89 31', 'M21 54L27 60M62 54L82 31')
stroke_icon('plus', 'M56 24V88M24 56H88', 'M51 38V20M20 50.500H38', 26)

# warning
keep('warning', 112, 112, f'''
<path d="M56 19L98 91H14Z" fill="{O}" stroke="{O}" stroke-width="26" stroke-linejoin="round"/>
<path d="M56 19L98 91H14Z" fill="#c98b2e" stroke="#c98b2e" stroke-width="14" stroke-linejoin="round"/>
<path d="M55 19L94 87H16Z" fill="url(#a)" stroke="url(#a)" stroke-width="11" stroke-linejoin="round"/>
<path d="M17 82L52 21" stroke="#fffbe6" stroke-width="5" stroke-linecap="round"/>
<path d="M48.500 40Q48 33.500 56 33.500T63.500 40L60.500 63Q60 67 56 67T51.500 63Z" fill="{O}"/>
<circle cx="56" cy="79" r="7" fill="{O}"/>''', grad('a', '#ffe07a', '#f5b73c'))

# arrow (folds the HUD up)
keep('arrow-up', 112, 112, f'''
<path d="M26 68L56 38L86 68" fill="none" stroke="{O}" stroke-width="34" stroke-linecap="round" stroke-linejoin="round"/>
<path d="M26 68L56 38L86 68" fill="none" stroke="#e5a133" stroke-width="21" stroke-linecap="round" stroke-linejoin="round"/>
<path d="M25 66L55 36L84 65" fill="none" stroke="#ffd66b" stroke-width="15" stroke-linecap="round" stroke-linejoin="round"/>
<path d="M26 61L53 34" stroke="#fffbe6" stroke-width="5" stroke-linecap="round"/>''')

# hero: a friendly face in a helmet
keep('hero', 112, 112, f'''
<path d="M58 18C58 6 76 2 88 10C100 18 104 34 98 48C92 38 82 32 70 30Z" fill="#d9513f" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M70 14C80 12 90 18 94 28" fill="none" stroke="#ff9a86" stroke-width="4.500" stroke-linecap="round"/>
<path d="M13 92V58C13 32 30 16 54 16C78 16 95 32 95 58V92C95 100 86 104 78 104H30C22 104 13 100 13 92Z" fill="url(#a)" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M21 70V58C21 38 33 25 50 24" fill="none" stroke="#fff" stroke-width="5.500" stroke-linecap="round"/>
<path d="M28 66C28 54 38 50 54 50C70 50 80 54 80 66V78C80 92 68 98 54 98C40 98 28 92 28 78Z" fill="#f6c9a0" stroke="{O}" stroke-width="5"/>
<path d="M47 16H61V56Q54 62 47 56Z" fill="#ffd66b" stroke="{O}" stroke-width="4.500" stroke-linejoin="round"/>
<ellipse cx="42" cy="74" rx="4.800" ry="7" fill="{O}"/><ellipse cx="66" cy="74" rx="4.800" ry="7" fill="{O}"/>
<circle cx="43.800" cy="71" r="2.100" fill="#fff"/><circle cx="67.800" cy="71" r="2.100" fill="#fff"/>
<ellipse cx="35" cy="84" rx="5" ry="3" fill="#f08f73" opacity=".7"/><ellipse cx="73" cy="84" rx="5" ry="3" fill="#f08f73" opacity=".7"/>
<path d="M47 85Q54 91 61 85" fill="none" stroke="{O}" stroke-width="3.800" stroke-linecap="round"/>''', grad('a', '#d9dde2', '#878f9a'))

# unicorn
keep('unicorn', 144, 144, f'''
<path d="M76 50L117 6L113 62Z" fill="url(#h)"/><path d="M84 40L114 54M97 26L116 36" stroke="#b9741f" stroke-width="5"/>
<path d="M76 50L117 6L113 62Z" fill="none" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M36 139C32 106 36 78 50 62C60 48 74 42 88 44C102 46 108 54 112 64L128 84C136 96 130 112 114 113C102 114 94 108 86 104C84 116 88 128 94 139Z" fill="url(#w)" stroke="{O}" stroke-width="7" stroke-linejoin="round"/>
<path d="M86 104C80 104 74 102 70 98" fill="none" stroke="{O}" stroke-width="4.500" stroke-linecap="round"/>
<path d="M84 44C80 30 62 26 50 36C36 32 22 42 24 58C10 64 8 82 18 92C6 102 8 120 20 126C18 132 20 137 24 139H50C44 128 46 118 54 112C48 102 52 90 62 86C56 76 62 64 74 62C84 60 88 52 84 44Z" fill="url(#m)" stroke="{O}" stroke-width="6.500" stroke-linejoin="round"/>
<path d="M74 48C62 48 48 54 44 68M36 64C28 76 28 92 38 100M32 106C26 116 28 126 34 132" fill="none" stroke="#a63d86" stroke-width="4.500" stroke-linecap="round" opacity=".8"/>
<path d="M34 46C40 40 48 40 52 42M18 76C18 70 22 66 26 64" fill="none" stroke="#ffd9ea" stroke-width="5" stroke-linecap="round"/>
<path d="M62 56C56 42 58 28 64 18C76 24 84 36 84 50C78 58 68 60 62 56Z" fill="#fffaf0" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M68 50C65 42 66 36 68 31C74 36 77 42 76 49Z" fill="#ffb3cd"/>
<ellipse cx="96" cy="76" rx="6" ry="9" fill="{O}"/><circle cx="98.500" cy="72" r="2.800" fill="#fff"/>
<ellipse cx="90" cy="92" rx="7" ry="4" fill="#ff9fb8" opacity=".7"/>
<ellipse cx="121" cy="91" rx="2.800" ry="4" fill="{O}"/>
<path d="M108 104Q114 105 118 101" fill="none" stroke="{O}" stroke-width="4" stroke-linecap="round"/>''',
     grad('h', '#fff0b0', '#efa832') + grad('w', '#ffffff', '#ddd3e6') + grad('m', '#ff9fcb', '#c45bb6'))

# the five tabs, 128 x 128
# shop: a market stall
def stall():
    cols, n = ('#e2574a', '#fff5dc'), 5
    s = ''
    tw, bw, tx, bx, yt, yb = 88/n, 112/n, 20, 8, 14, 50
    sh = ''
    for k in range(n):
        a, b, c, d = tx+tw*k, tx+tw*(k+1), bx+bw*(k+1), bx+bw*k
        s += f'<path d="M{a:.1f} {yt}H{b:.1f}L{c:.1f} {yb}A{bw/2:.1f} {bw/2+1:.1f} 0 0 1 {d:.1f} {yb}Z" fill="{cols[k%2]}" stroke="{O}" stroke-width="4.500" stroke-linejoin="round"/>'
        if k % 2 == 0: sh += f'M{d+4:.1f} {yb+1}A{bw/2-3:.1f} {bw/2-2:.1f} 0 0 0 {c-4:.1f} {yb+1}'
    outline = f'M{tx} {yt}H{tx+88}L{bx+112} {yb}' + ''.join(f'A{bw/2:.1f} {bw/2+1:.1f} 0 0 1 {bx+bw*k:.1f} {yb}' for k in range(n-1, -1, -1)) + 'Z'
    keep('tab-shop', 128, 128, f'''
<path d="M18 48H110V96H18Z" fill="#6b3d1c" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M21 50V96M107 50V96" stroke="#c98d55" stroke-width="8"/><path d="M27 50V92M101 50V92" stroke="{O}" stroke-width="4"/>
<path d="M40 93C34 82 40 72 47 72C54 72 60 82 54 93Z" fill="#6cbf4b" stroke="{O}" stroke-width="4.500"/>
<path d="M47 72V66" stroke="{O}" stroke-width="4.500" stroke-linecap="round"/>
<path d="M70 68H80V76C90 80 92 93 86 95H64C58 93 60 80 70 76Z" fill="#63d6f5" stroke="{O}" stroke-width="4.500" stroke-linejoin="round"/>
<path d="M66 86Q75 82 84 86Q86 93 83 93H67Q64 93 66 86Z" fill="#d9513f"/><path d="M69 67H81" stroke="{O}" stroke-width="7" stroke-linecap="round"/>
<path d="M10 91H118V118Q118 122 114 122H14Q10 122 10 118Z" fill="url(#w)" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M14 95.500H114" stroke="#e0ac74" stroke-width="4"/><path d="M46 99V119M82 99V119" stroke="#5f3617" stroke-width="4"/>
{s}<path d="{outline}" fill="none" stroke="{O}" stroke-width="6.500" stroke-linejoin="round"/>
<path d="M24 19L17 42" stroke="#ffb3a6" stroke-width="5" stroke-linecap="round"/>
<path d="M58 19L55.500 46" stroke="#ffb3a6" stroke-width="4" stroke-linecap="round" opacity=".8"/>''', lin('w', '#b27542', '#8a5428'))
stall()

# employees: a craftsman in a cap, hammer in front
keep('tab-employees', 128, 128, f'''
<path d="M14 122C14 98 30 88 56 88C82 88 98 98 98 122Z" fill="url(#s)" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M38 90L42 120H72L76 90Q57 98 38 90Z" fill="#a76b3a" stroke="{O}" stroke-width="4.500" stroke-linejoin="round"/>
<path d="M18 54C18 30 34 18 57 18C80 18 96 30 96 54C96 82 80 94 57 94C34 94 18 82 18 54Z" fill="#7a3d1d" stroke="{O}" stroke-width="6"/>
<path d="M24 60C24 44 36 40 57 40C78 40 90 44 90 60C90 80 76 89 57 89C38 89 24 80 24 60Z" fill="#f6c9a0" stroke="{O}" stroke-width="4"/>
<path d="M14 46C12 22 32 8 58 8C84 8 102 22 100 46C100 52 94 52 90 50C70 42 44 42 24 50C20 52 14 52 14 46Z" fill="url(#c)" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M16 50C12 42 18 38 26 36C46 31 70 31 90 36C98 38 102 43 98 50C70 41 44 41 16 50Z" fill="#2a5f9e" stroke="{O}" stroke-width="5" stroke-linejoin="round"/>
<path d="M24 28C29 20 39 16 50 15.500M61 15.500h.1" fill="none" stroke="#cfeeff" stroke-width="5.500" stroke-linecap="round"/>
<ellipse cx="43" cy="63" rx="5" ry="7.500" fill="{O}"/><ellipse cx="71" cy="63" rx="5" ry="7.500" fill="{O}"/>
<circle cx="45" cy="60" r="2.300" fill="#fff"/><circle cx="73" cy="60" r="2.300" fill="#fff"/>
<ellipse cx="33" cy="73" rx="6" ry="3.600" fill="#f08f73" opacity=".7"/><ellipse cx="81" cy="73" rx="6" ry="3.600" fill="#f08f73" opacity=".7"/>
<path d="M49 75Q57 83 65 75" fill="none" stroke="{O}" stroke-width="4" stroke-linecap="round"/>
<g transform="translate(-4 -1) rotate(24 98 96)"><rect x="91.500" y="80" width="13" height="44" rx="5" fill="#c98d55" stroke="{O}" stroke-width="5.500"/>
<rect x="77" y="62" width="42" height="27" rx="7" fill="url(#i)" stroke="{O}" stroke-width="6"/>
<path d="M84 69H106" stroke="#fff" stroke-width="4.500" stroke-linecap="round"/></g>''',
     grad('s', '#f0705c', '#b93a33') + grad('c', '#6fb7ee', '#2f6fb8') + grad('i', '#cfd4da', '#848c97'))

# town: the keep between two roofs
keep('tab-town', 128, 128, f'''
<path d="M64 26V6" stroke="{O}" stroke-width="6" stroke-linecap="round"/>
<path d="M65 6L92 13L65 22Z" fill="#ffd66b" stroke="{O}" stroke-width="4.500" stroke-linejoin="round"/>
<path d="M42 116V56H86V116Z" fill="url(#s)" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M64 22L98 56Q100 62 92 62H36Q28 62 30 56Z" fill="url(#r)" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M60 32L40 53" stroke="#ffb3c0" stroke-width="5.500" stroke-linecap="round"/>
<path d="M57 84V76Q57 70 64 70T71 76V84Z" fill="#ffd66b" stroke="{O}" stroke-width="4.500"/>
<path d="M14 118V92H46V118ZM82 118V92H114V118Z" fill="#f6d39d" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M30 68L54 92Q55 97 49 97H11Q5 97 6 92Z" fill="#4a97dd" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M27 77L16 89" stroke="#cfeeff" stroke-width="5" stroke-linecap="round"/>
<path d="M98 68L122 92Q123 97 117 97H79Q73 97 74 92Z" fill="#58aa39" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M95 77L84 89" stroke="#d8ffba" stroke-width="5" stroke-linecap="round"/>
<path d="M25 117V107Q25 103 30 103T35 107V117ZM93 117V107Q93 103 98 103T103 107V117Z" fill="#6b3d1c"/>
<path d="M55 117V104Q55 95 64 95T73 104V117Z" fill="#6b3d1c" stroke="{O}" stroke-width="4.500"/>
<path d="M8 119H120" stroke="{O}" stroke-width="8" stroke-linecap="round"/>''', lin('s', '#cfc9c0', '#918a83', x2=1, y2=0) + grad('r', '#e2617a', '#a32d4f'))

# quests: a treasure map
keep('tab-quests', 128, 128, f'''
<path d="M26 24H104V104H26Z" fill="url(#p)" stroke="{O}" stroke-width="6" stroke-linejoin="round"/>
<path d="M94 28V100" stroke="#dfc08a" stroke-width="9"/>
<path d="M39 89C44 74 56 92 66 78C70 72 66 68 70 64" fill="none" stroke="#a76b3a" stroke-width="6" stroke-linecap="round" stroke-dasharray="1 11.500"/>
<path d="M73 43L90 60M90 43L73 60" stroke="{O}" stroke-width="15" stroke-linecap="round"/>
<path d="M73 43L90 60M90 43L73 60" stroke="#d9513f" stroke-width="8" stroke-linecap="round"/>
<path d="M36 60L46 42L56 60Z" fill="#8fca5c" stroke="{O}" stroke-width="4" stroke-linejoin="round"/>
<rect x="12" y="8" width="104" height="21" rx="10.500" fill="url(#q)" stroke="{O}" stroke-width="6"/>
<path d="M24 14.500H88" stroke="#fffaea" stroke-width="5" stroke-linecap="round"/>
<path d="M104 12Q97 18.500 104 25" fill="none" stroke="#a9793f" stroke-width="4" stroke-linecap="round"/>
<rect x="12" y="99" width="104" height="21" rx="10.500" fill="url(#q)" stroke="{O}" stroke-width="6"/>
<path d="M24 105.500H88" stroke="#fffaea" stroke-width="5" stroke-linecap="round"/>
<path d="M104 103Q97 109.500 104 116" fill="none" stroke="#a9793f" stroke-width="4" stroke-linecap="round"/>''', grad('p', '#fbeccb', '#edd09a') + lin('q', '#f7e0b0', '#cfa468'))

# social: two speech balloons
keep('tab-social', 128, 128, f'''
<path d="M30 10H76Q98 10 98 32V46Q98 66 76 66H44L26 82V65Q8 62 8 46V32Q8 10 30 10Z" fill="url(#b)" stroke="{O}" stroke-width="6.500" stroke-linejoin="round"/>
<path d="M16.500 44V34Q16.500 18.500 32 18.500H62M73 18.600h.1" fill="none" stroke="#cfeeff" stroke-width="5.500" stroke-linecap="round"/>
<path d="M30 38h.1M48 38h.1" stroke="#fff5dc" stroke-width="12" stroke-linecap="round"/>
<path d="M58 42H100Q121 42 121 63V78Q121 96 106 99V118L86 101H58Q37 101 37 80V63Q37 42 58 42Z" fill="url(#p)" stroke="{O}" stroke-width="6.500" stroke-linejoin="round"/>
<path d="M45.500 76V65Q45.500 50.500 60 50.500H90" fill="none" stroke="#fffdf4" stroke-width="5.500" stroke-linecap="round"/>
<path d="M79 92C66 83 61 76 61 69C61 62 66 59 70.500 59C75 59 78 62 79 65C80 62 83 59 87.500 59C92 59 97 62 97 69C97 76 92 83 79 92Z" fill="#e2574a" stroke="{O}" stroke-width="4.500" stroke-linejoin="round"/>
<path d="M67.500 70Q67.500 66 71 65.500" fill="none" stroke="#ffd0c6" stroke-width="3.500" stroke-linecap="round"/>''', grad('b', '#6fb7ee', '#3a80c8') + grad('p', '#fff5dc', '#edd09a'))
