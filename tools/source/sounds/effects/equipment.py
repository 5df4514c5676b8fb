"""What the player hears when he takes something into use."""
from recipe import sound
from synth import METAL, WOOD, noise, strike, thump, tone


@sound(loudness=-3)
def CatapultEquip(vary):
    """Three teeth of a ratchet, and the heavy frame settles."""
    teeth = [strike(620 + 70 * i, 0.05, WOOD).after(0.06 * i) * 0.6 for i in range(3)]
    return sum(teeth, (strike(170, 0.25, WOOD) + thump(0.2, 75) + noise(0.06).low(1500) * 0.5).after(0.22))


@sound(variants=2, loudness=-4)
def ProjectileEquip(vary):
    """A ball drops into the crate and knocks against the next."""
    return strike(vary(260), 0.12, WOOD) + noise(0.03).low(2000) * 0.4 + strike(vary(740), 0.16, METAL).after(0.09) * 0.5


@sound(variants=2, loudness=-4)
def HelmetEquip(vary):
    """Leather slides, and a visor snaps shut."""
    visor = strike(vary(520), 0.22, METAL) * 0.7 + strike(vary(1150), 0.1, METAL).after(0.05) * 0.4
    return noise(0.14, 0.03).low(3000) * 1.2 + visor.after(0.07)


@sound(loudness=-4)
def ShieldEquip(vary):
    """A boss of iron is struck, and a hum swells behind it."""
    return strike(310, 0.4, METAL) * 0.7 + strike(140, 0.15, WOOD) + tone(0.45, 220, 440, 0.15, (1, 0.4)) * 0.35
