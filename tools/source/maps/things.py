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


def tower(land):
    return (shadow(42) + line("M0-150v-30", INK) + inked("M0-180l30 8-30 9z", "#2f6fae", 2) + inked("M-29 0l5-96h48l5 96q-29 9-58 0z", "#d9d2c0") + fill("M10-94h13l4 93-15 3z", "#b9b1a0") +
            inked("M-36-94Q-10-116 0-152Q10-116 36-94z", "#f4fafc" if land["snow"] else "#2f6fae") + inked("M-6-56v-14a6 6 0 0 1 12 0v14z", "#ffcf5a", 2) +
            fill("M-10 4v-20a9 9 0 0 1 18 0V4z", "#5a3d2a") + line("M-20-36h12m-8-48h10", "#b9b1a0"))


def stones(land):
    rock = land["rock"]
    gate = inked("M-30 0l2-52h17L-9 0zM9 0l2-52h17L30 0z", rock) + inked("M-36-50l2-17 68-2 2 19z", light(rock)) + line("M-22-36l5 7-5 7M20-38v16m-4-8h8", "#7de8e0")
    return shadow(66) + at(-48, -14, 0.7, gate) + at(48, -14, 0.7, gate) + at(0, 4, 1.15, gate)


def pyramid(land):
    return (shadow(86) + inked("M-84-4L0-124 84-10 24 8z", "#f0cf8e") + fill("M0-121L81-11 25 6z", "#c99a5a") + line("M-62-32l80 9M-42-62l54 6M-22-92l28 3", "#c99a5a") +
            inked("M-15-102L0-124l16 22-11 5z", "#f2c230", 2) + fill("M-34 1l3-24 16 2 2 24z", "#5a3d2a"))


def mesa(land):
    return (shadow(70) + inked("M-66 0l16-36 4-74 14-10h58l16 14 6 68L68 0H26q0-54-24-54T-24 0z", land["rock"]) + fill("M24-118l16 13 6 68L65-2H40z", dark(land["rock"])) +
            line("M-42-96h62M-44-76h40", light(land["rock"]), 5))


def draw(name, land):
    """Those that are not drawn here are among the props."""
    return globals()[name](land) if name in globals() else prop(name)
