"""Harvest: an oak that carries a village stands in the fields; leaves fall from it."""
import math
import random

from pen import Sight, Stand, Strip, along, fade, fence, hills, rim, rolling, streaks, turned
from shapes import at, disc, fill, line

SKY = (0, 600, "#e39f5e", (0.4, "#f6cd86"), (0.8, "#fdeebc"), (1, "#fff6d4"))
WINDOW, BARK = "#fff0a8", "#74493a"

sun = Sight("Sun", (440, 440, 440, 440), [disc(0, 0, 430, "#fffbe0", 0.28), disc(0, 0, 310, "#fffbe0", 0.36), disc(0, 0, 190, "#fffbe0", 0.6)], soft=300)


def tuft(x, y, r, color, turn=0.0, squeeze=0.86):
    """A heap of leaves: bows around its edge."""
    count = max(7, round(r / 7))
    corners = [(x + r * math.cos(turn + i * math.tau / count), y + r * squeeze * math.sin(turn + i * math.tau / count)) for i in range(count)]
    bow = math.tau * r / count * 0.56
    return fill(f"M{corners[0][0]:.0f} {corners[0][1]:.0f}" + "".join(f"A{bow:.0f} {bow:.0f} 0 0 1 {a:.0f} {b:.0f}" for a, b in corners[1:] + corners[:1]) + "z", color)


def foliage():
    """Each heap is lit from the upper left; those in front hang over those behind."""
    chance = random.Random(4)
    heaps = ((-16, -474, 92), (-140, -436, 88), (112, -440, 92), (-236, -372, 84), (-62, -388, 98), (74, -372, 100), (214, -378, 90), (-318, -296, 80), (-190, -294, 94), (-30, -296, 104), (140, -286, 102), (296, -302, 86),
             (-366, -222, 62), (-268, -212, 76), (-134, -206, 90), (40, -204, 94), (204, -206, 86), (336, -226, 72), (392, -206, 40))
    shapes = [tuft(x + 6, y + 14, r, "#b8773c", r) for x, y, r in heaps]
    for x, y, r in heaps:
        turn = chance.uniform(0, 1)
        base, light = chance.choice((("#d9984e", "#e6b064"), ("#d4924b", "#e3ab60"), ("#dca056", "#eab86c")))
        shapes += [tuft(x + 5, y + 9, r, "#c6863f", turn), tuft(x, y, r * 0.96, base, turn), tuft(x - r * 0.14, y - r * 0.17, r * 0.7, light, turn + 1), tuft(x - r * 0.3, y - r * 0.34, r * 0.36, "#f1c880", turn + 2)]
        for _ in range(6):
            angle, reach = chance.uniform(-0.4, 2.2), chance.uniform(0.5, 0.84) * r
            shapes.append(line(f"M{x + math.cos(angle) * reach - 7:.0f} {y + math.sin(angle) * reach * 0.86:.0f}q7 8 14 0", "#c4833f", 3.5))
    return shapes


def trunk():
    return [fill("M-150 14Q-84 0-62-60L-74-190-150-262-116-268-44-212-36-280H26L30-214 96-276 134-262 60-176 54-70Q76-4 146 14L72 6 40 14-20 6-70 14z", "#a5795a"),
            fill("M26-280L30-214 96-276 134-262 60-176 54-70Q76-4 146 14L72 6 40 14 10 8Q34-90 20-170z", "#8c6650"), line("M-40-200q12 60 0 130-6 40-40 70M-16-190q10 70 2 130M-58-200l-40-36M6-60q4 40 24 62", "#bd9273", 6),
            fill("M-34 8v-50q20-34 40 0V8z", "#5f3c30"), fill("M-28 8v-46q14-26 28 0V8z", "#b8603f"), disc(-6, -18, 3, "#f2c230"), disc(-14, -108, 26, WINDOW, 0.25), disc(-14, -108, 12, "#5f3c30"), disc(-14, -108, 9, WINDOW)]


def hut(roof, size=1):
    return at(0, 0, size, line("M-38 0l-14 34M40 0l12 34", BARK, 6), fill("M-56-4H58v9H-56z", BARK), fill("M-40-4v-40h80v40z", "#fbecc4"), fill("M14-44h26v40H14z", "#e3cd9c"), fill("M-54-40l34-44h40l34 44z", roof), fill("M20-84l34 44H26z", "#8f4a3c"),
              disc(-16, -24, 30, WINDOW, 0.4), fill("M-28-34h20v20h-20z", WINDOW), line("M-18-34v20M-28-24h20", "#c99a5c", 3), fill("M16-4v-26q8-8 16 0v26z", "#a06a48"))


