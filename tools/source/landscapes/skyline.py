"""What the skylines are painted with. Their places are a screen's of 1600 by 900 pixels, and reach from -320 to 1920 for long phones.

The tower stands before 0 to 410, islands hang before 720 to 1300, and the road lies at 785."""
import math
import random
import re

from shapes import at, disc, fill, line
from sights import darker, faint, lighter, mix

LEFT, RIGHT, ROAD = -330, 1930, 785


def slope(*points):
    """The height at each x of a smooth line through these points."""
    points = [(2 * points[0][0] - points[1][0], points[0][1]), *points, (2 * points[-1][0] - points[-2][0], points[-1][1])]

    def height(x):
        i = next((i for i in range(2, len(points) - 1) if x <= points[i][0]), len(points) - 2)
        (x0, y0), (x1, y1), (x2, y2), (x3, y3) = points[i - 2:i + 2]
        t, width = min(max((x - x1) / (x2 - x1), 0), 1), x2 - x1
        begin, end = (y2 - y0) / (x2 - x0) * width, (y3 - y1) / (x3 - x1) * width
        return (2 * t ** 3 - 3 * t * t + 1) * y1 + (t ** 3 - 2 * t * t + t) * begin + (3 * t * t - 2 * t ** 3) * y2 + (t ** 3 - t * t) * end
    return height


def along(height, left, right, down=0, step=20):
    """Points of a line that follows a slope, so far below it."""
    count = max(2, round((right - left) / step))
    return [(left + (right - left) * i / count, height(left + (right - left) * i / count) + down) for i in range(count + 1)]


def path(points):
    return "M" + "L".join(f"{x:.0f} {y:.1f}" for x, y in points)


def hill(height, color, bottom=ROAD + 15, left=LEFT, right=RIGHT, rim=None):
    """All below a slope; its upper edge may catch the light."""
    edge = path(along(height, left, right))
    body = fill(f"{edge}V{bottom}H{left}z", color)
    return body if not rim else fill(f"{edge}V{bottom}H{left}z", rim) + fill(f"{path(along(height, left, right, 7))}V{bottom}H{left}z", color)


def strip(height, left, right, top, bottom, color, opacity=1, below=None):
    """What lies on a slope between two depths, such as a field; its sides lean towards the eye."""
    lower = below or height
    lean = (bottom - top) * 0.5
    return fill(path(along(height, left, right, top) + along(lower, left - lean, right + lean * 0.3, bottom)[::-1]) + "z", color, opacity)


def contour(height, left, right, down, color, width=3):
    return line(path(along(height, left, right, down)), color, width)


def hazed(drawing, haze, share):
    """A drawing with so much air between it and the eye."""
    return re.sub("#[0-9a-f]{6}", lambda color: mix(color[0], haze, share), drawing) if share else drawing


def spread(count, left=LEFT, right=RIGHT):
    return [left + (i + random.uniform(0.15, 0.85)) * (right - left) / count for i in range(count)]


def wood(height, places, size, plants, leaves, trunk, haze="#ffffff", share=0, sink=6):
    """Trees that stand on a slope."""
    for x in places:
        yield at(x, height(x) + sink, size * random.uniform(0.8, 1.2), hazed(random.choice(plants)(random.choice(leaves), trunk), haze, share))


def puff(light, shade):
    """A cloud, 240 wide, on the origin."""
    return (fill("M-100 0a22 22 0 0 1 2-40a34 34 0 0 1 44-26a48 48 0 0 1 86-2a34 34 0 0 1 46 28a22 22 0 0 1 20 40z", shade) +
            fill("M-112-22a22 22 0 0 1 14-18a34 34 0 0 1 44-26a48 48 0 0 1 86-2a34 34 0 0 1 46 28a22 22 0 0 1 32 20q-20 12-42 0-26 18-58 4-34 16-66 0-30 14-56-6z", light))


def lappets(y, size, color, top=-40, deep=0.62):
    """A ceiling of leaves or cloud that hangs down in scallops."""
    x, edge = LEFT - 30, f"M{LEFT - 30} {top}V{y}"
    while x < RIGHT + 40:
        r = size * random.uniform(0.6, 1.4)
        rise = random.uniform(-0.18, 0.18) * size
        level = y + rise
        edge += f"A{r:.0f} {r * deep:.0f} 0 0 0 {x + r * 1.8:.0f} {level:.0f}"
        x += r * 1.8
    return fill(f"{edge}V{top}z", color)


def gleams(color, opacity, *places, width=4):
    """Light on water: x, y, length."""
    return faint(opacity, line("".join(f"M{x} {y}h{length}" for x, y, length in places), color, width))


def house(wall, roof, window="#8fa8b8", door=None):
    return (fill("M-20 2v-26h40V2z", wall) + fill("M6-24h14V2H6z", darker(wall, 0.1)) + fill("M-26-22l11-18h27l14 18z", roof) + fill("M12-40l14 18H8l-6-18z", darker(roof, 0.1)) +
            fill("M-13-15h8v9h-8z", window) + (fill("M9-13h7V2H9z", door) if door else "") + fill("M-14-48h7v12h-7z", darker(wall, 0.2)))


def rocks(height, places, stone, size=1):
    for x in places:
        s = size * random.uniform(0.7, 1.3)
        yield at(x, height(x) + 10 * s, s, fill("M-36 8l4-28 20-18 28 4 20 26V8z", stone) + fill("M16-34L36-8V8H4l14-20z", darker(stone, 0.12)) + line("M-25-19l14-12", lighter(stone, 0.25), 4))


def bushes(height, places, color, size=1):
    for x in places:
        s = size * random.uniform(0.8, 1.25)
        yield at(x, height(x) + 14 * s, s, disc(-30, 0, 24, color) + disc(30, 2, 22, darker(color, 0.08)) + disc(2, -10, 30, color) + faint(0.5, line("M-20-27q10-10 24-8", lighter(color, 0.25), 4)))


def crest(points, light, shade, bottom, snow=None):
    """Mountains: each point is a top, lit from the left, between feet that others cover."""
    for x, top, half in points:
        h = bottom - top
        yield fill(f"M{x - half} {bottom}L{x - half * 0.55:.0f} {top + h * 0.5:.0f}L{x - half * 0.4:.0f} {top + h * 0.44:.0f}L{x} {top}L{x + half * 0.3:.0f} {top + h * 0.34:.0f}L{x + half * 0.44:.0f} {top + h * 0.36:.0f}L{x + half} {bottom}z", light)
        yield fill(f"M{x} {top}L{x + half * 0.3:.0f} {top + h * 0.34:.0f}L{x + half * 0.44:.0f} {top + h * 0.36:.0f}L{x + half} {bottom}H{x + half * 0.2:.0f}L{x - half * 0.06:.0f} {top + h * 0.55:.0f}L{x + half * 0.1:.0f} {top + h * 0.3:.0f}z", shade)
        if snow:
            yield fill(f"M{x} {top}L{x + half * 0.26:.0f} {top + h * 0.3:.0f}L{x + half * 0.13:.0f} {top + h * 0.26:.0f}L{x + half * 0.05:.0f} {top + h * 0.37:.0f}L{x - half * 0.08:.0f} {top + h * 0.25:.0f}L{x - half * 0.19:.0f} {top + h * 0.31:.0f}L{x - half * 0.27:.0f} {top + h * 0.3:.0f}z", snow)
