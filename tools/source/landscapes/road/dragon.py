"""Badlands: the bones of dragons lie among red rocks. People have pitched their tents in them."""
import math

from pen import Sight, Stand, Strip, along, fade, hills, rim, rolling, streaks, turned
from shapes import at, disc, fill, line
from skyline import slope

SKY = (0, 610, "#53365f", (0.35, "#96486a"), (0.7, "#e07a5c"), (1, "#fdc07a"))
BONE, SHADE, DEEP, LIGHT, TOOTH = "#f3d0ae", "#d49e8a", "#a8707a", "#ffe6c4", "#fff2dc"
LAMP = "#ffd98a"

sun = Sight("Sun", (330, 330, 330, 330), [disc(0, 0, 320, "#ffd49a", 0.16), disc(0, 0, 226, "#ffd49a", 0.22), disc(0, 0, 140, "#ffe0a8")], soft=400)


def vertebra(x, y, turn, size):
    return at(x, y, size, turned(round(turn), fill("M-14-14L12-78 20-14z", BONE), fill("M6-14L12-78 20-14z", SHADE), fill("M-26-13q26-12 52 0l4 26q-30 14-60 0z", BONE), fill("M8 19l18-6-2-26q-8-4-14-5z", SHADE), line("M-22-12q20-9 36-6", LIGHT, 4)))


def rib(x, y, reach, width, lean, color, shade=None):
    """From the spine round to the ground."""
    outer, inner = f"C{x - reach} {y * 0.72:.0f} {x - reach} {y * 0.3:.0f} {x + lean} 12", f"C{x - reach + width} {y * 0.34:.0f} {x - reach + width * 1.5:.0f} {y * 0.7:.0f} {x + width} {y}"
    shapes = fill(f"M{x} {y}{outer}{inner}z", color)
    if shade:
        shapes += fill(f"M{x + width * 0.55:.0f} {y}C{x - reach + width * 0.9:.0f} {y * 0.72:.0f} {x - reach + width * 0.6:.0f} {y * 0.3:.0f} {x + lean} 12{inner}z", shade)
    return shapes


def tent(cloth, shade):
    return fill("M-46 8L0-58 46 8z", cloth) + fill("M0-58L46 8H18z", shade) + fill("M-14 8L0-34 12 8z", LAMP) + disc(0, -8, 34, LAMP, 0.25) + line("M0-58v-10", "#8c5a52", 4)


def lamps(*places):
    return "".join(line(f"M{x} {y}v24", "#8c5a52", 3) + disc(x, y + 32, 24, LAMP, 0.28) + disc(x, y + 32, 8, "#ffeab4") for x, y in places)


def body():
    spine = slope((-520, -40), (-440, -110), (-330, -214), (-200, -300), (-60, -344), (90, -352), (240, -334), (360, -292), (470, -226), (560, -184), (640, -172))
    lean = lambda x: math.degrees(math.atan2(spine(x + 12) - spine(x - 12), 24))
    places = [-290 + 78 * i for i in range(10)]
    size = lambda x: max(0.5, 1.12 - abs(x - 40) / 900)
    shapes = [rib(x + 26, round(spine(x)) + 8, round(92 * size(x)), round(22 * size(x)), 20, DEEP) for x in places]
    shapes += [at(-120, 4, 1, tent("#e8b088", "#c48a72")), at(100, 8, 1.25, tent("#f0c49a", "#cf9a7c")), at(236, 4, 0.85, tent("#d99a80", "#b87a6c")), lamps((-60, -318), (30, -330), (176, -326)),
               line("M-190-290Q-30-240 110-340M110-340Q190-270 330-300", "#8c5a52", 3)]
    shapes += [rib(x, round(spine(x)) + 6, round(110 * size(x)), round(32 * size(x)), -6, BONE, SHADE) for x in places]
    x = -506
    while x < 640:
        scale = size(x) * (0.62 if x < -330 else 1) * (0.8 if x > 470 else 1)
        shapes.append(vertebra(x, spine(x), lean(x), round(scale, 2)))
        x += 47 * scale
    return shapes


