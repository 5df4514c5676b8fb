"""The machines on the enemy's islands."""
from recipe import bang, rising, sound
from synth import BELL, METAL, noise, strike, thump, tone


@sound(variants=2, loudness=-2)
def EnemyCannon_Shoot(vary):
    return bang(vary, 0.8, 95, 4000) + strike(vary(210), 0.3, METAL) * 0.12


@sound(variants=2)
def EnemyMortar_Shot(vary):
    """A cork drawn from a huge bottle."""
    bottle = noise(0.35, 0.006).through((240, 560, 980), (330, 760, 1300)) * 9
    return noise(0.03).closing(6000, 600) + thump(0.3, 65) + bottle + tone(0.16, vary(180), 420, partials=(1, 0.4, 0.2)) * 0.6


@sound(loudness=-9)
def FreezingCharge(vary):
    return rising([900 * 1.12 ** i for i in range(10)], 0.09, lambda pitch: strike(pitch, 0.3, BELL)) + noise(1.2, 0.8).high(4000) * 0.4


@sound(loudness=-7)
def ChestOpening(vary):
    return strike(420, 0.08, METAL) + tone(0.5, 170, 290, 0.2, (1, 0.8, 0.7, 0.5)) * 0.3
