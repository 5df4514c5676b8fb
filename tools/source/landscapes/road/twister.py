"""Stormland: a white twister hangs from the clouds and carries off whatever isn't tied down."""
import math

from pen import Sight, Stand, Strip, along, fade, fence, hills, rim, rolling, turned
from shapes import at, disc, fill, line

CEILING = "#4a3d6e"
SKY = (90, 610, CEILING, (0.3, "#75659c"), (0.7, "#b79bb9"), (1, "#edc9c6"))
WINDOW, SNOW = "#ffe08a", "#eef0fa"


def half(y):
    """How wide the twister is at a height above its foot."""
    return 30 + 290 * (y / 480) ** 1.9 + 10 * math.sin(y / 60)


def middle_of(y):
    return 34 * math.sin(y / 120 + 0.6) - 20


def funnel():
    heights = [528 - 13.2 * i for i in range(41)]
    side = lambda sign: [(middle_of(y) + sign * half(y), -y) for y in heights]
    shapes = [fade("wind", -480, 0, "#8f80b6", (0.35, "#cfc5e4"), (0.75, "#f6f3fc"), (1, "#ffffff")), fill("M" + "L".join(f"{x:.0f} {y:.0f}" for x, y in side(-1) + side(1)[::-1]) + "z", "url(#wind)")]
    y, i = 512, 0
    while y > 30:  # bands of shade wind around it, each a sickle that is thickest on the right
        x, r, drop = middle_of(y), half(y), half(y) * 0.34 + 6
        thick = 10 + r * 0.13
        x2, r2 = middle_of(y - thick), half(y - thick)
        shapes.append(fill(f"M{x - r:.0f} {-y:.0f}Q{x:.0f} {-y + drop * 1.7:.0f} {x + r:.0f} {-y - r * 0.05:.0f}L{x2 + r2:.0f} {-y + thick:.0f}Q{x2 + r * 0.1:.0f} {-y + drop * 1.9 + thick * 0.9:.0f} {x - r:.0f} {-y:.0f}z", ("#9a8cc0", "#a799ca", "#b3a6d2")[i % 3], 0.85 if y > 200 else 0.65))
        y -= 22 + r * 0.16
        i += 1
    return shapes


def plume():
    """Snow whirls up at its foot."""
    puffs = ((-150, 6, 26), (-110, -8, 36), (-60, -22, 46), (0, -30, 52), (60, -24, 48), (114, -10, 38), (154, 6, 26))
    return [*(disc(x + 6, y + 8, r, "#c6bedd") for x, y, r in puffs), *(disc(x, y, r, "#f6f4fc") for x, y, r in puffs), *(disc(x - r * 0.2, y - r * 0.25, r * 0.6, "#ffffff") for x, y, r in puffs)]


def house(wall="#e9e0f0", shade="#bfb2d2", roof="#8a5f86"):
    return (fill("M-26 8v-34h52V8z", wall) + fill("M8-26h18V8H8z", shade) + fill("M-34-24l14-24h30v-10h9v10h1l14 24z", roof) + fill("M-36-24l3-7H33l3 7z", "#f6f4fc") + disc(-10, -10, 24, WINDOW, 0.25) + fill("M-18-18h14v14h-14z", WINDOW) + line("M-11-18v14M-18-11h14", shade, 2.5) + fill("M12 8v-20h9V8z", "#7d6a94"))


def fir(light, dark, snow="#e6e8f6"):
    """Bent by the wind from the left."""
    tiers = ((0, 0, 40), (6, -30, 34), (15, -58, 27), (28, -84, 18))
    shapes = line("M0 8Q2-20 10-40", "#5f5078", 8)
    for x, y, width in tiers:
        shapes += fill(f"M{x - width} {y}Q{x - width * 0.3:.0f} {y - 26} {x + 16} {y - 44}Q{x + width * 0.9:.0f} {y - 30} {x + width * 1.3:.0f} {y + 4}Q{x + width * 0.7:.0f} {y - 6} {x + width * 0.5:.0f} {y + 4}Q{x + width * 0.1:.0f} {y - 6}-{0} {y + 4}Q{x - width * 0.5:.0f} {y - 6} {x - width} {y}z".replace("--", "-"), light)
        shapes += fill(f"M{x + 16} {y - 44}Q{x + width * 0.9:.0f} {y - 30} {x + width * 1.3:.0f} {y + 4}Q{x + width * 0.7:.0f} {y - 6} {x + width * 0.5:.0f} {y + 4}Q{x + 18} {y - 20} {x + 16} {y - 44}z", dark)
        shapes += line(f"M{x - width * 0.7:.0f} {y - 8}Q{x - width * 0.2:.0f} {y - 26} {x + 12} {y - 38}", snow, 5)
    return shapes


