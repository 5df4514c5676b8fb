"""Paints the castle's battlefields from their skylines. Ground, islands and the menu's camp are summer's drawings in other colours."""
import random
import re

from files import CONTENT, write, write_json
from shapes import at, disc, fill, gradient, inked, line, svg
from sights import darker, faint, glow, lighter, mix
from skyline import LEFT, RIGHT, ROAD, puff, spread
from skylines import gorge, harbour, mill_hill, moon_castle, mountain_of_fire, old_crowns, stone_arch, terraces, wall_of_ice

# By the name of the season, or of the episode whose days name them. Summer's drawings are those that stand in the scenes.
LANDS = {"Autumn": gorge, "Winter": wall_of_ice, "Spring": terraces, "Desert": stone_arch,
         "Rain": harbour, "Marsh": old_crowns, "Night": moon_castle, "Volcano": mountain_of_fire}
SEASONS = "Summer", "Autumn", "Winter", "Spring", "Desert"
# Summer itself at other hours: its own drawings, and the light that lies over them, the farther away the more.
HOURS = {"Morning": dict(sky=("#6fb4d6", "#f3cfc4", "#fdf0dc"), sun=("#fff0d4", 452, 512), light="#f6cdb4", window="#8fa8b8"),
         "Evening": dict(sky=("#5877b4", "#ee9f78", "#fbd592"), sun=("#ffdc9a", 1130, 540), light="#e8895a", window="#ffe58a")}


def place(x, y):
    """Of a point of the screen in the world."""
    return [round((x - 800) / 20, 2), round((450 - y) / 20, 2), 0]


def over_the_hills(x, y):
    """The same, seen from the foot of the hills."""
    return [round((x - 800) / 20, 2), round((ROAD - 3 - y) / 20, 2), 0]


def row(paint):
    """A row of hills. First it says where it begins and ends: each pixel of its height costs nine kilobytes."""
    (top, bottom), *shapes = paint()
    return svg(2240, bottom - top, shapes, -320, top, f' data-pivot="1120 {ROAD - 3 - top}"')


def sky(land, behind=()):
    """The scene stretches it by 1.12 and 1.06."""
    shapes = [gradient(0, land.get("horizon", 660), *land["sky"], name="sky"), fill(f"M{LEFT}-40H{RIGHT}V940H{LEFT}z", "url(#sky)"), *behind]
    return svg(2000, 900, [f'<g transform="scale(0.893 0.943) translate(320 27)">', *shapes, "</g>"], origin=f' data-pixels="{land.get("fineness", 1200) if behind else 256}"')


def sun(color, shapes=None):
    shapes = shapes or [disc(0, 0, r, color, opacity) for r, opacity in ((150, 0.16), (100, 0.3), (60, 1))]
    half = max(float(r) for shape in shapes for r in re.findall(r' r="([\d.]+)"', shape)) + 22
    return svg(2 * half, 2 * half, shapes, -half, -half)


def clouds(colors):
    sizes = (("Large", 120, 0.8), ("Small", 510, 0.42), ("Middle", 340, 0.58))
    return svg(600, 100, [f'<g id="{name}" data-pivot="{x} 65">{at(x, 90, size, puff(*colors))}</g>' for name, x, size in sizes])


# What is summer's in other colours

def recolored(path, land, extra=None):
    """Each family of summer's colours keeps its lights and shades around the land's own."""
    base, dark, light = land["turf"]
    leaf = land["leaves"][0]
    colors = {"#7fae4a": base, "#86b64c": base, "#6a9a3c": dark, "#4d7a2e": darker(dark), "#a2cc62": light, "#9cc765": light, "#b4d66c": light, "#c2e07e": lighter(light),
              "#8fbf52": light if land["trim"] in ("icicles", "bones") else land["petal"] if land["trim"] == "lava" else leaf,
              "#4f9174": leaf, "#3f7c66": darker(leaf), **dict(zip(("#62a283", "#72ac9a", "#8fc2ae"), land["hills"]))} | (extra or {})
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
    return drawing.replace("</svg>", trimmed(land, [(x, 56, random.uniform(0.8, 1.2)) for x in spread(12 if land["trim"] in ("bones", "gems", "lava") else 30, 0, 2240)]) + "</svg>")


