"""Days 1 to 10: a windmill on a hill above the player's own villages."""
import random

import sights as s
from shapes import at, disc, fill, line
from sights import darker, faint, lighter
from skyline import bushes, contour, crest, hazed, hill, house, slope, spread, strip, wood
from ways import flight, rise

TREES, TRUNK = ("#5fa35c", "#6fb05e", "#579a5c"), "#8a7458"


def sails():
    """They turn about the origin, at (710, 257)."""
    wood_, sail = "#b98a6a", "#fffdf4"
    arms = "".join(f'<g transform="rotate({turn})">' + line("M0 0V-151", wood_, 6.5) + fill("M4-39h39v-108H4z", sail) + fill("M4-39h39v15H4z", darker(sail, 0.1)) +
                   line("M24-39v-108M4-66h39M4-93h39M4-120h39", darker(sail, 0.16), 2.7) + "</g>" for turn in (18, 108, 198, 288))
    return [arms, disc(0, 0, 11, wood_), disc(-2, -2, 4.5, lighter(wood_))]


def mill(wall, roof, wood_, window):
    """It stands on the origin, 190 high."""
    return (fill("M-38 8l14-152h48l14 152z", wall) + fill("M6-144h18l14 152H12z", darker(wall, 0.13)) + line("M-34-34h68M-29-88h58", darker(wall, 0.2), 4) +
            fill("M-30-142Q-26-184 0-190 26-184 30-142z", roof) + fill("M8-188q20 10 22 46H12z", darker(roof, 0.14)) +
            fill("M-10 8v-32q10-13 20 0V8z", darker(wood_, 0.3)) + fill("M-7-112v-14q7-8 14 0v14zM-7-62v-14q7-8 14 0v14z", window))


def church(wall, roof):
    return (fill("M-34 4v-34h68V4z", wall) + fill("M-40-28l10-22h56l14 22z", roof) + fill("M-52 4v-72h22V4z", lighter(wall, 0.2)) + fill("M-38-68h8V4h-8z", darker(wall, 0.1)) +
            fill("M-56-66l15-44 15 44z", roof) + line("M-41-110v-12m-5 5h10", darker(roof, 0.2), 3) + line("M-41-50v10M-12-18v8M6-18v8M22-18v8", "#8fa8b8", 5))


def sheep(x, y, size):
    return at(x, y, size, line("M-7 0v-7M7 0v-7", "#6d6a66", 3) + s.oval(0, -13, 14, 9, "#fffdf4") + s.oval(14, -16, 5, 6, "#6d6a66"))


FAR = slope((-330, 596), (-120, 566), (60, 594), (260, 562), (470, 596), (900, 604), (1160, 588), (1400, 560), (1640, 586), (1930, 556))
HILL = slope((-330, 668), (-60, 664), (120, 640), (330, 560), (520, 462), (640, 428), (720, 421), (830, 436), (1060, 522), (1280, 606), (1480, 650), (1930, 664))
MEADOW = slope((-330, 640), (-60, 618), (200, 640), (440, 676), (700, 692), (1000, 718), (1300, 716), (1600, 690), (1930, 668))
HEDGE = slope((-330, 728), (0, 724), (260, 738), (600, 752), (900, 748), (1250, 754), (1600, 738), (1930, 730))


def far():
    yield 446, 670
    yield from crest(((1130, 520, 150), (1270, 450, 190), (1430, 500, 170), (1640, 470, 200), (1830, 520, 170), (-250, 500, 170), (-60, 530, 130)), "#b9d9e6", "#9fc6dc", 620, "#f6fbfd")
    yield hill(FAR, "#a5d2cb", rim="#b9dfd2", bottom=706)
    yield strip(FAR, -300, -180, 14, 44, "#b9dcb4") + strip(FAR, 1330, 1450, 16, 46, "#bfdfb4") + strip(FAR, 1500, 1590, 12, 36, "#b2d8bc")
    yield from wood(FAR, spread(12, -320, 470) + spread(12, 1180, 1920), 0.24, (s.fir, s.fir, s.tree), TREES, TRUNK, "#a5d2cb", 0.66, 4)
    yield at(1560, FAR(1560) + 6, 0.62, hazed(church("#f4f0e0", "#c9836f"), "#a5d2cb", 0.4))
    yield from (at(x, FAR(x) + 8, 0.5, hazed(house("#f8f4e6", "#c9836f"), "#a5d2cb", 0.35)) for x in (1610, 1646, 1500))


