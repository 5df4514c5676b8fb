"""The machines on the enemy's islands."""
from recipe import bang, rising, sound
from synth import METAL, noise, strike, tone


@sound(variants=2, loudness=-2)
def EnemyCannon_Shoot(vary):
    return (bang(vary, 0.8, 115, 4000) + strike(vary(210), 0.3, METAL) * 0.12).echoing(0.35, 0.3)


@sound(variants=2)
def EnemyMortar_Shot(vary):
    """A cork drawn from a huge bottle."""
    return tone(0.22, vary(90), 240) + tone(0.5, 70, 38) + noise(0.25).low(600) * 0.6


@sound(loudness=-9)
def FreezingCharge(vary):
    return rising([900 * 1.12 ** i for i in range(10)], 0.09, lambda pitch: strike(pitch, 0.3, METAL)) + noise(1.2, 0.8).high(4000) * 0.4


@sound(loudness=-7)
def ChestOpening(vary):
    return strike(420, 0.08, METAL) + tone(0.5, 170, 290, 0.2, (1, 0.8, 0.7, 0.5)) * 0.3
