"""What the lands along the tank's road are painted with, beside the strokes that all landscapes share.

A land's backdrop is five rows. Each is a list, from back to front, of strips, which are as wide as a piece of it, and of
stands: drawings of their own at a place. Places go from 0, where the middle piece begins, over three pieces; a level
begins with 285 at the left of a screen of 16:9 and passes some 900 of Clouds, 1850 of Mountains, 3700 of FarHills,
6900 of MiddleHills and 12000 of NearWoods. So what stands in Mountains passes once."""
import math
from dataclasses import dataclass

from shapes import PIECE, at, disc, fill, line, svg


@dataclass
class Strip:
    """Between two heights of the screen; it begins where something stands, and ends where the next row covers it."""
    name: str
    top: int
    bottom: int
    shapes: list


@dataclass
class Sight:
    """Around its foot: how far it reaches to the left, up, to the right and down."""
    name: str
    reach: tuple
    shapes: list
    soft: int = 0  # the most pixels that it needs along its longer side

    def drawing(self):
        left, up, right, down = self.reach
        soft = f' data-pixels="{self.soft}"' if self.soft else ""
        return svg(left + right, up + down, self.shapes, -left, -up, f' data-pivot="{left} {up}"{soft}')


@dataclass
class Stand:
    sight: Sight
    x: float
    y: float
    scale: float = 1
    flip: bool = False
    turn: float = 0
    tint: str = ""


def number(value):
    return f"{value:.1f}".removesuffix(".0")


def smooth(*points, closed=False):
    """A soft line through points."""
    count = len(points)
    around = lambda i: points[i % count] if closed else points[max(0, min(count - 1, i))]
    path = f"M{number(points[0][0])} {number(points[0][1])}"
    for i in range(count if closed else count - 1):
        (ax, ay), (bx, by), (cx, cy), (dx, dy) = (around(i + k) for k in (-1, 0, 1, 2))
        path += "C" + " ".join(map(number, (bx + (cx - ax) / 6, by + (cy - ay) / 6, cx - (dx - bx) / 6, cy - (dy - by) / 6, cx, cy)))
    return path + ("z" if closed else "")


def rolling(level, *terms):
    """The height of hills that end as they begin; each term is a count of waves, their height, and where they begin, 0 to 1."""
    return lambda x: level + sum(h * math.sin(math.tau * (n * x / PIECE + phase)) for n, h, phase in terms)


def hills(height, bottom, color):
    step = 35
    return fill("M" + "L".join(f"{x} {height(x):.1f}" for x in range(-step, PIECE + 2 * step, step)) + f"V{bottom}H{-step}z", color)


def rim(height, color, width=4, opacity=1):
    """Light on the hills' edge."""
    step = 35
    return line("M" + "L".join(f"{x} {height(x) + width / 2:.1f}" for x in range(-step, PIECE + 2 * step, step)), color, width).replace("/>", f' opacity="{opacity}"/>')


def round_(*drawings):
    """Of each place and drawing: again at the other end of the strip where it hangs over."""
    return [at(each, y, scale, drawing) for x, y, scale, drawing in drawings for each in (x - PIECE, x, x + PIECE) if -200 < each < PIECE + 200]


def along(height, *places):
    """Things that stand on hills: place, size, drawing."""
    return round_(*((x, height(x) + 4, scale, drawing) for x, scale, drawing in places))


def turned(angle, *shapes):
    return f'<g transform="rotate({angle})">{"".join(shapes)}</g>'


def fade(name, top, bottom, *colors):
    """A gradient from top to bottom: colours, or pairs of a place and a colour. A colour may have an opacity behind it."""
    stops = ""
    for i, color in enumerate(colors):
        place, color = color if isinstance(color, tuple) else (i / (len(colors) - 1), color)
        stops += f'<stop offset="{place:g}" stop-color="{color[:7]}"' + (f' stop-opacity="{int(color[7:], 16) / 255:.2f}"' if len(color) > 7 else "") + "/>"
    return f'<defs><linearGradient id="{name}" gradientUnits="userSpaceOnUse" x1="0" y1="{top}" x2="0" y2="{bottom}">{stops}</linearGradient></defs>'


# Clouds. They are white: each place tints its own.

STREAK = Sight("Streak", (270, 34, 270, 30), [fill("M-262 4q90-30 190-24 60-14 130-8 90 6 204 30-96 10-170 8-60 14-140 8-110 2-214-14z", "#ffffff"), fill("M-90 16q100 12 220 0-40 12-110 12T-90 16z", "#ffffff", 0.6)], soft=360)


def streaks(*places):
    return [Stand(STREAK, x, y, scale, flip, tint=tint) for x, y, scale, flip, tint in places]


def area(top, bottom, left, right, color, step=12):
    """Between two lines, given by their heights."""
    xs = [left + (right - left) * i / max(1, round((right - left) / step)) for i in range(max(1, round((right - left) / step)) + 1)]
    edge = [f"{number(x)} {number(top(x))}" for x in xs] + [f"{number(x)} {number(bottom(x))}" for x in reversed(xs)]
    return fill("M" + "L".join(edge) + "z", color)


def edge(height, left, right, color, width, opacity=1, step=12):
    xs = [left + (right - left) * i / round((right - left) / step) for i in range(round((right - left) / step) + 1)]
    return line("M" + "L".join(f"{number(x)} {number(height(x))}" for x in xs), color, width).replace("/>", f' opacity="{opacity}"/>')


# What stands by the road in more than one land, some 100 high

def fence(wood, shade):
    return line("M-52-32l104-2M-52-15l104 2", shade, 7) + fill("".join(f"M{x - 6} 14v-54l6-8 6 8v54z" for x in (-38, 0, 38)), wood)


def boulder(stone, shade, light):
    return fill("M-36 14l4-32 20-18 28 4 20 26v20z", stone) + fill("M16-32l20 26v20H4l14-22z", shade) + line("M-25-17l14-12", light)


def bush(leaf, shade, petal=None):
    return (disc(-26, 0, 24, leaf) + disc(28, 2, 22, shade) + disc(0, -10, 30, leaf) + fill("M14-36a30 30 0 0 1-6 55q18-26 6-55z", shade) +
            "".join(disc(x, y, 3, petal) for x, y in ((-12, -20), (-30, -9), (10, -12)) if petal))
