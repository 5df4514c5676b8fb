"""What towers over the lands of the tank's road, each around its foot."""
from pen import INK, dark, fill, inked, light, line, oval
from things import shadow


def aqueduct(land):
    arches = "".join(f"M{x} 4v-38a14 14 0 0 1 28 0v38z" for x in (-78, -40, -2, 36))
    windows = "".join(f"M{x}-66v-14a7 7 0 0 1 14 0v14z" for x in (-80, -59, -38, 17, 38, 59))
    return (shadow(94) + inked("M-90 4v-112h66l6 12-8 10 10 22H4l-4-18 10-10-6-16h86V4z", "#f4ead0") + fill("M78-108h12V4H78z", dark("#f4ead0", 0.2)) + fill(arches + windows, "#7fa9b4") + line("M-88-62H88", dark("#f4ead0", 0.2), 4) +
            inked("M-26-104q20-4 20 18v78H-24v-70q2-16-6-18z", "#8fd4f2", 2.5) + line("M-15-84v70", "#ffffff", 4) + fill(oval(-15, 2, 22, 7), "#ffffff"))


def village_oak(land):
    leaf = "#e0953c"
    return (shadow(64) + inked("M-26 4q16-10 14-40h24q0 30 16 40z", "#8d5c3a") + inked("M-66-40a28 28 0 0 1-4-48a32 32 0 0 1 36-42a44 44 0 0 1 72 0a32 32 0 0 1 34 42a28 28 0 0 1-6 48q-16 10-32 0-16 14-34 2-18 12-34-2-16 10-32 0z", leaf) +
            fill("M38-130a32 32 0 0 1 34 42a28 28 0 0 1-6 48q-16 10-32 0-16 14-34 2 50-20 38-92z", dark(leaf)) + line("M-56-92q4-20 22-22M-20-128q12-12 26-8", light(leaf), 5) + inked("M-22-62v-20h30v20z", "#fff0c8", 2.5) + inked("M-30-80l23-20 23 20z", "#b8603f", 2.5) + fill("M-12-76h9v9h-9z", "#f2c230"))


def sleeper(land):
    """A giant's head on the turf."""
    skin, hair = "#c7a3b4", "#6a5790"
    return (shadow(84) + inked("M26-86q44-10 62 32 14 28 10 58H20z", hair) + inked("M-70 4Q-64-46-24-52C-12-58-20-88 0-92 20-94 20-70 30-66 38-84 58-86 68-78 88-62 84-26 72 4z", skin) +
            inked("M-84 4q-8-56 34-58 26 2 32 26 8 8 16 4-4 22-24 20-2 12-14 8z", "#fff6dc", 2.5) + line("M-50-34q-12 14-8 30M-32-32q-8 12-4 28", "#d9c4b4", 4) + line("M22-34q12 10 24 0M26-26l-3 7M42-26l3 7", INK) + line("M20-52q14-10 28-2", "#fff6dc", 7) +
            line("M58-20q8-14 14-2t-8 14", INK, 3) + fill(oval(-34, -78, 6) + oval(-26, -96, 9) + oval(-44, -108, 12), "#ffffff", 0.8))


def galleon(land):
    hull, sail = "#a7714a", "#fff6dc"
    return ('<g transform="rotate(-7)">' + shadow(96) + line("M-46-30V-134M8-26V-150M54-30V-122M80-38l34-18", "#6f4e34", 7) + inked("M-72-126h52q-6 18 2 40l-14-6-14 8-12-8-14 6q6-20 0-40z", sail, 2.5) + inked("M-24-142h66q-8 26 2 60l-16-10-16 12-18-12-20 10q10-30 2-60z", sail, 2.5) +
            inked("M34-112h44q-6 18 4 38l-16-6-14 8-18-6q6-18 0-34z", sail, 2.5) + inked("M-100-66h34l4 16q70 14 152-6-8 50-44 60H-78q-16-4-22-70z", hull) + fill("M90-56Q82-8 46 4H-78q-6-2-10-12 90 6 132-14 22-10 34-30z", dark(hull)) + line("M-64-44Q10-30 86-50", light(hull, 0.4), 4) +
            fill("M-92-58h9v12h-9zM-78-58h9v12h-9z", "#ffe98a") + line("M-40-24h.1M-14-20h.1M12-20h.1M38-24h.1", INK, 8) + "</g>" + inked("M-106 6q24-14 52-6 50-10 84 0 40-10 72 6-100 14-208 0z", land["turf"], 2.5))


