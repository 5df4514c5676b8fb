"""Days 31 to 40: a marsh under trees so old that their crowns close above it."""
import random

import sights as s
from shapes import at, disc, fill, line
from sights import darker, glow, oval
from skyline import LEFT, RIGHT, gleams, hill, lappets, slope
from ways import flight, hover, sail

CANOPY = "#4f7a66"  # the sky goes on in it above the screen, which the menu shows
WATER = ("#b5d3bd", "#9cc3ad", "#86b29c")


def trunk(x, width, foot, bottom, bark, shade, top=-20):
    """It widens into its roots."""
    w, f = width / 2, foot / 2
    yield fill(f"M{x - w} {top}C{x - w * 0.8:.0f} {bottom * 0.55:.0f} {x - w * 0.9:.0f} {bottom - 90} {x - f} {bottom}H{x + f}C{x + w * 0.9:.0f} {bottom - 90} {x + w * 0.8:.0f} {bottom * 0.55:.0f} {x + w} {top}z", bark)
    yield fill(f"M{x + w * 0.2:.0f} {top}C{x + w * 0.1:.0f} {bottom * 0.55:.0f} {x + w * 0.15:.0f} {bottom - 90} {x + f * 0.3:.0f} {bottom}H{x + f}C{x + w * 0.9:.0f} {bottom - 90} {x + w * 0.8:.0f} {bottom * 0.55:.0f} {x + w} {top}z", shade)


def creepers(places, color, width=4):
    """Hanging plants between two places: x, y, x, y."""
    for x, y, to, end in places:
        yield line(f"M{x} {y}Q{(x + to) / 2:.0f} {max(y, end) + abs(to - x) * 0.42:.0f} {to} {end}", color, width)


def tendrils(places, color):
    for x, y, length in places:
        yield line(f"M{x} {y}q{random.randint(-8, 8)} {length // 2} 0 {length}", color, 4) + "".join(
            fill(f"M{x} {y + d}q{side * 12} -2 {side * 16} 8q{-side * 10} 4 {-side * 16} -8z", color) for d, side in zip(range(14, length, 15), (1, -1) * 9))


def old_trees():
    """They stand partly in the water, and so in two rows."""
    for x, width, foot in ((-160, 250, 560), (1640, 260, 620)):
        yield from trunk(x, width, foot, 800, "#56806c", "#49705f")
        yield line(f"M{x - 60} 120q-16 200-10 360M{x - 16} 260q-10 160 2 300M{x + 40} 60q-8 180 4 300M{x + 70} 420q-4 120 20 210", "#426655", 8)
    yield fill("M1560 330Q1520 322 1500 282T1440 236Q1486 238 1520 270T1572 296z", "#56806c") + fill("M-60 420Q-20 408 4 366T70 330Q20 324-16 356T-70 380z", "#56806c")
    # An owl at home, a lantern, and shelves of fungus.
    yield s.oval(1596, 470, 34, 44, "#2f4f45") + at(1596, 486, 1, s.oval(0, -8, 22, 27, "#8a7f66") + fill("M-22-26l4-14 10 8h16l10-8 4 14z", "#8a7f66") + disc(-9, -16, 8.5, "#fff0a8") + disc(9, -16, 8.5, "#fff0a8") +
                                                     disc(-8, -16, 3.5, "#2f4f45") + disc(8, -16, 3.5, "#2f4f45") + fill("M-3-10h6l-3 6z", "#e0a84a") + s.oval(0, 6, 12, 12, "#a59a7c"))
    yield from (at(x, y, size, fill("M-30 0q4-16 30-16t30 16z", "#c9a878") + fill("M-30 0h60l-4 5h-52z", "#a58860")) for x, y, size in ((1520, 560, 0.8), (1534, 596, 1), (1518, 632, 0.7), (-60, 540, 0.9), (-48, 580, 0.7)))


