"""Canyon: the sea has gone, and left a fleet on its sand."""
from pen import Sight, Stand, Strip, along, fade, hills, rim, rolling, streaks, turned
from shapes import at, disc, fill, line

SKY = (0, 600, "#3fa6bf", (0.4, "#93cfc8"), (0.78, "#e9ecc9"), (1, "#fdf0cc"))
HULL, DARK, PALE, MAST, SAIL, FOLD = "#b27e66", "#935f50", "#d6a283", "#9a6a58", "#fdf1d8", "#ecd6b2"
WINDOW = "#ffdf9a"

sun = Sight("Sun", (170, 170, 170, 170), [disc(0, 0, 160, "#fffdf0", 0.22), disc(0, 0, 104, "#fffdf0", 0.32), disc(0, 0, 54, "#fffdf0")], soft=300)


def sail(x, y, half, drop, *tears):
    """It hangs from its yard, and is torn below."""
    bottom = "".join(f"L{x + half * across:.0f} {y + drop * down:.0f}" for across, down in tears)
    return (fill(f"M{x - half} {y}H{x + half}Q{x + half * 0.86:.0f} {y + drop // 2} {x + half * 1.06:.0f} {y + drop}{bottom}Q{x - half * 0.82:.0f} {y + drop // 2} {x - half} {y}z", SAIL) +
            fill(f"M{x + half * 0.5:.0f} {y}H{x + half}Q{x + half * 0.86:.0f} {y + drop // 2} {x + half * 1.06:.0f} {y + drop}L{x + half * 0.62:.0f} {y + drop * 0.86:.0f}Q{x + half * 0.4:.0f} {y + drop // 2} {x + half * 0.5:.0f} {y}z", FOLD) +
            line(f"M{x - half - 14} {y}H{x + half + 14}", MAST, 9))


TORN = ((0.62, 0.86), (0.3, 1.04), (0.05, 0.84), (-0.3, 1), (-0.62, 0.82), (-1.02, 0.96))


def ship():
    ropes = "M-212-440L-330-196M-212-440L-30-120M20-500L-150-130M20-500L190-130M190-420L60-126M190-420L470-220M20-500L190-420M-212-440L20-500"
    ports = "".join(fill(f"M{x} {y}h26v24h-26z", DARK) + fill(f"M{x - 3} {y - 8}h32v8h-32z", PALE) for x, y in ((-130, -74), (-72, -68), (-14, -66), (158, -78), (212, -88)))
    return [turned(-8,
        line(ropes, "#a77c68", 3), line("M-212-130V-452M20-110V-512M190-120V-432", MAST, 15), line("M300-150L480-226", MAST, 13),
        sail(-212, -420, 78, 100, *TORN), sail(-212, -300, 92, 112, *TORN[::1]), sail(20, -484, 96, 120, *TORN), sail(20, -340, 124, 150, (0.5, 0.7), (0.34, 1.02), (0, 0.9), (-0.4, 0.6), (-0.7, 0.96), (-1.04, 0.9)), sail(190, -400, 84, 110, *TORN), sail(190, -276, 100, 104, (0.4, 0.6), (0.1, 0.94), (-0.3, 0.5), (-1, 0.9)),
        fill("M-4-486h48l-6-26H2z", MAST), fill("M20-512q34-22 66-6t60-10q-20 26-58 22t-68 12z", "#5fa8a4"), fill("M-212-452q-24-16-46-4t-40-6q14 20 40 18t46 8z", "#5fa8a4"),
        fill("M-336-226L-292 20Q-60 66 190 30 300 0 360-176L300-158Q70-96-150-128L-164-214z", HULL), fill("M360-176Q300 0 190 30-60 66-292 20L-304-44Q-20 10 190-36 290-70 330-168z", DARK),
        fill("M-350-240h198l4 16h-200z", PALE), line("M-150-128Q70-96 300-158L364-180", PALE, 12), line("M-316-112Q-20-40 214-78 300-96 340-146", PALE, 5), line("M-150-146v22M-110-142v22M-70-138v24M-30-136v24M10-134v24M50-136v24M90-138v24M130-142v24M170-146v24M210-152v24M-150-146Q70-116 220-154", MAST, 4),
        "".join(disc(x + 14, -178, 30, WINDOW, 0.25) + fill(f"M{x} {-196}h28v34h-28z", WINDOW) + line(f"M{x + 14}-196v34M{x} {-180}h28", HULL, 3) for x in (-312, -264, -216)), fill("M-328-152h170v8h-168z", PALE), ports,
        fill("M42-92l34-12 44 14 24-8 6 46-14 42-58 12-34-16-16-40z", "#6d453f"), line("M60-96q-10 50 6 96M88-100q-8 52 4 104M116-92q-4 50-2 92M140-94q4 40-8 78", HULL, 8),
        line("M300-140q16 40-4 76M296-64q-26 10-30-12M296-64q20 14 34-6", "#7d5a52", 8), disc(352, -184, 12, "#e8c078"), fill("M346-184q26-20 44 4l-16 4-8 14z", "#e8c078"),
        "".join(line(f"M{x} {y}q6 14 0 28t2 {28 + x % 13}", "#7fa98a", 6) for x, y in ((-250, -40), (-200, -28), (-40, -16), (250, -60), (-290, -70))), "".join(disc(x, y, r, "#e6d3b4") for x, y, r in ((-230, -8, 7), (-214, 4, 5), (-90, 16, 7), (-74, 8, 5), (150, 0, 6), (230, -28, 7)))),
        line("M-250 20L-214-96M-226 20L-190-92M-244 0h24M-238-20h24M-232-40h24M-226-60h24M-220-80h24", "#7d5a4c", 5)]


