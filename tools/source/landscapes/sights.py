"""What stands and lives in the battlefields. Each stands on the origin; a tree is some 190 high."""
import math
import random

from shapes import at, disc, fill, line, plant


def mix(one, other, share):
    parts = ((int(one[i:i + 2], 16), int(other[i:i + 2], 16)) for i in (1, 3, 5))
    return "#" + "".join(f"{round(a + (b - a) * share):02x}" for a, b in parts)


def darker(color, share=0.16):
    return mix(color, "#2c2450", share)


def lighter(color, share=0.3):
    return mix(color, "#fffbe9", share)


def oval(x, y, across, down, color, opacity=1):
    return f'<ellipse cx="{x:.0f}" cy="{y:.0f}" rx="{across:.1f}" ry="{down:.1f}" fill="{color}" opacity="{opacity}"/>'


def faint(opacity, *shapes):
    return f'<g opacity="{opacity}">{"".join(shapes)}</g>'


def glow(x, y, r, color):
    return disc(x, y, r, color, 0.14) + disc(x, y, r * 0.55, color, 0.25)


# Plants, by the colours of their leaves and their wood

def tree(leaf, wood):
    crown = ((-40, -98, 36), (40, -96, 36), (0, -138, 48), (0, -92, 38))
    return (fill("M-13 6q7-30 5-80H8Q6-24 13 6z", wood) + "".join(disc(x, y, r, darker(leaf)) for x, y, r in crown) +
            "".join(disc(x - 6, y - 7, r - 7, leaf) for x, y, r in crown) + line("M0-50V-84M0-58l-20-22M0-54l18-18", wood, 7) +
            line("M-32-150q6-18 22-22M-64-108q3-10 12-14", lighter(leaf), 7))


def poplar(leaf, wood):
    return (fill("M0-205Q44-130 30-62Q22-30 0-30T-30-62Q-44-130 0-205z", leaf) + fill("M0-205Q44-130 30-62Q22-30 0-30Q24-100 0-205z", darker(leaf)) +
            line("M0 6V-84M0-48l-12-16M0-62l11-14", wood, 6))


def fir(leaf, wood):
    return plant({"plant": "fir"}, leaf, darker(leaf))


def snowy_fir(leaf, wood):
    return plant({"plant": "snowy fir"}, leaf, darker(leaf))


def cactus(leaf, wood):
    return at(0, 0, 0.8, plant({"plant": "cactus"}, leaf, darker(leaf)))


def snag(leaf, wood):
    return (fill("M-22 6Q-6-20-10-70L-4-128H4L8-70Q8-20 24 6z", wood) + line("M-4-66l-30-26-6-34M2-86l30-22 8-36M0-124l-12-34", wood, 9) +
            line("M-34-92l-24-4-10-16M32-108l26-2 10-14M-4-136l18-24 2-18M-12-158l-14-12", wood, 5))


def palm(leaf, wood):
    fronds = "".join(f'<g transform="translate(18 -150) scale({side} 1) rotate({turn})">{fill("M0 0Q44-34 84 12L62 4 56 10 44-1 34 6 24-2z", color)}</g>'
                     for side in (1, -1) for turn, color in ((28, darker(leaf)), (-48, darker(leaf)), (-10, leaf)))
    return line("M0 4Q-4-80 18-150", wood, 13) + line("M-5-24h8M-4-52h9M0-80l8 1M6-108l8 2", darker(wood), 3) + fronds + disc(12, -142, 7, wood) + disc(25, -141, 7, darker(wood))


# Buildings and hills, by the colour of their stone

def domes(stone):
    return (fill("M-90 16v-40h34v-16h60v10h40v-14h44v60zM-76-24v-70h14v70zM100 16v-96h13v96z", stone) + fill("M-8-40H4v56H-8zM76-44h12v60H76zM108-80h5v96h-5z", darker(stone, 0.12)) +
            fill("M-52-40q-10-30 26-48 36 18 26 48zM48-44q-4-20 18-30 22 10 18 30zM-80-94q0-12 11-22 11 10 11 22zM96-80q0-12 10-22 11 10 11 22z", "#62b8b8") +
            line("M-34 10V-8M-69-70v8M22-12v6M60-22v8M106-58v8", darker(stone, 0.35), 7))


