"""Fans, springs and masts."""
from recipe import sound, steady
from synth import METAL, noise, pluck, strike, tone


@sound(loudness=-7, loops=True)
def EnemyFan_Wind(vary):
    return steady(lambda i: noise(0.6, attack=0.25).low(vary(1100, 0.3)).high(250), 30, 0.09)


@sound(loudness=-16, loops=True)
def EnemyFan_Idle(vary):
    return steady(lambda i: noise(0.3, attack=0.1).low(vary(420)), 8, 0.3)


@sound(loudness=-11, loops=True)
def EnemyFan_Spin(vary):
    return steady(lambda i: noise(0.07, attack=0.02).low(vary(900)) + tone(0.07, 150, 140, attack=0.02) * 0.4, 40, 0.05)


@sound(variants=2, loudness=-5)
def SpringRelease(vary):
    return strike(vary(340), 0.08, METAL) * 0.5 + pluck(vary(95), 0.45) + tone(0.35, vary(160), 420) * 0.5


@sound(variants=1, loudness=-7)
def EnemyGroundTurtle_ActivateShield(vary):
    return tone(0.5, 180, 620, 0.08, (1, 0.5, 0.3)) + strike(1240, 0.4, METAL) * 0.2