def behind():
    for x in (-240, -110, 30, 140, 262, 380, 590, 690, 852, 940, 1200, 1300, 1420, 1500, 1720, 1860):
        yield from trunk(x, random.randint(20, 36), random.randint(52, 80), 680, "#c3d6c0", "#b6ccb6")
    yield fill("M480-20H700L1180 720H800z", "#fffbe0", 0.3) + fill("M360-20H430L740 720H600z", "#fffbe0", 0.3) + fill("M780-20H830L1400 720H1310z", "#fffbe0", 0.22)
    yield lappets(214, 74, "#9dbda6") + fill(f"M{LEFT}-40H{RIGHT}V110H{LEFT}z", CANOPY)


def far():
    yield 0, 668
    for x, width, foot in ((510, 60, 150), (1082, 72, 170), (1330, 54, 130), (180, 56, 140)):
        yield from trunk(x, width, foot, 690, "#98b69f", "#88a993")
    yield line("M1110 340q60-14 84-70M486 380q-60-10-86-66", "#98b69f", 15)
    yield lappets(146, 92, "#79a088")
    yield from tendrils(((560, 170, 90), (742, 178, 60), (930, 170, 80), (1220, 176, 70), (390, 168, 64)), "#79a088")
    yield from creepers(((470, 150, 700, 160), (890, 160, 1090, 150), (1130, 158, 1310, 160), (250, 158, 440, 164)), "#79a088", 5)
    yield from old_trees()
    yield lappets(70, 104, CANOPY)
    yield from tendrils(((628, 104, 76), (1010, 104, 96), (1390, 110, 130), (1436, 100, 80), (120, 110, 90), (84, 100, 120), (820, 96, 46)), CANOPY)


def hut():
    """On stilts in the water, with a light in its window and a boat below."""
    wood, dark, straw = "#8ba48a", "#6a8572", "#a8a276"
    return (line("M-62 96V0M-22 100V0M24 100V0M66 96V0M-62 52L-22 10M66 52L24 10", dark, 7) + fill("M-86-6H104v13H-86z", dark) + line("M92-6v-26M100-30H70", dark, 5) +
            fill("M-56-6v-66H60v66z", wood) + fill("M14-6v-66h46v66z", darker(wood, 0.12)) + line("M-56-28h70M-56-50h70", darker(wood, 0.12), 3) +
            fill("M-84-64L-40-132H44L88-64q-12 8-24 0-12 8-24 0-12 8-24 0-12 8-24 0-12 8-24 0-12 8-24 0-12 8-24 0z", straw) + fill("M12-132h32L88-64q-12 8-24 0-10 6-20 0z", darker(straw, 0.12)) + line("M-44-132H48", darker(straw, 0.2), 7) +
            glow(-22, -38, 60, "#ffe98a") + fill("M-36-52h28v28h-28z", "#fff0a8") + line("M-22-52v28M-36-38h28", dark, 3) + fill("M24-6v-44h22v44z", dark) +
            line("M-78-6v-50h14", dark, 4) + glow(-64, -46, 26, "#ffe98a") + disc(-64, -46, 6, "#fff0a8"))


def lily(x, y, size=1.0, flower=False):
    return at(x, y, size, fill("M0 0L26-5A28 8 0 1 0 24 4z", "#6f9f80") + (fill("M-12-3q-2-10 4-12 2-8 8-8 6 0 8 8 6 2 4 12z", "#fbe4ee") + fill("M-4-5q4-8 8 0z", "#f6d76a") if flower else ""))


