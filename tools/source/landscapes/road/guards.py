"""Moonlit: stone guards stand along the road through a city that is no more. Some have woken."""
import math
import random

from pen import Sight, Stand, Strip, along, fade, hills, rim, rolling, streaks, turned
from shapes import at, disc, fill, line

SKY = (0, 600, "#141d47", (0.45, "#2a4280"), (0.8, "#5f7fbc"), (1, "#93abd8"))
BASE, LIT, DARK, DEEP = "#6479b4", "#a7bbe8", "#4b5e9a", "#3b4c85"
GLOW, FIRE = "#a8f0f0", "#ffcf7a"


def star_field():
    chance = random.Random(12)
    shapes = [turned(-24, *(f'<ellipse cx="0" cy="0" rx="{across}" ry="{down}" fill="#93a8e0" opacity="{opacity}"/>' for across, down, opacity in ((1500, 150, 0.09), (1380, 96, 0.1), (1200, 50, 0.12))))]
    for _ in range(150):
        along_, off = chance.uniform(-1150, 1150), chance.gauss(0, 46)
        turn = math.radians(-24)
        shapes.append(disc(along_ * math.cos(turn) - off * math.sin(turn), along_ * math.sin(turn) + off * math.cos(turn), chance.uniform(1.6, 3), "#e4ecff", 0.75))
    for _ in range(120):
        shapes.append(disc(chance.uniform(-1120, 1120), chance.uniform(-460, 230), chance.uniform(1.8, 3.4), chance.choice(("#fff6dc", "#dfe8ff")), chance.choice((0.5, 0.75, 1))))
    for x, y in ((-560, -260), (330, -330), (760, -80), (-160, -60)):
        shapes.append(fill(f"M{x} {y - 12}l3 9 9 3-9 3-3 9-3-9-9-3 9-3z", "#fffbe6"))
    return shapes


STARS = Sight("Stars", (1120, 470, 1120, 240), star_field(), soft=1120)
MOON = Sight("Moon", (150, 150, 150, 150), [disc(0, 0, 144, "#dfe6ff", 0.1), disc(0, 0, 100, "#dfe6ff", 0.14), fill("M8-62A62 62 0 1 0 62 30 50 50 0 1 1 8-62z", "#fbf5d8"), disc(-36, 6, 7, "#e6dfc0"), disc(-22, 34, 5, "#e6dfc0"), disc(-30, -24, 4, "#e6dfc0")], soft=300)


def pedestal():
    return [fill("M-132 12v-22h264v22zM-112-8v-26h224v26z", BASE), fill("M30 12v-22h102v22zM30-8v-26h82v26z", DARK), line("M-130-9H128M-110-33H108", LIT, 4), line("M-60-30v20M10-30v20M-90-6v16M-20-6v16M60-6v16", DEEP, 3)]


def legs():
    return [fill("M-76-26l6-26 14-14v-130h46v170zM76-26l-6-26-14-14v-130H10v170z", BASE), fill("M-62-196h14V-60l-20 16-4 18h-4l6-26 8-10zM10-196h12v170H10z", LIT), fill("M38-196h18v130l14 14 6 26H44l-4-30z", DARK), line("M-58-110h42M12-110h42M-58-96h42M12-96h42", DEEP, 4)]


def guard():
    runes = "".join(f"M0 {y}l5 6-5 6-5-6z" for y in (-150, -122, -94, -66))
    return [fade("cloak", -380, 0, DARK, (0.6, "#475a96"), (1, "#566ba6")), fill("M-96-366Q0-404 96-366l34 340q-30 12-62 0-32 14-68 0-36 14-68 0-32 12-62 0z", "url(#cloak)"), line("M-104-220q-4 110-14 190M104-220q4 110 14 190M-88-120l-4 90M88-120l4 90", DEEP, 6), *pedestal(), *legs(),
            fill("M-78-256H78L98-158 50-172 0-148-50-172-98-158z", BASE), fill("M-78-256h16l-12 88-24 10z", LIT), fill("M44-256h34l20 98-48-14z", DARK), line("M-40-250l-10 74M0-250v96M40-250l10 74", DEEP, 4),
            fill("M-82-376Q0-404 82-376L60-248H-60z", BASE), fill("M-60-382q-10 62 8 134h-8l-22-128z", LIT), fill("M44-388l38 12-22 128H30q20-70 14-140z", DARK), line("M-54-260H54M-48-246H48", DEEP, 6), line("M-44-356Q0-336 44-356M-44-330Q0-310 44-330", DEEP, 4), fill("M0-352l8 14 16 2-12 11 3 16-15-8-15 8 3-16-12-11 16-2z", LIT),
            fill("M-16-218h32V-36L0-14-16-36z", LIT), fill("M2-218h14V-36L2-16z", BASE), line(runes, GLOW, 3), fill("M-60-228H60v17H-60z", DEEP), line("M-58-226H50", BASE, 4), fill("M-10-272h20v48h-20z", DEEP), disc(0, -280, 15, LIT), disc(4, -277, 9, BASE),
            fill("M-128-334l42-14 10 72 62 26-8 32-98-26zM128-334l-42-14-10 72-62 26 8 32 98-26z", BASE), fill("M-128-334l16-6 6 80 82 26-4 12-92-24z", LIT), fill("M128-334l-16-6-6 74-86 34 2 14 98-26z", DARK), fill("M-30-262H30v30h-60z", BASE), line("M-12-260v26M4-260v26M18-260v26", DEEP, 3),
            disc(-100, -354, 44, BASE), disc(100, -354, 44, BASE), fill("M-100-398a44 44 0 0 0-40 62q4-42 52-60z", LIT), fill("M128-388a44 44 0 0 1-30 78q40-30 30-78z", DARK), line("M-134-330q34 16 68 0M66-330q34 16 68 0", DEEP, 5),
            fill("M-6-486q56-36 104 10-48-12-76 34z", DARK), line("M4-484q44-20 82 2", LIT, 4), fill("M-46-376v-56a46 50 0 0 1 92 0v56l-24 16h-44z", BASE), fill("M-46-376v-56a46 50 0 0 1 42-50q-32 24-28 114z", LIT), fill("M24-474a46 50 0 0 1 22 42v56l-24 16h-8q20-50 10-114z", DARK),
            fill("M-34-434h68v16H9v42H-9v-42h-25z", "#2c3a6c"), line("M-46-440Q0-452 46-440", DEEP, 4), line("M60-250l12 20-8 14M-70-120l10 14-6 12M36-470l-8 16 8 8", DEEP, 3)]