def wreck():
    """Only a bow still looks out of the sand."""
    ribs = "".join(f"M{x} 20Q{x - 36} {-height // 2} {x + 10} {-height}" for x, height in ((-170, 70), (-120, 108), (-68, 140), (-14, 160)))
    return [line(ribs, MAST, 12), fill("M0 20Q-10-120 60-196L190-236Q170-60 100 20z", HULL), fill("M100 20Q170-60 190-236L150-222Q130-70 50 20z", DARK), line("M56-192L196-238M14-110Q80-150 166-158M4-50Q60-84 148-92", PALE, 6), line("M180-230L270-286", MAST, 12), fill("M66-130h24v22H66z", DARK),
            line("M-190 16Q-60-20 30-30", MAST, 9), fill("M184-238q30-18 44 8l-18 2-8 16z", "#e8c078")]


def lighthouse():
    """On its rock, far from any water."""
    return [fade("rock", -180, 0, "#edc7a0", "#f6dfb8"), fill("M-250 6L-196-88-190-168H116L132-92 196 6z", "url(#rock)"), fill("M116-168L132-92 196 6H70L60-100 72-168z", "#deb08e"), line("M-186-140H52M-194-100H56M-216-52H60", "#e4b996", 6),
            fill("M-44-168l12-140h44l12 140z", "#fbf1de"), fill("M-6-308h18l12 140H-4z", "#e6d5bd"), fill("M-37-250h58l4 34h-66zM-42-194h66l2 26h-70z", "#cf8f7c"), fill("M-42-318h64v10h-64z", "#9a6a58"), fill("M-26-346h32v28h-32z", WINDOW), fill("M-32-346l22-24 22 24z", "#b8705c"),
            fill("M34-168v-34h50v34z", "#fbf1de"), fill("M26-200l20-20h30l16 20z", "#b8705c"), fill("M44-192h12v12H44z", "#9a8a80")]


def mesa(width, height):
    return (fill(f"M{-width} 8L{-width * 0.76:.0f}-{height * 0.55:.0f}-{width * 0.7:.0f}-{height}H{width * 0.66:.0f}L{width * 0.74:.0f}-{height * 0.5:.0f} {width} 8z", "url(#rock)") +
            fill(f"M{width * 0.66:.0f}-{height}L{width * 0.74:.0f}-{height * 0.5:.0f} {width} 8H{width * 0.42:.0f}L{width * 0.34:.0f}-{height * 0.6:.0f} {width * 0.4:.0f}-{height}z", "#e0b18e") +
            line(f"M{-width * 0.68:.0f}-{height * 0.82:.0f}H{width * 0.3:.0f}M{-width * 0.74:.0f}-{height * 0.6:.0f}H{width * 0.28:.0f}", "#e7bc98", 5))


