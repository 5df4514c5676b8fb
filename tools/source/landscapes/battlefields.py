"""Paints the castle's battlefields. Ground, islands and the menu's camp are summer's drawings in other colours."""
import math
import random
import re

import sights
from episodes import HOURS, OTHERS, SEASONS
from files import CONTENT, write, write_json
from shapes import at, below, cloud, disc, fill, gradient, inked, island, line, mountain, svg, waves
from sights import darker, faint, glow, lighter, mix, oval

WIDTH, ROAD = 2240, 785


def layer(top, shapes):
    return svg(WIDTH, 830 - top, shapes, 0, top, f' data-pivot="{WIDTH // 2} {ROAD - top}"')


def spread(count, left=0, right=WIDTH):
    return [left + (i + random.uniform(0.15, 0.85)) * (right - left) / count for i in range(count)]


def plant(land, haze=None, share=0):
    """One of the land's trees, and the air between it and the eye."""
    drawing = random.choice(land["plants"])(random.choice(land["leaves"]), land["wood"])
    return re.sub("#[0-9a-f]{6}", lambda color: mix(color[0], haze, share), drawing) if haze else drawing


def groves(land, height, places, scale, haze, share):
    for x in places:
        for i in range(random.randint(1, 2) if land.get("dunes") else random.randint(2, 4)):
            yield at(x + i * 95 * scale, height(x + i * 95 * scale) + 24 * scale, scale * random.uniform(0.7, 1.15), plant(land, haze, share))


def mist(land, y):
    return [faint(0.3, line(f"M{x:.0f} {y + random.randint(-14, 14)}h{random.randint(130, 260)}m-90 20h170", land["mist"], 20)) for x in spread(6, -200)] if "mist" in land else []


# Sky

def sky(land):
    stars = [disc(x, random.uniform(0, 480), random.uniform(1, 2.6), "#fff6dc", 0.8) for x in spread(110, 0, 2000)] if land.get("stars") else []
    soft = "" if stars else ' data-pixels="256"'
    return svg(2000, 900, [gradient(0, 660, *land["sky"]), fill("M0 0h2000v900H0z", "url(#fade)"), *stars], origin=soft)


def sun(land):
    shapes = [disc(0, 0, r, land["sun"], opacity) for r, opacity in ((150, 0.16), (100, 0.3), (60, 0.6 if "mist" in land else 1))]
    seas = [disc(x, y, r, "#d4d4cc") for x, y, r in ((-20, -16, 14), (22, 8, 10), (-6, 30, 8))] if land.get("stars") else []
    return svg(304, 304, shapes + seas, -152, -152)


def clouds(land):
    sizes = (("Large", 120, 0.8), ("Small", 510, 0.42), ("Middle", 340, 0.58))
    return svg(600, 100, [f'<g id="{name}" data-pivot="{x} 65">{at(x, 90, size, cloud(land))}</g>' for name, x, size in sizes])


# The three rows of hills

def crag(land, x, top):
    h = 640 - top
    return at(x, 640, h / 100, fill("M-80 0l26-44 10 6 16-48 10 10L-6-100 8-66l10-10 16 40 12-6L80 0z", mix(*land["peaks"][:2], 0.25)),
              fill("M-6-100L8-66l10-10 16 40 12-6L80 0H10l-8-34 4-16z", land["peaks"][2], 0.35))


def skyline(land):
    tops = ((90, 400), (400, 430), (690, 385), (1290, 425), (1560, 415), (2130, 410), (1850, 365), (960, 350))
    if land["range"] == "woods":
        for y, size, share in ((590, 1.15, 0.86), (625, 0.9, 0.72)):
            yield from (at(x, y, size * random.uniform(0.7, 1.2), plant(land, land["bank"], share)) for x in spread(19))
    elif land["range"] == "crags":
        yield from (crag(land, x, top) for x, top in tops)
    else:
        lift = {"alps": 70, "mesas": -40}.get(land["range"], 0)
        for x, top in tops:
            yield at(0, 40, 1, *mountain(land | {"mesas": land["range"] == "mesas"}, x, top - lift, (600 - top + lift) * (1.15 if lift > 0 else 1.35)))


