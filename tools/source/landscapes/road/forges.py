"""Ashland: forges that never go out, and the smoke of them all."""
import random

from pen import Sight, Stand, Strip, along, fade, hills, rim, rolling, turned
from shapes import PIECE, at, disc, fill, line

SMOKE = "#45303e"
SKY = (120, 610, SMOKE, (0.25, "#7c3c44"), (0.62, "#d9693f"), (1, "#ffb75a"))
WALL, SHADE, EDGE, DEEP = "#6a4550", "#50333f", "#8d5d60", "#3a2633"
GLOW, HOT, WHITE = "#f07c34", "#ffb04a", "#ffe6a0"

def furnace(x, half, height):
    """A mouth full of fire."""
    mouth = lambda w, h: f"M{x - w} 8V-{h - w}a{w} {w} 0 0 1 {2 * w} 0V8z"
    return disc(x, -height * 0.45, half * 2.5, GLOW, 0.14) + disc(x, -height * 0.45, half * 1.8, GLOW, 0.2) + fill(mouth(half + 9, height + 9), SHADE) + fill(mouth(half, height), GLOW) + fill(mouth(round(half * 0.72), round(height * 0.8)), HOT) + fill(mouth(round(half * 0.4), round(height * 0.5)), WHITE)

def windows(*places):
    return "".join(disc(x + 8, y + 12, 22, HOT, 0.14) + fill(f"M{x} {y}h17v24h-17z", HOT) + line(f"M{x + 8.5} {y}v24", SHADE, 3) for x, y in places)

def hall():
    """Its roof has the teeth of a saw."""
    teeth = "M-230 8V-120" + "".join(f"L{-230 + 92 * i} -182V-120" for i in range(1, 6)) + "V8z"
    return [fade("wall", -190, 0, WALL, (1, "#8a5048")), fill(teeth, "url(#wall)"), fill("".join(f"M{-230 + 92 * i} -182V-120h-26z" for i in range(1, 6)), SHADE), fill("M-236-126H236v12H-236z", SHADE), line("".join(f"M{-226 + 92 * i} -122L{-232 + 92 * (i + 1)} -180" for i in range(5)), EDGE, 5),
            furnace(0, 46, 96), furnace(-150, 24, 54), furnace(150, 24, 54), windows((-106, -96), (-80, -96), (66, -96), (92, -96), (-206, -100), (190, -100)), line("M-230-20H-190M-110-20H-60M60-20H110M190-20H230", SHADE, 4)]

def chimney():
    return [fade("brick", -420, 0, "#5d3d4a", (1, "#85504a")), fill("M-52 8L-32-396H32L52 8z", "url(#brick)"), fill("M8-396H32L52 8H14z", SHADE), fill("M-42-418H42v26H-42z", WALL), fill("M10-418h32v26H10z", SHADE), fill("M-32-426H32v9H-32z", HOT),
            line("M-34-330H34M-38-236H38M-42-142H42M-47-48H47", DEEP, 8), line("M-30-388L-48-20", EDGE, 5), line("M-16-300h12M0-280h12M-20-200h12M-4-180h12M-22-100h12M6-84h12", DEEP, 4), line("M20-390V0", DEEP, 3)]

def smoke():
    chance = random.Random(3)
    puffs = []
    for i in range(13):
        x, y, r = 4 + 9.4 * i ** 1.6, -30 * i ** 0.8, 17 + 4.6 * i
        puffs += [(x, y, r), (x + chance.uniform(-0.7, 0.5) * r, y - chance.uniform(0.3, 0.75) * r, r * chance.uniform(0.5, 0.8)), (x + chance.uniform(-0.5, 0.7) * r, y + chance.uniform(0.3, 0.7) * r, r * chance.uniform(0.5, 0.75))]
    return [*(disc(x + 4, y + 9, r, "#c9b4b4") for x, y, r in puffs), *(disc(x, y, r, "#ffffff") for x, y, r in puffs)]

def crane():
    """It pours out what was melted."""
    braces = "".join(f"M-8 {y}L16 {y - 36}M16 {y}L-8 {y - 36}" for y in range(0, -252, -36))
    return [line("M-8 8V-262M16 8V-262", DEEP, 8), line(braces, DEEP, 4), line("M-132-262H116M4-300L-130-264M4-300L114-264M4-300V-262", DEEP, 8), fill("M76-262h40v34H76z", DEEP), line("M-112-260V-190", DEEP, 4), disc(-112, -160, 60, GLOW, 0.18), fill("M-146-194h68l-10 46h-48z", SHADE), fill("M-146-194h68l-2 9h-64z", HOT),
            line("M-146-190q-18 40-16 198", HOT, 13), line("M-147-186q-16 40-15 190", WHITE, 5), disc(-160, -2, 46, GLOW, 0.25), fill("M-206 8q8-18 30-16 14-12 30 0 24-2 30 16z", HOT), fill("M-8-262h34v-26H-8z", SHADE), fill("M0-280h12v12H0z", HOT)]

