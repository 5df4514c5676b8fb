"""Bows, spears and muskets."""
from recipe import bang, cracks, sound, string
from synth import WOOD, noise, strike, tone


@sound(variants=3, loudness=-4)
def EnemyArcher_Shoot(vary):
    return string(vary, 230) + noise(0.2, 0.03).closing(vary(7000), 1500).high(900) * 1.4


@sound(variants=2, loudness=-5)
def SpearmanFire(vary):
    return noise(0.32, 0.1).low(vary(1100)) + tone(0.25, vary(240), 130, attack=0.08) * 0.2


@sound(variants=2, loudness=-4)
def BatteryArcher(vary):
    """A cover rattles down and claps shut."""
    return cracks(vary, 4, 520, WOOD, 0.07) * 0.4 + strike(vary(140), 0.2, WOOD).after(0.55)


@sound(variants=2)
def MusketFire(vary):
    return noise(0.03).high(3500) * 0.4 + bang(vary, 0.45, 190, 7000).after(0.04)
