"""Paints one episode: two floating isles with their road, river, village and the enemy's fortress."""
import math
import random

import sights
import things
from pen import INK, at, dark, fade, fill, halo, inked, light, line, mix, oval, prop, smooth, spaced, svg, through

WIDTH, HEIGHT = 1900, 1000
PITCH = WIDTH - 86.8  # neighbours overlap


def outline(left, right, top, edge, bottom):
    """The front and the back rim of a piece of land, both from left to right."""
    def rim(y, inset, unrest):
        count = max(2, round((right - left) / 170))
        inner = [(left + inset + (right - left - 2 * inset) * i / count, y + random.uniform(-unrest, unrest)) for i in range(count + 1)]
        corner = edge + (y - edge) * 0.58
        return smooth([(left, edge), (left + inset * 0.22, corner), *inner, (right - inset * 0.22, corner), (right, edge)])
    return rim(bottom, max(75, (bottom - edge) * 0.85), 9), rim(top, 105, 9)


def cliff(front, depth, color, width):
    tops = spaced(front, 84)[:-1] + [front[-1]]
    feet = [(x + (5 if i == 0 else -5), y + depth * random.uniform(0.8, 1.1)) for i, (x, y) in enumerate(tops)]
    for (a, b), (c, d) in zip(zip(tops, tops[1:]), zip(feet, feet[1:])):
        tip = ((c[0] + d[0]) / 2, max(c[1], d[1]) + depth * random.uniform(0.1, 0.3))
        middle = (tip[0] + 8, (a[1] + b[1]) / 2 - 8)
        yield fill(through([a, (middle[0], middle[1] - 20), b, d, tip, c]) + "z", color)
        yield fill(through([middle, b, d, tip, (tip[0] + 14, tip[1] - depth * 0.45)]) + "z", dark(color))
        yield fill(through([a, (a[0] + 20, a[1]), (c[0] + 20, c[1] - 8), (c[0] + 5, c[1] - 4)]) + "z", light(color, 0.16))
        yield line(through([a, c, tip, d, b]), INK, width)


def turf(front, back, color, paint, width):
    whole = through(front + back[::-1]) + "z"
    knots = spaced(smooth(front, 3), 33) + [front[-1]]
    scallops = through([front[0]]) + "".join(f"Q{(a[0] + x) / 2:.0f} {(a[1] + y) / 2 + 26:.0f} {x:.0f} {y + 9:.0f}" for a, (x, y) in zip(knots, knots[1:]))
    return [line(whole, INK, width * 2), inked(scallops + f"L{front[-1][0]:.0f} {front[-1][1]:.0f}z", dark(color, 0.27), width), fill(whole, paint),
            line(through([(x, y - 2) for x, y in front[8:-8]]), light(color), 4)]


def isle(left, right, land):
    front, back = outline(left, right, 325, 588, 722)
    count = round((right - left) / 62)
    keel = [(left + 50 + (right - left - 100) * i / count, 720 + 150 * math.sin(math.pi * i / count) ** 0.4 + i % 2 * 44) for i in range(count)] + [(right - 50, 700)]
    shapes = [inked(through([(left + 50, 660), *keel]) + "z", dark(land["earth"], 0.42), 4)]
    shapes += [fill(through([(x - 6, 740), (x + 40, 740), (x + 30, y - 30), (x, y - 5)]) + "z", dark(land["earth"], 0.58)) for x, y in keel[1:-2:2]]
    shapes += cliff(front, 88, land["earth"], 4)
    for x, y in random.sample(front[14:-14], 5):
        if land["snow"]:
            shapes.append(at(x, y + 12, 1, inked("M-16 0l7 40 7-28 8 50 9-62z", "#d8f1fb", 2)))
        else:
            shapes.append(at(x, y + 16, 1, line("M0 0q7 15 0 31t0 31", dark(land["turf"])), *(fill(f"M0 {14 * i}q{3 * s}-9 {12 * s}-5q{-2 * s} 9 {-12 * s} 5", land["turf"]) for i, s in enumerate((-1, 1, -1, 1), 1))))
    shapes += turf(front, back, land["turf"], "url(#turf)", 4)
    return shapes + [fill(oval(random.uniform(left + 140, right - 140), random.uniform(460, 650), random.uniform(50, 100), 20), dark(land["turf"]), 0.2) for _ in range(6)]


def terrace(left, right, top, bottom, color, rock):
    front, back = outline(left, right, top, bottom - 48, bottom)
    shade = [(x, y + min(62, max(0, min(x - left, right - x) - 70))) for x, y in front]  # its ends hang over the sky
    return [fill(through(shade + front[::-1]) + "z", INK, 0.13), *cliff(front, 42, rock, 3), *turf(front, back, color, color, 3)]