def blast():
    """A tower in which ore melts, with its pipes."""
    return [fade("iron", -330, 0, "#5d3d4a", (1, "#85504a")), line("M70-250Q150-260 150-170V8", SHADE, 26), line("M62-256Q142-268 142-170V8", EDGE, 5), fill("M-90 8L-78-70-100-130-62-262H62L100-130 78-70 90 8z", "url(#iron)"), fill("M20-262H62L100-130 78-70 90 8H44L50-70 66-130z", SHADE), fill("M-74-286H74v26H-74z", WALL), fill("M20-286h54v26H20z", SHADE),
            fill("M-40-330H40l14 44H-54z", WALL), fill("M8-330h32l14 44H16z", SHADE), fill("M-30-338H30v9H-30z", HOT), line("M-98-130H98M-78-72H78M-80-190H80", DEEP, 7), line("M-60-258L-96-130M-76-66L-86 4", EDGE, 5), furnace(0, 28, 52), windows((-44, -170), (-8, -170), (28, -170)), line("M-120 8V-220M-140 8V-220", DEEP, 4),
            line("".join(f"M-140 {y}h20" for y in range(-210, 0, 18)), DEEP, 3)]

def wheel():
    """The great cog that drives the hammers."""
    teeth = "".join(turned(turn, fill("M-13-112h26l-5-22H-8z", SHADE)) for turn in range(0, 360, 30))
    return (fill("M-150 8v-80h300v80z", WALL) + at(0, -86, 1, teeth, f'<circle cx="0" cy="0" r="100" fill="none" stroke="{SHADE}" stroke-width="26"/>', f'<circle cx="0" cy="0" r="106" fill="none" stroke="{EDGE}" stroke-width="4"/>', line("M-90 0H90M0-90V90M-64-64L64 64M64-64L-64 64", SHADE, 14), disc(0, 0, 26, WALL), disc(0, 0, 11, HOT)) +
            fill("M-156-60h312v68h-312z", WALL) + fill("M-160-68h320v12h-320z", SHADE) + windows((-126, -40), (-92, -40), (70, -40), (104, -40)) + furnace(0, 22, 42))

def slag(width, height):
    return fill(f"M{-width} 8Q{-width * 0.4:.0f}-{height * 0.5:.0f} 0-{height}Q{width * 0.5:.0f}-{height * 0.4:.0f} {width} 8z", "#7d4246") + fill(f"M0-{height}Q{width * 0.5:.0f}-{height * 0.4:.0f} {width} 8H{width * 0.3:.0f}Q{width * 0.2:.0f}-{height * 0.5:.0f} 0-{height}z", "#68363f") + line(f"M-4-{height - 10}q-10 {height // 3}-{width // 5} {height // 2}t-10 {height // 3}", GLOW, 4)

def stack(height):
    """A chimney so far off that it is only a shape."""
    return fill(f"M-13 8L-9-{height}H9L13 8z", "#8c4648") + fill(f"M-13-{height + 8}h26v10h-26z", "#8c4648") + line(f"M-8-{height + 9}H8", HOT, 4)

def truck(load=True):
    ore = fill("M-34-34q6-18 18-14 8-14 20-4 14-6 28 18z", "#8d5448") + disc(-8, -42, 7, HOT) + disc(12, -42, 5, GLOW) + disc(0, -40, 30, GLOW, 0.15) if load else ""
    return ore + fill("M-40-34h80l-10 30h-60z", SHADE) + line("M-40-34h80", EDGE, 5) + disc(-18, 0, 9, DEEP) + disc(18, 0, 9, DEEP) + disc(-18, 0, 3, EDGE) + disc(18, 0, 3, EDGE)

def smith():
    """At his anvil."""
    return line("M-4 6l4-22 8 22M0-16v-18M0-32l16-10 8-16", DEEP, 5) + disc(0, -42, 8, DEEP) + fill("M16-66l20 8-5 12-20-8z", EDGE) + fill("M30 6v-8h-8v-12h44v4q-12 8-14 8v8z", DEEP) + disc(40, -16, 22, HOT, 0.3) + fill("M30-18h20v4H30z", WHITE)

def billows(seed, level, low, high, color):
    """The lower edge of the smoke, heap by heap; it ends as it begins."""
    chance = random.Random(seed)
    places = [(i * PIECE / 20 + chance.uniform(-20, 20), level + chance.uniform(-16, 16), chance.uniform(low, high)) for i in range(20)]
    return "".join(disc(each, y, r, color) for x, y, r in places for each in (x - PIECE, x, x + PIECE) if -r < each < PIECE + r) + fill(f"M-9 0H{PIECE + 9}V{level}H-9z", color)

low, far, middle, near = rolling(580, (2, 8, 0.1), (3, 6, 0.6)), rolling(602, (2, 5, 0.4), (5, 3, 0.1)), rolling(624, (2, 5, 0.7), (5, 3, 0.2)), rolling(655, (2, 6, 0.2), (5, 4, 0.5))
HALL, CHIMNEY, CRANE, BLAST, WHEEL = (Sight(name, reach, shapes) for name, reach, shapes in (("Hall", (246, 196, 246, 10), hall()), ("Chimney", (62, 470, 62, 10), chimney()), ("Crane", (224, 312, 126, 10), crane()), ("Blast", (152, 345, 170, 10), blast()), ("Wheel", (166, 230, 166, 10), [wheel()])))
PLUME = Sight("Smoke", (40, 360, 680, 60), smoke(), soft=360)

