"""Days 11 to 20: a lighthouse before a harbour, under clouds that hang low."""
import sights as s
from shapes import at, disc, fill, line
from sights import darker, faint, lighter
from skyline import LEFT, RIGHT, gleams, hazed, hill, house, lappets, slope, wood
from ways import flight, sail

SEA, HULL, SAIL = ("#a7c3cb", "#8fb0bd", "#7a9fb0"), "#6f8797", "#dfe7e4"
HEADLAND = slope((-330, 470), (-200, 448), (-40, 462), (120, 506), (260, 548), (400, 574), (520, 590))
COAST = slope((1160, 574), (1280, 548), (1420, 530), (1600, 506), (1760, 492), (1930, 470))


def ship(hull, sail, rig):
    """A three-master with reefed sails, its waterline on the origin."""
    sails = "".join(fill(f"M{x - w} {y}q{w} 9 {2 * w} 0l-5 {h}q{5 - w} 9 {10 - 2 * w} 0z", sail) for x, y, w, h in (
        (-44, -172, 30, 32), (-44, -126, 38, 38), (22, -206, 32, 36), (22, -156, 42, 42), (22, -100, 46, 30), (74, -140, 28, 34), (74, -94, 32, 30)))
    return (line("M-44-10V-196M22-10V-232M74-10V-166M100-14l52-34M-44-196L-98-16M22-232L-44-190M22-232L74-162M74-166L150-48", rig, 3) + sails +
            line("M-80-174h72M-88-128h88M-16-208h76M-26-158h96M-28-102h100M42-142h64M38-96h72", rig, 4) +
            fill("M-104-26h26v10H96l12-14h10Q104 14 82 14H-72Q-94 10-104-26z", hull) + fill("M-100-14H104l-4 8H-96z", lighter(hull, 0.4)) +
            line("".join(f"M{x} 3h6" for x in range(-70, 80, 22)), darker(hull, 0.3), 6) + fill("M22-232l24-7-24-7z", "#c58a84"))


def sailing_boat(hull, sail):
    return line("M0-14V-110", darker(hull), 5) + fill("M5-106Q40-70 46-32H5z", sail) + fill("M-5-92Q-30-60-34-32H-5z", darker(sail, 0.1)) + fill("M-48-20H48Q40 6 26 6H-28Q-42 4-48-20z", hull) + fill("M-48-20H48l-3 8H-45z", lighter(hull, 0.35))


def steamer():
    hull = "#6f8797"
    return (fill("M-70-10H74Q66 8 50 8H-54Q-68 6-70-10z", hull) + fill("M-70-10H74l-3 6H-69z", lighter(hull, 0.4)) + fill("M-34-10v-18h60v18z", "#e6eae6") + fill("M-8-28v-24h16v24z", "#a8706c") +
            fill("M-8-44h16v8H-8z", "#eef2ee") + line("M-24-20h6M-8-20h6M8-20h6M50-10v-34M-54-10v-26", hull, 4) + disc(-14, -62, 9, "#c9d4d8", 0.8) + disc(-30, -72, 13, "#c9d4d8", 0.6) + disc(-52, -80, 16, "#c9d4d8", 0.4))


def lighthouse():
    """Its lamp shines 292 above the origin."""
    return (fill("M-60 10l19-262h82l19 262z", "#eef2ee") + fill("M-56-44l6-76h100l6 76zM-46-164l5-62h82l5 62z", "#c0807a") + fill("M10-252h31l19 262H22z", "#2a3a55", 0.12) +
            fill("M-11 10v-34q11-15 22 0v34zM-8-132v-16q8-9 16 0v16zM-8-196v-14q8-9 16 0v14z", "#5f7688") +
            fill("M-56-268H56v18H-56zM-48-250h96l-7 12h-82z", "#5f7688") + line("M-54-268v-18H54v18M-36-286v18M36-286v18", "#5f7688", 4) +
            fill("M-27-322h54v54h-54z", "#fff0a8") + fill("M-12-318h24v46h-24z", "#fffbe6") + line("M-27-295h54M-12-322v54M12-322v54", "#5f7688", 4) +
            fill("M-38-320Q0-372 38-320z", "#9a5c5e") + fill("M8-345q20 6 30 25H14z", "#834c54") + line("M0-344v-30", "#5f7688", 5) + disc(0, -374, 5, "#5f7688"))


def crane(color):
    return line("M-18 0L-8-96H10L22 0M-14-40h30M-11-70h24M0-96L96-150M0-120L96-150M0-96v-30M92-148v62", color, 6) + fill("M82-88h20v16H82z", darker(color, 0.2)) + fill("M-26-110h30v22h-30z", color)


