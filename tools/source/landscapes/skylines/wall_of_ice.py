"""Days 41 to 50: a glacier's edge above a frozen sea, and a ship that it holds."""
import random

import sights as s
from shapes import at, disc, fill, line
from sights import darker, glow, lighter, oval
from skyline import LEFT, RIGHT, crest, gleams, hill, house, slope, wood
from ways import flight, hover, sail

ICE, BLUE, DEEP, SNOW = "#d6e8f6", "#b4d3ec", "#8fbae0", "#ffffff"
SHORE = slope((-330, 740), (-60, 744), (260, 756), (560, 772), (860, 776), (1200, 766), (1500, 748), (1930, 738))


def block(left, right, top, rise, shade, cracks):
    """A part of the wall: its face, its snow and the side that lies in the shade."""
    yield fill(f"M{left} {top}L{right} {top - rise}V690H{left - 16}z", ICE)
    yield fill(f"M{left} {top}l{shade} {-rise * shade / (right - left):.0f}-10 220 8 180-10 300H{left - 16}z", BLUE)
    for x, width, cut in cracks:
        y = top - rise * (x - left) / (right - left)
        yield fill(f"M{x} {y:.0f}h{width}l-8 {cut} 6 {690 - y - cut - 60:.0f}-14 60h{-width * 0.5:.0f}l-8-{(690 - y) * 0.4:.0f} 8-{(690 - y) * 0.3:.0f}z", BLUE)
        yield fill(f"M{x + width * 0.6:.0f} {y:.0f}h{width * 0.4:.0f}l-8 {cut} 4 {(690 - y) * 0.3:.0f}-10 40-4-{(690 - y) * 0.3 + 20:.0f}z", DEEP)
    # Snow on its top, and icicles below that.
    edge, x = f"M{left - 12} {top + 4}L{left - 4} {top - 14}L{right + 6} {top - rise - 14}V{top - rise + 10}", right + 6
    while x > left:
        w = random.randint(16, 34)
        x -= w
        edge += f"q{-w / 2:.0f} {random.randint(16, 40)} {-w} {rise * w / (right - left):.0f}"
    yield fill(edge + "z", SNOW)


def far():
    yield 112, 704
    yield from crest(((-220, 440, 220), (-40, 480, 180), (130, 420, 210), (300, 500, 150)), "#a9c8ec", "#8fb2e0", 640, SNOW)
    yield hill(slope((-330, 600), (-120, 610), (80, 588), (260, 604), (420, 590), (500, 600)), "#c6dcf2", bottom=724, right=500, rim="#e6f0fa")
    yield from block(390, 640, 424, 16, 40, ((470, 26, 70), (560, 34, 110)))
    yield from block(632, 886, 300, 20, 46, ((740, 34, 130), (820, 22, 60)))
    yield from block(876, RIGHT, 176, 46, 60, ((1010, 40, 190), (1130, 26, 100), (1270, 48, 240), (1420, 30, 120), (1540, 44, 200), (1690, 30, 140), (1800, 46, 220)))
    yield fill("M940 340l52-16 4 70-30 26zM1330 300l50 20-8 90-40-30zM1490 430l36-20 10 80-30 30zM1640 300l40 10-6 100-30-24zM690 400l34-10-4 70-26 14zM446 500l24 8-4 60-22-12zM1090 500l30-16 8 66-26 20zM1390 560l30 10-8 60-26-20z", "#eaf4fb")
    # A gate of blue ice, and a fall that froze.
    yield fill("M730 706V596Q734 520 808 516T888 596V706z", "#74aee0") + fill("M750 706V604Q754 544 812 540T874 604V706z", "#4f8fd0") + fill("M776 706V622Q782 574 816 572T858 622V706z", "#3a74b8")
    yield fill("M734 560l10 50 8-44 8 62 10-80zM882 570l-8 44-8-40-8 58-12-84z", "#e6f3fc")
    yield fill("M1200 152h70l8 260 20 130-6 160H1180l-4-170 20-120z", "#f2f9fe") + line("M1216 170l-2 250-14 120 4 150M1238 170v270l8 100-4 150M1258 170l2 230 16 130-4 160", BLUE, 7)
    yield fill(f"M{LEFT} 692q200-16 420-6t420 4 460-8 960 6V724H{LEFT}z", "#ecf5fc")