EYES = Sight("Eyes", (60, 40, 60, 30), ['<ellipse cx="0" cy="0" rx="46" ry="26" fill="#ffe08a" opacity="0.16"/><ellipse cx="0" cy="0" rx="36" ry="16" fill="#ffe08a" opacity="0.25"/>', fill("M-28-4h20v9h-20zM8-4h20v9H8z", "#fff0b0")])


def broken():
    """Only its legs stand; the head lies beside them."""
    return [*pedestal(), *legs(), fill("M-66-192l10-36 20 18 14-42 18 60zM6-192l6-28 20 12 20-32 12 48z", BASE), fill("M-66-192l10-36 8 8-4 28z", LIT),
            at(196, 6, 1.05, turned(-14, fill("M-66 4q-10-100 54-110 70 0 74 110z", BASE), fill("M-66 4q-10-100 54-110 8 0 14 3-50 16-42 107z", LIT), fill("M34-92q28 26 28 96H30q10-50 4-96z", DARK), fill("M-24-70h68v13H18v48H2v-48h-26z", "#2c3a6c"), fill("M-10-106q-50-34-92 10 44-8 70 22z", DARK))),
            fill("M262 12l10-26 30-8 22 20 4 14zM-190 12l8-20 26-4 20 24z", BASE), fill("M302-22l22 20 4 14h-30z", DARK), line("M150-170L96-4", LIT, 12), fill("M132-152l46 14-4 13-46-14z", DEEP)]


def brazier():
    return (disc(0, -74, 60, FIRE, 0.14) + disc(0, -74, 34, FIRE, 0.25) + line("M0 6V-44M-18 6L0-10 18 6", DEEP, 7) + fill("M-22-60h44q-4 20-22 20t-22-20z", DARK) + line("M-22-59h44", LIT, 4) +
            fill("M-15-60q-6-18 6-30 0 10 6 12 0-20 12-30 2 22 8 28 2 12-4 20z", "#ffb04a") + fill("M-6-60q-2-10 6-18 8 8 8 18z", "#fff0b0"))


def column(height, broken_=False):
    top = f"M-15-{height}l8-10 8 8 7-14 7 16" if broken_ else f"M-20-{height}h40"
    return (fill(f"{top}L14 0h-28L-15-{height}z", BASE) + fill(f"M4-{height}h10V0H4z", DARK) + fill(f"M-14-{height - 4}h6V0h-6z", LIT) + fill("M-22 8v-12h44V8z", BASE) + ("" if broken_ else fill(f"M-24-{height + 12}h48v12h-48z", BASE) + line(f"M-24-{height + 12}h46", LIT, 4)))


def arch_():
    return at(-60, 0, 1, column(96)) + at(60, 0, 1, column(96)) + fill("M-90-132H34l10 14-8 12H-90z", BASE) + fill("M-90-132H34l4 5H-90z", LIT) + fill("M70-128l24 2v20H60z", BASE)


def town():
    """What is left of the city, far off; a few still live there."""
    return (fill("M-150 8v-46h34v-34h30v34h20v-70l16-24 16 24v40h26v-92l20-30 20 30v92h22v-52h34v52h26v76z", "#3f5490") + fill("M18-152l20 30v130H18zM-42-132l16 24V8h-16z", "#364982") +
            "".join(fill(f"M{x} {y}h7v11h-7z", FIRE) for x, y in ((-104, -56), (-52, -86), (4, -104), (10, -60), (-20, -26), (66, -44), (84, -20), (-130, -24))))


