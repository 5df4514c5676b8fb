"""Days 71 to 80: a castle before the full moon, on a crag above a lake. The night's own darkness is laid over these colours."""
import random

import sights as s
from shapes import at, disc, fill, line
from sights import glow, lighter
from skyline import LEFT, RIGHT, crest, gleams, hill, slope, wood
from ways import fall, flight, sail

STONE, SHADE, ROOF, LAMP = "#565ca6", "#434a8e", "#2f3470", "#ffe08a"
WOODS = slope((-330, 716), (0, 730), (300, 752), (560, 776), (860, 782), (1160, 768), (1400, 742), (1930, 716))


def tower(x, top, width, foot, roof):
    w = width / 2
    return (fill(f"M{x - w} {foot}V{top}h{width}V{foot}z", STONE) + fill(f"M{x + w * 0.3:.0f} {foot}V{top}H{x + w}V{foot}z", SHADE) + fill(f"M{x - w - 5} {top}h{width + 10}v9H{x - w - 5}z", lighter(STONE, 0.12)) +
            fill(f"M{x - w - 6} {top}L{x} {top - roof}L{x + w + 6} {top}z", ROOF) + fill(f"M{x - w - 6} {top}L{x} {top - roof}L{x - w * 0.3:.0f} {top}z", lighter(ROOF, 0.14)))


def windows(*places):
    return line("".join(f"M{x} {y}v{h}" for x, y, h in places), LAMP, 7)


def far():
    yield 180, 704
    yield from crest(((-200, 470, 240), (10, 500, 210), (180, 440, 230), (400, 500, 190), (1130, 500, 190), (1340, 420, 250), (1540, 480, 200), (1700, 440, 230), (1880, 490, 190)), "#7a86cc", "#6470b8", 650, "#c8cef2")
    yield hill(slope((-330, 600), (0, 584), (300, 610), (500, 630), (1000, 634), (1240, 606), (1600, 580), (1930, 600)), "#5a66b0", bottom=716, rim="#7380c6")
    # The crag: its lit side faces the moon.
    yield fill("M430 706L500 616 548 600 590 528 636 508 664 456H856L886 504 940 524 972 594 1030 616 1110 706z", "#434a90")
    yield fill("M430 706L500 616 548 600 590 528 636 508 664 456h40l-20 60 10 60-40 60 10 70z", "#525aa4") + fill("M856 456L886 504 940 524 972 594 1030 616 1110 706H850L876 620 830 560 842 500z", "#343a7a")
    yield line("M620 560l30 30-10 50M760 500l-20 50 30 50M900 560l-20 40 24 40M560 640l30 30M980 640l-20 30", "#343a7a", 6)
    # The way up, with lamps.
    yield line("M742 700q-110-30-60-70t110-34 50-52-52-44", "#7f88cc", 9) + "".join(glow(x, y, 20, LAMP) + disc(x, y, 4, LAMP) for x, y in ((668, 646), (724, 606), (812, 580), (828, 540), (792, 506)))
    yield tower(668, 404, 34, 474, 64) + tower(862, 386, 42, 474, 74) + fill("M664 474v-58h14v10h14v-10h14v10h14v-10h14v10h60v-10h14v10h14v-10h14v10h14v-10h14v58z", STONE) + fill("M820 474v-48h34v48z", SHADE)
    yield tower(716, 352, 30, 440, 62) + tower(812, 368, 28, 446, 56) + tower(764, 316, 62, 446, 100) + tower(738, 300, 14, 330, 34) + tower(794, 306, 12, 330, 30)
    yield fill("M742 474v-28a22 22 0 0 1 44 0v28z", LAMP) + line("M757 474v-48M771 474v-48M742 450h44", "#8a6a6a", 3)
    yield windows((764, 348, 16), (750, 388, 12), (778, 388, 12), (668, 422, 12), (862, 410, 14), (862, 440, 10), (716, 374, 12), (812, 390, 12), (700, 442, 8), (824, 442, 8))
    yield line("M764 216v-30", ROOF, 4) + fill("M764 188l28 9-28 9z", "#a878b0")