def village():
    """What hangs in the oak: huts, a bridge between them, a ladder, lamps and a swing."""
    rungs = "".join(f"M-126 {y}h22" for y in range(-196, 0, 20))
    lamps = "".join(line(f"M{x} {y}v14", BARK, 2.5) + disc(x, y + 20, 15, WINDOW, 0.35) + disc(x, y + 20, 6, WINDOW) for x, y in ((-40, -236), (10, -226), (62, -230), (110, -244)))
    return [line("M-126-210V12M-104-210V12", BARK, 5), line(rungs, BARK, 4), line("M-90-244Q30-200 142-262", BARK, 5), line("M-90-270Q30-232 142-290", BARK, 3), line("".join(f"M{x} {-262 + abs(x - 30) * 0.1 + 26:.0f}v-26" for x in range(-60, 130, 26)), BARK, 3), lamps,
            at(-140, -240, 1, hut("#b8603f")), at(180, -262, 1, hut("#a8563c", 0.9)), at(20, -378, 1, hut("#c26a44", 0.72)), line("M258-180V-44M292-180V-44", BARK, 3), fill("M250-46h50v8h-50z", BARK),
            at(275, -48, 0.8, line("M-4-14l-8 12M4-14l10 10M0-18v-16M0-30l-16-12M0-30l16-12", "#5f3c30", 4) + disc(0, -42, 8, "#5f3c30"))]


def leaf(color):
    return fill("M-11 2q6-14 22-6Q8 10-11 2z", color) + line("M-11 2l18-5", "#a9652d", 1.5)


def falling():
    chance = random.Random(2)
    return [turned(0, at(chance.uniform(-380, 380), chance.uniform(-190, 0), chance.uniform(0.7, 1.2), turned(chance.randint(-60, 60), leaf(chance.choice(("#d9742c", "#e8a03c", "#c9582f")))))) for _ in range(16)]


def stook():
    return (fill("M-24 6Q-8-26-26-60L-10-52 0-66 10-52 26-60Q8-26 24 6z", "#f0cf74") + fill("M4-60L10-52 26-60Q8-26 24 6H4z", "#d6ab52") + line("M-14-28h28", "#a9742f", 5) + line("M-6-50l2 18M8-48l-3 16M-8-18l-4 20M8-18l5 20", "#c4913f", 2.5))


def poplar(light, dark):
    return line("M0 6V-20", BARK, 7) + fill("M0-150Q30-80 20-36 12-10 0-10-12-10-20-36-30-80 0-150z", light) + fill("M0-150Q30-80 20-36 12-10 0-10 12-70 0-150z", dark)


def barn():
    return (fill("M-52 8v-50l52-34 52 34V8z", "#b8604a") + fill("M20-62l32 20V8H20z", "#9a4c3c") + fill("M-62-40L0-84 62-40l-8 8L0-70-54-32z", "#f6e4bc") + fill("M-18 8v-36h32V8z", "#7d3f34") + line("M-18-28L14 8M14-28L-18 8", "#f6e4bc", 3) + disc(-2, -48, 8, "#f6e4bc"))


def windmill():
    sail = fill("M2 0l5-56h12L9 0z", "#fff6dc") + line("M0 0L7-56", "#a9742f", 3)
    return (fill("M-20 8l8-66h24l8 66z", "#f3dfb0") + fill("M4-58h8l8 66H8z", "#d9bd88") + fill("M-16-56q16-32 32 0z", "#b8603f") + fill("M-6 8v-20q6-8 12 0V8z", "#8f6044") +
            at(0, -58, 1, turned(28, *(turned(turn, sail) for turn in (0, 90, 180, 270)))) + disc(0, -58, 5, "#8f6044"))


def cart():
    wheel = lambda x: disc(x, -10, 14, BARK) + disc(x, -10, 9, "#c99a5c") + disc(x, -10, 3, BARK)
    return fill("M-50-34Q-48-84 0-88 50-82 52-34z", "#f0cf74") + fill("M10-87Q50-80 52-34H22Q32-66 10-87z", "#d6ab52") + fill("M-60-36H62l-8 20h-104z", "#a06a48") + wheel(-32) + wheel(36) + line("M60-28l34 14", BARK, 5)


def scarecrow():
    return (line("M0 8V-70M-38-58H38", BARK, 6) + fill("M-34-66H34l4 14-22 2 4 34H-20l4-34-22-2z", "#8a6f94") + fill("M4-66h30l4 14-22 2 4 34H4z", "#705a7c") + disc(0, -80, 15, "#f3d692") + fill("M-26-88h52v-5H14l-6-18H-8l-6 18h-12z", "#a06a48") +
            line("M-6-83v4M6-83v4M-6-73q6 5 12 0", "#5f3c30", 3) + at(36, -66, 0.5, fill("M-16 0q10-16 26-10l10 4-10 4Q2 10-16 0z", "#5f4a50")))