def roads(plan, land):
    courses = [smooth(road, 16) for road in plan["roads"]]
    path = "".join(through(course[::2] + course[-1:]) for course in courses)
    steps = [point for course in courses for point in spaced(course, 19)]
    trail = "".join(f"M{x:.0f} {y:.0f}h1" for x, y in steps)
    shapes = [line(path, dark(land["road"]), 42), at(0, 2, 1, line(path, land["road"], 35))]
    if land["tracks"]:
        shapes += [line(path, dark(land["road"], 0.13), 22), line(path, land["road"], 11)]
    return shapes + [line(trail, dark(land["road"], 0.2), 4 if land["tracks"] else 7)], steps


def river(x, land):
    water = land["water"]
    colors = {"#5cbbe8": water, "#3f9bd0": dark(water), "#4fb0e2": dark(water, 0.08), "#86d0f2": light(water), "#d8f1fb": light(water, 0.7), "#d9cf94": land["road"]}
    spring = {"#93a7aa": land["rock"], "#748a93": dark(land["rock"]), "#5d727c": dark(land["rock"], 0.4), "#f4fafc": water if "lava" in land else "#f4fafc"}
    flow = prop("river", colors)
    head, fall = flow[:flow.index('<path d="M492 672')], flow[flow.index('<path d="M492 672'):]
    return [at(x - 23, 287, 1, prop("peak", spring)), at(x, 0, 1, head, '<path d="M492 670h80v62h-80z"/><g transform="translate(0 52)">', fall, "</g>")]


def towering(plan, land):
    """The sights of the road's lands, in the order in which the tank passes them."""
    return [at(x, 302, 0.74, getattr(sights, name)(land)) for x, name in zip(plan["sights"], land["sights"])]


def village(plan, land, moving):
    first, *houses = plan["village"]
    yield at(first, 300, 1, things.draw(land["landmark"], land))
    if land["landmark"] == "mill":
        moving.append(("Sails", first - 2, 220))
    roof = {"#2f6fae": "#f4fafc"} if land["snow"] else {}
    for x, y, size in zip(houses, (322, 306), (0.85, 0.72)):
        yield at(x, y, size, prop("tent", {"#b8392c": "#2f6fae"}) if "cactus" in land["plants"] else prop("cottage", roof))


def stronghold(plan, land, fallen):
    x = plan["levels"][-1][0]
    shapes = terrace(x - 100, 1765, 268, 392, mix(land["turf"], "#a08a68", 0.6), mix(land["rock"], "#635861", 0.7))
    shapes += [line(f"M{x} 372Q{x + 100} 360 {gate(plan)} 366v-30", land["road"], 28), at(x, 488, 1, prop("stairs"))]
    return shapes + [at(gate(plan), 328, 1, *(fallen_fortress(land) if fallen else proud_fortress(land)))]


def gate(plan):
    return min(plan["levels"][-1][0] + 235, 1560)


def proud_fortress(land):
    walls = land["walls"]
    return [at(0, 0, 0.92, prop("fortress", {"#c39a6b": walls, "#a98156": dark(walls, 0.16), "#e0bd92": light(walls)})), guard()]


def guard(colors=None):
    return at(96, 50, 0.72, prop("guard", colors), flip=True)


def taken_fortress(land):
    """What covers the proud one, and its guard with one of the player's."""
    return [*fallen_fortress(land), guard({"#b8392c": "#2f6fae"})]


def fallen_fortress(land):
    """The player's flag is on it, its eyes are shut, its fire is out, and smoke hangs over its towers."""
    walls = mix(land["walls"], "#6b6266", 0.25)
    keep = prop("fortress", {"#c39a6b": walls, "#a98156": dark(walls, 0.16), "#e0bd92": light(walls), "#e0662e": "#2a1a18"})
    flag, eyes, brows = '#b8392c" stroke-width="2.5"/>', '<path d="M-50-112l38 16', '<path d="M-56-117'
    keep = keep.replace(flag, flag.replace("#b8392c", "#2f6fae") + '<path d="M-27-280l6-6 6 6" fill="none" stroke="#fff6dc" stroke-width="3"/>', 1)
    lids, rest = keep[keep.index(eyes):].split("/>", 1)
    keep = keep[:keep.index(eyes)] + '<path d="M-52-104q18 16 38 6M52-104q-18 16-38 6" fill="none" stroke-width="5"/>' + rest
    _, rest = keep[keep.index(brows):].split("/>", 1)
    keep = keep[:keep.index(brows)] + '<path d="M20-58l-12 14 10 10-8 16M-122-70l10 12-8 12M124-96l-9 14 10 9" fill="none"/>' + rest
    keep = keep.replace("#ffcf5a", "#3c2f30")
    smoke = [fill(oval(x, y, r), "#8f8890" if r > 20 else "#a8a2a8", 0.75) for x, y, r in
             ((-112, -196, 16), (-104, -224, 22), (-88, -254, 27), (-66, -284, 20), (112, -200, 14), (122, -226, 19), (138, -252, 23))]
    return [at(0, 0, 0.92, keep, *smoke)]


