"""What grows and stands on the land, each around its foot."""
import random

from pen import INK, at, dark, fill, inked, light, line, oval, prop


def shadow(width):
    return fill(oval(5, 0, width, width / 3.4), "#23352e", 0.22)


def tree(land):
    leaf = random.choice(land["leaves"])
    return (shadow(24) + fill("M-5 2l3-24h6l2 24z", "#6f4e34") + fill("M-18-19a14 14 0 0 1-3-25a16 16 0 0 1 24-15a16 16 0 0 1 22 17a14 14 0 0 1-6 25a33 33 0 0 1-37-2", dark(leaf)) +
            fill("M-21-25a11 11 0 0 1 0-19a16 16 0 0 1 24-15a13 13 0 0 1 14 18a12 12 0 0 1-16 13a12 12 0 0 1-22 3", leaf) + line("M-16-46q1-10 11-10", light(leaf), 4))


def fir(land):
    snow = fill("M0-72l11 21-7-3-4 6-5-5-7 2zM-12-38l9 4 6-4 11 4 4 8-14-3-8 5-14-3z", "#ffffff") if land["snow"] else ""
    return (shadow(21) + fill("M0-72l14 26h-5l11 20h-8l13 20-21 3v6h-8v-7z", dark(land["needles"], 0.35)) +
            fill("M0-72l3 24-5 3 6 17-7 4 5 20-27-2 13-20h-8l11-20h-5z", land["needles"]) + snow)


def bush(land):
    leaf = random.choice(land["leaves"])
    return shadow(22) + fill(oval(12, -9, 12), dark(leaf)) + fill(oval(-12, -8, 11), leaf) + fill(oval(0, -14, 14), leaf) + line("M-8-18h.1M3-22h.1M6-10h.1", land["petals"][0], 4)


def snag(land):
    return shadow(14) + line("M0 0q4-30-4-58m3 30q14-6 18-24m-20 10q-14-4-18-18m34 20l12-2", "#4a3f45", 5)


def reeds(land):
    return fill(oval(0, 0, 28, 8), land["water"]) + line("M-8 0v-26m8 27v-34m8 33v-22", "#3d6a3c") + line("M-8-26v-7m8 0v-8m8 19v-7", "#5a3d2a", 6)


def cactus(land):
    arms = "M0-3v-46M-16-38v8q0 10 14 10M16-44v8q0 9-14 9"
    return shadow(18) + line(arms, "#3d7a4c", 12) + at(-2, -1, 1, line(arms, "#62a65c", 5)) + line("M1-56h.1", "#f27fa8", 7)


def palm(land):
    return (shadow(22) + line("M0 0q10-28 2-54", "#8d5c3a", 7) + fill("M2-54q26-14 36 12q-18-12-36-12q24 4 22 26q-8-18-22-26", "#3d7a3c") +
            fill("M2-54q-26-16-38 10q20-10 38-10q-22 4-22 24q8-16 22-24q-4-20-22-20q14 8 22 20q8-22 26-18q-16 6-26 18", "#58a93f"))


def boulder(land):
    return shadow(24) + fill("M-22 0l5-20 16-9 16 9 7 20-20 4z", dark(land["rock"])) + fill("M-20-3l4-16 15-8 7 10-10 12z", light(land["rock"], 0.15))


def crystal(land):
    color = "#a8e0f2" if land["snow"] else "#e8562f" if "lava" in land else "#b58ad0"
    return shadow(20) + fill("M-8 0l-14-24 10 2 5 9-1-21 8-12 8 13-1 18 12-14 1 11L10 0z", dark(color)) + fill("M-6 0l-2-34 8-12v46zM-22-24l10 2 4 18z", light(color))


def toadstool(land):
    return shadow(14) + inked("M-5 0l1-14h8l1 14z", "#fff6dc", 2) + inked("M-16-13q2-17 16-17t16 17z", "#d8503c", 2) + line("M-7-19h.1M2-24h.1M8-18h.1", "#fff6dc", 4)


def pumpkin(land):
    return shadow(18) + inked(oval(0, -11, 17, 12), "#f08a35", 2) + line("M-4-21q-8 10 0 20M5-21q8 10 0 20", "#c5661f", 2) + line("M0-22q0-6 5-7", "#4f7a35", 4)


def logs(land):
    return shadow(24) + "".join(inked(oval(x, y, 9), "#e0bd92", 2) + line(oval(x, y, 3), "#a7714a", 2) for x, y in ((-10, -8), (10, -8), (0, -23)))


def snowman(land):
    return (shadow(18) + line("M-28-36l18 12M28-36L10-24", "#5a3d2a") + inked(oval(0, -14, 16), "#ffffff", 2) + inked(oval(0, -37, 11), "#ffffff", 2) +
            line("M-9-27h18l2 9", "#2f6fae", 5) + fill("M1-37l14 3-14 3z", "#f08a35") + line("M-4-40h.1M4-40h.1M0-15h.1", INK) + inked("M-9-46l3-12h12l3 12z", "#4b555e", 2))


