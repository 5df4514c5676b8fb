"""The player's traps and pets."""
from recipe import rising, sound
from synth import METAL, noise, strike, tone


@sound(variants=2, loudness=-2)
def GroundDefenceSpike_activate(vary):
    """A latch thuds, and blades slide out and ring."""
    return tone(0.15, vary(140, 0.1), end=60) + noise(0.18, attack=0.08).high(3000) * 0.5 + strike(vary(1250, 0.06), 0.45, METAL).after(0.1) * 0.7
