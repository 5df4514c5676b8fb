"""The wheel of fortune and the barrels of the day."""
from recipe import rising, sound
from synth import BELL, SKIN, WOOD, noise, strike


@sound(variants=2, loudness=-7, dry=True)
def WheelTick(vary):
    """A peg that flicks the pointer."""
    return strike(vary(1250, 0.04), 0.045, WOOD) + noise(0.006).high(3500) * 0.3


def barrel(vary):
    """Staves that burst, and coins that spill."""
    coins = rising([vary(2400, 0.25) for _ in range(7)], 0.045, lambda pitch: strike(pitch, 0.2, BELL) * 0.35)
    return strike(120, 0.2, SKIN) + rising([310, 220, 390], 0.03, lambda pitch: strike(pitch, 0.12, WOOD)) + noise(0.1).low(2500) * 0.6 + coins.after(0.1)


barrel.__name__ = "shipfreereward-barrel-destoyed"
sound(loudness=-2)(barrel)