def bones(land):
    return line("M-26-3h36M-18 0q-3-14 4-16M-7 0q-4-18 4-20M4 0q-3-16 4-18", "#fff6dc", 4) + inked("M12-14q18-4 20 10l-6 5H13z", "#fff6dc", 2) + line("M21-7h.1", INK, 5)


def lantern(land):
    return (fill(oval(0, 0, 34, 11), "#ffcf5a", 0.22) + fill(oval(0, -42, 24), "#ffcf5a", 0.25) + line("M0 0v-34", INK, 4) +
            inked("M-6-34l-2-15H8L6-34z", "#ffdf7a", 2) + inked("M-10-49L0-57l10 8z", "#4b555e", 2))


def barrier(land):
    stakes = "M-24 0l16-28M-24-28L-8 0M8 0l16-28M8-28L24 0M-30-14h60"
    return shadow(30) + line(stakes, INK, 8) + line(stakes, "#a7714a", 4)


def tank(land):
    wheels = "".join(inked(oval(x, -9, 6), "#c08a58", 2) for x in (-24, -8, 8, 24))
    return (shadow(42) + line("M-2-40l30-12", INK, 13) + line("M-2-40l30-12", "#6f7d84", 8) + inked("M-18-32a14 14 0 0 1 28 0z", "#4b555e") + inked("M-34-16l4-17h54l14 17z", "#2f6fae") +
            line("M-9-22l6-6 6 6", "#fff6dc") + inked("M-26-18h52a9 9 0 0 1 0 18h-52a9 9 0 0 1 0-18z", "#353c44") + wheels)


def fence(land):
    return "".join(inked(f"M{x} 0v{-26 - i % 2 * 5}l6-11 7 11V0z", "#a7714a", 2) for i, x in enumerate(range(-32, 32, 13))) + line("M-32-14h65", "#5a3d2a")


# What towers over the fights of each land

def lighthouse(land):
    return (shadow(52) + inked("M-52 4l10-24 20-8h44l20 10 12 22q-52 12-106 0z", land["rock"]) + fill("M14-26h8l20 10 12 22-30 4z", dark(land["rock"])) + inked("M-24-22l8-104h32l8 104q-24 8-48 0z", "#fff6dc") +
            fill("M-22-50l2-26h40l2 26q-22 6-44 0zM-18-98l1-22h34l1 22q-18 5-36 0z", "#c9574a") + fill("M8-124h8l8 100-12 4z", INK, 0.16) + inked("M-26-136h52v10h-52z", "#4b6a80", 2.5) + fill(oval(0, -150, 34), "#ffe98a", 0.3) +
            inked("M-13-162h26v26h-26z", "#ffe98a", 2.5) + inked("M-19-160Q0-190 19-160z", "#c9574a", 2.5) + line("M0-176v-12", INK) + line("M-52 2q12-8 24 0t24 0 24 0 24 0", "#fff6dc", 4))


def viaduct(land):
    stone = "#d9b48c"
    return (shadow(96) + inked("M-96 4v-112h22l10 24 4 60 10 28zM96 4v-120H72l-10 30-4 56-12 34z", land["rock"]) + fill("M96 4v-120H84l-4 60 6 60z", dark(land["rock"])) + inked("M-78-86H78v16H62V2H48v-48q-14-18-26 0V2H7v-48q-14-18-26 0V2h-15v-48q-14-18-26 0l-18 6z", stone) +
            line("M-76-76H76", light(stone, 0.5), 4) + inked("M-104-104q8-16 34-12 8 6 4 14zM104-112q-10-16-36-12-6 6-2 14z", land["turf"], 2.5) + inked("M-40-90v-16h26v16zM-10-90v-16h26v16zM20-90v-22h10v10h18v12z", "#8a4a44", 2) + line("M-33-98h4m6 0h4m10 0h4m6 0h4", "#ffe98a", 5) + fill(oval(40, -116, 7) + oval(30, -126, 9), "#fff6dc", 0.9))


def old_tree(land):
    leaf = land["leaves"][0]
    return (shadow(70) + inked("M-48 4q26-20 26-60l-6-52h44l-2 50q2 44 34 62-50 10-96 0z", "#7d6a52") + fill("M4-108h12l-2 50q2 44 34 62l-34 4q-18-40-10-116z", dark("#7d6a52")) +
            inked("M-78-112a30 30 0 0 1 8-54a44 44 0 0 1 76-26a40 40 0 0 1 62 26a30 30 0 0 1 6 56q-18 12-34 0-16 14-36 0-18 14-38 0-24 14-44-2z", leaf) + fill("M30-186a40 40 0 0 1 38 20a30 30 0 0 1 6 56q-18 12-34 0-16 14-36 0q50-18 26-76z", dark(leaf)) + line("M-60-150q4-16 22-16M-20-176q10-10 22-6", light(leaf), 5) +
            inked("M-20-40v-26h32v26z", "#c9a36a", 2.5) + inked("M-28-64L-4-86l24 22z", "#8a9a5c", 2.5) + fill("M-10-60H2v11h-12z", "#ffe98a") + line("M-30-38h52M-56-104v22M-40-104v14M60-106v24", INK, 3))