def watchtower(stone, light="#ffd36a"):
    return (fill("M-22 16l4-108h-8v-26h11v8h9v-8H6v8h9v-8h11v26h-8l4 108z", stone) + fill("M6 16V-92h12l4 108zM15-118h11v26H15z", darker(stone)) +
            line("M-3-72v9M-3-36v9", light, 7) + line("M0-118v-26", darker(stone), 3) + fill("M0-146l26 7-26 8z", "#b8605c"))


# Small things at the roadside

def pumpkin():
    return oval(0, -13, 21, 15, "#d9742c") + oval(-2, -14, 12, 14, "#ee9238") + line("M-2-26v24", "#d9742c", 2) + line("M0-27q0-7 6-8", "#6d7a3a", 4)


def hay():
    return fill("M-34 4Q-34-52 0-58 34-52 34 4z", "#e6c060") + fill("M8-56Q34-48 34 4H14Q22-30 8-56z", "#c9a04a") + line("M0-58v-12M-20-14l2-10M-6-30v-10M-2-6v-9", "#b58c42", 3)


def toadstool(cap="#c9705c"):
    return fill("M-5 4l1-22h8l2 22z", "#dfe0c4") + fill("M-20-16Q-16-38 0-38T20-16z", cap) + disc(-7, -27, 3.5, "#f3f3dc") + disc(8, -23, 2.5, "#f3f3dc")


def snowman():
    return (disc(0, -16, 23, "#cfe0f0") + disc(-3, -18, 20, "#ffffff") + disc(0, -48, 15, "#cfe0f0") + disc(-2, -49, 13, "#ffffff") + line("M-20-28l-18-14M20-28l18-12", "#7d6a66", 3) +
            fill("M-15-59h30v-4h-6v-14H-9v14h-6z", "#5a6684") + line("M-11-36h22l3 14", "#d0706a", 5) + fill("M0-50l15 3-15 3z", "#f0923a") + disc(-5, -53, 1.8, "#5a6684") + disc(4, -53, 1.8, "#5a6684"))


def crystal(color="#a8dcf2"):
    return fill("M-8 4l-4-44L0-62l12 22L8 4zM-12 4l-18-26 2-14 14 8L-2 4zM8 4l8-28 14-8v16L18 4z", color) + fill("M0-62l12 22L8 4H0zM30-32v16L18 4h-5z", darker(color))


def ember_crystal():
    return glow(0, -24, 52, "#ff9a2e") + crystal("#f0803c")


def tulips():
    heads = ((-16, -26, "#f27fa8"), (0, -36, "#fff0a0"), (15, -24, "#a89aec"))
    return "".join(line(f"M{x // 2} 4L{x} {y}", "#4f9a56", 3) + fill(f"M{x - 7} {y - 11}l4 4 3-6 3 6 4-4q1 14-7 14t-7-14z", color) for x, y, color in heads)


def ribs(bone="#f8ecd0"):
    return (line("M-50 4Q-58-30-36-44M-26 4Q-36-40-10-58M0 4Q-8-36 16-52M24 4Q18-24 38-36", bone, 7) + fill("M48 4q-2-30 26-28l26 16v12z", bone) + disc(68, -11, 5, darker(bone, 0.45)) +
            line("M58-22q-8-14 0-24", bone, 5))


def lantern():
    return (glow(18, -58, 50, "#ffd36a") + line("M0 4V-80h18v8", "#3a3f5c", 4) + fill("M9-68h18l-3 20H12z", "#ffe08a") + fill("M6-67l12-9 12 9zM10-49h16v4H10z", "#3a3f5c"))


# What passes by; each looks to the right

def birds(color):
    return "".join(at(x, y, size, line("M-13 0q7-8 13 1 6-9 13-2", color, 3)) for x, y, size in ((40, 0, 1.1), (14, -12, 1), (16, 14, 1), (-12, -23, 0.8), (-10, 27, 0.8), (-36, -32, 0.7)))


def bats(color):
    bat = fill("M0-2l-3-6-2 6Q-14-12-26-4q8 0 9 8 6-4 9 3 4-2 8 4 4-6 8-4 3-7 9-3 1-8 9-8Q14-12 5-2L3-8z", color)
    return at(30, 0, 0.9, bat) + at(-14, -18, 0.7, bat) + at(-30, 16, 0.55, bat)