def stack(*colors):
    return "".join(fill(f"M{x} {y}h24v22h-24z", color) + line(f"M{x + 4} {y + 11}h16", darker(color), 3) for (x, y), color in zip(((-38, -20), (-12, -20), (-26, -42), (14, -20)), colors))


def behind():
    """In the sky: showers, and a ceiling of clouds that goes on above the screen."""
    yield ('<defs><linearGradient id="veil" gradientUnits="userSpaceOnUse" x1="0" y1="150" x2="0" y2="560"><stop offset="0" stop-color="#6c869c" stop-opacity=".5"/>'
           '<stop offset="1" stop-color="#6c869c" stop-opacity="0"/></linearGradient></defs>')
    yield from (fill(f"M{x} 130h{w}l-110 430h-{w}z", "url(#veil)") for x, w in ((-200, 180), (60, 70), (1370, 190), (1620, 90), (1780, 200)))
    yield lappets(262, 62, "#93abbb")
    yield lappets(196, 84, "#7b94a8")
    yield lappets(118, 116, "#65809a")


def far():
    yield 354, 632
    yield hill(HEADLAND, "#a0b8c0", bottom=620, right=520, rim="#b4c8cc")
    yield from wood(HEADLAND, (-300, -262, -214, 60, 96, 230), 0.3, (s.fir,), ("#7f9c9c",), HULL)
    yield from (at(x, HEADLAND(x) + 10, size, house("#dbe3e0", roof, "#f6e6a8")) for x, size, roof in ((-150, 0.8, "#a68084"), (-104, 0.95, "#95848e"), (-52, 0.8, "#a68084"), (0, 0.9, "#95848e"), (150, 0.7, "#a68084"), (190, 0.8, "#95848e")))
    yield hill(COAST, "#aec2c6", bottom=620, left=1160, rim="#c2d2d2")
    yield from (at(x, COAST(x) + 8, size, house("#e2e8e2", roof, "#f6e6a8")) for x, size, roof in (
        (1370, 0.7, "#a68e92"), (1410, 0.85, "#9a929c"), (1456, 0.75, "#a68e92"), (1500, 0.95, "#9a929c"), (1552, 0.8, "#a68e92"), (1600, 0.9, "#a68e92"), (1660, 0.8, "#9a929c")))
    yield at(1720, COAST(1720) + 8, 0.55, s.watchtower("#c4d0d0", "#f6e6a8"))
    yield from wood(COAST, (1290, 1330, 1780, 1820, 1870), 0.3, (s.fir,), ("#8fa9a8",), HULL)
    yield fill(f"M{LEFT} 566H{RIGHT}V800H{LEFT}z", SEA[0]) + fill(f"M{LEFT} 566H{RIGHT}V570H{LEFT}z", "#c6dadb")
    yield at(1010, 590, 0.94, ship(HULL, SAIL, "#6a8292")) + at(860, 580, 0.44, hazed(ship(HULL, SAIL, "#6a8292"), SEA[0], 0.4)) + at(1280, 582, 0.34, hazed(ship(HULL, SAIL, "#6a8292"), SEA[0], 0.5))
    yield gleams("#e4eeea", 0.7, (470, 586, 130), (760, 600, 90), (1090, 598, 130), (1340, 596, 110), (100, 600, 120), (-200, 592, 140), (1600, 602, 160), width=5)