def cow():
    return fill("M-30-8q0-20 20-20h26q14 0 16 14l14-4 4 12-14 8-6-2-2 12H-22q-8-6-8-20z", "#f3f0f8") + fill("M-14-28h18q2 12-8 14t-10-14zM12-12q10-4 12 6-8 6-12-6z", "#5f5078") + line("M-20 10l-8 14M-8 12l4 14M14 12l10 12M22 8l14 8M-30-12q-12-4-14-16", "#d9d2e6", 5) + line("M34-16l2-10M42-16l6-8", "#5f5078", 3) + disc(40, -8, 2, "#2f2840")


def wagon():
    wheel = lambda x: f'<circle cx="{x}" cy="2" r="12" fill="none" stroke="#7d6a94" stroke-width="5"/>' + line(f"M{x}-10V14M{x - 12} 2h24", "#7d6a94", 3)
    return fill("M-34-8H34l8-22H-40z", "#a98aa0") + line("M-38-22H40", "#8a6f8c", 4) + wheel(-20) + wheel(22) + line("M36-12l26-10", "#7d6a94", 4)


def loot():
    """What flies around it."""
    return [at(-250, -250, 1.2, turned(-24, house())), at(212, -210, 0.9, turned(30, fir("#7183ad", "#5f7099"))), at(-170, -118, 0.7, turned(58, fir("#7183ad", "#5f7099"))), at(190, -84, 1, turned(-16, cow())), at(-290, -110, 0.9, turned(24, wagon())),
            at(300, -330, 0.8, turned(18, house("#e9e0f0", "#bfb2d2", "#6f7aa8"))), *(at(x, y, 1, turned(turn, fill("M-14-3h28v6h-28z", "#8a6f8c"))) for x, y, turn in ((-130, -190, 30), (130, -150, -50), (-210, -320, 70), (250, -130, 10), (-90, -70, -20), (270, -260, 60))),
            line("M-330-190q60 40 130 30M200-290q70-10 110-50M-230-60q60 30 110 16M120-40q60 4 110-20", "#ffffff", 5).replace("/>", ' opacity=".5"/>')]


def scallops(level, reach, color, shift):
    """The clouds' lower edge."""
    widths = (172, 138, 196, 150, 180, 134, 166, 204, 148, 178, 160, 190, 154)  # together a piece
    x, path = -shift, f"M{-shift - 200} -10V{level}H{-shift}"
    for i in range(16):
        width = widths[i % 13]
        path += f"q{width // 2} {reach + i % 13 * 5 % 17} {width} 0"
        x += width
    return fill(path + f"V-10z", color)


def church():
    return (fill("M-50 8v-40h62V8zM12 8v-84h28V8z", "#d9cfe6") + fill("M28 8v-84h12V8zM-4-32h16V8H-4z", "#ab9cc6") + fill("M-58-30l16-26h54v26zM8-74l18-56 18 56z", "#7d5a84") + fill("M-58-30l4-7H12v7zM8-74l3-8h30l3 8z", "#f6f4fc") + line("M-36-14v12M-20-14v12M24-58v12", WINDOW, 6) + line("M26-130v-16M20-140h12", "#7d5a84", 3))


def mill():
    sail = line("M0 0V-62", "#7d6a94", 4) + fill("M2-16h14l2-44H2z", "#e9e0f0")
    return fill("M-22 8l8-72h28l8 72z", "#cbbfdc") + fill("M4-64h10l8 72H8z", "#a596c2") + fill("M-20-62Q0-98 20-62z", "#7d5a84") + fill("M-6-44h9v12h-9z", WINDOW) + at(0, -66, 1, turned(40, *(turned(turn, sail) for turn in (0, 90, 180, 270)))) + disc(0, -66, 5, "#5f5078")


