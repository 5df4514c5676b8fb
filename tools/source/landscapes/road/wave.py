"""Glacier: the frost came so fast that a wave froze as it broke, with a whale in it."""
from pen import Sight, Stand, Strip, along, fade, hills, rim, rolling, streaks, turned
from shapes import at, disc, fill, line

SKY = (0, 600, "#3f92cf", (0.4, "#84c6e6"), (0.78, "#d3edf2"), (1, "#fdf1e4"))
SNOW, DEEP, PALE = "#ffffff", "#4f9cc8", "#d9f4f6"
WINDOW = "#ffd98a"


def sundogs():
    """The frost in the air makes a ring around the sun, with two lights on it."""
    ring = lambda r, width, opacity: f'<circle cx="0" cy="0" r="{r}" fill="none" stroke="#fffdf0" stroke-width="{width}" opacity="{opacity}"/>'
    return [disc(0, 0, 330, "#fffdf0", 0.1), ring(236, 14, 0.35), ring(228, 4, 0.5), disc(0, 0, 112, "#fffdf0", 0.25), disc(0, 0, 62, "#fffef6"),
            *(disc(x, 0, r, "#fffdf0", opacity) for x in (-236, 236) for r, opacity in ((34, 0.3), (18, 0.6))), fill("M-330-4L-62-9V9L-330 4zM330-4L62-9V9L330 4z", "#fffdf0", 0.3)]


def whale():
    return (fill("M-170 6Q-160-70-40-78 60-80 130-30L176-58q26-22 44-14-14 16-18 30 16 12 20 30-26 0-44-14L140 0Q70 40-60 44-150 46-170 6z", "#4c93c0") + fill("M-166 12Q-60 34 110 4 60 40-60 44-146 46-166 12z", "#8cc8e0") +
            line("M-150 16Q-110 12-70 18M-120 24q30 0 50 6M-90 32q20 0 34 2", "#4c93c0", 4) + disc(-104, -8, 6, "#24648f") + fill("M-30 20q10 44 50 54-2-34-14-56z", "#3f84b2"))


def fish(color="#5ba6cf"):
    return fill("M-18 0Q-4-13 14-2L26-10V10L14 2Q-4 13-18 0z", color)


def breaking():
    drips = "".join(f"M{x} {y}l{w} -6-{w / 2:.0f} {h}z" for x, y, w, h in ((-244, -258, 26, 96), (-222, -290, 26, 66), (-198, -312, 28, 100), (-170, -328, 28, 62), (-140, -338, 28, 88), (-108, -341, 26, 52), (-80, -336, 24, 72), (-52, -326, 20, 40)))
    return [fade("ice", -430, 20, "#e6fbf6", (0.4, "#a9deec"), (1, "#74b9da")),
            fill("M660 20C480 0 400-250 190-372 90-430-50-440-150-380-216-340-240-290-236-226-190-306-110-330-46-292 30-240 20-110-60-50-130-6-230 4-330 20z", "url(#ice)"),
            fill("M262-326C410-230 490-20 660 20H480C370-10 340-170 262-326z", "#8fcde4", 0.7),
            at(196, -136, 0.82, turned(14, whale())), *(at(x, y, size, turned(turn, fish())) for x, y, size, turn in ((70, -262, 0.8, 30), (110, -246, 0.7, 26), (88, -226, 0.6, 30), (330, -40, 0.8, 10), (366, -54, 0.7, 14), (372, -26, 0.6, 8), (60, -70, 0.8, -10), (92, -54, 0.6, -6))),
            line("M30-330Q150-250 186-196M110-362Q240-280 284-200M-50-350Q60-270 84-190M214-70Q240-10 320 14M330-110Q370-10 470 12M70-30Q110 0 190 14", PALE, 8),
            fill("M-236-226C-190-306-110-330-46-292 30-240 20-110-60-50-110-16-170-6-230 4-150-30-80-80-84-160-88-250-170-270-236-226z", DEEP), fill("M-46-292C30-240 20-110-60-50-110-16-170-6-230 4-140-14-60-60-36-130-14-200-40-262-90-300z", "#6bb4d8"),
            line("M-206-252Q-120-294-72-234-28-154-94-74M-176-254Q-116-264-92-204-84-140-120-100M-140-250q26 4 36 40", "#9fd6ea", 6),
            fill("M-246-250C-240-334-182-408-70-430 60-450 176-408 262-326 150-372 60-384-20-370-110-352-190-322-246-250z", SNOW), fill("M262-326C150-372 60-384-20-370-110-352-190-322-246-250-170-320-100-340-20-352 70-364 160-356 262-326z", "#cfe8f4"),
            fill(drips, SNOW), line("M-236-240l-6 40M-190-294l-4 56M-132-320l-4 50", "#cfe8f4", 4), line("M-200-330Q-140-396-50-408M0-414Q70-416 120-400", "#ffffff", 6),
            *(disc(x, y, r, SNOW) for x, y, r in ((-268, -268, 9), (-286, -238, 6), (-262, -206, 5), (-300, -276, 5), (-280, -306, 6), (-240, -330, 7))),
            fill("M-350 24q10-30 40-24 10-30 44-20 20-24 48-4 30-12 40 12 30-4 34 36z", SNOW), fill("M-350 24q40-14 80-4 40-14 80 0 24-6 46 4z", "#cfe8f4"),
            *(at(x, y, size, fill("M0-12l3 9 9 3-9 3-3 9-3-9-9-3 9-3z", "#ffffff")) for x, y, size in ((150, -300, 1.4), (300, -170, 1.1), (-20, -200, 1), (410, -80, 1.3), (40, -140, 1)))]