def scatter(plan, land, steps, moving, trees):
    """Plants, beasts and the enemy's camp, wherever they hide no road and no marker."""
    taken, gap = [], plan["gap"]

    def free_spot(left, right, room, tall):
        for _ in range(400):
            x, y = random.uniform(left, right), random.uniform(440, 700)
            inset = 35 + max(0, y - 600) * 1.1 + max(0, 500 - y) * 0.35
            on_land = 125 + inset < x < gap - 85 - inset or gap + 85 + inset < x < 1775 - inset
            clear = (abs(x - plan["river"] + (20 if y < 520 else 0)) > (125 if y < 520 else 75) and
                     all(abs(x - a) > 26 + room or not -26 < y - b < 18 + tall for a, b in steps) and
                     all(abs(x - a) > 42 + room or not -120 < y - b < 50 for a, b in plan["levels"][:-1]) and
                     (abs(x - plan["levels"][-1][0]) > 70 or y > 520) and all(math.hypot(x - a, y - b) > room + r for a, b, r in taken))
            if on_land and clear:
                taken.append((x, y, room))
                return x, y

    standing = []
    wanted = [(name, 125, gap, 26, 22, 1) for name in land["things"]] + [(name, gap, 1775, 28, 26, 0.75) for name in ("tent", "tent", "fence")]
    wanted += [("Campfire", gap, 1775, 14, 14, 1)] + [(random.choice(land["plants"]), 125, 1775, 17, 36, random.uniform(0.7, 1.1)) for _ in range(40)]
    for name, left, right, room, tall, size in wanted:
        if not (spot := free_spot(left, right, room, tall)):
            continue
        if name == "Campfire":
            moving.append((name, *spot))
        else:
            standing.append((spot[1], spot[0], name, size, things.draw(name, land), name == "sheep" and random.random() < 0.5))
    for _ in range(44):
        if spot := free_spot(125, 1775, 5, 6):
            yield at(*spot, 1, random.choice((fill("M0 0l-4-9 7 5 3-10 3 10 7-5-4 9z", dark(land["turf"])), line("M0 0h1m11 6h1m-20 4h1", random.choice(land["petals"]), 6))))
    # Trees that nothing stands before sway: their pictures lie on the land's.
    for thing in sorted(standing):
        y, x, name, size, shape, flip = thing
        if name in ("tree", "fir", "palm") and len(trees) < 6 and not any(0 < b - y < 90 and abs(a - x) < 55 for b, a, *_ in standing):
            trees.append((x, y, size, shape))
        else:
            yield at(x, y, size, shape, flip=flip)


def grove(trees):
    """The swaying trees, each a sprite about its foot."""
    return ('<svg xmlns="http://www.w3.org/2000/svg" width="180" height="30">\n' + "".join(
        f'<g id="{i}" data-pivot="{15 + 30 * i} 25"><g transform="translate({15 + 30 * i} 25) scale({size * 0.2:.3f})" stroke-linejoin="round" stroke-linecap="round">{shape}</g></g>\n'
        for i, (_, _, size, shape) in enumerate(trees)) + "</svg>\n")


def groves(plan, land):
    for left, right in plan["hills"]:
        for x in range(left + 34, right - 24, 38):
            if abs(x - plan["river"] + 40) > 150 and all(abs(x - house) > 52 for house in plan["sights" if land["sights"] else "village"]) or x > right - 66:
                yield at(x, random.uniform(288, 312), random.uniform(0.6, 0.85), things.draw(random.choice(land["plants"]), land))


