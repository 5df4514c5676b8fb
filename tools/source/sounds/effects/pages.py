"""Cards and pages."""
from recipe import sound
from synth import WOOD, noise, strike


@sound(variants=2, loudness=-4)
def SwapPuzzle(vary):
    return noise(0.16, attack=0.06).high(vary(1500)).low(6000) + strike(vary(620), 0.05, WOOD).after(0.12) * 0.4