def toadstools():
    one = lambda x, size, color: at(x, 4, size, disc(0, -24, 42, color, 0.2), fill("M-5 4l1-24h8l2 24z", "#c9d6ee"), fill("M-24-18Q-18-46 0-46T24-18z", color), disc(-8, -32, 4, "#ffffff"), disc(9, -28, 3, "#ffffff"))
    return one(-16, 0.8, "#7fe0dc") + one(14, 1.1, "#8ff0e0")


def grass(color):
    return line("M-14 4q-2-20-12-32M-4 4q0-26-4-44M6 4q2-22 12-36M14 4q4-12 14-18", color, 5)


low, far, middle, near = rolling(548, (2, 22, 0.1), (3, 12, 0.6)), rolling(598, (2, 8, 0.3), (5, 4, 0.1)), rolling(622, (3, 7, 0.2), (5, 4, 0.7)), rolling(654, (2, 6, 0.5), (5, 5, 0.1))
GUARD, BROKEN = Sight("Guard", (160, 520, 160, 14), guard()), Sight("Broken", (210, 262, 340, 14), broken())
TOWN = Sight("Town", (154, 194, 146, 12), [town()])
PLACES = [1210 + 434 * i for i in range(-2, 13)]
guards = []
for number, place in enumerate(PLACES):
    if number % 5 == 4:
        guards.append(Stand(BROKEN, place, 604, 0.92))
    else:
        guards.append(Stand(GUARD, place, 604, 0.92))
        if number % 5 in (1, 3):
            guards.append(Stand(EYES, place, 604 - 426 * 0.92, 0.92))

ROWS = {
    "Clouds": streaks((480, 330, 0.8, False, "#5470b0"), (1300, 380, 1, True, "#4a66a8"), (2050, 320, 0.8, False, "#5470b0"), (2700, 370, 1, True, "#4a66a8")),
    "Mountains": [Stand(TOWN, 905, 540), Stand(TOWN, 2060, 545, 0.8, True), Stand(TOWN, 3000, 540, 0.95),
                  Strip("Mountains", 505, 690, [fade("mist", 530, 660, "#435a98", "#6f88c0"), hills(low, 700, "url(#mist)"), rim(low, "#6f88c4", 4, 0.8)])],
    "FarHills": [*guards, Strip("FarHills", 570, 690, [fade("mist", 588, 660, "#5a70ac", "#4a5f9c"), hills(far, 700, "url(#mist)"), rim(far, "#8ba2d8", 4)])],
    "MiddleHills": [Strip("MiddleHills", 470, 720, [*along(middle, (200, 0.95, brazier()), (470, 0.9, column(90)), (560, 0.9, column(54, True)), (900, 0.8, arch_()), (1290, 0.95, brazier()), (1560, 0.9, column(70, True)), (1660, 0.9, column(110)), (1980, 0.75, column(40, True))),
                                                    fade("mist", 612, 700, "#465a94", "#3a4c84"), hills(middle, 730, "url(#mist)"), rim(middle, "#7389c2", 4)])],
    "NearWoods": [Strip("NearWoods", 560, 800, [*along(near, *((x, size, grass("#31427a")) for x, size in ((90, 1), (380, 0.8), (420, 1), (820, 0.9), (1240, 1), (1700, 0.9), (1750, 0.7), (2060, 1))), (620, 0.62, toadstools()), (1480, 0.7, toadstools())), hills(near, 810, "#31427a"), rim(near, "#566ba8", 4)])]}


def dead_tree():
    return line("M0 16Q-4-30 2-70M0-30Q-34-50-36-84M0-52Q26-60 32-96M2-70q-4-24 6-44M-36-84l-18-14M32-96l18-10M-20-48l-22-2", "#4a5578", 11) + line("M-4 12Q-8-30-2-70M-4-34Q-34-54-39-82", "#7686b0", 4)


def stele():
    return fill("M-26 16v-76q26-30 52 0v76z", "#8a96b8") + fill("M6-74q10 2 20 14v76H6z", "#68749a") + line("M-12-50h20M-12-36h22M-12-22h14", "#4f5b84", 5) + fill("M-34 18v-10h68v10z", "#7783a8")


LAND = dict(
    sky=SKY, heaven=[Stand(STARS, 800, 330), Stand(MOON, 630, 170)], rows=ROWS,
    road=("#b3a7a8", "#7d7280", "#cfc4c2", "#958a94"), turf=("#6f7fa6", "#5d6c92", "#93a2c6"), earth=("#5f5368", "#50465c", "#43394f", "#352d41"), stone="#857a90", petal="#f5d77a",
    roadside=(at(0, 0, 1.2, dead_tree()), at(0, 12, 1, toadstools()), at(0, 14, 1.1, brazier()), stele()))
