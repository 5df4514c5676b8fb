"""Stone and iron."""
from recipe import cracks, sound
from synth import METAL, STONE, noise, silence, strike, tone


@sound(variants=8, loudness=-6)
def StoneSplash(vary):
    """A thud, and the earth that it throws up. The silence keeps the next ones apart."""
    size = vary(1, 0.45)
    earth = noise(vary(0.13, 0.3), attack=0.03).closing(5000 * size, 1200).high(700 * size)
    return tone(0.1, 150 * size, 60 * size) + noise(0.1).closing(3500 * size, 200) * 2.5 + earth.after(0.025) * 0.8 + silence(0.26)


@sound(variants=3)
def StoneBroke(vary):
    crumbs = cracks(vary, 7, 900, STONE, 0.045).after(0.05) * 0.35
    return cracks(vary, 4, 520, STONE, 0.03) * 0.6 + noise(0.25).closing(vary(6500), 300) * 2 + tone(0.12, vary(150), 60) * 0.7 + crumbs


@sound(variants=2)
def ReactCannonballWithCannonball(vary):
    return strike(vary(640), 0.35, METAL) * 0.6 + strike(vary(250), 0.08, STONE)