def middle():
    yield 470, 778
    shore = slope((-330, 664), (0, 650), (400, 660), (760, 652), (1100, 660), (1500, 650), (1930, 662))
    yield from (oval(x, 664, w, 12, "#8fae94") for x, w in ((510, 100), (1082, 116), (1330, 90), (180, 92)))
    yield hill(shore, WATER[0], rim="#d2e6d2")
    yield oval(700, 694, 240, 12, "#eef6e0", 0.6) + oval(770, 728, 150, 8, "#eef6e0", 0.5)
    yield gleams("#eef6e0", 0.8, (440, 684, 100), (960, 690, 120), (1180, 676, 90), (1290, 700, 120), (60, 690, 120), (-240, 690, 110), width=5)
    yield at(776, 610, 1, hut())
    yield fill("M700 712h180q-10 18-30 18H730q-20 0-30-18z", "#86a890", 0.5)
    yield at(920, 716, 0.9, fill("M-50-14H50Q40 6 24 6H-26Q-42 4-50-14z", "#5d7a68") + fill("M-50-14H50l-4 7H-46z", "#8ba48a") + line("M10-14L54-52", "#5d7a68", 4))
    yield hill(slope((-330, 724), (200, 716), (640, 726), (1100, 716), (1600, 726), (1930, 718)), WATER[1], rim="#b8d8c2")
    yield gleams("#e6f2dc", 0.7, (520, 740, 110), (1010, 736, 130), (1240, 742, 90), (260, 738, 90), width=5)


def rush(x, y, size, color="#4f7a60"):
    return at(x, y, size, line("M0 4Q0-50-6-92M8 4q2-40 14-74M-8 4q-2-30-16-56M14 4q6-20 24-34M-14 4q-6-16-22-24", color, 4) + line("M-6-84l-3-24M22-68l6-18M-24-50l-6-14", "#7a6048", 9))


def near():
    yield 646, 800
    yield from old_trees()
    yield hill(slope((-330, 756), (200, 764), (600, 772), (1100, 766), (1500, 758), (1930, 754)), WATER[2], rim="#a2c8b0")
    yield from (lily(*place) for place in ((470, 764, 1, True), (530, 776, 0.9), (690, 778, 1), (1010, 776, 1, True), (1196, 770, 1), (1250, 780, 0.8, True), (350, 774, 0.9)))
    yield fill("M-330 800V724q120-16 260 10t190 66zM1930 800V712q-160-10-320 20t-230 68z", "#486d5c")
    yield from (rush(x, 790, size) for x, size in ((420, 0.9), (448, 0.7), (600, 0.7), (626, 0.9), (1080, 0.8), (1110, 1), (1310, 1.1), (1340, 0.8), (200, 1.1), (100, 0.9), (1470, 1)))
    yield from (at(x, 788, size, s.toadstool("#b58a78")) for x, size in ((1420, 1), (1448, 0.7), (150, 0.9), (60, 0.8)))
    yield from (at(x, 790, 1, fill("".join(f"M0 6q{dx // 2} {-h} {dx} {-h + 14}q{-dx // 3} 4 {-dx + 4} {h - 14}z" for dx, h in ((-56, 44), (-30, 62), (0, 70), (32, 62), (58, 44))), "#5d8a68")) for x in (-250, -40, 1540, 1700, 1860))


LAND = dict(
    sky=(CANOPY, "#7fa498", "#cfe0c6", "#f2f5dc", "#dfead0"), horizon=700, sun=("#fffbe0", 760, 430), moon=(700, 300), cloud=("#dbe8d2", "#cbdcc6"),
    leaves=("#5c7f55", "#6f9160"), hills=("#5f8468", "#7b9f84", "#94b0a0"), turf=("#7b9a68", "#5f7f55", "#9db87c"), earth="#6a5a48", road="#b5ab84", petal="#b58ad0", trim="moss",
    air=dict(sprites=["Lights/Glow"], rate=2, startSize=[0.5, 0.9], tint="#e4ffb8", rises=True), lights=((754, 572, 5),),
    life={"Heron": (s.heron("#6f8c88"), flight(330)), "Punt": (s.punt("#55665a"), sail(1000, 1260, 712)), "Wisps": (s.wisps(), hover(430, 690, 700))})
