"""Wood."""
from recipe import cracks, sound
from synth import WOOD, noise, strike, tone


@sound(variants=6)
def WoodHit(vary):
    """A ball meets a beam."""
    knock = strike(vary(240, 0.2), 0.15, WOOD) + strike(vary(420, 0.2), 0.1, WOOD) * 0.7 + tone(0.09, vary(130), 65) * 0.5
    return knock + noise(0.07).closing(vary(8500), 600) * 3


@sound(variants=5, loudness=2)
def WoodBroke(vary):
    planks = strike(vary(150), 0.22, WOOD) + strike(vary(245), 0.16, WOOD).after(0.11) * 0.7
    return cracks(vary, 8, 330, WOOD, 0.04) + planks + tone(0.16, vary(110), 55) * 0.7 + noise(0.35).closing(vary(6000), 400) * 1.4


@sound(variants=2)
def BrokenPartFlyToCamera(vary):
    """It whirs nearer and nearer."""
    whirs = [noise(0.09).low(vary(500 + 180 * i)).after(0.1 * i) * (0.25 + 0.1 * i) for i in range(8)]
    return sum(whirs[1:], whirs[0])


@sound(variants=2, loudness=1)
def SpoonDestroy(vary):
    return cracks(vary, 4, 420, WOOD, 0.05) + tone(0.25, vary(300), 90, partials=(1, 0.3)).after(0.03) * 0.6


@sound(variants=3)
def StuckArrow_Wood(vary):
    quiver = sum((tone(0.03, vary(260)).after(0.028 * i) * 0.7**i for i in range(1, 6)), tone(0.03, 260))
    return strike(vary(420), 0.07, WOOD) + noise(0.02).high(1500) * 0.5 + quiver * 0.5
