"""What all landscapes are painted with."""
import math
import random

INK = "#2a2320"
PIECE = 2170  # pixels across a piece of the backdrop; its y are those of a screen 900 high


def fill(d, color, opacity=1):
    return f'<path d="{d}" fill="{color}"' + (f' opacity="{opacity}"/>' if opacity < 1 else "/>")


def line(d, color, width=4):
    return f'<path d="{d}" fill="none" stroke="{color}" stroke-width="{width}"/>'


def inked(d, color, width=3):
    return f'<path d="{d}" fill="{color}" stroke="{INK}" stroke-width="{width}"/>'


def disc(x, y, r, color, opacity=1):
    return f'<circle cx="{x:.0f}" cy="{y:.0f}" r="{r:.1f}" fill="{color}" opacity="{opacity}"/>'


def at(x, y, scale, *shapes):
    return f'<g transform="translate({x:.0f} {y:.0f}) scale({scale:.2f})">{"".join(shapes)}</g>'


def through(points):
    return "M" + "L".join(f"{x:.0f} {y:.1f}" for x, y in points)


def gradient(top, bottom, *colors, name="fade"):
    stops = "".join(f'<stop offset="{i / (len(colors) - 1)}" stop-color="{c}"/>' for i, c in enumerate(colors))
    return f'<defs><linearGradient id="{name}" gradientUnits="userSpaceOnUse" x1="0" y1="{top}" x2="0" y2="{bottom}">{stops}</linearGradient></defs>'


def svg(width, height, shapes, left=0, top=0, origin=""):
    body = "\n".join(shapes)
    return (f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {width} {height}"{origin}>\n'
            f'<g transform="translate({-left} {-top})" stroke-linejoin="round" stroke-linecap="round">\n{body}\n</g></svg>\n')


def waves(width, level, *terms):
    """A height that ends as it begins; each term is a count of waves and their height."""
    phases = [random.uniform(0, math.tau) for _ in terms]
    return lambda x: level + sum(h * math.sin(math.tau * n * x / width + p) for (n, h), p in zip(terms, phases))


def below(height, width, bottom):
    return through([(x, height(x)) for x in range(-20, width + 40, 20)]) + f"V{bottom}H-20z"


def plant(land, light, dark=None):
    """A tree, 190 high, standing on the origin."""
    if land["plant"] == "cactus":
        shapes = line("M0 6V-140M-2-52h-22q-14 0-14-14v-36M2-74h22q13 0 13-13v-28", light, 25)
        return shapes + (line("M7 6V-140M-32-70v-30M43-90v-24", dark, 9) if dark else "")
    if land["plant"] == "oak":
        shapes = line("M0 6V-70", dark or light, 15) + fill("M-30-62a42 42 0 0 1-22-76a50 50 0 0 1 88-30a46 46 0 0 1 22 84a40 40 0 0 1-52 26a38 38 0 0 1-36-4z", light)
        return shapes + (fill("M36-168a46 46 0 0 1 22 84a40 40 0 0 1-52 26a38 38 0 0 1-22 4q62-30 52-114z", dark) if dark else "")
    if land["plant"] == "bare tree":
        shapes = line("M0 6V-96M0-52l-34-36v-30M0-80l30-34 4-34M-4-96l-10-40M-34-92l-22-8M29-112l22-6", light, 11)
        return shapes + (line("M4 4V-60", dark, 6) if dark else "")
    shapes = fill("M0-190l34 68h-14l34 61h-14l27 64H-67l27-64h-14l34-61h-14z", light)
    if dark:
        shapes += fill("M0-190l34 68h-14l34 61h-14l27 64H8z", dark)
    if dark and land["plant"] == "snowy fir":
        shapes += fill("M0-192l22 44-12-5-10 11-9-11-13 5zM-21-122h42l14 26-18-6-15 12-17-12-20 6zM-41-61h82l10 24-26-7-22 12-26-12-28 7z", "#e6f1fa")
    return shapes


def cottage(land):
    return (fill("M-22 12v-30h44v30z", land["wall"][0]) + fill("M8-18h14v30H8z", land["wall"][1]) +
            fill("M-28-17l12-20h22v-8h7v8h4l11 20z", land["roof"]) + line("M-12-8v4M0-8V8", land["middle"][2], 5))
