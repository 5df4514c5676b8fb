"""The rocket ram, the net catcher, the teleporting cannons and the mud slinger."""
from recipe import rising, sound, steady
from synth import METAL, WOOD, noise, strike, thump, tone


@sound(loudness=-7, loops=True)
def EnemyGround1_Movement(vary):
    """Wheels that sink into mud, and come free with a smack."""
    def wheel(i):
        smack = tone(0.08, vary(240, 0.2), 720, 0.02, (1, 0.4)).after(0.14) * (0.5 if i % 2 else 0.25)
        return noise(0.3, 0.1).low(vary(650, 0.2)).high(120) * 1.5 + tone(0.16, vary(95, 0.1), 60, 0.02) * 0.5 + smack
    return steady(wheel, 12, 0.21)


@sound(loudness=-2)
def Forsage(vary):
    """The click of the button, and the rocket's roar."""
    roar = noise(1.6, 0.1).low(1800) + tone(1.5, 70, 260, 0.1, (1, 0.6, 0.4)) * 0.4 + thump(0.25, 60)
    return strike(1400, 0.05, METAL) * 0.4 + roar.after(0.25)


@sound(variants=2, loudness=-4)
def EnemyCatapultGrid_Shoot(vary):
    return thump(0.12, vary(125)) + noise(0.4, 0.06).low(vary(3800)).high(900) * 0.6


@sound(loudness=-5)
def EnemyCannon_Teleportation(vary):
    return tone(0.55, 260, 1700, 0.2, (1, 0.4)) * 0.6 + tone(0.25, 1900, 300).after(0.55) + noise(0.15).high(3000).after(0.55) * 0.3


@sound(variants=2, loudness=-3)
def DirtHit(vary):
    return noise(0.25, 0.01).low(vary(700)) + thump(0.12, vary(80)) * 0.6 + tone(0.07, vary(300), 620).after(0.1) * 0.2


@sound(loudness=-7)
def Ballista_4_Rotation(vary):
    """The ratchet of a drum."""
    return rising([vary(pitch, 0.05) for pitch in (520, 430) * 9], 0.065, lambda pitch: strike(pitch, 0.06, WOOD))