def smoke(land):
    puffs = [(1200 + 9 * i ** 1.6 + random.uniform(-14, 14), 300 - 38 * i ** 0.62 + random.uniform(-3, 3) * i, random.uniform(22, 34) + 2.4 * i) for i in range(15)]
    return [disc(x, y + 8, r, land["cloud"][1]) for x, y, r in puffs] + [disc(x + 2, y - 2, r, land["cloud"][0]) + disc(x - r / 4, y - r / 4, r * 0.55, lighter(land["cloud"][0], 0.07)) for x, y, r in puffs]


def heaps(bank, sky):
    """Clouds that tower up at the sides; between them the sky stays free for shots. Chance of its own: they move nothing else.
    None reaches the right edge, which the menu shows."""
    chance = random.Random(7)
    shade, light = mix(bank, sky, 0.55), mix(bank, sky, 0.28)
    for middle, top, half in ((90, 300, 210), (850, 352, 130), (1560, 236, 250), (1880, 300, 170)):
        puffs = []
        for row in range(6):
            y, reach = top + 46 + row * 46, half * (0.16 + 0.84 * (row / 5) ** 0.8)
            for i in range(row + 2):
                x = middle + reach * (2 * i / (row + 1) - 1) + chance.uniform(-16, 16)
                puffs.append((x, y + chance.uniform(-12, 12), chance.uniform(40, 58) * (0.8 + half / 900)))
        yield "".join(disc(x, y, r, shade) for x, y, r in puffs)
        yield oval(middle, top + 210, half * 0.85, 140, light) + oval(middle, top + 110, half * 0.42, 80, light) + "".join(disc(x - r * 0.09, y - r * 0.09, r * 0.92, light) for x, y, r in puffs)


def far_hills(land):
    shapes = [gradient(330, 600, *land["peaks"][:2])]
    if land.get("rainbow"):
        shapes += [faint(0.35, line(f"M{1330 - r} 660a{r} {r} 0 0 1 {2 * r} 0", color, 15))
                   for r, color in zip(range(470, 0, -15), ("#f27f8c", "#f9b45c", "#fbee8c", "#8fdc8c", "#7fb4f0", "#b49aec"))]
    shapes += [faint(0.55, line(f"M{x:.0f} {random.randint(130, 300)}h{random.randint(90, 190)}m-70 15h130", land["cloud"][0], 11)) for x in spread(6)]
    if "mist" not in land:
        shapes += heaps(land["bank"], land["sky"][1])
    billows = waves(WIDTH, 500, (3, 36), (7, 16))
    shapes += [disc(x, billows(x) + random.uniform(-10, 14), random.uniform(52, 84), land["bank"]) for x in range(0, WIDTH + 70, 70)]
    shapes += [fill(below(billows, WIDTH, 700), land["bank"]), *skyline(land), fill(f"M0 622H{WIDTH}V830H0z", land["peaks"][1])]
    if land.get("crater"):  # where the earthquake's fire comes from
        return layer(0, shapes + smoke(land) + [at(1200, 330, 1, sights.crater())])
    afar = land | {"plant": "cactus" if land.get("dunes") else "fir", "far": (*land["far"], land["peaks"][2]), "wall": (land["bank"], land["peaks"][1]), "roof": land["peaks"][2]}
    return layer(100, shapes + [faint(0.8, at(1010, 250, 0.55, island(afar)), at(1720, 170, 0.34, island(afar)))])


