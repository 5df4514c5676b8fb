"""Days 21 to 30: a viaduct across a gorge, with the low sun behind it."""
import sights as s
from shapes import at, disc, fill, line
from sights import darker, lighter
from skyline import LEFT, RIGHT, bushes, gleams, hill, house, slope, spread, wood
from ways import flight, rise, sail

LEAVES, TRUNK = ("#e0883a", "#ecb840", "#d9743a", "#e6a03c"), "#7d5640"
WEST = slope((-330, 322), (-100, 316), (140, 324), (300, 344), (420, 366))
EAST = slope((1020, 312), (1160, 296), (1400, 276), (1700, 264), (1930, 260))
BANK = slope((-330, 690), (-60, 680), (200, 692), (400, 728), (560, 770), (700, 784), (860, 774), (1010, 732), (1160, 704), (1400, 690), (1930, 676))


def arches(left, right, top, stone):
    """Piers 96 apart, and a parapet."""
    pier = lambda x: fill(f"M{x} {top + 16}h34l6 330h-46z", stone) + fill(f"M{x + 22} {top + 16}h12l6 330h-14z", darker(stone, 0.12)) + fill(f"M{x - 5} {top + 92}h44v9h-44z", lighter(stone, 0.3))
    vault = lambda x: fill(f"M{x + 30} {top + 14}h70v76q-4-56-33-56t-33 56h-4z", stone)
    yield from (pier(x) + vault(x) for x in range(left, right, 96))
    yield fill(f"M{left} {top}H{right}V{top + 24}H{left}z", stone) + fill(f"M{left} {top - 4}H{right}V{top + 3}H{left}z", lighter(stone, 0.5)) + fill(f"M{left} {top + 20}H{right}V{top + 26}H{left}z", darker(stone, 0.1))


def train():
    """It crosses the viaduct; its wheels are on the origin."""
    dark, red, steam = "#6a4a4c", "#a8584a", "#fff6e0"
    wagon = lambda x, color: fill(f"M{x} -5v-17h34v17z", color) + fill(f"M{x - 2} -22h38l-4-5h-30z", dark) + line(f"M{x + 6}-14h5M{x + 15}-14h5M{x + 24}-14h5", "#ffe9a8", 6) + disc(x + 8, -3, 4, dark) + disc(x + 26, -3, 4, dark)
    return (wagon(-108, "#c98a4c") + wagon(-70, red) + wagon(-32, "#c98a4c") + line("M-74-8h4M-36-8h4M2-8h6", dark, 3) + fill("M8-5v-26h16v10h26v16z", dark) + fill("M5-31h22v-5H5zM40-21v-12h8v12z", dark) + fill("M50-5l10 2-10-12z", red) +
            fill("M11-27h9v8h-9z", "#ffe9a8") + disc(14, -3, 5, red) + disc(30, -3, 5, red) + disc(44, -3, 4, red) + disc(40, -44, 7, steam, 0.9) + disc(28, -54, 10, steam, 0.8) + disc(8, -62, 13, steam, 0.6) + disc(-18, -66, 15, steam, 0.4))


def far():
    yield 336, 734
    yield fill(f"M{LEFT} 360L420 392 476 408 522 480 540 560 592 622 604 760H{LEFT}z", "#edc79c") + fill(f"M{RIGHT} 340L960 370 902 392 876 472 848 542 832 622 796 662 786 760H{RIGHT}z", "#edc79c")
    yield line("M420 430l70 14M440 500l92 20M470 580l96 20M884 440l66-14M862 520l86-20M840 600l90-16", "#e2b688", 7)
    yield from arches(330, 1130, 452, "#d7a57e")
    yield fill("M440 646q70-26 130-18t130-6 130 8 130-14V760H440z", "#fdeccb", 0.82) + fill("M440 690q90-18 170-8t160-8 190 4V760H440z", "#fff4d8", 0.7)


def buttress(x, top, width, light, shade):
    """A part of the wall that stands out: its lit face and the side in the shade."""
    w = width
    return (fill(f"M{x} {top}l{w * 0.7:.0f} 0 10 90-14 70 22 90-8 110 26 180H{x - 26}l14-170-16-110 20-100-10-80z", light) +
            fill(f"M{x + w * 0.7:.0f} {top}h{w * 0.3:.0f}l14 100-16 60 26 100-6 110 30 170H{x + w * 0.7 + 36:.0f}l-26-180 8-110-22-90 14-70z", shade))


def ledge(x, y, width, turf, shade):
    """With grass and a bush."""
    return (fill(f"M{x - width} {y}h{2 * width}l-12 12-{width * 0.5:.0f} 12-{width * 0.7:.0f}-4z", shade) + line(f"M{x - width + 4} {y}h{2 * width - 8}", turf, 9) +
            disc(x - width * 0.4, y - 10, 13, turf) + disc(x - width * 0.4 + 16, y - 7, 10, darker(turf, 0.08)))