def dragon_skull(land):
    bone = "#f6dfbc"
    return (shadow(84) + inked("M-40-66q-22-40 12-74-2 34 14 60z", dark(bone)) + inked("M-76-14Q-20 6 70-10l6 12q-70 14-130 2-20-4-22-18z", dark(bone)) + inked("M-82-30q-4-46 44-50 28-2 44 18l58 16q20 8 18 28l-24 8-80 0q-54 4-60-20z", bone) + inked("M-26-62q-12-56 34-82-6 44 18 76z", bone) +
            fill("M-36-46q20-12 36 6-2 18-20 20-16-6-16-26zM54-38l12 4-4 8-10-2z", "#5a3d4a") + inked("M4-10l6 16 6-16zM24-11l6 16 6-16zM44-12l6 16 6-16z", "#ffffff", 2) + fill(oval(-18, -36, 5), "#f2c230"))


def stone_guard(land):
    rock = "#9aa3c4"
    return (shadow(52) + inked("M-46 6v-12h92V6z", rock, 2.5) + inked("M-34-6l6-86q28-14 56 0l6 86z", dark(rock)) + inked("M-24-6v-50h48v50z", rock, 2.5) + inked("M-30-58l-8-34q38-18 76 0l-8 34z", rock) + inked("M-52-78a16 16 0 0 1 32-6l-2 16 18 10-4 12-34-10zM52-78a16 16 0 0 0-32-6l2 16-18 10 4 12 34-10z", rock) +
            inked("M-17-96v-18a17 19 0 0 1 34 0v18q-17 8-34 0z", rock) + fill("M-12-116h24v6H4v12h-8v-12h-8z", INK) + line("M-9-113h5M4-113h5", "#ffe98a", 3) + inked("M-5-56H5v46l-5 6-5-6zM-16-60h32v7h-32z", light(rock, 0.5), 2) + inked("M0-132q24-12 36 8-18-6-28 8z", "#4b5e9a", 2.5))


def frozen_wave(land):
    return (shadow(92) + inked("M96 4Q60-20 40-90 10-156-54-134-96-112-86-62-66-98-38-86-6-66-28-30-46-4-88 4z", "#a9def0") + fill("M96 4Q60-20 40-90 34-110 22-122 20-40 60 4z", "#74b9da") + inked("M-86-62Q-66-98-38-86-6-66-28-30-46-4-88 4-36-10-44-44-54-72-86-62z", "#4f9cc8", 2.5) +
            inked("M-90-58Q-96-124-44-142 6-152 44-88 14-120-20-120l-4 22-10-20-8 28-10-26-8 30-8-24z", "#ffffff", 2.5) + line("M4-96q22 40 24 80M22-70q14 40 30 62", "#e6fbff", 4) + fill(oval(14, -40, 13, 7), "#4f9cc8") + fill("M26-40l12-7v14z", "#4f9cc8"))


def whirlwind(land):
    wind = "#f3f0fb"
    return (shadow(50) + inked("M-70-150Q0-132 72-152 40-110 34-78 18-40 16-4 0 4-16-4-12-50-30-84-40-120-70-150z", wind) + line("M-58-134Q4-114 60-136M-44-110Q4-94 42-112M-32-86Q4-72 33-88M-24-62Q2-50 26-64M-18-38Q2-28 20-40", "#a296c8", 7) + fill(oval(-20, 0, 16, 10) + oval(0, -4, 18, 12) + oval(20, 0, 16, 10), "#ffffff") +
            '<g transform="translate(-62 -64) rotate(-24) scale(0.8)">' + inked("M-14 8v-20h28V8z", "#fff0c8", 2.5) + inked("M-21-11L0-29l21 18z", "#b8603f", 2.5) + "</g>" + '<g transform="translate(58 -52) rotate(34)">' + inked("M0-24l11 18H4v10h-8V-6h-7z", "#5d7196", 2.5) + "</g>")


def foundry(land):
    wall = "#7d5a62"
    return (shadow(86) + fill(oval(-36, -166, 15) + oval(-14, -176, 20) + oval(18, -178, 22), "#5d4656") + inked("M-54-60l5-92h22l5 92zM24-60l4-64h20l4 64z", dark(wall, 0.25)) + line("M-48-152h20M29-124h18", "#ffb04a", 5) + inked("M-80 4v-66l34-24v24l34-24v24l34-24v24l34-24v24h24V4z", wall) + fill("M58-62h22V4H58z", dark(wall)) +
            inked("M-26 4v-26a20 20 0 0 1 40 0V4z", "#f07c34", 2.5) + fill("M-16 4v-22a10 12 0 0 1 20 0V4z", "#ffe08a") + line("M-62-36v10M-48-36v10M34-36v10M48-36v10", "#ffcf5a", 7))