def works(x):
    """A row of works, seen from the road one behind the other."""
    plume = lambda dx, top, scale, tint: Stand(PLUME, x + dx, top, scale, tint=tint)
    return [plume(250, 236, 0.62, "#5c414d"), plume(850, 190, 0.7, "#5c414d"), plume(1250, 260, 0.56, "#5c414d"), Stand(CHIMNEY, x + 250, 600, 0.86), Stand(CHIMNEY, x + 850, 604, 0.97), Stand(CHIMNEY, x + 972, 604, 0.72), Stand(CHIMNEY, x + 1250, 600, 0.8), Stand(BLAST, x + 1130, 606), Stand(WHEEL, x + 1560, 606),
            Stand(HALL, x + 420, 606), Stand(CRANE, x + 800, 606)]

ROWS = {
    "Clouds": [Strip("FarSmoke", 100, 300, [billows(4, 170, 60, 92, "#6b3f49")]), Strip("NearSmoke", 60, 220, [billows(9, 104, 62, 96, "#57394a"), billows(6, 70, 60, 84, SMOKE)])],
    "Mountains": [Strip("Mountains", 330, 690, [*along(low, *((x, 1, stack(height)) for x, height in ((90, 170), (130, 130), (520, 200), (610, 150), (1010, 180), (1050, 140), (1420, 210), (1490, 170), (1880, 150), (1930, 190))), (300, 1, slag(170, 96)), (800, 1, slag(130, 76)), (1250, 1, slag(190, 120)), (1700, 1, slag(150, 90)), (2060, 1, slag(110, 60))),
                                                fade("ash", 566, 660, "#a8544a", "#8a4848"), hills(low, 700, "url(#ash)")])],
    "FarHills": [*(stand for i in range(3) for stand in works(i * PIECE)), Strip("FarHills", 570, 690, [fade("ash", 590, 670, "#70464c", "#5a3a44"), hills(far, 700, "url(#ash)"), rim(far, "#a86450", 4)])],
    "MiddleHills": [Strip("MiddleHills", 540, 720, [fade("ash", 612, 700, "#563844", "#46303c"), hills(middle, 730, "url(#ash)"), line("M" + "L".join(f"{x} {middle(x) + 2:.0f}" for x in range(-35, PIECE + 70, 35)), EDGE, 4), line("".join(f"M{x} {middle(x) + 4:.0f}v9" for x in range(10, PIECE, 36)), DEEP, 7),
                                                    *along(lambda x: middle(x) - 11, *((x, 0.85, truck(load)) for x, load in ((300, True), (372, True), (444, False), (1280, True), (1352, True))), (900, 0.95, smith()), (1760, 0.95, smith()))])],
    "NearWoods": [Strip("NearWoods", 580, 800, [hills(near, 810, "#3d2a36"), rim(near, "#6e4750", 4),
                                                *along(near, *((x, size, fill("M-40 8l6-30 24-16 26 4 24 34v8z", "#4c3542") + fill("M16-34l24 34v8H4l14-20z", "#35242f")) for x, size in ((360, 0.9), (880, 0.7), (1380, 1), (1830, 0.8))))])]}

def snag():
    return line("M0 16V-74M0-30l-32-28v-32M0-56l28-28 4-34M-4-74l-10-44M-32-74l-20-8M30-96l20-6", "#4d3a40", 10) + line("M4 12V-40", "#33262c", 5) + disc(-14, -118, 14, HOT, 0.3) + disc(-14, -118, 4, HOT)

def embers():
    return disc(0, -16, 44, GLOW, 0.22) + fill("M-44 14Q-36-20-12-22 0-40 18-24 40-20 46 14z", "#54414a") + fill("M18-24Q40-20 46 14H20Q30-8 18-24z", "#3d2e38") + line("M-28 8l10-18 16 8 8-18M4 10l14-14", GLOW, 6) + line("M-28 8l10-18 16 8 8-18", WHITE, 2)

def rail():
    return line("M-52-32H52M-52-12H52", "#6f6266", 6) + line("M-38 14v-54M0 14v-54M38 14v-54", "#554a50", 9) + disc(-38, -42, 6, "#8a7a7c") + disc(0, -42, 6, "#8a7a7c") + disc(38, -42, 6, "#8a7a7c")

LAND = dict(
    sky=SKY, heaven=[], rows=ROWS,
    road=("#9a8a86", "#655654", "#b8a8a2", "#7d6e6a"), turf=("#5f4f52", "#4d4043", "#f08a3f"), earth=("#4f3f42", "#43353a", "#372b31", "#2c2228"), stone="#c05a38", petal="#ffb45a",
    roadside=(at(0, 0, 1, snag()), embers(), rail(), at(0, 8, 1, truck())))