def middle():
    yield 218, 760
    yield hill(HILL, "#a6d184", rim="#c0e09a")
    # The side that lies away from the sun.
    yield fill("M730 421Q960 470 1060 522T1280 606 1480 650 1930 664V800H1010Q1030 590 730 421z", "#92c278")
    for left, right, top, bottom, color in ((430, 506, 40, 96, "#cfe08c"), (520, 590, 54, 120, "#b8d97c"), (396, 470, 108, 150, "#e3dc8a"), (940, 1010, 34, 96, "#c2d880"),
                                            (1030, 1110, 30, 84, "#dcd784"), (1130, 1200, 26, 66, "#b0d07a")):
        yield strip(HILL, left, right, top, bottom, color)
        for i in range(1, 5):
            yield faint(0.5, contour(HILL, left + (right - left) * 0.02 - i * (bottom - top) * 0.08, right - 4, top + i * (bottom - top) / 5, darker(color, 0.14), 2.5))
    yield fill("M700 424Q690 484 780 540T862 640Q856 690 770 770H846Q916 700 918 640T830 528Q720 472 722 424z", "#f3e6b4")
    yield fill("M716 424Q716 470 826 530T912 640Q910 700 838 770H846Q916 700 918 640T830 528Q720 472 722 424z", "#dccb94")
    yield from (at(x, HILL(x) + y, 0.5, line("M0 6v-20", "#b99a6c", 5) + line("M0-8l30 8", "#b99a6c", 4)) for x, y in ((742, 30), (766, 44), (792, 58), (820, 68)))
    yield from wood(HILL, (560, 600, 826, 852, 876), 0.36, (s.tree, s.poplar), TREES, TRUNK, "#a6d184", 0.2)
    yield from wood(HILL, (330, 360, 392, 1180, 1212, 1250, 1290), 0.4, (s.tree,), TREES, TRUNK, "#a6d184", 0.16, 14)
    yield at(710, 428, 1.08, mill("#fdfaf0", "#d07a6a", "#b98a6a", "#8fa8b8"))
    yield from (sheep(x, y, size) for x, y, size in ((612, 470, 0.62), (640, 488, 0.7), (588, 500, 0.7), (900, 520, 0.7), (930, 500, 0.6)))
    yield hill(MEADOW, "#86bf78", rim="#9bcd86")
    yield strip(MEADOW, 1080, 1200, 10, 34, "#a3cf7c") + strip(MEADOW, 1480, 1600, 12, 46, "#b7d680") + strip(MEADOW, -240, -130, 14, 56, "#b7d680") + strip(MEADOW, -100, 10, 16, 52, "#a3cf7c")
    yield from wood(MEADOW, (448, 486, 520, 1330, 1372, 1420, -200, 1700, 1750), 0.5, (s.tree,), TREES, TRUNK, "#86bf78", 0.1, 10)
    yield from (at(x, MEADOW(x) + 8, size, house("#fffaf0", roof, door="#a87858")) for x, size, roof in ((566, 0.78, "#c9736a"), (612, 0.9, "#d08a6a"), (660, 0.74, "#c9736a"), (1010, 0.7, "#c9736a"), (1048, 0.82, "#d08a6a")))
    yield from (at(x, MEADOW(x) + 22, 0.5, s.hay()) for x in (1110, 1146, 1180))


def near():
    yield 574, 800
    yield from bushes(HEDGE, (440, 540, 760, 980, 1130), "#5d9c62")
    yield hill(HEDGE, "#64a866", rim="#7abb74")
    yield from wood(HEDGE, (-250, -168, 18, 82, 152, 1450, 1540, 1640, 1800), 0.86, (s.fir,), ("#4e9560", "#468a5a"), TRUNK, sink=40)
    yield from (at(x, HEDGE(x) + random.randint(14, 26), 1, "".join(disc(dx, dy, 3.4, color) for dx, dy in ((0, 0), (12, 5), (-11, 6)))) for x, color in zip(spread(26), ("#fff6dc", "#f6d76a", "#f3a9a0") * 9))
    yield at(650, 776, 0.8, line("M-60 0v-30M-20 0v-30M20 0v-30M60 0v-30M-72-22H72M-72-10H72", "#c9a878", 6))


LAND = dict(
    sky=("#3f9fd8", "#a9dcec", "#fdf0cf"), sun=("#fffbe4", 232, 318), cloud=("#ffffff", "#d9eef6"),
    life={"Geese": (s.birds("#5f88a8"), flight(140)), "Balloon": (s.balloon("#e0907c"), rise(1010, 1180, 620, 3))})
