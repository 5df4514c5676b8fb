"""Stickmen."""
from recipe import sound
from synth import SKIN, strike, tone


@sound(variants=3, loudness=-5)
def CharacterJump(vary):
    return tone(0.14, vary(330), 620, attack=0.01, partials=(1, 0.2))


@sound(variants=4, loudness=-1)
def PlayerHit(vary):
    """A dull slap and a small 'oh'."""
    return strike(vary(180), 0.07, SKIN) + tone(0.16, vary(520), 330, attack=0.015, partials=(1, 0.5, 0.25)).after(0.02) * 0.6


@sound(variants=3)
def PlayerDeath(vary):
    """Down a slide whistle."""
    return tone(0.5, vary(880), 230, attack=0.02, partials=(1, 0.15, 0.1)) + strike(vary(120), 0.12, SKIN).after(0.34) * 0.8