def fields(land, height):
    colors = land["field"] if isinstance(land["field"], tuple) else (land["field"],)
    for i, x in enumerate(spread(15)):
        y, color = height(x), colors[i % len(colors)]
        if land.get("dunes") or land.get("ice"):
            yield fill(f"M{x:.0f} {y + 3:.0f}q-34 26 6 42t-30 44q120-10 150-46-70-6-126-40z", color, 0.5)
        elif land.get("lava"):
            crack = f"M{x:.0f} {y + 14:.0f}l-16 16 22 12-26 20m26-20l34 8"
            yield line(crack, color, 9) + line(crack, "#ff8a2e", 3)
        elif "mist" in land:
            yield oval(x, y + random.uniform(34, 70), random.uniform(36, 70), 7, color)
        else:
            yield fill(f"M{x:.0f} {y + 12:.0f}L{x + 90:.0f} {height(x + 90) + 12:.0f}q-10 40-70 66l-104-8q70-18 84-58z", color, 0.75)
            yield faint(0.3, line("".join(f"M{x + d:.0f} {height(x + d) + 18:.0f}q-12 34-62 52" for d in (22, 44, 66)), darker(color), 2.5))


def lake(land):
    x, half = land["lake"]
    bays = (((-1, 664), (-.66, 664)), ((-.5, 652), (-.1, 657)), ((.3, 662), (.5, 656)), ((.86, 654), (.8, 674)), ((1.1, 682), (.98, 704)), ((.9, 718), (.66, 720)),
            ((.6, 746), (.1, 743)), ((-.4, 748), (-.56, 728)), ((-.95, 728), (-.84, 704)), ((-1.04, 698), (-1, 684)))
    outline = f"M{x - half} 684" + "".join("Q" + " ".join(f"{x + across * half:.0f} {y}" for across, y in bay) for bay in bays) + "z"
    yield gradient(656, 745, *land["water"], name="water")
    if land.get("lava"):
        yield oval(x, 690, half + 70, 74, "#ff9a2e", 0.2)
    yield line(outline, darker(land["middle"][1], 0.12), 9) + fill(outline, "url(#water)")
    for across, y in ((-.9, 716), (-.62, 668), (.84, 678), (.7, 730)):
        yield at(x + across * half, y, 0.34, sights.boulder(darker(land["middle"][0], 0.1)) if land.get("lava") or land.get("ice") else sights.reeds())
    for each in spread(half // 30, x - half * 0.7, x + half * 0.6):
        y = random.uniform(674, 728)
        yield faint(0.7, line(f"M{each:.0f} {y:.0f}" + ("l22-7 14 6 24-5" if land.get("ice") else f"h{random.randint(20, 54)}"), lighter(land["water"][0], 0.6), 3))
        y = random.uniform(680, 730)
        if land.get("lilies"):
            yield oval(each, y, 13, 4, darker(land["middle"][0], 0.1)) + disc(each + 2, y - 3, 3.5, "#fbe4ee")
        if land.get("lava"):
            yield fill(f"M{each:.0f} {y:.0f}l10-6 24 1 9 6-16 4z", land["field"])


def middle_hills(land):
    far = waves(WIDTH, 606, (4, 15), (3, 7))
    rolling = waves(WIDTH, 0, (5, 8), (3, 5))
    middle = lambda x: 660 + rolling(x) * min(1, abs(x - 1130) / 400) - 12 * math.cos(math.tau * (x - 1130) / 1500 + math.pi) - 20
    return layer(380, [gradient(570, 690, *land["far"]), gradient(620, 770, *land["middle"], name="middle"),
                       *(at(x, far(x) + 2, size, sight) for x, size, sight in land["horizon"]), fill(below(far, WIDTH, 830), "url(#fade)"),
                       *groves(land, far, spread(5 if land.get("dunes") else 14), 0.17, land["far"][0], 0.62), *mist(land, 615),
                       fill(below(middle, WIDTH, 830), "url(#middle)"), *fields(land, middle), *lake(land),
                       *groves(land, middle, spread(4, 0, 640) + spread(3, 1680), 0.34, land["middle"][0], 0.35),
                       *(at(x, middle(x) + 22, size, sight) for x, size, sight in land["shore"]), *mist(land, 690)])


def near_hills(land):
    height = waves(WIDTH, 752, (3, 6), (7, 4))
    bushes = [at(x + 34 * i, height(x) + 16, random.uniform(0.7, 1.1), sights.boulder(darker(land["near"], 0.06)) if land.get("lava") or land.get("dunes") else disc(0, 0, 30, darker(land["near"], 0.08)))
              for x in spread(7) for i in range(random.randint(2, 3))]
    trees = [at(x, 782, size, plant(land, land["bank"], 0.08)) for x, size in ((60, 1.2), (170, 0.8), (270, 0.7), (350, 1.15), (1770, 0.62), (1880, 1.15), (1990, 0.8), (2150, 1.25))]
    things = [at(x, random.uniform(772, 782), random.uniform(0.62, 0.85), land["things"][i % len(land["things"])]()) for i, x in enumerate(spread(9, 690, 1780) + spread(2, 0, 320) + spread(2, 1900))]
    return layer(500, [*bushes, fill(below(height, WIDTH, 830), land["near"]), *trees, *things])


# What is summer's in other colours

def recolored(path, land, extra=None):
    """Each family of summer's colours keeps its lights and shades around the land's own."""
    base, dark, light = land["turf"]
    leaf = land["leaves"][0]
    colors = {"#7fae4a": base, "#86b64c": base, "#6a9a3c": dark, "#4d7a2e": darker(dark), "#a2cc62": light, "#9cc765": light, "#b4d66c": light, "#c2e07e": lighter(light),
              "#8fbf52": light if land["trim"] in ("icicles", "bones") else land["petal"] if land["trim"] == "lava" else leaf,
              "#4f9174": leaf, "#3f7c66": darker(leaf), "#62a283": land["near"], "#72ac9a": land["middle"][0], "#8fc2ae": land["far"][0]} | (extra or {})
    for summer, own, family in (("#8a6440", land["earth"], "#8a6440 #94693f #7d583a #6f4e34 #6a4a33 #634630 #5f4636 #553c2b #4b3527 #a07d58 #a57a4c"),
                                ("#dcbb85", land["road"], "#dcbb85 #f0d8a6 #c39a6b #a98156 #d9bd92 #e6c994 #c9a672")):
        for color in family.split():
            channels = (int(color[i:i + 2], 16) * int(own[i:i + 2], 16) // int(summer[i:i + 2], 16) for i in (1, 3, 5))
            colors[color] = "#" + "".join(f"{min(channel, 255):02x}" for channel in channels)
    return re.sub("#[0-9a-f]{6}", lambda color: colors.get(color[0], color[0]), (CONTENT / f"Sprites/{path}.svg").read_text())


def trim(land):
    """What hangs from the turf or lies in the earth just below it."""
    kind, petal = land["trim"], land["petal"]
    if kind == "icicles":
        return inked("M-13-4l5 20 5-14 6 27 6-26 4 10 4-17z", petal, 2) + line("M2 2l1 10", "#ffffff", 2)
    if kind == "lava":
        crack = f"M0 0l-7 11 10 9-6 {random.randint(6, 14)}m6-14l13 3"
        return faint(0.3, line(crack, petal, 10)) + line(crack, petal, 3.5)
    if kind == "moss":
        return line("M-8-4q-3 12 0 20M0-4q3 16 0 30M8-4q2 8 0 14", land["turf"][1], 5) + disc(0, 27, 3.5, land["turf"][2])
    if kind == "gems":
        return glow(0, 16, 18, petal) + inked("M0 6l7 9-7 12-7-12z", petal, 2)
    if kind == "bones":
        return line("M-9 20l18-6", "#f3dfb8", 4) + "".join(disc(x, y, 3, "#f3dfb8") for x, y in ((-11, 18), (-9, 23), (9, 11), (11, 16)))
    if kind == "leaves":
        return "".join(at(x, y, 1, inked("M-8 2q4-12 17-7Q6 7-8 2z", random.choice(land["leaves"]), 1.5)) for x, y in ((-8, -9), (9, -4)))
    return "".join(disc(dx, dy - 7, 3.6, petal) for dx, dy in ((0, -5), (5, -1), (3, 4), (-3, 4), (-5, -1))) + disc(0, -7, 2.6, "#fff0a0")


def trimmed(land, places):
    return f'<g stroke="none" stroke-linejoin="round" stroke-linecap="round">{"".join(at(x, y, size, trim(land)) for x, y, size in places)}</g>'


def ground(land):
    drawing = recolored("Scenery/Ground", land, {"#fff6dc": land["petal"], "#f2c230": lighter(land["petal"], 0.6)})
    return drawing.replace("</svg>", trimmed(land, [(x, 56, random.uniform(0.8, 1.2)) for x in spread(12 if land["trim"] in ("bones", "gems", "lava") else 30)]) + "</svg>")


def isle(land, name):
    drawing = recolored(f"Islands/{name}", land)
    if name != "Small":
        return drawing
    end = drawing.index("</g>\n  <g id=\"Turf\"")
    return drawing[:end] + trimmed(land, ((104, 40, 1), (160, 42, 1.25), (226, 40, 0.9))) + drawing[end:]


# What moves

# From the place of the scenes in the sky, and of those on the lake: seconds, x and y by time, order among the hills.
SKY, LAKE = (-20, 9), (-7, -12.6)
WAYS = {
    "flight": (SKY, 20, [0, 42], [0, 1.4, 0.6, 2.2, 1.4, 3], 4),
    "fall": (SKY, 1.4, [14, 40], [11, 2], 2),
    "throw": (SKY, 3, [24, 44], [-3, 4, 6.5, 4.5, -2, -13], 3),
    "swim": (LAKE, 22, [0, 13], [0, 0], 5),
    "hover": (LAKE, 14, [0, 5, 7, 13], [0, 0.6, -0.4, 0.5, 0], 5),
    "roll": (LAKE, 8, [-4, 18], [0, 0.9, 0, 0.6, 0, 1, 0, 0.5, 0], 5),
    "rise": (LAKE, 26, [2, 20], [5, 16, 24], 4)}


def scene(name, sprite, way, place):
    start, seconds, xs, ys, order = WAYS[way]
    keys = lambda values, shift=0: [[round(seconds * i / (len(values) - 1), 2), round(value + shift, 2)] for i, value in enumerate(values)]
    move = {"object": "Picture", "x": keys(xs, start[0] - place[0]), "y": keys(ys, start[1] - place[1])} | ({"angle": keys([0, -1500])} if way == "roll" else {})
    fade = {"object": "Picture", "field": "SpriteRenderer.color.a", "values": [[0, 0], [seconds / 10, 1], [round(seconds * 0.9, 2), 1], [seconds, 0]]}
    clip = {"type": "AnimationClip", "length": seconds, "loops": False, "tracks": [move, fade]}
    return {"name": name, "components": [
        {"type": "Interactive", "ShowInDarkMode": way != "rise", "ShowInDarkModeWithMarker": way != "rise"},
        {"type": "Animator", "controller": {"type": "AnimationController", "layers": [{"states": [{"name": "Start", "clip": clip}]}]}}],
        "children": [{"name": "Picture", "components": [{"type": "SpriteRenderer", "sprite": sprite, "color": "#ffffff00", "sortingLayer": "Background", "order": order}]}]}


def write_life(home, title, land):
    """A season has a place in the sky for its first scene and two on the lake; the other lands have only the first."""
    groups = []
    for i, (name, (drawing, way)) in enumerate(land["life"].items()):
        groups.append(f'<g id="{name}" data-pivot="{110 + 220 * i} 90">{at(110 + 220 * i, 90, 1, drawing)}</g>')
        write_json(f"Prefabs/{home}/{name}", scene(name, f"{home}/Life/{name}", way, LAKE if i and title in SEASONS else SKY))
    write(f"Sprites/{home}/Life.svg", svg(660, 160, groups))
    write_json(f"Data/BackgroundInteractive/BackgroundInteractive{title}", {
        "type": "BackgroundInteractiveData", "extends": "Data/BackgroundInteractive/BackgroundInteractiveSummer", "interactive": [f"{home}/{name}" for name in land["life"]]})


def air(sprites, rate, startSize, tint="#ffffff", rises=False):
    """It stays behind the fight, where nobody takes it for a shot or for wind."""
    return {"name": "Air", "position": [0, -8 if rises else 8], "components": [
        {"type": "ParticleSystem", "sortingLayer": "Background", "order": 6, "prewarm": True, "rate": rate * 2, "shape": "Box", "shapeSize": [116, 18 if rises else 40],
         "heading": 80 if rises else -98, "speed": [1.2, 3], "life": [5, 8], "startSize": startSize, "startAngle": [0, 360], "spin": [-70, 70],
         "colors": [tint + "00", tint, tint, tint, tint + "00"], "sprites": sprites}]}


ISLANDS = {"Small": ("Earth", "Turf"), "Rock": ("Earth", "Turf")}
DRAWINGS = {"sky": sky, "sun": sun, "hillsFar": far_hills, "hillsMiddle": middle_hills, "hillsNear": near_hills, "ground": ground,
            "camp": lambda land: recolored("Loading/Camp", land)}


def write_hours():
    for title, hour in HOURS.items():
        home = f"Battlefields/{title}"
        write(f"Sprites/{home}/Sky.svg", sky(hour))
        write(f"Sprites/{home}/Sun.svg", sun(hour))
        for name, share in (("HillsFar", 0.42), ("HillsMiddle", 0.3), ("HillsNear", 0.2), ("Clouds", 0.35), ("Ground", 0.1)):
            summer = (CONTENT / f"Sprites/Scenery/{name}.svg").read_text()
            write(f"Sprites/{home}/{name}.svg", re.sub("#[0-9a-f]{6}", lambda color: mix(color[0], hour["light"], share), summer))
        write_json(f"Data/{home}", {"type": "Battlefield"} | {name[0].lower() + name[1:]: f"{home}/{name}" for name in ("Sky", "Sun", "HillsFar", "HillsMiddle", "HillsNear", "Ground")} |
                   {"clouds": [f"{home}/Clouds/{size}" for size in ("Large", "Small", "Middle")]})


def write_battlefields():
    write_hours()
    for title, land in (SEASONS | OTHERS).items():
        random.seed(title)
        home = f"Battlefields/{title}"
        record = {"type": "Battlefield"}
        for field, paint in DRAWINGS.items():
            record[field] = f"{home}/{field[0].upper()}{field[1:]}"
            write(f"Sprites/{record[field]}.svg", paint(land))
        write(f"Sprites/{home}/Clouds.svg", clouds(land))
        record["clouds"] = [f"{home}/Clouds/{size}" for size in ("Large", "Small", "Middle")]
        for name in ISLANDS:
            write(f"Sprites/{home}/{name}.svg", isle(land, name))
        record["islands"] = [f"{home}/{name}/{part}" for name, parts in ISLANDS.items() for part in parts]
        if land["air"]:
            record["air"] = f"{home}/Air"
            write_json(f"Prefabs/{home}/Air", air(**land["air"]))
        write_life(home, title, land)
        if title in OTHERS:
            record["scenes"] = f"Data/BackgroundInteractive/BackgroundInteractive{title}"
        write_json(f"Data/{home}", record)
