"""The enemy's odd machines: yacht, monowheel, magnet, capsule, pulse, slingshot, panda and snowman."""
from recipe import rising, sound, steady, voice
from synth import METAL, noise, pluck, strike, thump, tone

BUZZ = (1, 0.7, 0.6, 0.4, 0.3)


@sound(variants=2, loudness=-6)
def DesertWind(vary):
    return noise(1.1, 0.3).low(vary(900)) + tone(0.9, vary(380), 520, 0.3) * 0.08


@sound(loudness=-4)
def EnemyMixMonoWheel_jetpackfly(vary):
    """A rocket that has lost its rider."""
    return noise(1.3, 0.05).low(2200) + tone(1.3, 300, 1500, 0.1) * 0.3


@sound(loudness=-3)
def EnemyMixMonoWheel_fall(vary):
    return thump(0.3, 60) + strike(240, 0.4, METAL) * 0.5 + noise(0.2).low(700) * 0.6


@sound(variants=2, loudness=-6)
def EnemyIslandWarMagnite_catch(vary):
    return tone(0.8, vary(90), 260, 0.03, BUZZ) + noise(0.3).high(3500) * 0.3


@sound(loudness=-11, loops=True)
def EnemyIslandWarMagnite_attention(vary):
    return steady(lambda i: tone(0.5, 495 if i % 2 else 660, attack=0.02, partials=BUZZ), 4, 0.4)


@sound(loudness=-6)
def EnemySpaceMarines_Flying(vary):
    return tone(1.9, 1500, 420, 0.5) * 0.4 + noise(1.9, 1.2).low(1200)


@sound(loudness=-1)
def EnemySpaceMarines_EarthTouch(vary):
    return thump(0.5, 50) + noise(0.6).closing(3000, 350) * 1.5 + strike(170, 0.5, METAL) * 0.3


@sound(loudness=-8)
def EnemyIslandEMP_activate(vary):
    return tone(2.1, 70, 900, 1.8, BUZZ) + noise(2.1, 1.9).high(4000) * 0.2


@sound(loudness=-8)
def Mummy_Slingshot(vary):
    """Old rubber is stretched."""
    return tone(0.9, 110, 260, 0.7, BUZZ) * 0.5 + pluck(98, 0.4)


@sound(loudness=-8)
def EnemyYingYang_Recharge(vary):
    return rising([587, 880], 0.3, lambda pitch: pluck(pitch, 0.5)) + strike(196, 0.8, METAL) * 0.4


@sound(variants=2, loudness=-6)
def EnemySnowman_injured(vary):
    return voice(vary, 0.2, vary(215), 150, "ou") + noise(0.15).low(2500) * 0.5


@sound(variants=2, loudness=-4)
def EnemySnowman_Shoot(vary):
    return tone(0.14, vary(180), 420) + noise(0.2).low(1600) * 0.6


@sound(loudness=-4)
def EnemySnowman_Die(vary):
    return voice(vary, 0.8, 230, 90, "ou") + noise(0.8, 0.1).low(1800) * 0.6