def berg(width, height, peak=0.4):
    return (fill(f"M{-width} 8L{-width * 0.7:.0f}-{height * 0.5:.0f}-{width * (0.3 - peak * 0.2):.0f}-{height}L{width * 0.2:.0f}-{height * 0.74:.0f} {width * 0.55:.0f}-{height * 0.82:.0f} {width} 8z", "#eef8fc") +
            fill(f"M{-width * (0.3 - peak * 0.2):.0f}-{height}L{width * 0.2:.0f}-{height * 0.74:.0f} {width * 0.55:.0f}-{height * 0.82:.0f} {width} 8H{width * 0.1:.0f}L{width * 0.16:.0f}-{height * 0.4:.0f}-{width * 0.1:.0f}-{height * 0.6:.0f}z", "#b4d9ec"))


def igloo():
    return (fill("M-46 8Q-44-46 0-46T46 8z", "#f6fbfe") + fill("M12-44Q46-34 46 8H22Q34-22 12-44z", "#c4dfee") + line("M-42-12H-8M8-12H42M-32-30H32M-14-46v16M16-44v14M-28-30v18M30-30v18M-38-12v18", "#b0d2e6", 3) +
            disc(-22, -4, 30, WINDOW, 0.28) + fill("M-42 8v-14q20-24 40 0V8z", "#d6e9f4") + fill("M-34 8v-10q12-16 24 0V8z", WINDOW))


def penguin():
    return (fill("M-9 6Q-14-30 0-36 14-30 9 6z", "#4d6484") + fill("M-5 5Q-9-20-1-26 8-20 5 5z", "#ffffff") + fill("M-8-20l-9 14 8-2zM9-20l8 15-8-2z", "#4d6484") + fill("M2-32l11 4-11 3z", "#f0a04a") + disc(1, -31, 1.6, "#ffffff") + line("M-6 7h4M2 7h5", "#f0a04a", 3))


def ship():
    """Caught in the ice."""
    return (line("M-40-40V-176M30-40V-196M-40-170L-110-50M30-190L120-60M-40-170L30-190", "#7d94ac", 4) + line("M-70-150h60M-74-110h68M-4-168h68M-10-124h80", "#7d94ac", 6) + fill("M-66-146h52l-6 20-10-8-12 10-16-8zM0-164h60l-4 26-16-10-14 12-18-8z", "#f3f9fc") +
            fill("M-120-66l30 74H90l40-72-34 16H-84z", "#8ea4ba") + fill("M130-64L90 8H30l60-56 6 0z", "#7389a2") + line("M-118-66l34 18H96l34-16", "#ffffff", 8) + fill("M-100-40v14l6-14 6 22 6-22 6 12 4-12zM30-44l5 18 5-18 6 26 6-26z", SNOW) + disc(-60, -26, 5, WINDOW) + disc(-30, -26, 5, WINDOW))


def floe(half, height=16):
    return fill(f"M{-half} 8L{-half * 0.7:.0f}-{height}-{half * 0.1:.0f}-{height + 8} {half * 0.6:.0f}-{height} {half} 8z", SNOW) + fill(f"M{-half} 8H{half}l-10 10H{-half + 10}z", "#8cc4de")


def fisher():
    return (line("M-6 6V-12l12-4M0-30L24-44Q44-20 44 6", "#6d5a6a", 3) + fill("M-12-10q0-24 14-24t12 24z", "#c9705c") + disc(2, -38, 8, "#7d5a4c") + fill("M-8-40q2-12 11-12t10 12z", "#f0dcb0") + fill("M-22 6v-14h14V6z", "#a07a5c") +
            '<ellipse cx="46" cy="7" rx="16" ry="4" fill="#4f9cc8"/>')


def seal():
    return fill("M-44 6Q-40-10-14-14 6-18 12-34q12-12 22 0 8 8 0 16-4 16-16 24z", "#8296ac") + fill("M-44 6l-14-8 2 10zM0 2l14 8H-6z", "#6c8098") + disc(26, -30, 2, "#2f4560")


def crystal(light="#d3f2fa", dark="#8cc8e2"):
    return (fill("M-10 8L-20-50-4-84 12-50 8 8zM6 8L22-36 38-46 40-24 24 8zM-14 8L-40-22-44-44-26-34-6 8z", light) + fill("M-4-84L12-50 8 8H-2L0-50zM38-46L40-24 24 8H14z", dark) + line("M-14-46l8-16", "#ffffff", 4))


