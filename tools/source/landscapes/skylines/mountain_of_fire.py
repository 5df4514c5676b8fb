"""Days 81 to 90: a mountain that burns, and the enemy's stronghold at its foot."""
import random

import sights as s
from shapes import at, disc, fill, line
from sights import darker
from skyline import hill, slope
from ways import flight, throw

SMOKE = "#573553"  # the sky goes on in it above the screen, which the menu shows
GROUND = slope((-330, 690), (0, 676), (300, 690), (700, 708), (1100, 716), (1500, 700), (1930, 686))
NEAR = slope((-330, 742), (0, 752), (300, 764), (560, 780), (860, 784), (1160, 766), (1500, 748), (1930, 738))


def smoke():
    """It rises from the crater and drifts to the left, along the upper edge."""
    way = [(880, 300 - 22 * i) for i in range(7)] + [(868 - 30 * i, 160 - 96 * (1 - 0.86 ** i)) for i in range(42)]
    puffs = [(x + random.uniform(-16, 16), y + random.uniform(-14, 14), 32 + 2.1 * i + random.uniform(-6, 16)) for i, (x, y) in enumerate(way)]
    for color, lift, size in (("#553a56", 0, 1), ("#68465f", 0.3, 0.84), ("#7c556b", 0.62, 0.62), ("#8f6576", 0.86, 0.36)):
        yield "".join(disc(x - r * lift * 0.3 + random.uniform(-12, 12), y - r * lift + random.uniform(-6, 6), r * size * random.uniform(0.8, 1.12), color) for x, y, r in puffs)
    yield "".join(disc(x, -30, min(66, (700 - x) * 0.2) + random.uniform(-5, 9), SMOKE) for x in range(-330, 640, 44))
    yield "".join(disc(x, y, r, color) for x, y, r, color in ((880, 300, 34, "#c8665a"), (894, 262, 26, "#a8606a"), (866, 268, 22, "#b8626a"), (884, 236, 18, "#96586c")))


def far():
    yield 0, 722
    yield disc(880, 320, 250, "#ffb45a", 0.16) + disc(880, 324, 150, "#ffcf7a", 0.26)
    yield from smoke()
    yield fill("M-330 610L-250 480-196 524-120 420-56 540 20 466 92 560 184 486 244 590 344 532 430 620 600 700V720H-330zM1300 650L1420 530 1486 580 1566 446 1646 560 1726 490 1930 610V720H1300z", "#b4666a")
    yield fill("M-120 420L-56 540-90 620-140 520zM184 486l60 104-30 60-40-90zM1566 446l80 114-40 80-50-110zM1726 490L1930 610V660l-170-70z", "#9c5664")
    yield fill("M240 722C460 660 640 500 770 342L786 326 808 340 838 322 870 336 902 320 938 336 962 326 984 344C1080 520 1250 672 1480 722z", "#94606e")
    yield fill("M902 320L938 336 962 326 984 344C1080 520 1250 672 1480 722H1090C1050 620 990 560 974 470z", "#7a4c62")
    yield fill("M770 342L786 326 808 340C760 460 640 600 520 722H240C460 660 640 500 770 342z", "#a87080", 0.7)
    yield line("M700 470l-40 70 10 60M620 570l-40 60M1010 460l30 70-10 60M1100 560l50 60M1010 600l20 70M560 660l-30 40M1190 640l40 50", "#6b4258", 9)
    # Its fire: from the rim, over the shoulder and down to the plain.
    yield fill("M770 342L786 326 808 340 838 322 870 336 902 320 938 336 962 326 984 344 958 362 930 360 918 434 890 486 898 556 846 618 786 660 738 722H560L640 690 720 640 790 572 828 512 826 440 806 410 800 364z", "#f2702e")
    yield fill("M796 344l40 10 36-12 42 12 26-4-26 20-18 66-28 50 8 66-52 60-66 48-50 62H600l70-40 68-56 62-66 44-66-6-62-18-42z", "#ffab40") + fill("M822 356l48-4 34 6-18 20-14 62-28 48 6 62-48 56-64 46-46 60H660l60-50 64-56 54-70 22-46-6-62-22-50z", "#ffe07a")
    yield line("M930 360l24 60-8 60 40 60M800 364l-34 60-50 50", "#ff8a3a", 10) + line("M932 366l20 54-8 56", "#ffd36a", 4)
    yield from (disc(x, y, r, "#ffc25a") for x, y, r in ((806, 286, 7), (960, 280, 8), (1000, 310, 5), (770, 306, 5), (928, 250, 5), (836, 244, 4)))