def pumpkins():
    one = lambda x, y, size: at(x, y, size, '<ellipse cx="0" cy="-16" rx="26" ry="19" fill="#d9682c"/><ellipse cx="-4" cy="-18" rx="14" ry="17" fill="#f0923c"/>', line("M1-34v32M-13-31q-8 14 0 28", "#d9682c", 2.5), line("M0-34q0-8 9-10", "#7d7a3a", 5))
    return one(-16, 14, 1.15) + one(20, 18, 0.85)


low, far, middle, near = rolling(566, (2, 12, 0.1), (3, 6, 0.4)), rolling(592, (2, 6, 0.6), (3, 5, 0.2)), rolling(616, (2, 7, 0.3), (3, 5, 0.8)), rolling(652, (2, 6, 0.1), (5, 4, 0.5))


def wheat(height, step, lean, color, width):
    return line("".join(f"M{x} {height(x) + 3:.0f}l-{lean} 60" for x in range(0, 2200, step)), color, width)


OAK, VILLAGE, LEAVES = Sight("Oak", (450, 585, 460, 16), trunk() + foliage()), Sight("Village", (215, 475, 310, 14), village()), Sight("Leaves", (400, 210, 400, 14), falling())

ROWS = {
    "Clouds": streaks((420, 190, 0.7, False, "#fff6e0"), (760, 110, 0.5, True, "#fff6e0"), (1180, 240, 0.8, False, "#fff3d4"), (1760, 150, 0.8, True, "#fff6e0"), (2300, 210, 0.6, False, "#fff3d4"), (2700, 120, 0.7, True, "#fff6e0")) + [Stand(each, 1570, 592) for each in (OAK, VILLAGE, LEAVES)],  # so far away that it is seen all the way
    "Mountains": [Strip("Mountains", 480, 680, [*along(low, *((x, 0.5, poplar("#dcb45c", "#c99c48")) for x in (180, 212, 244, 1060, 1092)), (620, 0.7, windmill())), fade("haze", 550, 650, "#efcd84", "#f7de9c"), hills(low, 690, "url(#haze)"), rim(low, "#fbeab4", 4, 0.8)])],
    "FarHills": [Strip("FarHills", 500, 690, [*along(far, (560, 0.75, barn())), fade("haze", 580, 650, "#f3d27c", "#e9bd60"), hills(far, 700, "url(#haze)"), wheat(far, 70, 36, "#dcae52", 4), rim(far, "#fbe6a0", 4),
                                              *along(far, *((x, size, stook()) for x, size in ((120, 0.6), (176, 0.7), (232, 0.6), (980, 0.7), (1040, 0.6), (1460, 0.65), (1516, 0.7), (1860, 0.6))), *((x, 0.5, poplar("#cf9440", "#b57d35")) for x in (650, 682, 714, 1700, 1734)))])],
    "MiddleHills": [Strip("MiddleHills", 520, 720, [*along(middle, (1240, 0.8, windmill()), (430, 0.85, cart())), fade("haze", 606, 690, "#ecba54", "#dfa444"), hills(middle, 730, "url(#haze)"), wheat(middle, 44, 26, "#cf9438", 4), rim(middle, "#f9dc8c", 4),
                                                    *along(middle, (860, 0.8, scarecrow()), *((x, size, stook()) for x, size in ((250, 0.85), (320, 0.95), (1010, 0.85), (1640, 0.95), (1716, 0.85), (2000, 0.9))))])],
    "NearWoods": [Strip("NearWoods", 560, 800, [*along(near, *((x, size, pumpkins()) for x, size in ((180, 0.6), (1180, 0.7), (1900, 0.6)))), hills(near, 810, "#c98c3c"), rim(near, "#e8b45c", 4),
                                                line("".join(f"M{x} {near(x) + 8:.0f}q-3-20-{4 + x % 9}-{30 + x % 17}m4 30q4-16 {6 + x % 7}-{24 + x % 13}" for x in range(20, 2150, 31)), "#c98c3c", 4)])]}

LAND = dict(
    sky=SKY, heaven=[Stand(sun, 1000, 330)], rows=ROWS,
    road=("#dcbb85", "#a98156", "#f0d8a6", "#c39a6b"), turf=("#b9a23f", "#a08a33", "#d9c460"), earth=("#94693f", "#7d583a", "#6a4a33", "#5b4130"), stone="#a07d58", petal="#d8553f",
    roadside=(at(0, 14, 1.15, poplar("#d98f38", "#b8702e")), pumpkins(), fence("#a7714a", "#8d5c3a"), at(0, 14, 1, stook())))