def middle():
    yield 110, 744
    yield fill(f"M{LEFT} 330L300 350 392 372 410 440 446 470 452 580 500 620 520 800H{LEFT}z", "#cd976e") + fill("M300 350L392 372 410 440 446 470 452 580 500 620 520 800H430L400 640 372 590 366 470 330 440z", "#e6b688")
    yield line("M-330 420H40l60 10M120 408l190 8M-330 520l260 8M0 540l180-6 40 10M250 560l110 6M-330 620l180 4M-60 634l300-6M300 660l96 4M60 470l200 4", "#bd865f", 7)
    yield line("M346 430l58 12M376 520l64 8M384 600l90 24M412 690l86 10", "#d3a075", 6)
    yield fill(f"M{RIGHT} 270L1090 300 1040 316 1026 400 986 430 972 560 930 610 900 800H{RIGHT}z", "#d9a67c") + fill("M1090 300L1040 316 1026 400 986 430 972 560 930 610 900 800H1010L1020 640 1056 580 1060 440 1100 410z", "#b98460")
    yield line("M1130 380l220-10M1400 366l260 4M1720 360h210M1100 470l300-4M1470 476l240-6M1110 560l150 4M1320 572l330-4M1700 580h230M1080 660l260 4M1420 670l300-6", "#c9946c", 7)
    yield buttress(1300, 286, 120, "#e0b088", "#c08a66") + buttress(1560, 270, 150, "#e0b088", "#c08a66") + buttress(1800, 264, 110, "#e0b088", "#c08a66")
    yield buttress(-230, 324, 130, "#d7a47a", "#b57f5a") + buttress(10, 322, 90, "#d7a47a", "#b57f5a")
    yield ledge(1130, 470, 34, "#c9973c", "#b98460") + ledge(1470, 430, 44, "#c9973c", "#b98460") + ledge(1390, 590, 30, "#c9973c", "#b98460") + ledge(1730, 520, 40, "#c9973c", "#b98460") + ledge(250, 470, 34, "#c08e38", "#ae7752")
    # A fall on either side.
    yield fill("M1196 300h44l6 130 14 130 8 240h-84l4-240 8-130z", "#fdf0cf") + line("M1210 330v160M1228 380l4 210M1206 540l-4 190M1244 620l6 150", "#f0d2a0", 6)
    yield fill("M150 330h24l8 470h-44z", "#fbe6c2") + line("M160 360v150M166 560v170", "#eccb9c", 5)
    for turf in (WEST, EAST):
        left, right = (LEFT, 420) if turf is WEST else (1020, RIGHT)
        yield line("M" + "L".join(f"{x} {turf(x) + 8:.0f}" for x in range(left, right + 1, 20)), "#cf9a40", 30) + line("M" + "L".join(f"{x} {turf(x):.0f}" for x in range(left, right + 1, 20)), "#e6ba5c", 12)
    yield from wood(WEST, [x for x in spread(11, -320, 400)], 0.62, (s.tree, s.tree, s.poplar), LEAVES, TRUNK, "#f8d095", 0.3, 2)
    yield from wood(EAST, [x for x in spread(13, 1050, 1920) if abs(x - 1218) > 50], 0.66, (s.tree, s.tree, s.poplar), LEAVES, TRUNK, "#f8d095", 0.3, 2)
    yield at(330, WEST(330) + 4, 0.9, house("#fbeacb", "#b8705c", "#fff3b8")) + at(1120, EAST(1120) + 4, 1, house("#fbeacb", "#b8705c", "#fff3b8")) + at(1500, EAST(1500) + 4, 0.9, house("#fbeacb", "#a8685c", "#fff3b8"))


def near():
    yield 538, 800
    yield fill("M370 800C470 740 520 716 600 700H800C880 716 960 740 1050 800z", "#dba866") + fill("M556 800C610 750 650 716 690 692H730C744 716 804 750 866 800z", "#fff3cc")
    yield gleams("#f0cc8e", 1, (654, 760, 60), (700, 736, 40), (740, 776, 50), (690, 716, 26), (620, 786, 70), width=5)
    yield from (at(x, y, size, fill("M-36 8l4-28 20-18 28 4 20 26V8z", "#b98460") + fill("M16-34L36-8V8H4l14-20z", "#9f6f54")) for x, y, size in ((590, 764, 0.5), (846, 766, 0.6), (640, 732, 0.3), (800, 734, 0.36)))
    yield from bushes(BANK, (330, 470, 980, 1090), "#c08838", 0.8)
    yield hill(BANK, "#ad8944", rim="#c6a255")
    yield from wood(BANK, (-230, -120, 40, 120, 1420, 1510, 1620, 1770, 1870), 0.98, (s.tree,), LEAVES, TRUNK, sink=44)
    yield from wood(BANK, (470, 1080), 0.5, (s.tree,), LEAVES, TRUNK, sink=16)
    yield from (at(x, BANK(x) + 30, 0.6, thing()) for x, thing in ((430, s.pumpkin), (396, s.pumpkin), (1190, s.hay), (1250, s.pumpkin), (1300, s.toadstool), (250, s.hay)))


LAND = dict(
    sky=("#e2955a", "#f8d095", "#fff4cc"), horizon=600, sun=("#fffbe6", 700, 380), moon=(700, 340), cloud=("#fdeacb", "#f5cf9f"),
    leaves=("#e3832e", "#c9502f", "#e9b535"), hills=("#b08c48", "#cfa860", "#d9b088"), turf=("#c2ad4c", "#a8903c", "#e0cc6c"), earth="#8a6440", road="#dcbb85", petal="#e3832e", trim="leaves",
    air=dict(sprites=["Weather/Blown/Maple"], rate=3, startSize=[0.7, 1.1]),
    life={"Cranes": (s.birds("#a06a58"), flight(230)), "Train": (train(), sail(240, 1180, 450, 3, 16)), "Balloon": (s.balloon("#d98a5c"), rise(620, 760, 640, 3))})