def ice_wall(land):
    ice, blue = "#dff1fb", "#9fcbe8"
    return (shadow(96) + inked("M-94 4l4-70h52v-46h54v-50h74l6 166q-96 14-190 0z", ice) + fill("M-38-112h12l4 112h-18zM16-162h16l4 166H14zM62-162h10l6 160-18 2zM-90-66h10l2 70h-14z", blue) +
            inked("M-94-62v-14h56v14l-8-4-6 12-8-10-8 8-8-8-8 6zM-42-108v-14h58v14l-8-4-8 14-8-12-8 10-8-10-8 6zM12-158v-14h82v14l-10-4-8 16-10-12-8 12-10-14-10 14-10-12-8 6z", "#ffffff", 2.5) + inked("M-18 6v-34q16-24 32 0V6z", "#4f8fd0", 2.5))


def pagoda(land):
    roof = "#d9627e"
    storey = lambda y, w: inked(f"M{-w} {y}v-26h{2 * w}v26z", "#fff6ec", 2.5) + inked(f"M{-w - 20} {y - 22}q16-4 22-20h{2 * w - 4}q6 16 22 20l-8 7H{-w - 12}z", roof, 2.5) + line(f"M{4 - w} {y - 37}h{w}", light(roof, 0.4), 4) + fill(f"M-5 {y - 2}v-16h10v16z", "#8a4a5c")
    return shadow(60) + inked("M-46 4v-10h92V4q-46 8-92 0z", land["rock"], 2.5) + storey(-6, 36) + storey(-50, 28) + storey(-94, 20) + line("M0-136v-26", INK, 6) + line("M0-138v-22", "#f2c230", 3) + inked(oval(0, -166, 5), "#f2c230", 2)


def stone_arch(land):
    rock = "#cf8a62"
    return (shadow(92) + inked("M-72-2L0-84l66 82z", "#f0cf8e", 2.5) + fill("M0-82L62-3H14z", "#c99a5a") + inked("M-92 4l2-70 18-44 34-38 46-8 42 14 28 46 8 46 10 54q-26 8-48 0l-8-58-18-38-28-12-30 10-16 34-4 64q-18 6-36 0z", rock) +
            fill("M42-144l36 36 8 46 10 54-24 4-8-62-24-44z", dark(rock)) + line("M-80-40h20M-78-76h24M-58-106h20M-28-136h24M14-140h18M-80-14h18", dark(rock), 5) + line("M-60-120l20-22", light(rock), 5))


def moon_castle(land):
    wall, roof = "#6a70b8", "#3a3f80"
    turret = lambda x, top, w, point: inked(f"M{x - w}-64V{top}h{2 * w}v{-64 - top}z", wall, 2.5) + inked(f"M{x - w - 5} {top}L{x} {top - point}L{x + w + 5} {top}z", roof, 2.5) + line(f"M{x} {top + 12}v8", "#ffe98a", 5)
    return (shadow(80) + fill(oval(0, -112, 74), "#fff6d0", 0.9) + fill(oval(-28, -140, 10) + oval(38, -96, 7), "#e2dabd") + inked("M-82 4l22-34 20-6 14-30h56l12 26 22 10 20 34q-84 14-166 0z", land["rock"]) + fill("M24-66h6l12 26 22 10 20 34-50 6z", dark(land["rock"])) +
            turret(-26, -96, 9, 28) + turret(27, -102, 9, 30) + turret(0, -126, 13, 44) + inked("M-34-62v-22h68v22z", wall, 2.5) + fill("M-8-62v-10a8 8 0 0 1 16 0v10z", "#ffe98a"))


def volcano(land):
    rock = "#94606e"
    return (shadow(96) + fill(oval(8, -176, 20) + oval(-8, -192, 24) + oval(-36, -200, 24) + oval(-64, -198, 19), "#5d3f58") + fill(oval(-14, -198, 14) + oval(-42, -206, 13), "#7c556b") + inked("M-94 4Q-46-50-26-146l14-6 12 6 14-6 14 6Q50-50 98 4q-96 14-192 0z", rock) +
            fill("M14-152l14 6Q50-50 98 4L50 9Q20-70 14-152z", dark(rock)) + inked("M-26-146l14-6 12 6 14-6 14 6-12 12-4 44-24 34 2 30-32 32h-26l26-34 8-34 12-30-2-36z", "#ff8a2e", 2.5) + line("M0-138l-2 46-14 34-6 30-18 24", "#ffe07a", 6))


def draw(name, land):
    """Those that are not drawn here are among the props."""
    return globals()[name](land) if name in globals() else prop(name)
