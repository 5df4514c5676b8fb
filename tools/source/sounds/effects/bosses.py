"""The guns of the bosses."""
from recipe import rising, sound
from synth import METAL, WOOD, noise, pluck, strike, tone


@sound(variants=2, loudness=-5)
def BossRobot_GunShoot(vary):
    """The three rounds of one barrel."""
    return rising([vary(230), vary(215), vary(200)], 0.21, lambda pitch: tone(0.12, pitch, 65) + noise(0.1).low(2400) + strike(pitch * 4, 0.05, METAL) * 0.25)


@sound(variants=2, loudness=-2)
def BossCity_BulkShooting(vary):
    """A great spring lets go, and the beam slides off its rail."""
    return strike(vary(95), 0.25, WOOD) + pluck(vary(70), 0.6) * 0.8 + noise(0.4, 0.1).low(vary(1100)).high(200).after(0.03)
