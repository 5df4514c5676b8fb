"""What the player hears when he takes something into use."""
from recipe import sound
from synth import METAL, WOOD, noise, strike, tone


@sound(loudness=-3)
def CatapultEquip(vary):
    """Three teeth of a ratchet, and the heavy frame settles."""
    teeth = [strike(620 + 70 * i, 0.05, WOOD).after(0.06 * i) * 0.6 for i in range(3)]
    return sum(teeth, (strike(170, 0.25, WOOD) + tone(0.2, 110, 60) + noise(0.06).low(1500) * 0.5).after(0.22))


@sound(variants=2, loudness=-4)
def ProjectileEquip(vary):
    """A ball drops into the crate and knocks against the next."""
    return strike(vary(260), 0.12, WOOD) + noise(0.03).low(2000) * 0.4 + strike(vary(740), 0.16, METAL).after(0.09) * 0.5
