"""Meadow: an aqueduct goes along with the road; where it is broken, its water drives a mill."""
import math

from pen import Sight, Stand, Strip, along, boulder, bush, fade, fence, hills, rim, rolling
from shapes import at, disc, fill, line

SKY = (0, 600, "#3a97d8", (0.45, "#86cdea"), (0.8, "#cfeef2"), (1, "#f3f6dc"))
STONE, SHADE, DEEP = "#f6efda", "#dcdac4", "#bfc8b8"

sun = Sight("Sun", (192, 192, 192, 192), [disc(0, 0, r, "#fff6d8", opacity) for r, opacity in ((190, 0.2), (132, 0.35), (84, 1))], soft=400)
rays = Sight("Rays", (50, 80, 375, 200), [at(0, 0, 0.25, fill("M0 0l1496 105-14 130zM0 0l1434 439-64 171zM0 0l1258 817-76 106zM0 0l1467-312 18 103z", "#fff6d8", 0.1))], soft=960)


def cumulus():
    body = "M-196 0a40 40 0 0 1 2-78a62 62 0 0 1 82-48a92 92 0 0 1 172-22a66 66 0 0 1 98 40a50 50 0 0 1 48 60a26 26 0 0 1-16 48z"
    return [fill(body, "#ffffff"), fill("M-196 0a40 40 0 0 1-32-26q40 10 74-12 46 24 92-6 50 28 104-4 44 26 86 0 40 14 72-8a28 28 0 0 1-10 56z", "#d9edf5"),
            line("M-150-92q10-22 34-28M-84-140q24-44 66-50", "#ffffff", 8)]


def arch(x, half, top, bottom):
    return f"M{x - half} {bottom}V{top + half}A{half} {half} 0 0 1 {x + half} {top + half}V{bottom}z"


def jamb(x, half, top, bottom, depth):
    """The inner side that the eye sees through an arch."""
    return f"M{x - half} {bottom}V{top + half}A{half} {half} 0 0 1 {x} {top}h{depth / 3:.0f}A{half} {half} 0 0 0 {x - half + depth} {top + half}V{bottom}z"


LOWER, UPPER = (77.5, 232.5), (38.75, 116.25, 193.75, 271.25)


def wall(d):
    return fill(d, "url(#stone)").replace("/>", ' fill-rule="evenodd"/>')


def lower_tier():
    return [wall("M-2 8V-230H312V8z" + "".join(arch(x, 60, -206, 8) for x in LOWER)), fill("".join(jamb(x, 60, -206, 8, 16) for x in LOWER), DEEP),
            line("".join(f"M{x - 68} -146A68 68 0 0 1 {x + 68} -146" for x in LOWER), "#fffaea", 4), fill("M-2-242H312v16H-2z", "#fffaea"), fill("M-2-226H312v6H-2z", DEEP),
            fill("M-2-146H17.5v5H-2zM137.5-146h35v5h-35zM292.5-146H312v5H292.5z", DEEP), line("M146-110h14M150-70h12M4-88h8M298-52h10M148-24h16M146-184h18M2-190h12", SHADE, 4)]


def upper_tier(left=-2, right=312, arches=UPPER):
    return [wall(f"M{left}-240V-340H{right}V-240z" + "".join(arch(x, 25, -318, -246) for x in arches)), fill("".join(jamb(x, 25, -318, -246, 9) for x in arches), DEEP),
            fill(f"M{left}-354H{right}v14H{left}z", "#fffaea"), fill(f"M{left}-340H{right}v5H{left}z", DEEP), line("".join(f"M{x + 34}-300h9" for x in arches if x + 45 < right), SHADE, 4)]


