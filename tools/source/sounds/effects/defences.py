"""The player's traps and pets."""
from recipe import rising, sound
from synth import METAL, noise, strike, tone


@sound(variants=2, loudness=-2)
def GroundDefenceSpike_activate(vary):
    """A latch thuds, and blades slide out and ring."""
    return tone(0.15, vary(140, 0.1), end=60) + noise(0.18, attack=0.08).high(3000) * 0.5 + strike(vary(1250, 0.06), 0.45, METAL).after(0.1) * 0.7


@sound(loudness=-4)
def Pet_Flamethrower_Shot(vary):
    return noise(0.9, attack=0.08).low(900) + noise(0.8, attack=0.05).high(2500) * 0.25


@sound(loudness=-5)
def SpecialDanceCannon_music(vary):
    """Two bars of a jig over an oompah bass."""
    tune = [523, 659, 784, 659, 698, 880, 784, 659, 587, 698, 659, 523, 587, 494, 523, 392]
    bass = [131, 196, 175, 196, 147, 131, 196, 131]
    return rising(tune, 0.16, lambda pitch: tone(0.16, pitch, partials=(1, 0.4, 0.3))) + rising(bass, 0.32, lambda pitch: tone(0.3, pitch, partials=(1, 0.6)))