low, far, middle, near = rolling(572, (2, 14, 0.1), (3, 8, 0.6)), rolling(598, (2, 8, 0.4), (5, 4, 0.1)), rolling(624, (2, 8, 0.7), (5, 4, 0.2)), rolling(655, (2, 7, 0.2), (5, 5, 0.5))
TWISTER = Sight("Twister", (446, 546, 350, 40), [*funnel(), *plume(), *loot()])
TREE = ("#7586b0", "#63739d")

ROWS = {
    "Clouds": [Strip("HighClouds", 90, 262, [scallops(176, 74, "#6a5a90", 90)]), Stand(TWISTER, 1640, 606), Strip("Clouds", 60, 200, [scallops(112, 80, CEILING, 0)])],
    "Mountains": [Strip("Mountains", 440, 690, [*along(low, (420, 0.8, church()), (500, 0.6, house()), (350, 0.55, house()), (1520, 0.8, mill())), fade("drift", 556, 660, "#bdb3d6", "#d8cfe4"), hills(low, 700, "url(#drift)"), rim(low, "#e9e3f3", 4), *along(low, *((x, size, fir("#9c98c6", "#8b87b8")) for x, size in ((80, 0.4), (112, 0.5), (900, 0.5), (940, 0.38), (1240, 0.44), (1900, 0.5), (1940, 0.4))))])],
    "FarHills": [Strip("FarHills", 490, 690, [fade("drift", 586, 660, "#d6d1e9", "#c3bde0"), hills(far, 700, "url(#drift)"), rim(far, "#f3f1fb", 4), *along(far, *((x, size, fir("#8a93be", "#7781ae")) for x, size in ((60, 0.62), (108, 0.5), (560, 0.66), (880, 0.5), (1340, 0.66), (1390, 0.5), (1980, 0.62))), (700, 0.8, house()), (766, 0.66, house()), (1620, 0.75, house()))])],
    "MiddleHills": [Strip("MiddleHills", 470, 720, [fade("drift", 612, 700, "#e4e2f3", "#cdc9e6"), hills(middle, 730, "url(#drift)"), rim(middle, "#fbfaff", 4),
                                                    *along(middle, *((x, size, fir(*TREE)) for x, size in ((250, 0.95), (310, 0.7), (1130, 0.9), (1750, 1), (1820, 0.72))), (560, 1, house()), (1450, 0.95, house()), (1520, 0.6, fence("#8a7f9c", "#75698c")), (1600, 0.6, fence("#8a7f9c", "#75698c")))])],
    "NearWoods": [Strip("NearWoods", 520, 800, [*along(near, *((x, 0.9, line("M-10 6Q-4-20 18-30M0 6Q6-24 30-34M8 6Q12-12 30-16", "#8d8fb4", 5)) for x in (120, 480, 860, 1340, 1700, 2060)), (700, 0.8, fir("#64749f", "#54638d"))), hills(near, 810, SNOW), rim(near, "#ffffff", 5), *along(lambda x: near(x) + 26, *((x, 1, fill("M-70 0q70-22 140 0-70 10-140 0z", "#d0cfe8")) for x in (60, 420, 1000, 1480, 1900)))])]}


def signpost():
    return line("M0 16L10-86", "#7d5f55", 9) + fill("M-34-84l66 8 16 14-18 10-66-8z", "#a7816a") + fill("M-30-46l56 7-3 16-56-7-12-11z", "#8f6d5c") + fill("M-34-84l66 8 2-5-64-10z", "#ffffff")


LAND = dict(
    sky=SKY, heaven=[], rows=ROWS, air="Snowfall",
    road=("#b9b1b4", "#8a8190", "#dcd6da", "#a0979f"), turf=("#e6f1fa", "#bcd4ea", "#ffffff"), earth=("#75627a", "#635269", "#524459", "#43384b"), stone="#8f7f99", petal="#8fd4f5",
    roadside=(at(0, 14, 1.3, fir("#5d7196", "#4b5d80")), at(0, 12, 0.9, fir("#5d7196", "#4b5d80")), signpost(), fence("#9a7f74", "#7d6660")))
