"""Shapes as SVG text. The map is drawn at 100 pixels a unit, five times finer than the game's other drawings."""
import re
from pathlib import Path

INK = "#2a2320"
PROPS = dict(re.findall(r'^<g id="(\w+)">(.*)</g>$', (Path(__file__).parent / "Props.svg").read_text(), re.M))


def svg(left, top, width, height, *shapes, pivot=(0, 0), scale=0.2, pixels=None):
    """Soft colours need few pixels: so many along the longer side show all of them."""
    origin = f"{(pivot[0] - left) * scale:g} {(pivot[1] - top) * scale:g}"
    enough = f' data-pixels="{pixels}"' if pixels else ""
    return (f'<svg xmlns="http://www.w3.org/2000/svg" width="{width * scale:g}" height="{height * scale:g}" data-pivot="{origin}"{enough}>\n'
            f'<g transform="scale({scale}) translate({-left} {-top})" stroke-linejoin="round" stroke-linecap="round">\n' + "\n".join(shapes) + "\n</g></svg>\n")


def fill(path, color, opacity=1):
    return f'<path d="{path}" fill="{color}"' + (f' opacity="{opacity}"/>' if opacity < 1 else "/>")


def line(path, color, width=3):
    return f'<path d="{path}" fill="none" stroke="{color}" stroke-width="{width}"/>'


def inked(path, color, width=3):
    return f'<path d="{path}" fill="{color}" stroke="{INK}" stroke-width="{width}"/>'


def oval(x, y, rx, ry=None):
    ry = ry or rx
    return f"M{x - rx:.0f} {y:.0f}a{rx:.0f} {ry:.0f} 0 1 1 {2 * round(rx)} 0a{rx:.0f} {ry:.0f} 0 1 1 {-2 * round(rx)} 0z"


def at(x, y, scale, *shapes, flip=False):
    return f'<g transform="translate({x:.0f} {y:.0f}) scale({-scale if flip else scale:.2f} {scale:.2f})">{"".join(shapes)}</g>'


def prop(name, colors=None):
    return re.sub(r"#[0-9a-f]{6}", lambda color: (colors or {}).get(color[0], color[0]), PROPS[name])


def through(points):
    return "M" + "L".join(f"{x:.0f} {y:.0f}" for x, y in points)


def smooth(points, steps=8):
    """A curve through the points, as many more of them."""
    p = [points[0], *points, points[-1]]
    def between(a, b, c, d, t):
        return b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)))
    return [tuple(between(*axis, step / steps) for axis in zip(*p[i:i + 4])) for i in range(len(points) - 1) for step in range(steps)] + [points[-1]]


def spaced(points, gap):
    kept = [points[0]]
    for x, y in points:
        if (x - kept[-1][0]) ** 2 + (y - kept[-1][1]) ** 2 >= gap * gap:
            kept.append((x, y))
    return kept


def mix(color, other, share):
    return "#" + "".join(f"{round(int(color[i:i + 2], 16) * (1 - share) + int(other[i:i + 2], 16) * share):02x}" for i in (1, 3, 5))


def dark(color, share=0.22):
    return mix(color, "#1f2a2a", share)


def light(color, share=0.28):
    return mix(color, "#fffbe0", share)


def stops(*entries):
    return "".join(f'<stop offset="{offset}" stop-color="{color}" stop-opacity="{opacity}"/>' for offset, color, opacity in entries)


def fade(name, start, end, *entries):
    return (f'<linearGradient id="{name}" gradientUnits="userSpaceOnUse" x1="{start[0]}" y1="{start[1]}" x2="{end[0]}" y2="{end[1]}">'
            f"{stops(*entries)}</linearGradient>")


def halo(name, x, y, radius, color, opacity):
    return (f'<radialGradient id="{name}" gradientUnits="userSpaceOnUse" cx="{x}" cy="{y}" r="{radius}">'
            f"{stops((0.25, color, opacity), (1, color, 0))}</radialGradient>" + fill(oval(x, y, radius), f"url(#{name})"))
