"""Days 51 to 60: rice terraces full of water, below a pagoda among cherry trees."""
import random

import sights as s
from shapes import at, disc, fill, line
from sights import darker, faint, lighter, mix, oval
from skyline import LEFT, along, bushes, crest, hill, house, path, slope, spread, wood
from ways import flight, rise

BLOSSOM, TRUNK = ("#f2a9c4", "#f7c3d6", "#ee98b8"), "#8a6458"
RAINBOW = ("#f27f8c", "#f9b45c", "#fbee8c", "#8fdc8c", "#7fb4f0", "#b49aec")
# Each terrace: its edge from the left, and where it ends.
STEPS = [((-330, 356), (-60, 344), (240, 340), (520, 346), (700, 372), (760, 440)),
         ((-330, 414), (0, 424), (360, 430), (660, 424), (860, 440), (930, 500)),
         ((-330, 486), (120, 494), (520, 502), (820, 496), (1040, 508), (1120, 566)),
         ((-330, 560), (200, 572), (620, 578), (960, 570), (1220, 580), (1320, 630)),
         ((-330, 636), (240, 648), (700, 656), (1120, 644), (1440, 650), (1560, 690))]


def pagoda():
    """It stands on the origin, 250 high."""
    roof = lambda y, w: (fill(f"M{-w} {y}q{w * 0.3:.0f}-2 {w * 0.5:.0f}-26h{w}q{w * 0.2:.0f} 24 {w * 0.5:.0f} 26l-8 9H{8 - w}z", "#d9728c") + fill(f"M{w * 0.1:.0f} {y - 26}h{w * 0.4:.0f}q{w * 0.2:.0f} 24 {w * 0.5:.0f} 26l-8 9H{w * 0.2:.0f}z", "#c25f7c") +
                         line(f"M{-w * 0.5:.0f} {y - 26}h{w}", "#f2a0b4", 5))
    storey = lambda y, w, h: fill(f"M{-w} {y}v{-h}h{2 * w}v{h}z", "#fdf3ea") + fill(f"M{w * 0.3:.0f} {y}v{-h}h{w * 0.7:.0f}v{h}z", "#e6d4d0") + line(f"M{-w * 0.62:.0f} {y}v{-h}M{w * 0.62:.0f} {y}v{-h}", "#c25f7c", 5) + fill(f"M-9 {y - 4}v{-h + 14}h18v{h - 14}z", "#a8607a")
    return (fill("M-74 8h148v-14H-74z", "#cfc0c4") + fill("M-60-4h120v-8H-60z", "#e6dadc") + storey(-12, 46, 50) + roof(-56, 80) + storey(-80, 36, 44) + roof(-118, 64) + storey(-142, 26, 38) + roof(-174, 48) +
            line("M0-198v-44", "#c9963e", 5) + "".join(oval(0, -204 - 10 * i, 9 - 2 * i, 3.5, "#e6b450") for i in range(4)))


def streamer(colors):
    """Carps of cloth on a pole, as for the children's feast."""
    fish = lambda y, color: fill(f"M4 {y}q34-14 62-2l22-9-6 12 6 12-22-7q-28 11-62-2z", color) + disc(18, y - 1, 4, "#ffffff") + disc(18, y - 1, 2, "#5a4a58") + line(f"M34 {y - 7}q5 7 0 13M46 {y - 8}q5 8 0 14", lighter(color, 0.5), 3)
    return line("M0 4V-140", "#b08a78", 5) + disc(0, -142, 6, "#e6b450") + "".join(fish(-124 + 28 * i, color) for i, color in enumerate(colors))


def far():
    yield 216, 728
    yield from (faint(0.42, line(f"M{1250 - r} 660a{r} {r} 0 0 1 {2 * r} 0", color, 17)) for r, color in zip(range(430, 0, -16), RAINBOW))
    yield from crest(((1180, 520, 180), (1360, 470, 220), (1560, 430, 240), (1760, 480, 210), (1900, 450, 180)), "#bcd6ea", "#a6c3e0", 640, "#fdf6fa")
    distant = slope((700, 640), (960, 600), (1200, 590), (1480, 560), (1700, 574), (1930, 552))
    yield hill(distant, "#a8d8b4", left=700, rim="#c4e8c4")
    yield from wood(distant, spread(9, 1180, 1920), 0.3, (s.tree,), ("#f2b4cc", "#8fcca0"), TRUNK, "#c4e6d0", 0.35)
    yield from (at(x, distant(x) + 8, 0.6, house("#fdf6ee", "#d98a9c")) for x in (1440, 1476, 1640, 1680))


