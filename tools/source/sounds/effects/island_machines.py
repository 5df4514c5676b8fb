"""The wheels, slings and heavy guns of the enemy's islands."""
from recipe import bang, rising, sound
from synth import METAL, WOOD, noise, pluck, strike, thump, tone


@sound(loudness=-4)
def CatapultLaunch_Enemy_Island_Ballista_Arrow(vary):
    """A slap, and three arrows."""
    return strike(170, 0.15, WOOD) + rising([2600, 3100, 3600], 0.05, lambda pitch: noise(0.25, 0.03).high(pitch)) * 0.5


@sound(loudness=-6)
def EnemyTwoSpoon_Shoot(vary):
    return rising([150, 170, 190], 0.4, lambda pitch: strike(pitch, 0.15, WOOD) + noise(0.35, 0.15).low(900) * 0.7)


@sound(loudness=-8)
def LeverPush(vary):
    return rising([520, 440, 260], 0.08, lambda pitch: strike(pitch, 0.1, METAL))


@sound(loudness=-9)
def HummerRotate(vary):
    return rising([240 + 8 * i for i in range(14)], 0.075, lambda pitch: strike(pitch, 0.06, WOOD))


@sound(variants=2, loudness=-3)
def BarrelPunch(vary):
    return strike(vary(130), 0.3, WOOD) + thump(0.2, vary(75))


@sound(loudness=-7)
def EnemyActiveShield_ShieldMovement(vary):
    return tone(0.4, 140, 230, 0.1, (1, 0.8, 0.7, 0.6)) * 0.4 + strike(280, 0.25, METAL)


@sound(loudness=-1)
def BombardaFire(vary):
    return bang(vary, 1.2, 85, 3000)


@sound(loudness=-9)
def BombardaChain(vary):
    return rising([1500, 1900, 1350, 1750, 1250, 1600, 1100], 0.06, lambda pitch: strike(pitch, 0.1, METAL))


@sound(variants=2, loudness=-5)
def SlingshotFire(vary):
    return noise(0.05).high(2500) * 0.5 + pluck(vary(220), 0.25) * 0.6 + tone(0.16, vary(320), 950) * 0.25 + noise(0.25, 0.04).closing(8000, 1200).high(800)