def behind():
    for x, y, r, o in ((random.uniform(LEFT, RIGHT), random.uniform(0, 460), random.uniform(1.6, 3.4), random.uniform(0.5, 1)) for _ in range(110)):
        yield disc(x, y, r, "#fff6dc", o)


def cottage(x, y, size, roof=ROOF):
    return at(x, y, size, glow(-9, -11, 34, LAMP) + fill("M-20 2v-26h40V2z", "#7a80c0") + fill("M6-24h14V2H6z", "#6066a8") + fill("M-26-22l11-18h27l14 18z", roof) + fill("M-14-16h9v10h-9zM9-14h6v16H9z", LAMP) + fill("M-14-48h7v12h-7z", "#6066a8"))


def middle():
    yield 640, 788
    yield hill(slope((-330, 692), (300, 698), (1000, 696), (1930, 690)), "#5668b4", rim="#8c9ade")
    yield "".join(fill(f"M{x} {y}h{w}l-9 8H{x + 9}z", "#f4efd2", o) for x, y, w, o in ((674, 712, 180, 0.85), (630, 728, 268, 0.75), (690, 744, 150, 0.65), (650, 760, 226, 0.55)))
    yield gleams(LAMP, 0.7, (452, 714, 24), (500, 724, 20), (560, 716, 16), (960, 716, 26), (1030, 730, 30), (1100, 716, 18), (400, 732, 22)) + gleams("#a8b6f0", 0.6, (-200, 716, 120), (100, 726, 110), (1240, 720, 120), (1460, 730, 100), (1700, 718, 130))
    yield fill("M390 702q60-26 130-20t130 18zM900 702q60-22 140-16t150 16z", "#3d4488")
    yield cottage(440, 696, 0.8) + cottage(486, 692, 1, "#4a3f7c") + cottage(536, 694, 0.85) + cottage(590, 698, 0.95) + cottage(950, 698, 0.85, "#4a3f7c") + cottage(1000, 694, 1) + cottage(1052, 694, 0.85) + cottage(1104, 696, 0.95, "#4a3f7c")
    yield line("M620 704v22M634 704v22M648 704v22M612 706h46M916 704v22M902 704v22M888 704v22M880 706h44", "#343a7a", 5)


def near():
    yield 546, 800
    yield hill(WOODS, "#39427e", rim="#525ca0")
    yield from wood(WOODS, (-270, -180, -90, 30, 110, 170, 1400, 1480, 1560, 1660, 1770, 1870), 0.95, (s.fir,), ("#2f4a78", "#345484"), "#2f3470", sink=40)
    yield from (at(x, y, size, glow(0, -24, 44, "#8ff0e0") + s.toadstool("#6fe0d8")) for x, y, size in ((470, 790, 0.9), (500, 792, 0.6), (1210, 790, 0.9), (1350, 792, 0.7), (270, 790, 0.8), (-30, 790, 0.8), (1620, 792, 0.8)))
    yield at(640, 788, 0.9, s.lantern()) + at(1080, 788, 0.9, s.lantern())


def sun():
    """The moon, which at night stands there too."""
    return [disc(0, 0, 300, "#f6f0d0", 0.1), disc(0, 0, 244, "#f6f0d0", 0.13), disc(0, 0, 196, "#f4efd2"), *(disc(x, y, r, "#e2dabd") for x, y, r in ((-100, -64, 34), (-64, 40, 20), (116, -40, 26), (86, -124, 18), (-134, 20, 12), (-20, -130, 14), (130, 60, 16)))]


LAND = dict(
    sky=("#1c2456", "#3f4a8e", "#8484c4"), horizon=680, sun=("#f4efd2", 764, 300), cloud=("#6c72b6", "#565ca2"),
    leaves=("#39707f", "#3f6a8c"), hills=("#437880", "#548c98", "#6480b0"), turf=("#5a948a", "#467870", "#84bcac"), earth="#6a5c74", road="#b4b4c8", petal="#bfe6f5", trim="gems", air=None,
    moonlit=True, lights=((764, 300, 17), (520, 690, 8), (1020, 690, 8)),
    life={"Bats": (s.bats("#20244c"), flight(300)), "LanternBoat": (s.punt("#2f3860"), sail(660, 960, 738)), "FallingStar": (s.falling_star(), fall(150, 620, 40, 260))})
