"""Stone and iron."""
from recipe import cracks, sound
from synth import METAL, STONE, noise, strike, thump


@sound(variants=8, loudness=-6)
def StoneSplash(vary):
    """A thud, and the earth that it throws up."""
    size = vary(1, 0.45)
    earth = noise(vary(0.16, 0.3), attack=0.03).closing(5000 * size, 1200).high(700 * size)
    clods = cracks(vary, 4, 600 * size, STONE, 0.04).after(0.05) * 0.12
    return thump(0.12, 70 * size) * 0.8 + noise(0.1).closing(3500 * size, 250) * 2.5 + earth.after(0.025) * 0.8 + clods


@sound(variants=8)
def StoneBroke(vary):
    """A block splits, and its crumbs run down."""
    crumbs = cracks(vary, 11, 1100, STONE, 0.035).after(0.06) * 0.35
    split = noise(0.015).high(1800) + noise(0.28).closing(vary(6500, 0.2), 400) * 2
    return cracks(vary, 4, 480, STONE, 0.025) * 0.6 + split + thump(0.14, vary(75)) * 0.8 + crumbs


@sound(variants=2)
def ReactCannonballWithCannonball(vary):
    return strike(vary(640), 0.35, METAL) * 0.6 + strike(vary(250), 0.08, STONE)
