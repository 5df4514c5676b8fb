"""The weapons that units carry."""
from recipe import bang, rising, sound, steady
from synth import METAL, noise, pluck, strike, tone


@sound(variants=3, loudness=-4)
def MachinegunShoot(vary):
    return bang(vary, 0.12, 220, 7000)


@sound(variants=2, loudness=-9)
def BowShoot(vary):
    return noise(0.05).high(2500) * 0.5 + pluck(vary(190), 0.18) * 0.7 + noise(0.16, 0.04).low(vary(4500)).high(900) * 0.6


@sound(loudness=-8)
def CoverOpens(vary):
    """A ratchet, and the hinge that groans under it."""
    return rising([vary(520 + 30 * i) for i in range(8)], 0.08, lambda pitch: strike(pitch, 0.06, METAL)) + tone(0.6, 140, 210, 0.15, (1, 0.6, 0.5)) * 0.25


@sound(loudness=-8, loops=True)
def SpikesGrind(vary):
    return steady(lambda i: strike(vary(300, 0.3), 0.09, METAL) * 0.5 + noise(0.09, 0.01).low(1800), 20, 0.07)


@sound(loudness=-5, loops=True)
def EnemyInferno_LaserAttack(vary):
    return steady(lambda i: tone(0.4, vary(330, 0.02), 330, attack=0.15) + tone(0.4, vary(995, 0.02), 990, attack=0.15) * 0.3, 30, 0.07)


@sound(loudness=-5, loops=True)
def EnemyVacuumCleaner_Pull(vary):
    return steady(lambda i: noise(0.4, attack=0.15).low(vary(2200)).high(500) + tone(0.4, vary(240, 0.02), 240, attack=0.15) * 0.15, 30, 0.07)
