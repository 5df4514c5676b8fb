"""Wood."""
from recipe import blow, cracks, creak, sound
from synth import WOOD, noise, strike, thump, tone


@sound(variants=8)
def WoodHit(vary):
    """A ball meets a beam."""
    return blow(vary, 200, 0.17, WOOD) + thump(0.12, vary(85)) * 0.35


@sound(variants=8, loudness=2)
def WoodBroke(vary):
    """A beam gives way: it tears, splits, and its halves knock together."""
    tear = creak(vary, 0.12, 130, 2, (520, 1150, 1900, 3100)) * 0.5
    halves = strike(vary(170, 0.2), 0.2, WOOD) + strike(vary(265, 0.2), 0.16, WOOD).after(vary(0.12, 0.3)) * 0.7
    split = noise(0.02).high(1500) + noise(0.3).closing(vary(7500), 500) * 1.6
    return tear + (split + cracks(vary, 9, 420, WOOD, 0.035) * 0.8 + halves * 0.6 + thump(0.16, vary(70)) * 0.7).after(0.03)


@sound(variants=2)
def BrokenPartFlyToCamera(vary):
    """It whirs nearer and nearer."""
    whirs = [noise(0.12, 0.04).low(vary(500 + 180 * i)).after(0.1 * i) * (0.25 + 0.1 * i) for i in range(8)]
    return sum(whirs[1:], whirs[0])


@sound(variants=2, loudness=1)
def SpoonDestroy(vary):
    """The arm bends, and snaps."""
    return creak(vary, 0.09, 110, 2.5, (480, 1020, 1700, 2600)) * 0.6 + (blow(vary, 240, 0.16, WOOD) + cracks(vary, 6, 520, WOOD, 0.04) * 0.6).after(0.07)


@sound(variants=4)
def StuckArrow_Wood(vary):
    """It sticks, and its shaft quivers."""
    quiver = sum((tone(0.03, vary(250)).after(0.028 * i) * 0.7**i for i in range(1, 6)), tone(0.03, 250))
    return blow(vary, 380, 0.08, WOOD, 0.7) + quiver * 0.35