def balloon(cloth):
    return (fill("M-8 0Q-34-26-30-46a30 28 0 0 1 60 0Q34-26 8 0z", cloth) + fill("M-3 0Q-22-50 0-74 22-50 3 0z", "#fff6e4") + line("M-7 0l2 10M7 0l-2 10", "#9a8a84", 1.5) + fill("M-7 10H7l-1 9H-6z", "#b0906c"))


def kite():
    return (line("M0 22q-14 16-30 12t-30 14", "#ffffff", 2) + fill("M8-28L24-2 0 22-14-10z", "#f59ab8") + fill("M8-28L4-6 24-2zM4-6L0 22-14-10z", "#fff0a0") +
            fill("M-24 28l8 12v-12l-8 12zM-48 32l8 12v-12l-8 12z", "#a89aec"))


def punt(color):
    return (fill("M-34-6h68l-9 9h-50z", color) + line("M-8-8v-16l14-2M12-44L0 8", color, 3.5) + disc(-8, -30, 5, color) + fill("M-18-32l10-9 10 9z", color) +
            line("M28-6v-22", color, 2) + glow(28, -28, 20, "#ffe98a") + disc(28, -28, 4, "#ffe98a"))


def heron(color):
    return fill("M-20 0Q-4-8 14-4q6-10 14-6l16 4-16 1Q22 6 6 6zM-8-2Q-22-20-14-36 4-26 8-4z", color) + line("M-16 2l-24 5", color, 2)


def wisps():
    return "".join(glow(x, y, 20, "#d4ffb0") + disc(x, y, 4, "#f0ffd8") for x, y in ((0, -24), (-36, -10), (28, -6)))


def beast(color, back):
    return fill(back, color) + line("M-14-14l-4 14M-9-14l3 14M8-14L5 0M12-14l6 13", color, 3)


def sleigh():
    deer = beast("#8f7f84", "M-17-24h26l6-12 11 3v5l-8 1-4 15h-30z") + line("M16-36l-5-12M13-42l-7-1M14-41l5-8", "#8f7f84", 2)
    return (at(30, 0, 1, deer) + line("M-56 0h44q7 0 8-7M-30-22l70-3", "#8f7f84", 2) + disc(-36, -31, 5, "#5a6684") + line("M-36-24v8", "#5a6684", 9) +
            fill("M-54-26q8 0 10 10h22l8-7q2 19-12 19h-18q-10 0-10-22z", "#c9706c"))


def skaters():
    skater = lambda scarf: line("M0 0l2-13-16 5M2-13l6-12 10 6M8-25l-14-2M-4 1h10", "#5a6684", 3.5) + disc(11, -32, 5, "#5a6684") + line("M9-27l-14-6", scarf, 3)
    return at(20, 0, 1, skater("#d0706a")) + at(-22, -3, 0.75, skater("#f2c230"))


def caravan(color="#a87552"):
    camel = beast(color, "M-18-14q-2-20 8-20 5 0 7 7 8-14 14 3l6-2 1-14 13 1v5l-7 2Q24-14 10-13z") + fill("M-8-30h9v13h-9z", "#62b8b8")
    return "".join(at(x, 0, size, camel) for x, size in ((50, 1), (0, 1), (-46, 0.75))) + line("M24-33Q30-22 34-24M-26-25q6 6 10 2", color, 1.5)


def tumbleweed():
    return line("".join(f"M{14 * math.cos(a):.0f} {14 * math.sin(a):.0f}Q0 0 {14 * math.cos(a + 2):.0f} {14 * math.sin(a + 2):.0f}" for a in range(9)) + "M-14 0a14 14 0 1 1 0 1", "#9a7444", 2)


def falling_star():
    return fill("M0-3L-90-32 0 3z", "#fff6dc", 0.6) + glow(0, 0, 14, "#fff6dc") + disc(0, 0, 4, "#ffffff")


def dragon(color="#3d2a40"):
    return fill("M-64 8Q-36 14-14-2L-34-40l18 8 6-14 12 12 12-6L10-4Q22-4 28-14l-2-9 9 6 17 5-1 5-15 1Q28 12 4 10l-4 9-6-8Q-36 22-64 8l-8 4 2-12z", color) + disc(38, -12, 1.8, "#ffd36a")


def lava_bomb():
    return fill("M0-7L-50 0 0 7z", "#ff9a2e", 0.5) + glow(0, 0, 22, "#ff9a2e") + disc(0, 0, 7, "#e8562f") + disc(1, -1, 4, "#ffe98a")