def middle():
    yield 98, 764
    yield from wood(slope(*STEPS[0]), (-280, -170, -60, 60, 180, 270), 0.5, (s.tree,), BLOSSOM, TRUNK, "#c9e6f0", 0.14, 2)
    yield at(470, 348, 1, pagoda())
    yield from wood(slope(*STEPS[0]), (366, 592, 650), 0.56, (s.tree,), BLOSSOM, TRUNK, "#c9e6f0", 0.06, 2)
    for i, step in enumerate(STEPS):
        edge, end, air = slope(*step), step[-1][0], 0.34 - 0.075 * i
        face, bank = mix("#7cc062", "#d6eef2", air), mix("#a9e07f", "#e4f6f0", air)
        yield fill(f"{path(along(edge, LEFT, end))}L{end + 50} {edge(end) + 90:.0f}V800H{LEFT}z", mix(face, bank, 0.5))
        yield fill(f"{path(along(edge, LEFT, end, 30))}L{end + 36} {edge(end) + 90:.0f}V800H{LEFT}z", face)
        yield fill(f"{path(along(edge, LEFT, end - 60, 52))}L{end - 40} {edge(end) + 90:.0f}V800H{LEFT}z", darker(face, 0.05))
        # Water that mirrors the sky, behind a bank of grass.
        water = along(edge, LEFT, end - 46, 2)
        yield fill(path(water + [(x, y + 20) for x, y in water[::-1]]) + "z", "#bfeaf6") + line(path(along(edge, LEFT, end - 60, 5)), "#f4fdfd", 5)
        yield line(path(along(edge, LEFT, end - 10, 26)), bank, 11)
        yield line("".join(f"M{x:.0f} {edge(x) + 21:.0f}v-10M{x + 7:.0f} {edge(x) + 21:.0f}l4-9M{x - 6:.0f} {edge(x) + 21:.0f}l-3-8" for x in spread(22 + 4 * i, LEFT, end - 60)), mix("#5fb04e", "#d6eef2", air), 3)
    # Water falls from step to step.
    for x, upper, lower in ((630, 0, 1), (410, 1, 2), (840, 1, 2), (1000, 2, 3), (560, 2, 3), (1180, 3, 4), (740, 3, 4), (330, 3, 4)):
        y, to = slope(*STEPS[upper])(x) + 9, slope(*STEPS[lower])(x) + 8
        yield fill(f"M{x - 15} {y:.0f}h30l6 {to - y:.0f}h-42z", "#eefafc") + line(f"M{x - 5} {y + 8:.0f}v{to - y - 14:.0f}M{x + 7} {y + 16:.0f}v{to - y - 26:.0f}", "#b4dfee", 4) + oval(x, to, 32, 6, "#ffffff", 0.9)
    for step, x, size in ((1, 720, 0.52), (2, 930, 0.56), (2, 250, 0.5), (3, 1120, 0.6), (3, 480, 0.5), (4, 1390, 0.66), (4, 1290, 0.6), (4, 620, 0.56)):
        yield from wood(slope(*STEPS[step]), (x,), size, (s.tree,), BLOSSOM, TRUNK, sink=4)
    yield at(690, slope(*STEPS[2])(690) + 6, 0.72, house("#fdf6ee", "#c9788a", door="#a8607a")) + at(870, slope(*STEPS[3])(870) + 6, 0.8, house("#fdf6ee", "#c9788a", door="#a8607a")) + at(910, slope(*STEPS[3])(910) + 6, 0.7, house("#fdf6ee", "#b0708c"))
    yield at(1040, slope(*STEPS[4])(1040) + 8, 0.9, streamer(("#f6a0b0", "#fbe08a", "#a8b8f0")))


def near():
    yield 558, 800
    bank = slope((-330, 722), (-40, 730), (300, 746), (700, 758), (1050, 752), (1400, 730), (1930, 714))
    yield from bushes(bank, (420, 700, 950, 1250), "#64aa5a", 0.8)
    yield hill(bank, "#6cb45c", rim="#8fd070")
    yield from wood(bank, (-250, -130, 10, 100, 1480, 1590, 1700, 1850), 1, (s.tree,), BLOSSOM, TRUNK, sink=46)
    yield from (at(x, bank(x) + 34, random.uniform(0.6, 0.8), s.tulips()) for x in spread(20))
    yield at(560, 784, 0.8, line("M-70 0q70-44 140 0M-70-14q70-44 140 0M-60-2v-16M-30-12v-16M0-18v-16M30-12v-16M60-2v-16", "#c9627c", 7)) + at(1300, 784, 0.9, fill("M-10 2l4-30h12l4 30z", "#c4b8bc") + fill("M-18-28h36v-16h-36z", "#fff0b8") + fill("M-28-42L0-60l28 18z", "#a89ca4"))


LAND = dict(
    sky=("#52b2e6", "#b4e2f0", "#fdeaf0"), horizon=660, sun=("#fffbe0", 232, 190), cloud=("#ffffff", "#f6dcea"),
    leaves=("#6fb85c", "#f2a9c4", "#fbd9e4", "#f2a9c4"), hills=("#72b868", "#94d080", "#a8d8b8"), turf=("#8fcc5c", "#6fb048", "#b8e67c"), earth="#8f6848", road="#e6c994", petal="#f9b4cc", trim="blossoms",
    air=dict(sprites=["Weather/Blown/Petal"], rate=5, startSize=[0.5, 0.9]),
    life={"Kite": (s.kite(), flight(300)), "Cranes": (s.birds("#ffffff"), flight(240)), "GardenBalloon": (s.balloon("#f2a0c0"), rise(1080, 1240, 640, 3))})