def anchor(color="#a97a62"):
    return turned(20, f'<circle cx="0" cy="-104" r="13" fill="none" stroke="{color}" stroke-width="8"/>', line("M0-90V8M-28-72H28M-50-34Q-46 14 0 10 46 14 50-34M-62-24l12-14 14 12M62-24L50-38 36-26", color, 11))


def shell(light="#fbe6c4", dark="#dfb48c"):
    return fill("M0 8Q-44 0-36-30-20-58 0-58T36-30Q44 0 0 8z", light) + line("M0 4V-52M-8 4q-16-20-14-46M8 4q16-20 14-46", dark, 4) + fill("M-12 10h24l-4-10h-16z", dark)


def starfish(color="#e08a6c"):
    return fill("M0-34l9 20 22 2-16 15 5 22L0 14-20 25l5-22-16-15 22-2z", color) + "".join(disc(x, y, 2.5, "#f6c4a4") for x, y in ((0, -18), (0, 0), (12, -4), (-12, -4), (8, 12), (-8, 12)))


def coral(light="#e39a80", dark="#c97a68"):
    return line("M0 8V-30M0-20Q-34-26-34-70M0-30Q-6-60-8-104M0-24Q34-30 32-84M-34-46l-16-22M32-56l18-20M-7-70l14-22", dark, 13) + line("M-4 4V-30M-4-22Q-34-30-36-70M-4-34Q-10-60-11-102M-2-28Q30-34 29-84", light, 6)


def ribs():
    """A whale that stayed with the ships."""
    return (line("M-120-34Q-20-76 90-40", "#f9ead0", 11) + line("M-90 8Q-124-40-84-50M-56 8Q-86-50-44-64M-20 8Q-44-54-4-68M18 8Q-2-54 34-64M54 8Q40-46 66-52", "#f9ead0", 8) +
            fill("M84 10Q78-56 130-56q70 8 84 52l-30 6-20-8-30 12z", "#f9ead0") + disc(126, -26, 9, "#b98a70") + line("M-120-34l-44-20M-120-34l-46 10", "#f9ead0", 9))


def camp():
    """Somebody lives here, and dries his washing."""
    return (line("M-90 6V-58M60 6V-62M-90-54Q-20-34 60-58", MAST, 4) + fill("M-70-50l24 6-4 30-22-4zM-34-42h22l2 26h-24zM4-44l26-4 4 30-26 2z", "#fdf1d8") + fill("M74 8l48-70 48 70z", "#e9c796") + fill("M122-62l48 70h-40z", "#cfa274") + fill("M108 8l14-36 10 36z", "#7d5a4c") +
            disc(40, 2, 20, WINDOW, 0.35) + fill("M30 6q2-18 10-26 10 8 10 26z", "#f0923c"))


def gulls():
    return "".join(at(x, y, size, line("M-16 0q8-10 16 1 7-11 16-2", "#ffffff", 4)) for x, y, size in ((0, 0, 1), (44, -22, 0.8), (-40, -16, 0.7), (70, 14, 0.6)))


low, far, middle, near = rolling(584, (2, 9, 0.1), (3, 6, 0.6)), rolling(602, (3, 10, 0.3), (5, 4, 0.1)), rolling(626, (2, 12, 0.55), (5, 5, 0.3)), rolling(654, (3, 8, 0.2), (5, 5, 0.6))
ripples = lambda height, color, *places: line("".join(f"M{x} {height(x) + depth:.0f}q30-7 60 0t60 0" for x, depth in places), color, 4)
SHIP, WRECK, GULLS = Sight("Ship", (420, 545, 500, 40), ship()), Sight("Wreck", (210, 300, 290, 20), wreck()), Sight("Gulls", (70, 40, 100, 30), [gulls()])

