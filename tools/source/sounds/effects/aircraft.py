"""Planes, airships, the saw bike and the spotter."""
from recipe import rising, sound, steady
from synth import noise, tone


@sound(variants=1, loudness=-12)
def EnemyPlane_Fly(vary):
    return rising([vary(92, 0.02) for _ in range(30)], 0.04, lambda pitch: tone(0.07, pitch, None, 0.008, (1, 0.8, 0.5, 0.4, 0.2)))


@sound(variants=1, loudness=-12)
def EnemyPlaneKamikaze_Fly(vary):
    return steady(lambda i: noise(0.3, attack=0.1).low(vary(900)).high(120) + tone(0.3, vary(130, 0.02), None, 0.1, (1, 0.5)) * 0.3, 24, 0.06)


@sound(variants=1, loudness=-3)
def EnemyPlaneKamikaze_boost(vary):
    return noise(1.1, attack=0.08).low(2600).high(200) + tone(1.1, vary(220), 900, 0.5, (1, 0.5, 0.3)) * 0.35


@sound(variants=1, loudness=-5)
def ElectroShield_Disabling(vary):
    return tone(0.7, vary(880), 70, 0.01, (1, 0, 0.5, 0, 0.3)) + noise(0.2).high(3500) * 0.3


@sound(variants=1, loudness=-9)
def EnemySawBike_Moving(vary):
    return rising([vary(70, 0.08) for _ in range(24)], 0.05, lambda pitch: tone(0.06, pitch, 55, 0.003, (1, 0.9, 0.7, 0.5)) + noise(0.03).low(900) * 0.4)


@sound(variants=1, loudness=-7)
def EnemyIslandGunlayer_aiming(vary):
    """Beeps that climb until the laser has found its mark."""
    return rising([vary(880, 0.01) * 1.06**i for i in range(10)], 0.2, lambda pitch: tone(0.09, pitch))
