"""Planes, airships, the saw bike and the spotter."""
from recipe import rising, sound, steady
from synth import noise, tone


@sound(loudness=-12, loops=True)
def EnemyPlane_Fly(vary):
    return steady(lambda i: tone(0.12, vary(92, 0.02), None, 0.01, (1, 0.8, 0.5, 0.4, 0.2)) + noise(0.1, 0.02).low(vary(1400)) * 0.15, 48, 0.04)


@sound(loudness=-12, loops=True)
def EnemyPlaneKamikaze_Fly(vary):
    return steady(lambda i: noise(0.3, attack=0.1).low(vary(900)).high(120) + tone(0.3, vary(130, 0.02), None, 0.1, (1, 0.5)) * 0.3, 24, 0.06)


@sound(variants=1, loudness=-3)
def EnemyPlaneKamikaze_boost(vary):
    return noise(1.1, attack=0.08).low(2600).high(200) + tone(1.1, vary(220), 900, 0.5, (1, 0.5, 0.3)) * 0.35


@sound(variants=1, loudness=-5)
def ElectroShield_Disabling(vary):
    return tone(0.7, vary(880), 70, 0.01, (1, 0, 0.5, 0, 0.3)) + noise(0.2).high(3500) * 0.3


@sound(loudness=-9, loops=True)
def EnemySawBike_Moving(vary):
    return steady(lambda i: tone(0.1, vary(70, 0.08), 55, 0.003, (1, 0.9, 0.7, 0.5)) + noise(0.04).low(900) * 0.4, 32, 0.05)


@sound(variants=1, loudness=-7)
def EnemyIslandGunlayer_aiming(vary):
    """Beeps that climb until the laser has found its mark."""
    return rising([vary(880, 0.01) * 1.06**i for i in range(10)], 0.2, lambda pitch: tone(0.09, pitch))