ROWS = {
    "Clouds": [*streaks((300, 260, 0.7, False, "#f8f6e2"), (1240, 130, 0.9, True, "#dff0e8"), (1900, 230, 0.7, False, "#f8f6e2"), (2600, 150, 0.8, True, "#dff0e8")), *(Stand(GULLS, x, y) for x, y in ((830, 190), (1720, 150), (2480, 230)))],
    "Mountains": [Stand(Sight("Lighthouse", (255, 375, 200, 8), lighthouse()), 2240, 590),
                  Strip("Mountains", 405, 690, [fade("rock", -180, 0, "#efc9a4", "#f8e2bc"), *along(lambda x: 590, (480, 1, mesa(200, 130)), (760, 1, mesa(130, 90)), (1340, 1, mesa(240, 170)), (1640, 1, mesa(120, 100)), (60, 1, mesa(110, 70))),
                                                fade("sand", 570, 660, "#f9e3b4", "#f3d394"), hills(low, 700, "url(#sand)")])],
    "FarHills": [Stand(SHIP, 1330, 610), Stand(WRECK, 2080, 606), Stand(SHIP, 2850, 606, 0.72, True), Stand(SHIP, 3900, 610, 0.95), Stand(WRECK, 4640, 606, 0.9, True), Stand(SHIP, 5400, 608, 0.8, True), Stand(WRECK, 420, 606, 0.85, True),
                 Strip("FarHills", 470, 690, [*along(far, (250, 0.9, ribs())), fade("sand", 590, 660, "#f6d898", "#efc67c"), hills(far, 700, "url(#sand)"), rim(far, "#fdecc0", 4), ripples(far, "#e6bb74", *((x, 18 + x % 17) for x in range(60, 2000, 190))), *along(far, (1180, 0.62, camp()), (1760, 0.5, coral()), (800, 0.45, coral()))])],
    "MiddleHills": [Strip("MiddleHills", 500, 720, [*along(middle, (620, 0.95, anchor()), (1560, 0.75, anchor()), (1050, 0.6, coral()), (1095, 0.45, coral()), (2000, 0.7, coral())), fade("sand", 612, 700, "#f0c880", "#e6b468"), hills(middle, 730, "url(#sand)"), rim(middle, "#fbe0a4", 4),
                                                    ripples(middle, "#dca75c", *((x, 20 + x % 13) for x in range(20, 2000, 160))), *along(middle, (320, 0.6, shell()), (900, 0.5, shell()), (1350, 0.65, shell()), (1800, 0.5, starfish()))])],
    "NearWoods": [Strip("NearWoods", 560, 800, [*along(near, (210, 0.85, coral("#d98a70", "#b96a5a")), (250, 0.6, coral("#d98a70", "#b96a5a")), (1330, 0.8, coral("#d98a70", "#b96a5a"))), hills(near, 810, "#dca45e"), rim(near, "#f3cc8c", 4),
                                                *along(near, (640, 0.6, shell("#f6d8ac", "#cf9c70")), (1000, 0.55, starfish("#cf7a60")), (1740, 0.7, shell("#f6d8ac", "#cf9c70")), (1790, 0.4, starfish("#cf7a60")))])]}


def helm():
    """A ship's wheel, half in the sand."""
    return (f'<circle cx="0" cy="-22" r="34" fill="none" stroke="#a7714a" stroke-width="10"/>' + line("M-50-22H50M0-74V14M-36-58L36 14M36-58L-36 14", "#8d5c3a", 7) + disc(0, -22, 9, "#c08a58") + fill("M-60 16Q0-4 60 16z", "#dca45e"))


LAND = dict(
    sky=SKY, heaven=[Stand(sun, 820, 150)], rows=ROWS,
    road=("#f0d8a6", "#c39a6b", "#fff0c8", "#dcbb85"), turf=("#d9a441", "#bf8833", "#f0c662"), earth=("#b06c40", "#9a5a38", "#824a33", "#6b3d2d"), stone="#c98d5e", petal="#f08a6a",
    roadside=(at(0, 14, 1.25, coral("#dd8a70", "#b9685a")), at(0, 12, 0.95, shell()), helm(), at(0, 12, 0.85, anchor("#8f6a5c"))))
