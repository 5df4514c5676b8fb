"""The giant ballista, and the bosses of the air."""
from recipe import rising, sound, steady
from synth import WOOD, noise, pluck, strike, thump, tone

GROWL = (1, 0.8, 0.5, 0.4, 0.2)


@sound()
def EnemyBigBalista_HarpoonShoot(vary):
    chain = rising([vary(1500, 0.3) for _ in range(18)], 0.05, lambda pitch: tone(0.07, pitch, None, 0.001, (1, 0, 0.6)))
    return pluck(vary(55, 0.03), 0.9) + strike(90, 0.3, WOOD) + noise(0.7, 0.05).high(1500) * 0.3 + chain.after(0.1) * 0.25


@sound()
def EnemyBigBalista_HarpoonHit(vary):
    return strike(vary(70, 0.05), 0.5, WOOD) + noise(0.4).low(1400) * 0.8 + tone(0.8, 310, 295, 0.002, (1, 0, 0.5, 0, 0.3)) * 0.35


@sound(loudness=-11, loops=True)
def SandCruser_Moving(vary):
    return steady(lambda i: tone(0.4, vary(52, 0.01), None, 0.08, GROWL) + noise(0.4, 0.08).low(vary(400)) * 0.5, 16, 0.16)


@sound(loudness=-2)
def SandCruiser_Shield_Disabling(vary):
    return tone(1.5, 880, 60, 0.01, (1, 0.5, 0.3)) + tone(1.5, 910, 64, 0.01) * 0.6 + noise(0.4).high(3000) * 0.5


@sound()
def EnemyBossGigafan_fall(vary):
    wreck = rising([vary(130, 0.5) for _ in range(9)], 0.09, lambda pitch: strike(pitch, 0.3, WOOD))
    return tone(1.4, 240, 35, 0.01, GROWL) * 0.6 + noise(1.2).low(700) + wreck * 0.6


@sound(loudness=6)
def EnemyBossHindenburgDestroy(vary):
    return noise(1.6).low(450) + thump(0.9, 45) + noise(2, 0.3).high(2800) * 0.2 + tone(1.6, 200, 620, 0.3, GROWL).after(0.3) * 0.2


@sound(loudness=-15, loops=True)
def Saw_Idle(vary):
    """It sings, and each tooth cuts the air."""
    return steady(lambda i: tone(0.2, vary(420, 0.015), None, 0.03, GROWL) * 0.5 + noise(0.03).high(vary(2600, 0.2)) * 1.7, 48, 0.035)