def skull():
    teeth = "".join(f"M{x} {y}l{w / 2:.0f} {h} {w / 2:.0f}-{h}z" for x, y, w, h in ((30, -74, 26, 44), (64, -72, 24, 38), (96, -71, 24, 46), (130, -70, 22, 34), (160, -70, 24, 44), (194, -71, 22, 36), (226, -74, 26, 52)))
    return [fill("M-130-206Q-190-330-96-404-94-320-40-250z", SHADE), fill("M-190-92Q-120-40 20-48L240-50 262 4Q100 26-80 14-190-6-190-92z", SHADE), fill("M-170-60Q-100-26 40-34L242-36 250-22Q60-14-60-20-140-26-170-60z", DEEP), line("M-60 2q120 14 300-6", BONE, 6),
            fill("M-218-150Q-222-262-92-276-2-282 62-216L190-168Q256-146 264-94L254-60 196-50-66-52Q-190-50-218-150z", BONE), fill("M-218-150Q-200-76-66-74L200-72 258-82 254-60 196-50-66-52Q-190-50-218-150z", SHADE),
            fill("M-60-214Q-116-392 36-476 0-350 92-196 10-170-60-214z", BONE), fill("M-4-202Q-30-370 36-476 0-350 92-196 40-180-4-202z", SHADE), line("M-46-236q-24-130 44-206M-204-176q16-76 104-84", LIGHT, 7), line("M-22-262q20-10 36-4M-28-310q18-10 32-6M-14-360q14-8 24-4", SHADE, 5),
            fill("M-92-186q62-26 102 26 4 54-52 60-62-10-50-86z", "#7c4660"), disc(-38, -138, 26, LAMP, 0.5), disc(-38, -134, 11, "#ffeab4"), fill("M176-138l36 10-8 26-32-8z", "#7c4660"), fill(teeth, TOOTH), line("M50-170l66 30M-184-118q20 50 66 62M110-118q40 4 56 24M-150-230l22 26-8 18", SHADE, 6),
            line("M-92-186q62-26 102 26", SHADE, 7)]


def wing():
    """Its fingers still stand."""
    return [fill("M-250 14Q-230-190-70-330L-54-316Q-196-180-214 14z", BONE), fill("M-66-330Q60-300 110 14H88Q30-270-72-308z", SHADE), fill("M-72-330Q130-330 250 14H226Q110-290-72-308z", BONE), fill("M-74-332Q-30-250-40 14H-62Q-60-240-90-312z", BONE),
            fill("M-96-318l-30-80 60 52z", BONE), disc(-72, -320, 24, BONE), fill("M-56-302a24 24 0 0 0 2-36q22 14 2 36z", SHADE), line("M-236-40q20-170 130-266M-40-322q150 20 240 230", LIGHT, 6),
            fill("M-54-270Q40-240 66-90 30-130 8-70-16-130-42-96-40-200-54-270zM20-290Q130-230 176-100 140-130 118-84 96-220 20-290z", "#c98a80", 0.75), at(-140, 10, 1.1, tent("#e8b088", "#c48a72"))]


def nest():
    egg = lambda x, y, size, turn: at(x, y, size, turned(turn, fill("M0-62Q34-40 34-6 30 24 0 24T-34-6Q-34-40 0-62z", BONE), fill("M0-62Q34-40 34-6 30 24 0 24 30-10 0-62z", SHADE), disc(-12, -16, 7, SHADE), disc(2, 2, 5, SHADE), disc(-6, -40, 4, SHADE)))
    return egg(-34, -12, 0.9, -12) + egg(34, -12, 0.95, 14) + egg(0, -14, 1.1, 0) + fill("M-96 10Q-90-26-60-20-30-8 0-10T60-20Q92-26 96 10z", "#8c4f4a") + line("M-86-4l40-14 30 14 40-12 44 12 20-12M-70-22l30 16M30-18l40 10", "#a8655a", 5)


def hoodoo(height, width, light="#b4606a", dark="#97506a"):
    """A pillar of soft rock below a harder cap."""
    side = ((1, 0), (0.74, 0.2), (0.82, 0.36), (0.6, 0.52), (0.66, 0.7), (0.48, 0.84))
    right = "".join(f"L{width * across:.0f}-{height * up:.0f}" for across, up in side)
    left = "".join(f"L{-width * across:.0f}-{height * up:.0f}" for across, up in reversed(side))
    return (fill(f"M{width} 8{right}{left}L{-width} 8z", light) + fill(f"M{width} 8{right}L{width * 0.1:.0f}-{height * 0.84:.0f} {width * 0.24:.0f}-{height * 0.5:.0f} {width * 0.12:.0f}-{height * 0.3:.0f} {width * 0.3:.0f} 8z", dark) +
            fill(f"M{-width * 0.7:.0f}-{height * 0.82:.0f}L{-width * 0.62:.0f}-{height}H{width * 0.5:.0f}L{width * 0.72:.0f}-{height * 0.82:.0f}z", light) + fill(f"M{width * 0.1:.0f}-{height}H{width * 0.5:.0f}L{width * 0.72:.0f}-{height * 0.82:.0f}H{width * 0.16:.0f}z", dark) +
            line(f"M{-width * 0.5:.0f}-{height * 0.62:.0f}H{width * 0.1:.0f}M{-width * 0.6:.0f}-{height * 0.34:.0f}H{width * 0.06:.0f}", dark, 4))


def thorn(color="#7a4038"):
    return line("M0 8V-40M0-14Q-30-22-34-54M0-28Q26-34 30-70M-34-54l-14-14M30-70l14-16M0-40l-8-34M-22-30l-20 4M20-42l20 2", color, 7)