def fortress():
    """It has a face, as all that is the enemy's."""
    wall, light, roof = "#5f4262", "#735274", "#a0464a"
    turret = lambda x, top, w: fill(f"M{x - w} 30V{top}h{2 * w}V30z", light) + fill(f"M{x + w * 0.2:.0f} 30V{top}H{x + w}V30z", wall) + fill(f"M{x - w - 9} {top}L{x} {top - 62}L{x + w + 9} {top}z", roof) + fill(f"M{x} {top - 62}L{x + w + 9} {top}H{x + 6}z", darker(roof, 0.3)) + line(f"M{x - 4} {top + 18}v14", "#ffb04a", 7)
    return (turret(-116, -58, 15) + turret(116, -46, 15) + turret(-68, -118, 19) + turret(68, -118, 19) + fill("M-34 30v-170h68V30z", light) + fill("M10 30v-170h24V30z", wall) +
            fill("M-130 30v-92h20v14h18v-14h20v14h24v-14h20v14h56v-14h20v14h24v-14h20v14h18v-14h20v92z", wall) + fill("M-42-138v-34l20 16 22-30 22 30 20-16v34z", "#d9a440") + disc(0, -158, 5, "#ffe08a") +
            fill("M-54-34l36 14-5 14q-22 2-31-28zM54-34L18-20l5 14q22 2 31-28z", "#ffd36a") + fill("M-34 30q-4-36 34-38t34 38l-11-16-11 16-12-16-12 16-11-16z", "#ff9a3e"))


def middle():
    yield 382, 788
    yield fill("M1150 740l64-84 40-20 22-38h292l30 46 66 20 90 76z", "#6c4a60") + fill("M1568 598l30 46 66 20 90 76H1600l-50-70z", "#58394f") + line("M1260 680l40 30M1330 640l-20 40M1480 650l30 40M1620 690l30 30", "#543650", 6)
    yield at(1420, 572, 1, fortress())
    yield hill(GROUND, "#75505e", rim="#946472")
    yield fill("M548 704H748Q742 726 690 738T590 760 500 796H876Q826 770 852 752T866 712Q800 700 748 704z", "#f2702e")
    yield fill("M600 704H722Q716 728 664 744T584 796H806Q778 770 802 750T820 716Q770 706 722 704z", "#ffb04a") + fill("M640 704H700Q700 730 664 750T642 796H732Q706 766 734 750T760 718Q740 706 700 704z", "#ffe07a")
    yield from (fill(f"M{x} {y}l{w * 0.3:.0f}-9 {w * 0.5:.0f}-2 {w * 0.3:.0f} 11z", "#543650") for x, y, w in ((640, 770, 44), (720, 748, 30), (790, 782, 40), (580, 788, 30)))
    yield from (line(f"M{x} {GROUND(x) + 16:.0f}l-18 16 24 12-28 22m28-22l36 8", "#f2702e", 9) + line(f"M{x} {GROUND(x) + 16:.0f}l-18 16 24 12-28 22m28-22l36 8", "#ffc25a", 3) for x in (-200, 60, 330, 1000, 1160, 1500, 1740))
    yield "".join(at(x, GROUND(x) + 10, 0.6, s.snag("#43323f", "#503848")) for x in (-260, 150, 380, 436, 1040, 1820))
    yield at(980, GROUND(980) + 8, 0.7, s.watchtower("#604a5a", "#ffb04a"))


def spire(x, size):
    return at(x, 790, size, fill("M-40 0l18-104 24-46 28 50 32 100z", "#4a3346") + fill("M2-150l28 50L62 0H14l-6-90z", "#3a2738") + line("M-14-50l14 20-8 24", "#6a4a60", 5))


def near():
    yield 620, 800
    yield hill(NEAR, "#553a4a", rim="#6f4c5e")
    yield "".join(spire(x, size) for x, size in ((-240, 1.1), (-150, 0.7), (20, 0.9), (96, 0.6), (1440, 0.7), (1520, 1.1), (1610, 0.8), (1790, 1.1), (1880, 0.7), (230, 0.4), (1330, 0.4)))
    yield at(440, 790, 0.8, s.ember_crystal()) + at(1120, 790, 0.7, s.ember_crystal()) + at(1240, 790, 0.9, s.ember_crystal()) + at(960, 790, 0.8, s.ribs("#c4a8a0")) + at(330, 790, 0.7, s.ribs("#c4a8a0"))


LAND = dict(
    sky=("#4c3054", "#643c58", "#b85c58", "#f7a860", "#ffd088"), horizon=640, sun=("#ffd79a", 520, 480), moon=(470, 270), cloud=("#8f6070", "#76506a"),
    leaves=("#54403f",), hills=("#78606c", "#94707a", "#a87070"), turf=("#857478", "#65565e", "#ab9896"), earth="#5f4846", road="#b59a86", petal="#ff9a2e", trim="lava",
    air=dict(sprites=["Lights/Glow"], rate=9, startSize=[0.35, 0.8], tint="#ffb04a", rises=True), smoke=(880, 296, "#76506a", 4.5, 2), lights=((880, 400, 12), (700, 740, 9), (1420, 560, 6)),
    life={"Dragon": (s.dragon(), flight(250)), "LavaBomb": (s.lava_bomb(), throw(880, 330, 420)), "CaveBats": (s.bats("#3d2a40"), flight(300))})
