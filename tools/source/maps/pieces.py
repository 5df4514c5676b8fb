"""What all episodes share: the sky's layers, the markers, and what moves."""
import math
import random

from pen import INK, at, dark, fade, fill, halo, inked, light, line, oval, prop, svg, through

SPAN = 1800  # of a layer, which repeats


def bank(y, size, color, bottom, opacity=1):
    puffs = [(x + random.uniform(-20, 20), y + random.uniform(-18, 18), size * random.uniform(0.8, 1.25)) for x in range(0, SPAN, 100)]
    return fill("".join(oval(x + shift, top, r, r * 0.8) for x, top, r in puffs for shift in (-SPAN, 0, SPAN) if -r < x + shift < SPAN + r) +
                f"M-9 {y + 10}H{SPAN + 9}V{bottom}H-9z", color, opacity)


def layers():
    cloud = (fill("M0 0a16 16 0 0 1 18-22a22 22 0 0 1 35-16a26 26 0 0 1 45 8a15 15 0 0 1 23 14a13 13 0 0 1 16 16z", "#f4fafc") +
             fill("M20 0a19 19 0 0 1 28-7a25 25 0 0 1 38-2a29 29 0 0 1 43 9z", "#cbe4ee"))
    ridge = "M0 270l90-80 50 30 110-70 110 100 130-60 130 50 70-36 90 66 60-24 100 60 110-90 90 50 120-70 140 90 110-50 120 60 80-70 90 44V420H0z"
    def layer(top, bottom, *shapes, pixels=None):  # nothing is drawn at either edge, for as a tile it meets the other
        return svg(0, top, SPAN, bottom - top, *shapes, pivot=(SPAN / 2, 450), pixels=pixels)
    return {
        "Sky": svg(0, 0, 20, 100, fade("sky", (0, 0), (0, 100), (0, "#5fb4dd", 1), (0.4, "#b5e0ea", 1), (1, "#6fb0d6", 1)), fill("M0 0h20v100H0z", "url(#sky)"), pivot=(10, 50), scale=1, pixels=100),
        "Distance": layer(30, 440, fill(ridge, "#5f86ad", 0.22), fill("M250 150l110 100-70 90-40-100 16-40zM1260 196l140 90-100 60-44-80z", "#5f86ad", 0.14),
                          at(820, 200, 0.6, prop("isle")), at(1060, 170, 0.34, prop("isle")), at(270, 150, 0.8, cloud), at(640, 110, 1, cloud), at(1450, 130, 0.7, cloud),
                          line("M500 130q9-9 16 1q7-10 16-3M544 164q7-7 12 1q6-8 13-2M1166 122q6-6 10 1q5-7 11-2", "#4d7f9c"), pixels=SPAN // 2),
        "CloudSea": layer(240, 940, fade("deep", (0, 480), (0, 760), (0, "#b2dbec", 1), (1, "#74b4d8", 1)), bank(350, 76, "#e3f3f8", 930), bank(430, 72, "#cbe7f2", 930),
                          bank(500, 72, "url(#deep)", 930), bank(810, 76, "#b4dbec", 930), pixels=SPAN // 2),
        "NearClouds": layer(780, 980, bank(885, 70, "#dceff6", 930)),
        "NearestClouds": layer(820, 1020, bank(925, 72, "#fbfdfe", 930)),
        "EndClouds": svg(-400, -500, 900, 1000, *(fill("".join(oval(x + random.uniform(-30, 30), y, 100) for y in range(-480, 500, 110)) + f"M{x} -500H500V500H{x}z", color)
                                                  for x, color in ((-260, "#cbe7f2"), (-200, "#e3f3f8"), (-130, "#fbfdfe"))))}


def burst(points, outer, inner, y=0):
    return through([((outer, inner)[i % 2] * math.sin(i * math.pi / points), y - (outer, inner)[i % 2] * math.cos(i * math.pi / points)) for i in range(2 * points)]) + "z"


def plate(color, rim, boss=False, night=None):
    shield = (inked("M0-88q20 9 40 7v36q0 30-40 46q-40-16-40-46v-36q20 2 40-7z", rim, 4.5) + fill("M0-80q16 7 33 6v29q0 24-33 38q-33-14-33-38v-29q17 1 33-6z", color) +
              fill("M0-80q16 7 33 6v29q0 24-33 38q22-16 22-40v-24z", dark(color)) + line("M-27-68q12 0 22-4", light(color), 4))
    behind = inked(burst(12, 74, 58, -56), "#e3a33a", 3.5) if boss else halo("lit", 0, -52, 80, "#ffe98a", 0.9) if night else ""
    moon = at(40, -16, 0.3, inked("M12-48a50 50 0 1 0 34 70a42 42 0 0 1-34-70z", "#fff3b8", 9)) if night is not None else ""
    return svg(-80, -135, 160, 165, behind, at(0, 0, 1.25 if boss else 1.12, shield), moon)


def markers():
    star = burst(5, 23, 12)
    opened = inked("M-28-26l4-30h48l4 30z", "#5a3d2a") + inked("M-24-26q8-18 24-14t24 14z", "#f2c230", 2) + inked("M-30 0v-26h60V0z", "#8d5c3a", 4) + inked("M-22-26h9V0h-9zM13-26h9V0h-9z", "#f2c230", 2.5)
    return {
        "Plate": plate("#2f6fae", "#fff6dc"), "LockedPlate": plate("#8f9294", "#c9c7c0"), "SelectedPlate": plate("#5f9f3a", "#f2c230"),
        "BossPlate": plate("#b8392c", "#f2c230", True), "LockedBossPlate": plate("#8f9294", "#c9c7c0", True), "SelectedBossPlate": plate("#5f9f3a", "#f2c230", True),
        "NightPlate": plate("#2b2f66", "#9aa6d8", night=False), "LitNightPlate": plate("#5a5fb8", "#ffe98a", night=True),
        "Pedestal": svg(-50, -25, 100, 55, inked("M-44 0v9a44 16 0 0 0 88 0V0", "#a0978a", 3.5), inked(oval(0, 0, 44, 16), "#d9d2c0", 3.5)),
        "Glow": svg(-125, -125, 250, 250, halo("glow", 0, 0, 125, "#fff3b8", 0.9), fill(burst(12, 112, 58), "#fffbe9", 0.55)),
        "Star": svg(-25, -25, 50, 50, inked(star, "#ffd23e"), line("M-3-3h.1", "#fff3b8", 7)),
        "NoStar": svg(-25, -25, 50, 50, at(0, 0, 0.75, inked(star, "#54606e", 4))),
        "Skull": svg(-60, -55, 120, 90, at(0, 0, 1.1, prop("skull"))), "Padlock": svg(-25, -35, 50, 60, at(0, 0, 1.1, prop("padlock"))),
        "Chest": svg(-50, -65, 100, 70, prop("chest")), "OpenChest": svg(-50, -65, 100, 70, opened), "Owl": svg(-35, -60, 70, 80, prop("owl"), pivot=(0, 18))}


def cheering():
    """The hero's comrade, with both arms up and a flag in one hand."""
    hero = prop("hero")
    body = hero[hero.index('<path d="M-8-49h16'):hero.index('<path d="M26-57')]
    return ('<g stroke-width="2" fill="none" stroke="#2a2320"><path d="M-10 0l3-12 7-12 7 12 3 12h4M0-44l12-12 3-18M0-44l-12-12-4-18" stroke="#1e1b1a" stroke-width="5"/>' +
            body + '<path d="M16-68v-48" stroke="#5a3d2a" stroke-width="3.5"/><path d="M16-116q12-6 24 0t22-2l-8 10 8 10q-11 6-22 2t-24 2z" fill="#2f6fae"/>'
            '<path d="M30-103l6-6 6 6" stroke="#fff6dc" stroke-width="2.5"/></g>')


def life():
    sign = (line("M-90 0v-90M90 0v-90", INK, 20) + line("M-90 0v-90M90 0v-90", "#8d5c3a", 13) + inked("M-170-190h340l8 60-8 60h-340l-8-60z", "#8d5c3a", 5) +
            inked("M-156-177h312v94h-312z", "#f0dcb0") + line("M-146-167h.1M146-167h.1M-146-93h.1M146-93h.1", "#8d5c3a", 8))
    # The enemy's cloth hangs over whatever stands below the signpost.
    veil = (line("M-196 12v-216M196 12v-216", INK, 18) + line("M-196 12v-216M196 12v-216", "#8d5c3a", 11) +
            inked("M-188-196q188 22 376 0l8 150q4 40-4 70l-26-12-28 14-30-14-30 14-32-14-32 14-34-14-32 14-32-14-30 14-30-14-28 12q-10-34-4-74z", "#b8392c", 5) +
            line("M-140-176q-8 90 0 176M-76-172q-6 90 2 182M-8-170q-4 90 2 170M62-172q4 90 0 182M128-176q6 90 2 176", "#8c281f", 6) + line("M-166-178q40 6 70 7", "#de5f4c", 6) +
            inked("M-212-214h424v22h-424z", "#8d5c3a") + inked("M-150-160h300v90h-300z", "#f0dcb0") +
            at(0, -28, 2, fill("M-15 10l-4-20 11 9 8-14 8 14 11-9-4 20z", "#fff6dc")))
    return {
        "Veil": svg(-220, -225, 440, 260, veil), "Sails": svg(-80, -80, 160, 160, prop("sails")), "Balloon": svg(-50, -60, 100, 155, at(0, 0, 0.85, prop("balloon"))),
        "Fisher": svg(-40, -50, 90, 65, prop("fisher")), "Campfire": svg(-20, -35, 40, 45, prop("campfire")),
        "Signpost": svg(-185, -200, 370, 215, sign), "Grass": svg(-25, -35, 50, 40, inked("M-14 0l-7-22 13 11 7-20 6 20 14-11-6 22z", "#7fae4a", 2.5)),
        "Stump": svg(-30, -40, 60, 50, inked("M-25 2l7-10v-18h36v18l7 10q-25 8-50 0z", "#8d5c3a"), inked(oval(0, -26, 18, 7), "#e0bd92")),
        "Comrade": svg(-30, -125, 100, 132, cheering()), "Speck": svg(-10, -10, 20, 20, fill(oval(0, 0, 9), "#ffffff")), "Drop": svg(-10, -10, 20, 20, line("M1-9L-1 9", "#ffffff", 1.4)),
        "Leaf": svg(-10, -10, 20, 20, fill("M-9 0Q0-10 9 0Q0 10-9 0z", "#ffffff")), "Haze": svg(-50, -50, 100, 100, halo("haze", 0, 0, 50, "#ffffff", 1))}


def controls():
    def arrows(*places):
        return "".join(line(f"M{x - 9}-19l19 19-19 19", color, width) for color, width in ((INK, 17), ("#fff6dc", 10)) for x in places)
    def knob(color, sign):
        return svg(-44, -44, 88, 88, inked(oval(0, 0, 39), color), line("M-26-16q10-16 30-15", light(color), 6), sign, scale=1)
    return {"ScrollBack": svg(0, 0, 120, 122, fill("M120 8H54a50 56 0 0 0 0 112h66z", INK), inked("M130 4H54a50 55 0 0 0 0 110h76z", "#8d5c3a", 5), scale=1),
            "Scroll": knob("#e3a33a", arrows(0)), "ScrollFar": knob("#e3a33a", at(0, 0, 0.85, arrows(-11, 13))), "NextIsland": knob("#5f9f3a", at(0, 0, 0.85, arrows(-11, 13)))}


def all_of_them():
    return {f"{folder}/{name}": drawing for folder, group in (("Sky", layers), ("Markers", markers), ("Life", life), ("Controls", controls)) for name, drawing in group().items()}
