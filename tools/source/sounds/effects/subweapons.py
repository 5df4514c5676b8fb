"""The tank's small guns. They fire all the time, and so stay below the main weapon."""
from recipe import bang, rising, sound, string
from synth import METAL, noise, strike, tone


@sound(variants=2, loudness=-6)
def SwivelGunShoot(vary):
    return bang(vary, 0.4, 200, 6500)


@sound(variants=3, loudness=-10)
def ArrowGunShoot(vary):
    """A short string, and the pawl of the crank."""
    return string(vary, 250) + noise(0.12, 0.02).low(vary(5000)).high(1500) * 0.6 + strike(vary(1300), 0.03, METAL) * 0.3


@sound(variants=1, loudness=-7)
def Overheating(vary):
    """Steam, a whistle that sinks, and the crank running down."""
    ticks = rising([vary(900 - 60 * i) for i in range(7)], 0.13, lambda pitch: strike(pitch, 0.05, METAL))
    return noise(1.6, 0.05).high(2800) + tone(0.9, 1900, 1100, 0.08) * 0.15 + ticks * 0.35