def isle(land, name):
    drawing = recolored(f"Islands/{name}", land)
    if name != "Small":
        return drawing
    end = drawing.index("</g>\n  <g id=\"Turf\"")
    return drawing[:end] + trimmed(land, ((104, 40, 1), (160, 42, 1.25), (226, 40, 0.9))) + drawing[end:]


# What moves

def scene(name, sprite, way):
    seconds, xs, ys, order, rolls = way
    keys = lambda values: [[round(seconds * i / (len(values) - 1), 2), value] for i, value in enumerate(values)]
    move = {"object": "Picture", "x": keys([place(x, 0)[0] for x in xs]), "y": keys([place(0, y)[1] for y in ys])} | ({"angle": keys([0, -1500])} if rolls else {})
    fade = {"object": "Picture", "field": "SpriteRenderer.color.a", "values": [[0, 0], [seconds / 10, 1], [round(seconds * 0.9, 2), 1], [seconds, 0]]}
    clip = {"type": "AnimationClip", "length": seconds, "loops": False, "tracks": [move, fade]}
    return {"name": name, "components": [
        {"type": "Interactive", "ShowInDarkMode": "Balloon" not in name, "ShowInDarkModeWithMarker": "Balloon" not in name},
        {"type": "Animator", "controller": {"type": "AnimationController", "layers": [{"states": [{"name": "Start", "clip": clip}]}]}}],
        "children": [{"name": "Picture", "components": [{"type": "SpriteRenderer", "sprite": sprite, "color": "#ffffff00", "sortingLayer": "Background", "order": order}]}]}


def write_life(title, land):
    home, groups = f"Battlefields/{title}", []
    for i, (name, (drawing, way)) in enumerate(land["life"].items()):
        groups.append(f'<g id="{name}" data-pivot="{130 + 260 * i} 120">{at(130 + 260 * i, 120, 1, drawing)}</g>')
        write_json(f"Prefabs/{home}/{name}", scene(name, f"{home}/Life/{name}", way))
    write(f"Sprites/{home}/Life.svg", svg(780, 190, groups))
    pauses = {"minDelayShowFirstObject": 2, "maxDelayShowFirstObject": 5, "minDelayShowNextObject": 14, "maxDelayShowNextObject": 22}
    write_json(f"Data/BackgroundInteractive/BackgroundInteractive{title}", {"type": "BackgroundInteractiveData", "interactive": [f"{home}/{name}" for name in land["life"]]} | pauses)


def air(lights, drift):
    """What drifts stays behind the fight, where nobody takes it for a shot or for wind. What shines at night needs a real light."""
    shining = [{"name": f"Light {i}", "extends": "Lights/Light", "position": place(x, y), "scale": size} for i, (x, y, size) in enumerate(lights, 1)]
    return {"name": "Air"} | ({"children": drift + shining} if drift or shining else {})


def drifting(sprites, rate, startSize, tint="#ffffff", rises=False):
    return {"name": "Drift", "position": [0, -8 if rises else 8], "components": [
        {"type": "ParticleSystem", "sortingLayer": "Background", "order": 6, "prewarm": True, "rate": rate * 2, "shape": "Box", "shapeSize": [116, 18 if rises else 40],
         "heading": 80 if rises else -98, "speed": [1.2, 3], "life": [5, 8], "startSize": startSize, "startAngle": [0, 360], "spin": [-70, 70],
         "colors": [tint + "00", tint, tint, tint, tint + "00"], "sprites": sprites}]}


def smoke(x, y, color, size, rate):
    """It rises from the far hills."""
    return {"name": "Smoke", "position": place(x, y), "components": [
        {"type": "ParticleSystem", "sortingLayer": "Background", "order": 3, "prewarm": True, "duration": 5, "rate": rate, "shape": "Cone", "shapeSize": [size * 0.4, 50],
         "life": [3, 5], "speed": [1, 2.6], "drag": 0.2, "startSize": [size * 0.7, size * 1.2], "startAngle": [0, 360], "spin": [-20, 20], "sizes": [0.5, 1, 1.5],
         "colors": [color + "00", color + "b0", color + "80", color + "00"], "sprites": ["Effects/Cloud"]}]}