def middle():
    """The lighthouse, its light, and the nearer sea."""
    yield 196, 766
    yield ('<defs><linearGradient id="lamp" gradientUnits="userSpaceOnUse" x1="676" y1="0" x2="1560" y2="0"><stop offset="0" stop-color="#fff6c8" stop-opacity=".55"/>'
           '<stop offset="1" stop-color="#fff6c8" stop-opacity="0"/></linearGradient><linearGradient id="back" gradientUnits="userSpaceOnUse" x1="676" y1="0" x2="160" y2="0">'
           '<stop offset="0" stop-color="#fff6c8" stop-opacity=".4"/><stop offset="1" stop-color="#fff6c8" stop-opacity="0"/></linearGradient></defs>')
    yield fill("M676 274V302L1560 400V210z", "url(#lamp)") + fill("M676 274V302L160 366V244z", "url(#back)") + disc(676, 288, 84, "#fff6c8", 0.18) + disc(676, 288, 52, "#fff6c8", 0.3)
    swell = slope(*((x, 622 + (x // 160 % 2) * 5) for x in range(-330, 2000, 160)))
    yield hill(swell, SEA[1], rim="#b2ccd2")
    yield gleams("#e4eeea", 0.7, (820, 640, 130), (930, 660, 70), (1200, 644, 140), (1420, 652, 100), (-120, 652, 90), (300, 644, 140), (1640, 660, 150), width=5)
    yield fill("M490 704l30-58 40-10 24-46 40-14 106-2 32 42 50 14 44 74z", "#8d9da6") + fill("M676 574l54 0 32 42 50 14 44 74H700z", "#788a95") + fill("M520 646l40-10 24-46 40-14 20 0-30 34 10 32-50 26z", "#a3b1b6")
    yield line("M560 690l20-34M742 640l14 40M610 640l-12 30", "#6c7f8a", 4)
    yield at(676, 580, 1, lighthouse()) + at(590, 596, 0.6, house("#e6ebe6", "#a0686a", "#fff0a8", "#6f8797"))
    tide = slope(*((x, 690 + (x // 130 % 2) * 5) for x in range(-330, 2000, 130)))
    yield hill(tide, SEA[2], rim="#9dbcc6")
    yield faint(0.75, line("M480 704q16-9 32 0t32 0 32 0 32 0 32 0 32 0 32 0 32 0 32 0 32 0 32 0 28 0", "#eef4f0", 5))
    yield gleams("#dfeae8", 0.65, (930, 712, 120), (1180, 722, 90), (1500, 716, 140), (-60, 716, 110), (1720, 730, 90), (340, 720, 80), width=5)
    yield at(1300, 742, 1.05, sailing_boat("#54696f", "#d3dcda")) + at(1440, 736, 0.8, sailing_boat("#8a6468", "#d3dcda")) + at(930, 738, 0.66, sailing_boat("#8a6468", "#d3dcda"))
    yield at(1120, 742, 1, fill("M-12 4l6-30H6l6 30z", "#b06a64") + fill("M-9-10H9l1 6h-20z", "#eef2ee") + line("M0-26v-12", "#54696f", 4) + disc(0, -42, 5, "#fff0a8"))


def near():
    """The mole on which the road runs."""
    yield 582, 800
    yield fill(f"M{LEFT} 738H850l46 22H{RIGHT}V800H{LEFT}z", "#6c8188") + fill(f"M{LEFT} 738H850l16 8H{LEFT}z", "#93a7aa") + fill(f"M896 760H{RIGHT}v6H908z", "#869a9e")
    yield line("".join(f"M{x} 750v14M{x + 64} 766v16" for x in range(-300, 880, 128)) + "M-330 765H880", "#5a7079", 3.5)
    for x in (440, 596, 760, 840):
        yield fill(f"M{x} 740v-20h-7v-11h30v11h-7v20z", "#4d6169") + line(f"M{x - 4} 713h22", "#7d9197", 3)
    yield faint(0.9, line("M456 730q64 26 140 0M612 730q70 28 148 0", "#a89a80", 4))
    yield at(520, 738, 0.9, stack("#9a8468", "#8a7a68", "#a89070", "#7d8a80")) + at(690, 738, 0.8, disc(-14, -13, 13, "#9a8468") + disc(14, -13, 13, "#8a7660") + disc(0, -35, 13, "#a89070"))
    yield at(-210, 740, 1, crane("#5f757c")) + at(60, 738, 0.9, stack("#9a8468", "#7d8a80", "#a89070", "#8a7a68")) + at(1700, 762, 1, crane("#5f757c")) + at(1560, 762, 0.9, stack("#9a8468", "#8a7a68", "#7d8a80", "#a89070"))
    yield from (at(x, 738, 0.8, line("M0 0v-74h16", "#4d6169", 5) + disc(18, -60, 16, "#fff0a8", 0.3) + disc(18, -60, 7, "#fff0a8")) for x in (380, 800))


LAND = dict(
    sky=("#7f99ad", "#a9c0cb", "#f0efdc", "#fdf3d0"), horizon=580, fineness=1600, sun=("#fffbe0", 1150, 500), moon=(1060, 270), cloud=("#8da5b6", "#7790a4"),
    leaves=("#4f9174",), hills=("#64a866", "#86bf78", "#a5d2cb"), turf=("#6fa651", "#5b8f42", "#93c268"), earth="#8a6440", road="#cfb88e", petal="#fff6dc", trim="moss",
    air=None, lights=((676, 288, 12), (800, 690, 3), (380, 690, 3)),
    life={"Gulls": (s.birds("#f4f7f4"), flight(330)), "Fisher": (sailing_boat("#8a6468", "#e6eae6"), sail(960, 1270, 700)), "Steamer": (steamer(), sail(480, 960, 612, 3, 34))})