def vultures():
    return "".join(at(x, y, size, fill("M-34-6Q-16-18 0-2 16-18 34-6 16-8 6 6L0 12-6 6Q-16-8-34-6z", "#5e3450")) for x, y, size in ((0, 0, 1), (62, -26, 0.75), (-54, -30, 0.6)))


back, far, middle, near = rolling(560, (2, 12, 0.2), (3, 8, 0.6)), rolling(604, (3, 8, 0.4), (5, 4, 0.1)), rolling(628, (2, 8, 0.2), (5, 5, 0.5)), rolling(656, (2, 7, 0.4), (5, 5, 0.2))
BODY, SKULL, WING, VULTURES = Sight("Body", (550, 440, 690, 16), body()), Sight("Skull", (226, 480, 272, 24), skull()), Sight("Wing", (260, 404, 256, 18), wing()), Sight("Vultures", (96, 60, 104, 20), [vultures()])

ROWS = {
    "Clouds": [*streaks((420, 200, 0.9, False, "#c46970"), (1200, 140, 1, True, "#a85478"), (1820, 230, 0.8, False, "#dc7c6a"), (2500, 160, 1, True, "#a85478")), *(Stand(VULTURES, x, y) for x, y in ((900, 170), (1640, 120), (2360, 220)))],
    "Mountains": [Strip("Buttes", 366, 690, [fade("dust", 560, 680, "#c9686a", "#e08a6a"), *along(back, (120, 1, hoodoo(150, 70)), (330, 1, hoodoo(90, 44)), (620, 1, hoodoo(176, 130)), (900, 1, hoodoo(110, 50)), (1180, 1, hoodoo(140, 90)), (1290, 1, hoodoo(100, 40)), (1640, 1, hoodoo(170, 110)), (1960, 1, hoodoo(120, 60))), hills(back, 700, "url(#dust)")]),
                  Stand(BODY, 900, 604), Stand(SKULL, 1752, 608), Stand(WING, 2320, 604), Stand(SKULL, 2850, 608, 0.86, True), Stand(BODY, 3560, 604, 0.84, True)],
    "FarHills": [Strip("FarHills", 500, 690, [*along(far, *((x, size, hoodoo(100, 40, "#a85a5c", "#8f4c58")) for x, size in ((200, 0.8), (262, 0.5), (1130, 0.9), (1660, 0.7), (1710, 0.9)))), fade("dust", 596, 670, "#cf7a66", "#b8645a"), hills(far, 700, "url(#dust)"), rim(far, "#eba27c", 4), *along(far, (640, 0.62, nest()), (1400, 0.5, tent("#e8b088", "#c48a72")), (1446, 0.4, tent("#e8b088", "#c48a72")))])],
    "MiddleHills": [Strip("MiddleHills", 510, 720, [*along(middle, *((x, size, hoodoo(110, 50, "#964c4c", "#7f4048")) for x, size in ((90, 0.8), (760, 0.6), (1500, 0.9), (1570, 0.6))), (1060, 0.8, thorn("#8a4844")), (420, 0.7, thorn("#8a4844"))), fade("dust", 616, 700, "#b0605a", "#96504e"), hills(middle, 730, "url(#dust)"), rim(middle, "#d48268", 4),
                                                    *along(middle, (1260, 0.5, nest()), (1880, 0.42, line("M-60 0Q-20-40 60-8M-30 4q-6-30 6-40M0 4q-2-36 14-42M30 4q0-24 12-30", BONE, 9)))])],
    "NearWoods": [Strip("NearWoods", 560, 800, [*along(near, *((x, size, thorn("#6a3636")) for x, size in ((260, 0.9), (310, 0.6), (980, 0.8), (1760, 0.95))), *((x, 0.5, hoodoo(70, 60, "#7f4040", "#6a363c")) for x in (620, 1380))), hills(near, 810, "#874642"), rim(near, "#b8685a", 4)])]}


def claw():
    return line("M-30 16Q-44-40-20-62", "#e3bc9c", 14) + line("M0 16Q-4-60 12-84", "#e3bc9c", 15) + line("M32 16Q44-40 34-58", "#cf9e88", 13) + fill("M-30-58q4-24 24-30-2 20-6 34zM2-80q8-26 30-30-6 20-10 36zM26-54q2-22 20-30 2 18-2 32z", "#8c5a52")


LAND = dict(
    sky=SKY, heaven=[Stand(sun, 1120, 420)], rows=ROWS,
    road=("#e0b088", "#ab6f50", "#f2caa2", "#c58a66"), turf=("#c0623c", "#a55233", "#de8552"), earth=("#8f4634", "#7b3b30", "#672f2b", "#522725"), stone="#b5705a", petal="#ffd27a",
    roadside=(at(0, 14, 1.5, thorn()), at(0, 14, 0.62, hoodoo(100, 46, "#a3523f", "#843f38")), at(0, 12, 0.72, nest()), claw()))
