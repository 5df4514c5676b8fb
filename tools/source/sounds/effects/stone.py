"""Stone and iron."""
from recipe import cracks, sound
from synth import METAL, STONE, noise, strike, tone


@sound(variants=3, loudness=-2)
def StoneSplash(vary):
    return tone(0.14, vary(150), 60) + noise(0.16).low(vary(900)) * 1.2 + noise(0.1).high(1800).after(0.03) * 0.12


@sound(variants=3)
def StoneBroke(vary):
    return cracks(vary, 5, 620, STONE, 0.035) * 0.5 + noise(0.2).low(vary(1800)) + tone(0.12, vary(170), 80)


@sound(variants=2)
def ReactCannonballWithCannonball(vary):
    return strike(vary(640), 0.35, METAL) * 0.6 + strike(vary(250), 0.08, STONE)