def heaven(plan, land):
    """What hangs in the sky over this episode alone."""
    x = plan["gap"] - 170
    yield halo("gloom", 1560, 170, 295, "#f0764f", 0.7)
    if land["light"] == "sun":
        yield fill(oval(x, 100, 140), "#fff6d8", 0.22) + fill(oval(x, 100, 88), "#fff6d8", 0.4) + fill(oval(x, 100, 50), "#fffbe9")
    if land["light"] in ("moon", "stars"):
        yield line("".join(f"M{random.randint(0, 1800)} {random.randint(20, 230)}h.1" for _ in range(70)), "#fff6dc", 4)
    if land["light"] == "moon":
        yield halo("moon", x, 110, 130, "#dfe8ff", 0.4) + at(x, 110, 1, fill("M12-48a50 50 0 1 0 34 70a42 42 0 0 1-34-70z", "#fffbe9"))
    if land["light"] == "rainbow":
        yield '<g opacity=".5">' + "".join(line(f"M{plan['gap'] - r} 400a{r} {r} 0 0 1 {2 * r} 0", color, 13) for r, color in zip(range(310, 0, -12), ("#f06a5a", "#f5a23a", "#f8e060", "#7fce6a", "#7a8ae8"))) + "</g>"
    if land["light"] == "bolts":
        yield from (at(bolt, 60, size, fill("M0 0l-26 66h20l-22 74 58-94H8L30 0z", "#fff3a0")) for bolt, size in ((x, 1.2), (x + 290, 0.8), (130, 0.7)))
    start, color = (20, land["clouds"]) if land["clouds"] else (1300, "#8d7499" if land["light"] not in ("moon", "stars") else "#3a3a6e")
    for y, shade in ((6, color), (-28, dark(color))):
        yield from (fill(oval(puff + random.uniform(-14, 14), y + random.uniform(-12, 10), 72, 52), shade) for puff in range(start + 40, 1770, 88))


def air(land):
    """The colour of its sky, which fades into its neighbours'. A unit is a tenth as wide here."""
    if not land["sky"]:
        return svg(0, 0, 10, 10)
    def veil(name, color):
        return fade(name, (0, 0), (230, 0), (0, color, 0), (0.17, color, 1), (0.83, color, 1), (1, color, 0))
    shades = [mix(*land["sky"], i / 40) for i in range(41)]
    bands = [veil(f"v{i}", color) + fill(f"M0 {i}h230v{1 if i < 40 else 60}H0z", f"url(#v{i})") for i, color in enumerate(shades)]
    return svg(0, 0, 230, 100, *bands, pivot=(115, 50), scale=2, pixels=460)


def cloud(land):
    return mix("#ffffff", land["sky"][1], 0.5) if land["sky"] else "#ffffff"


def haze(land):
    """The same colour, low over the clouds that pass in front of the land."""
    if not land["sky"]:
        return svg(0, 0, 10, 10)
    color = mix(*land["sky"], 0.8)
    bands = [fade(f"h{i}", (0, 0), (230, 0), (0, color, 0), (0.17, color, 0.045 * i), (0.83, color, 0.045 * i), (1, color, 0)) + fill(f"M0 {82 + i}h230v{1 if i < 14 else 9}H0z", f"url(#h{i})")
             for i in range(1, 15)]
    return svg(0, 0, 230, 100, *bands, pivot=(115, 50), scale=2, pixels=460)


def paint(plan, land, fallen=False):
    """The drawing, its sky, what moves on it (templates of MainMap/Life with their places), and the trees that sway."""
    gap, trees = plan["gap"], []
    moving = [("Balloon", gap + 20, 150)] + ([(land["weather"], PITCH / 2, 460)] if land["weather"] else [])
    road, steps = roads(plan, land)
    shapes = [fade("turf", (0, 320), (0, 720), (0, light(land["turf"], 0.16), 1), (1, dark(land["turf"], 0.07), 1)),
              fade("fall", (0, 680), (0, 880), (0, land["water"], 1), (1, light(land["water"], 0.8), 1)), *heaven(plan, land),
              at(gap, 700, 0.6, prop("isle")), at(gap - 50, 770, 1, inked("M0 0l24-4 6 12-16 24-12-12zM84 14l18 2 2 10-12 14z", land["earth"])),
              *isle(125, gap - 85, land), *isle(gap + 85, 1775, land)]
    for left, right in plan["hills"]:
        shapes += terrace(left, right, 244, 338, light(land["turf"], 0.2), land["rock"])
    shapes += [*river(plan["river"], land), *road, at(plan["river"], 634, 1, prop("arch", {"#ecd7a2": land["road"], "#2f7fb5": dark(land["water"])})),
               *groves(plan, land), *(towering(plan, land) or village(plan, land, moving)), *stronghold(plan, land, fallen), *scatter(plan, land, steps, moving, trees),
               at(gap, 588, 1, prop("ropes")), at(54, 588, 0.98, prop("ropes"))]
    if "lava" not in land:
        moving.append(("Fisher", plan["river"] - 12, 452))
    if land["name"] == "Summer":
        shapes.append(at(50, 606, 1.05, prop("hero")))
    return svg(-43.4, -40, WIDTH, HEIGHT, *shapes, pivot=(PITCH / 2, 460)), air(land), moving, trees