def wreck():
    """A ship that the ice has lifted, its sails torn."""
    hull, rig, sail = "#8a7a86", "#7d6f7c", "#eef3f8"
    return f'<g transform="rotate(-11)">{line("M-60-20V-206M20-24V-236M84-24V-150M120-34l54-30M-60-206L-120-30M20-236L-60-120M20-236L120-34", rig, 4)}' + (
        fill("M-104-176q44 8 88 0l-6 46-16-12-14 18-20-10-12 14-16-12zM-34-204q54 8 108 0l-4 38-20 22-14-16-18 20-20-18-20 14-14-22zM-36-124q56 9 112 0l-4 44-16-10-20 14-22-12-24 14-24-12z", sail) +
        line("M-108-178h96M-38-206h116M-40-126h120", rig, 6) + fill("M-128-44h34v14H112l16-16h10Q128 30 96 44H-84Q-116 20-128-44z", hull) + fill("M-94-30H112l-6 11H-92z", lighter(hull, 0.35)) +
        fill("M-126-46h36v-14h-36zM-128-60h40v6h-40z", "#ffffff") + line("M-70 2H100M-64 20H92", darker(hull, 0.2), 4)) + "</g>"


def middle():
    yield 498, 782
    sea = slope((-330, 690), (200, 696), (700, 690), (1200, 698), (1930, 690))
    yield hill(sea, "#d6e9f7", rim="#f6fbfe")
    yield line("M-200 720l130 16 60-14 150 20M300 716l90 22-30 20M390 738l160-10 70 18M780 712l110 20 40-12 130 22-60 20M1060 742l150-14 60 22M1400 712l120 20 160-10 90 24", "#aecde8", 4)
    yield fill("M120 712l90-8 60 12-70 12zM930 708l80-6 90 10-60 12zM1420 742l80-12 100 10-90 14z", "#9ccdec") + gleams("#ffffff", 0.9, (160, 714, 50), (980, 711, 60), (1460, 741, 60))
    yield at(606, 706, 0.84, wreck())
    yield fill("M460 762l30-54 40 12 20-22 40 20 30-14 46 18 40-20 26 22 36 38z", "#f6fbfe") + fill("M530 720l20-22 40 20-14 30h-40zM636 722l30-0 40-20 26 22 4 24h-70z", "#bcd8ee")
    yield from (at(x, y, size, house("#b08c78", "#ffffff", "#ffe08a")) + at(x, y, size, glow(-9, -11, 26, "#ffe08a")) for x, y, size in ((1190, 724, 0.8), (1238, 728, 0.95), (1292, 725, 0.8)))
    yield at(860, 748, 0.9, line("M0 0l6-30M6-30l60-20M66-50v46", "#7d6f7c", 4) + fill("M-12 4v-22h20V4z", "#5a6684") + disc(-2, -26, 8, "#5a6684") + oval(66, 0, 18, 5, "#5f9cd0"))


def near():
    yield 566, 800
    yield hill(SHORE, "#e6f0f8", rim="#ffffff")
    yield from wood(SHORE, (-270, -190, -90, 20, 90, 150, 1430, 1500, 1580, 1680, 1780, 1870), 0.92, (s.snowy_fir,), ("#3f7d6e", "#4a8484"), "#7d6a66", sink=40)
    yield from wood(SHORE, (250, 300, 1330, 1370), 0.5, (s.snowy_fir,), ("#4a8484",), "#7d6a66", sink=18)
    yield from (at(x, 790, size, thing()) for x, size, thing in ((430, 0.8, s.snowman), (500, 0.5, s.crystal), (1190, 0.7, s.crystal), (1230, 0.5, s.crystal), (960, 0.5, s.crystal)))


def sun():
    """With the ring and the two lesser suns that frost makes."""
    return [f'<circle r="150" fill="none" stroke="#ffffff" stroke-width="7" opacity="0.4"/>', disc(0, 0, 92, "#ffffff", 0.16), disc(0, 0, 62, "#ffffff", 0.35), disc(0, 0, 38, "#fffdf4"),
            *(disc(x, 0, r, "#ffffff", o) for x in (-150, 150) for r, o in ((20, 0.35), (11, 0.9)))]


LAND = dict(
    sky=("#4f84cc", "#a9c9ec", "#eef3fa"), horizon=660, sun=("#ffffff", 480, 236), cloud=("#ffffff", "#d5e2f3"),
    leaves=("#3f7d6e", "#4a8484"), hills=("#b4cce6", "#f6fafe", "#c2d5ec"), turf=("#eef6fc", "#c2d8ec", "#ffffff"), earth="#7d7f92", road="#b9cfe0", petal="#d4f0fc", trim="icicles",
    air=dict(sprites=["Weather/Blown/Flake"], rate=16, startSize=[0.35, 0.8]),
    life={"Crows": (s.birds("#5a6c94"), flight(250)), "Sleigh": (s.sleigh(), sail(940, 1300, 722)), "Skaters": (s.skaters(), hover(960, 1150, 742))})
