"""Days 61 to 70: an arch of red rock, as wide as the field, and pyramids that the sun goes down behind."""
import random

import sights as s
from shapes import at, fill, line
from sights import mix, oval
from skyline import gleams, hazed, hill, rocks, slope, spread
from ways import flight, roll, sail

ROCK, SHADE, LIGHT = "#cf8a62", "#b4704f", "#e6aa80"
DUNES = slope((-330, 596), (-120, 560), (90, 600), (330, 630), (620, 640), (960, 632), (1240, 600), (1460, 560), (1700, 592), (1930, 560))
SAND = slope((-330, 660), (-60, 640), (200, 668), (480, 704), (760, 716), (1060, 706), (1300, 676), (1560, 644), (1930, 664))
NEAR = slope((-330, 744), (0, 752), (400, 770), (700, 776), (1000, 768), (1400, 746), (1930, 742))


def pyramid(x, foot, height, stone, shade):
    half = height * 1.25
    courses = "".join(f"M{x - half * (1 - t):.0f} {foot - height * t:.0f}H{x + half * (1 - t) * 0.3:.0f}" for t in (0.14, 0.28, 0.42, 0.56, 0.7))
    return (fill(f"M{x} {foot - height}L{x + half:.0f} {foot}H{x - half:.0f}z", stone) + line(courses, mix(stone, shade, 0.3), 3) + fill(f"M{x} {foot - height}L{x + half:.0f} {foot}H{x + half * 0.3:.0f}z", shade) +
            fill(f"M{x} {foot - height}l{half * 0.18:.0f} {height * 0.18:.0f}-{half * 0.13:.0f}-{height * 0.02:.0f}-{half * 0.1:.0f} {height * 0.03:.0f}-{half * 0.13:.0f}-{height * 0.01:.0f}z", "#fff3c4"))


def far():
    """What is seen through the arch."""
    yield 468, 722
    yield from (fill(f"M{x} 640l18-{h} 20-16h{w}l24 20 16 {h - 4}z", "#eebd84") + fill(f"M{x + w + 10} {640 - h - 16}l28 20 16 {h - 4}H{x + w}z", "#e2a873") for x, h, w in ((-300, 120, 90), (-130, 80, 60), (1470, 100, 110), (1690, 140, 90), (1850, 90, 80)))
    yield pyramid(560, 640, 96, "#f2cc8c", "#dcae74") + pyramid(690, 640, 168, "#f4cf8e", "#d9a86e") + pyramid(868, 640, 122, "#f2cc8c", "#dcae74")
    yield hill(DUNES, "#eec688", bottom=720, rim="#f8dca4")
    yield from (fill(f"M{x} {DUNES(x):.0f}q60 30 40 90h180q-90-70-220-90z", "#dfb076", 0.6) for x in (-120, 1240, 1460))
    yield at(470, 650, 0.56, hazed(s.domes("#fbeac4"), "#f8dca4", 0.25))


