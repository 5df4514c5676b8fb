"""The weapons that units carry."""
from recipe import bang, creak, rising, sound, steady, string
from synth import METAL, noise, strike, tone


@sound(variants=3, loudness=-4)
def MachinegunShoot(vary):
    return bang(vary, 0.12, 220, 7000)


@sound(variants=2, loudness=-9)
def BowShoot(vary):
    return string(vary, 190) + noise(0.16, 0.04).low(vary(4500)).high(900) * 0.6


@sound(loudness=-8)
def CoverOpens(vary):
    """A ratchet, and the hinge that groans under it."""
    teeth = rising([vary(520 + 30 * i) for i in range(8)], 0.08, lambda pitch: strike(pitch, 0.06, METAL).after(vary(0.012, 0.9)))
    return teeth * 0.5 + creak(vary, 0.6, 55, 1.6, (450, 1050, 1900, 2700)) * 0.6


@sound(loudness=-8, loops=True)
def SpikesGrind(vary):
    return steady(lambda i: strike(vary(300, 0.3), 0.09, METAL) * 0.5 + noise(0.09, 0.01).low(1800), 20, 0.07)


@sound(loudness=-5, loops=True)
def EnemyInferno_LaserAttack(vary):
    return steady(lambda i: tone(0.4, vary(330, 0.02), 330, attack=0.15) + tone(0.4, vary(995, 0.02), 990, attack=0.15) * 0.3, 30, 0.07)


@sound(loudness=-5, loops=True)
def EnemyVacuumCleaner_Pull(vary):
    return steady(lambda i: noise(0.4, attack=0.15).low(vary(2200)).high(500) + tone(0.4, vary(240, 0.02), 240, attack=0.15) * 0.15, 30, 0.07)
