"""Stone and iron."""
from recipe import cracks, sound
from synth import METAL, STONE, noise, strike, tone


@sound(variants=5, loudness=-2)
def StoneSplash(vary):
    """A thud, and the earth that it throws up."""
    earth = noise(0.22, attack=0.05).closing(vary(5000), 1200).high(700)
    return tone(0.14, vary(140), 55) + noise(0.14).closing(vary(3500), 200) * 2.5 + earth.after(0.03) * 0.8


@sound(variants=3)
def StoneBroke(vary):
    crumbs = cracks(vary, 7, 900, STONE, 0.045).after(0.05) * 0.35
    return cracks(vary, 4, 520, STONE, 0.03) * 0.6 + noise(0.25).closing(vary(6500), 300) * 2 + tone(0.12, vary(150), 60) * 0.7 + crumbs


@sound(variants=2)
def ReactCannonballWithCannonball(vary):
    return strike(vary(640), 0.35, METAL) * 0.6 + strike(vary(250), 0.08, STONE)