def ivy(*strands):
    """It hangs from a place, so far down."""
    return "".join(line(f"M{x} {y}q5 {length // 3} -2 {length}", "#6fae6a", 4) + "".join(disc(x + (5, -5, 4, -3)[i % 4], y + 9 * i + 2, 7 - i * 4 / (length / 9), ("#79b96f", "#8fca7e")[i % 2]) for i in range(length // 9 + 1))
                   for x, y, length in strands)


def arcade():
    return [fade("stone", -350, 0, STONE, (0.7, "#efeedb"), (1, "#d3e6cf")), *lower_tier(), *upper_tier()]


def broken():
    """The water falls from the channel into a pool, and turns a wheel."""
    spokes = "".join(f"M0 0L{46 * math.cos(a):.0f} {46 * math.sin(a):.0f}" for a in (i * math.tau / 8 for i in range(8)))
    paddles = "".join(f"M{44 * math.cos(a):.0f} {44 * math.sin(a):.0f}L{60 * math.cos(a):.0f} {60 * math.sin(a):.0f}" for a in (i * math.tau / 16 for i in range(16)))
    return [fade("stone", -350, 0, STONE, (0.7, "#efeedb"), (1, "#d3e6cf")), *lower_tier(),
            wall("M-2-240V-354H84l10 12-16 16 18 20-12 22 14 20-12 24z" + arch(38.75, 25, -318, -246)), fill(jamb(38.75, 25, -318, -246, 9), DEEP), fill("M-2-354H84l10 12-4 3H-2z", "#fffaea"), fill("M-2-340H86l-5 5H-2z", DEEP),
            wall("M312-240V-354H226l-14 18 14 14-18 26 16 20-12 36z" + arch(271.25, 25, -318, -246)), fill(jamb(271.25, 25, -318, -246, 9), DEEP), fill("M312-354H226l-11 14H312z", "#fffaea"), fill("M312-340H216l4 5H312z", DEEP),
            fill("M150-240l10-22 26-4 14 26zM122-240l6-12 16 2 4 10z", "#efeedb"),
            fill("M74-350Q128-356 134-300L140 0H88Q100-190 92-290 90-322 74-326z", "#e6f8fd", 0.96), fill("M96-330q22 6 24 50L126 0h-12q6-170-6-290-2-24-12-40z", "#a8dcf0"), line("M132-290L136-40M102-250q4 110-2 200", "#ffffff", 4),
            ivy((226, -350, 46), (248, -350, 26), (20, -226, 50), (300, -226, 34), (282, -226, 60)),
            at(186, -64, 1, line(spokes, "#9a7458", 6), line(paddles, "#8a6650", 8), f'<circle cx="0" cy="0" r="47" fill="none" stroke="#a98264" stroke-width="8"/>', disc(0, 0, 9, "#7a5a48")),
            fill("M206 8v-74h84V8z", "#f3e6cc"), fill("M262-66h28V8h-28z", "#dccfb4"), fill("M196-62l24-40h56l26 40z", "#cf8a72"), fill("M272-102l4 0 26 40h-32z", "#b87562"), fill("M222-44h16v18h-16zM246 8v-34h14V8z", "#8a7a66"),
            *(disc(x, y, r, "#ffffff", 0.9) for x, y, r in ((84, 2, 16), (104, -6, 20), (128, -8, 20), (150, 0, 17)))]


def scaffold():
    """Masons mend a pier, and lift their stones with a crane."""
    wood, shade = "#c29a6c", "#a67f58"
    mason = lambda x, y: line(f"M{x - 4} {y}l4-12 5 12M{x} {y - 12}v-12M{x} {y - 22}l9 5 8-6", "#9d968a", 3.5) + disc(x, y - 30, 6, "#9d968a") + fill(f"M{x - 7} {y - 31}a7 7 0 0 1 14 0z", "#e3bf85")
    return [line("M-62 8V-352M0 8V-352M62 8V-352", wood, 7), line("".join(f"M-62 {y}L0 {y - 78}M62 {y}L0 {y - 78}" for y in (0, -88, -176, -264)), shade, 4), *(fill(f"M-76 {y}H76v8H-76z", wood) + line(f"M-76 {y + 8}H76", shade, 3) for y in (-88, -176, -264, -352)),
            mason(-34, -88), mason(30, -264), mason(-40, -352), fill("M14-104h26v16H14zM26-118h20v14H26z", "#efeedb"), line("M-30-176l-10-88M-16-176l-10-88M-33-200h14M-36-226h14M-39-250h14", shade, 3.5),
            line("M30-352L44-428 118-402M44-428L8-352M44-428L104-396", wood, 7), line("M116-402v96", shade, 3), fill("M102-306h28v20h-28z", "#efeedb") + fill("M120-306h10v20h-10z", DEEP), line("M102-306l14-14 14 14", shade, 3), disc(30, -366, 15, shade), disc(30, -366, 9, wood)]


def oak(leaf, shade, wood="#8a6a50"):
    return (fill("M-9 4q6-24 4-52H7Q5-20 11 4z", wood) + disc(4, -70, 36, shade) + disc(-22, -58, 22, shade) + disc(26, -54, 22, shade) + disc(-2, -76, 31, leaf) + disc(-24, -62, 18, leaf) + disc(20, -62, 17, leaf) +
            line("M-22-88q8-16 24-16", "#a8dc9a", 6))


def cypress(leaf, shade):
    return fill("M0-108Q24-60 15-24 10-4 0-2-10-4-15-24-24-60 0-108z", leaf) + fill("M0-108Q24-60 15-24 10-4 0-2 10-50 0-108z", shade)


def cottage(roof="#d08a72"):
    return (fill("M-24 6v-30h48V6z", "#fbf1da") + fill("M8-24h16V6H8z", "#e0d5bc") + fill("M-30-22l13-22h24v-9h8v9h4l13 22z", roof) + fill("M-15-15h9v10h-9zM-2 6v-16h8V6zM13-15h7v10h-7z", "#8a9a90"))


def windmill():
    sail = fill("M2 0l5-52h12L9 0z", "#fffaf0") + line("M0 0L7-54", "#a98264", 3)
    return (fill("M-18 8l7-62h22l7 62z", "#fbf1da") + fill("M3-54h8l7 62H7z", "#dfd3ba") + fill("M-15-52q15-30 30 0z", "#c9826c") + fill("M-5 8v-18q5-8 10 0V8zM-4-34h7v9h-7z", "#8a7a66") +
            f'<g transform="translate(0 -54) rotate(18)">{"".join(f"<g transform={chr(34)}rotate({turn}){chr(34)}>{sail}</g>" for turn in (0, 90, 180, 270))}</g>' + disc(0, -54, 5, "#8a6650"))


def sheep():
    return line("M-8 0v-9M-2 0v-9M6 0v-9M11 0v-9", "#6f6a64", 3) + disc(-6, -15, 8, "#ffffff") + disc(4, -17, 9, "#ffffff") + disc(11, -13, 7, "#f0f0ea") + disc(-16, -18, 5, "#6f6a64")


far = rolling(596, (2, 9, 0.3), (5, 5, 0.1))
blue = rolling(470, (2, 26, 0.35), (5, 13, 0.6))
green = rolling(530, (3, 20, 0.1), (4, 10, 0.5))
middle = rolling(618, (3, 12, 0.45), (5, 5, 0.2))
near = rolling(652, (2, 8, 0.1), (5, 6, 0.5))


def field(height, x, width, color, furrow):
    y = height(x)
    shape = f"M{x} {y + 5:.0f}L{x + width} {height(x + width) + 5:.0f}q-16 24-{width // 2} 40l-{width}-6q50-12 {width // 2}-34z"
    return fill(shape, color) + line("".join(f"M{x + d} {height(x + d) + 8:.0f}q-12 18-{width // 2} 30" for d in range(width // 5, width, width // 5)), furrow, 2.5)


ARCADE, BROKEN = Sight("Arcade", (2, 356, 312, 10), arcade()), Sight("Waterfall", (2, 356, 312, 20), broken())
SCAFFOLD = Sight("Scaffold", (82, 436, 136, 10), scaffold())
CLOUD = Sight("Cloud", (240, 200, 240, 6), cumulus())

ROWS = {
    "Clouds": [Stand(CLOUD, x, y, scale, flip, tint=tint) for x, y, scale, flip, tint in (
        (560, 250, 0.95, False, ""), (950, 132, 0.42, True, "#f4fbff"), (1500, 220, 0.7, True, ""), (1900, 120, 0.4, False, "#f4fbff"), (2200, 260, 0.9, False, ""), (2620, 150, 0.5, True, "#f4fbff"), (3080, 230, 0.8, True, ""))],
    "Mountains": [Strip("Mountains", 425, 680, [fade("haze", 440, 560, "#9ccbe0", "#c3e4e2"), hills(blue, 690, "url(#haze)"), fade("meadow", 510, 620, "#a9d9c0", "#c5e8c4"), hills(green, 690, "url(#meadow)"),
                                                *along(green, *((x, size, cypress("#86c0a4", "#78b298")) for x, size in ((180, 0.3), (202, 0.4), (760, 0.34), (1320, 0.4), (1342, 0.3), (1900, 0.36)))),
                                                *along(green, (480, 0.5, cottage("#d9a596")), (515, 0.42, cottage("#d9a596")), (1610, 0.6, windmill()), (1050, 0.45, cottage("#d9a596")))])],
    "FarHills": [*(Stand(BROKEN if i in (4, 13) else ARCADE, 310 * i, 604) for i in range(21)), *(Stand(SCAFFOLD, x, 604) for x in (2480, 5270)),
                 Strip("FarHills", 520, 690, [fade("meadow", 585, 660, "#a5d692", "#8fca80"), hills(far, 700, "url(#meadow)"), rim(far, "#c3e8a8", 4, 0.9),
                                              *along(far, *((x, size, oak("#74bb78", "#62a86c")) for x, size in ((70, 0.5), (118, 0.36), (690, 0.5), (1010, 0.4), (1390, 0.56), (1440, 0.4), (1990, 0.5)))),
                                              *along(far, *((x, size, cypress("#6cb07c", "#5c9f70")) for x, size in ((330, 0.5), (356, 0.62), (1180, 0.56), (1760, 0.5), (1784, 0.62)))),
                                              *along(far, *((x, size, sheep()) for x, size in ((520, 0.7), (548, 0.6), (580, 0.7), (1620, 0.7), (1650, 0.6))))])],
    "MiddleHills": [Strip("MiddleHills", 500, 720, [fade("meadow", 600, 690, "#8fcb74", "#74b862"), *along(middle, (910, 0.95, windmill())), hills(middle, 730, "url(#meadow)"), rim(middle, "#b3e08c", 4, 0.8),
                                                    field(middle, 300, 120, "#c9dc7c", "#a8c866"), field(middle, 1200, 130, "#dfe08a", "#bcc86c"), field(middle, 1640, 110, "#c9dc7c", "#a8c866"),
                                                    *along(middle, *((x, size, cottage()) for x, size in ((560, 0.8), (612, 0.95), (1500, 0.85))), *((x, size, oak("#5dab66", "#4c9858")) for x, size in ((90, 0.85), (660, 0.6), (1100, 0.8), (1560, 0.6), (1960, 0.95), (2020, 0.6))))])],
    "NearWoods": [Strip("NearWoods", 545, 800, [hills(near, 810, "#62a858"), rim(near, "#8fcb6e", 4, 0.9), *along(near, *((x, size, oak("#4f9f5c", "#3f8a50", "#755641")) for x, size in ((330, 1.05), (1290, 0.95), (1350, 0.7))),
                                                *((x, size, bush("#57a05a", "#478c50", "#fff6dc")) for x, size in ((60, 0.6), (420, 0.55), (860, 0.7), (1700, 0.65), (1745, 0.45), (2060, 0.5))))])]}

LAND = dict(
    sky=SKY, heaven=[Stand(rays, 268, 160, 4.5), Stand(sun, 268, 160)], rows=ROWS,
    road=("#dcbb85", "#a98156", "#f0d8a6", "#c39a6b"), turf=("#7fae4a", "#6a9a3c", "#a2cc62"), earth=("#94693f", "#7d583a", "#6a4a33", "#5b4130"), stone="#a07d58", petal="#fff6dc",
    roadside=(at(0, 14, 1.5, oak("#5aa65c", "#468e50", "#7d5a42")), bush("#5aa65c", "#468e50", "#fff6dc"), fence("#a7714a", "#8d5c3a"), boulder("#c9c2ae", "#a8a594", "#f3eedc")))