def cracks(height, *places):
    return line("".join(f"M{x} {height(x) + depth:.0f}l34 7 22-5 30 9m-30-9l14 14" for x, depth in places), "#8fc6de", 3.5)


low, far, middle, near = rolling(582, (2, 8, 0.1), (3, 5, 0.6)), rolling(602, (2, 5, 0.3), (5, 3, 0.1)), rolling(626, (2, 6, 0.6), (5, 4, 0.2)), rolling(655, (2, 7, 0.2), (5, 5, 0.7))
WAVE = Sight("Wave", (356, 450, 664, 30), breaking())

ROWS = {
    "Clouds": [*streaks((360, 210, 0.8, False, "#f4fbff"), (860, 130, 0.7, True, "#e6f5fc"), (1900, 170, 0.9, True, "#f4fbff"), (2500, 250, 0.7, False, "#f4fbff")), Stand(WAVE, 1560, 600, 1.12)],  # so far away that it is seen all the way
    "Mountains": [Strip("Mountains", 450, 690, [*along(low, (90, 1, berg(90, 66)), (340, 1, berg(140, 110)), (480, 1, berg(70, 56)), (980, 1, berg(110, 80)), (1420, 1, berg(70, 46)), (1800, 1, berg(150, 96, 0.9)), (1960, 1, berg(80, 60))), fade("frost", 570, 660, "#d6edf5", "#bfe0ee"), hills(low, 700, "url(#frost)"), rim(low, "#ffffff", 4, 0.9)]),
                  Stand(WAVE, 3120, 600, 0.5, True)],
    "FarHills": [Strip("FarHills", 410, 690, [*along(far, (620, 0.8, ship())), fade("frost", 590, 670, "#e3f4f9", "#c3e3f0"), hills(far, 700, "url(#frost)"), rim(far, "#ffffff", 4), cracks(far, *((x, 20 + x % 14) for x in range(100, 2000, 260))),
                                              *along(far, (1240, 0.7, igloo()), (1310, 0.55, igloo()), (1850, 0.6, igloo()), *((x, size, penguin()) for x, size in ((1380, 0.6), (1400, 0.5), (300, 0.6), (322, 0.55), (344, 0.6))))])],
    "MiddleHills": [Strip("MiddleHills", 530, 720, [fade("frost", 612, 700, "#cde8f3", "#a5d3e6"), hills(middle, 730, "url(#frost)"), rim(middle, "#f6fcff", 5), cracks(middle, *((x, 22 + x % 11) for x in range(40, 2000, 230))),
                                                    *along(middle, (180, 0.9, floe(64)), (700, 0.9, floe(80)), (1480, 0.9, floe(58)), (2000, 0.8, floe(50)), (430, 0.9, fisher()), (980, 0.85, igloo()), (1650, 0.85, seal()), (1720, 0.6, seal()), *((x, size, penguin()) for x, size in ((688, 0.9), (716, 0.8), (1060, 0.8), (1086, 0.9), (1112, 0.75))))])],
    "NearWoods": [Strip("NearWoods", 560, 800, [*along(near, *((x, size, crystal()) for x, size in ((260, 0.8), (1150, 0.9), (1200, 0.5), (1860, 0.8)))), hills(near, 810, "#eef8fc"), rim(near, "#ffffff", 4), *along(lambda x: near(x) + 30, *((x, 1, fill("M-60 0q60-20 120 0-60 10-120 0z", "#cfe6f2")) for x in (120, 560, 940, 1500, 2000)))])]}


def snowman():
    return (disc(0, -12, 30, "#cfe0f0") + disc(-4, -15, 26, "#ffffff") + disc(0, -54, 20, "#cfe0f0") + disc(-3, -56, 17, "#ffffff") + line("M-26-30l-24-18M26-30l24-16", "#7d6a66", 4) + fill("M-20-68h40v-5h-8v-20h-24v20h-8z", "#5a6684") + line("M-15-40h30l4 18", "#d0706a", 7) +
            fill("M0-56l20 4-20 4z", "#f0923c") + disc(-7, -60, 2.4, "#5a6684") + disc(4, -60, 2.4, "#5a6684"))


LAND = dict(
    sky=SKY, heaven=[Stand(Sight("Sun", (340, 340, 340, 340), sundogs(), soft=480), 560, 190)], rows=ROWS, air="Snowfall",
    road=("#cfdbe2", "#93a8b8", "#eef5f8", "#b0c2ce"), turf=("#f3fafd", "#c2e0ee", "#ffffff"), earth=("#6f9fb8", "#5f8da6", "#507a93", "#43687f"), stone="#a9cbdc", petal="#f7a8b8",
    roadside=(at(0, 14, 1.4, crystal("#bfeaf6", "#74b9da")), at(0, 14, 0.7, berg(60, 70)), at(0, 14, 1.1, penguin()) + at(34, 16, 0.9, penguin()), snowman()))