# What names the drawings

ISLANDS = {"Small": ("Earth", "Turf"), "Rock": ("Earth", "Turf")}
HILLS = {"hillsFar": "far", "hillsMiddle": "middle", "hillsNear": "near"}


def write_skyline(home, skyline):
    land = skyline.LAND
    behind = list(skyline.behind()) if hasattr(skyline, "behind") else ()
    write(f"Sprites/{home}/Sky.svg", sky(land, behind))
    write(f"Sprites/{home}/Sun.svg", sun(land["sun"][0], skyline.sun() if hasattr(skyline, "sun") else None))
    if hasattr(skyline, "sails"):
        write(f"Sprites/{home}/Sails.svg", svg(320, 320, skyline.sails(), -160, -160))
    for field, name in HILLS.items():
        write(f"Sprites/{home}/{field[0].upper()}{field[1:]}.svg", row(getattr(skyline, name)))
    write(f"Sprites/{home}/Clouds.svg", clouds(land["cloud"]))


def record_of(home, land, *others):
    """Its moon stands where its sun does, unless it says otherwise."""
    fields = ("sky", "sun", *HILLS, "ground", *others)
    return ({"type": "Battlefield"} | {field: f"{home}/{field[0].upper()}{field[1:]}" for field in fields} | {"clouds": [f"{home}/Clouds/{size}" for size in ("Large", "Small", "Middle")]} |
            {"sunPlace": over_the_hills(*land["sun"][1:]), "moonPlace": over_the_hills(*land.get("moon", land["sun"][1:]))})


def write_hours():
    for title, hour in HOURS.items():
        home = f"Battlefields/{title}"
        write(f"Sprites/{home}/Sky.svg", sky(hour))
        write(f"Sprites/{home}/Sun.svg", sun(hour["sun"][0]))
        for name, share in (("HillsFar", 0.42), ("HillsMiddle", 0.3), ("Sails", 0.3), ("HillsNear", 0.2), ("Clouds", 0.35), ("Ground", 0.1)):
            summer = (CONTENT / f"Sprites/Scenery/{name}.svg").read_text()
            lit = re.sub("#[0-9a-f]{6}", lambda color: hour["window"] if color[0] == "#8fa8b8" else mix(color[0], hour["light"], share), summer)
            write(f"Sprites/{home}/{name}.svg", lit)
        write_json(f"Data/{home}", record_of(home, hour | {"moon": (460, 190)}, "sails"))


def write_battlefields():
    random.seed("Summer")
    write_skyline("Scenery", mill_hill)
    write_life("Summer", mill_hill.LAND)
    write_hours()
    for title, skyline in LANDS.items():
        land, home = skyline.LAND, f"Battlefields/{title}"
        random.seed(title)
        write_skyline(home, skyline)
        random.seed(title)
        write(f"Sprites/{home}/Ground.svg", ground(land))
        write(f"Sprites/{home}/Camp.svg", recolored("Loading/Camp", land))
        for name in ISLANDS:
            write(f"Sprites/{home}/{name}.svg", isle(land, name))
        record = record_of(home, land, "camp")
        if "moonlit" in land:
            record["moon"] = record["sun"]
        record["islands"] = [f"{home}/{name}/{part}" for name, parts in ISLANDS.items() for part in parts]
        drift = ([drifting(**land["air"])] if land["air"] else []) + ([smoke(*land["smoke"])] if "smoke" in land else [])
        if drift or "lights" in land:
            record["air"] = f"{home}/Air"
            write_json(f"Prefabs/{home}/Air", air(land.get("lights", ()), drift))
        write_life(title, land)
        if title not in SEASONS:
            record["scenes"] = f"Data/BackgroundInteractive/BackgroundInteractive{title}"
        write_json(f"Data/{home}", record)