def middle():
    yield 62, 782
    # The arch: the sun behind it lights its inner edge.
    yield fill("M246 780L262 640 246 560 290 470 286 390 340 300 352 246 420 196 470 140 560 118 640 74 760 84 860 66 980 92 1060 84 1150 150 1216 168 1262 262 1330 330 1346 430 1400 520 1404 620 1460 780H1130L1096 660 1100 570 1060 470 1046 400 980 340 930 280 830 262 770 240 660 256 590 300 530 340 508 420 476 500 494 600 470 780z", ROCK)
    yield fill("M980 92L1060 84 1150 150 1216 168 1262 262 1330 330 1346 430 1400 520 1404 620 1460 780H1270L1262 660 1210 560 1216 470 1150 380 1130 290 1050 230 1010 160z", SHADE)
    yield fill("M1130 780L1096 660 1100 570 1060 470 1046 400 980 340 930 280 830 262 770 240 660 256 590 300 530 340 508 420 476 500 494 600 470 780H520L536 610 520 508 546 430 566 362 616 322 676 286 768 274 826 292 910 308 956 364 1016 418 1028 480 1064 576 1062 664 1092 780z", LIGHT)
    yield fill("M246 560L290 470 286 390 340 300 352 246 420 196 470 140 560 118 640 74 700 78 650 130 560 170 520 230 440 260 400 340 346 400 350 480 306 560 318 640 306 780H246L262 640z", LIGHT, 0.6)
    yield line("M330 430h90M400 380h60M300 520h70M420 520h40M320 600h110M290 690h80M400 690h60M460 280h90M540 220h70M600 180h130M500 170h50M700 130h90M820 150h130M880 210h80M760 200h70M1000 270h80M1080 340h40M1010 180h30", "#ae6a4c", 9)
    yield line("M1130 210h70M1190 270h50M1170 340h90M1240 400h70M1190 430h40M1260 480h90M1240 560h70M1330 570h50M1290 640h90M1300 720h110M1130 440h60M1140 520h50M1150 610h70M1160 700h60", "#95583f", 9)
    yield line("M350 455h50M340 560h60M640 105h60M560 250h40M780 110h50M900 120h50M470 220h40", "#efc09a", 5)
    yield from (at(x, y, size, line("M0 0q-10 16-4 34M8 0q2 18 10 30M-8 2q-12 8-16 22", "#8a9c54", 5)) for x, y, size in ((700, 82, 0.9), (1020, 90, 0.8), (500, 134, 0.8)))
    yield from (at(x, y, size, fill("M-30 10l6-26 18-14 26 4 16 22-4 14z", ROCK) + fill("M14-26l22 18-4 18H8l10-18z", SHADE)) for x, y, size in ((1100, 756, 1.1), (520, 752, 0.9), (1150, 740, 0.8)))
    yield hill(SAND, "#e8b56c", rim="#f6d394")
    yield from (fill(f"M{x} {SAND(x) + 2:.0f}q80 20 60 120h190q-100-90-250-120z", "#d69c58", 0.55) for x in (-60, 1300, 1560))
    # The oasis.
    yield oval(770, 740, 176, 24, "#d3c070") + oval(770, 738, 150, 18, "#6fd0cc") + oval(752, 735, 118, 10, "#a6ece0") + gleams("#f4fffa", 0.9, (690, 734, 50), (790, 740, 60), (740, 745, 30))
    yield from (at(x, y, size, s.palm(leaf, "#a4754e")) for x, y, size, leaf in ((606, 746, 0.8, "#6fa262"), (640, 752, 0.6, "#5c9058"), (664, 746, 0.44, "#6fa262"), (902, 748, 0.72, "#6fa262"), (934, 754, 0.54, "#5c9058")))
    yield at(980, 744, 0.9, fill("M-44 4L0-40 44 4z", "#fbeac4") + fill("M0-40L44 4H14z", "#e2c490") + fill("M-10 4L0-22 10 4z", "#8a5a44") + line("M0-40v-12", "#a4754e", 4)) + at(1030, 748, 0.7, fill("M-44 4L0-40 44 4z", "#e6c8a8") + fill("M0-40L44 4H14z", "#cfa888") + fill("M-10 4L0-22 10 4z", "#8a5a44"))


def near():
    yield 648, 800
    yield from rocks(NEAR, (330, 460, 1190, 1260), "#c4854f", 0.7)
    yield hill(NEAR, "#cf9a58", rim="#e4b878")
    yield from (at(x, 786, size, s.cactus(leaf, "")) for x, size, leaf in ((-240, 1, "#87a055"), (-140, 0.7, "#7a944e"), (20, 0.9, "#87a055"), (110, 0.6, "#7a944e"), (1500, 1.1, "#87a055"), (1600, 0.7, "#7a944e"), (1780, 1, "#87a055")))
    yield at(1370, 786, 0.9, s.ribs()) + at(420, 786, 0.7, s.ribs()) + at(560, 788, 0.6, s.cactus("#87a055", ""))
    yield line("".join(f"M{x:.0f} {NEAR(x) + random.randint(12, 24):.0f}q22-8 {random.randint(44, 90)} 0" for x in spread(18)), "#b98448", 3)


LAND = dict(
    sky=("#e8a04c", "#f9d98c", "#fef3c8"), horizon=640, sun=("#fffdf0", 700, 440), cloud=("#fff6dc", "#f9dfa8"),
    leaves=("#7d9c50", "#6a9a58"), hills=("#d09a58", "#eec474", "#ecc284"), turf=("#e9c77c", "#cfa45c", "#f8e2a4"), earth="#b9794a", road="#f3dfae", petal="#c99a5a", trim="bones",
    air=dict(sprites=["Weather/Blown/Sand"], rate=3, startSize=[0.5, 0.9]),
    life={"Vultures": (s.birds("#9a6444"), flight(330, 3)), "Caravan": (s.caravan(), sail(500, 1060, 646, 3, 40)), "Tumbleweed": (s.tumbleweed(), roll(430, 980, 764))})
