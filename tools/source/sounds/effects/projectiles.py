"""What is shot: how it flies, and how it ends."""
from recipe import bang, blow, cracks, sound, steady
from synth import METAL, STONE, WOOD, noise, strike, thump, tone


def bubble(vary, pitch):
    return tone(0.09, vary(pitch, 0.3), pitch * 2.2, attack=0.01)


@sound(variants=3, loudness=3)
def Bomb_Explosion(vary):
    return bang(vary, 1.6, 120)


@sound(variants=2, loudness=4)
def BigBomb_Explosion(vary):
    return bang(vary, 2.2, 85) + bang(vary, 1.2, 130, 2500).after(0.09) * 0.5


@sound(variants=2, loudness=4)
def Dynamite_Explosion(vary):
    return bang(vary, 0.5, 170) + bang(vary, 0.6, 140).after(0.08) * 0.9 + bang(vary, 2, 95).after(0.18)


@sound(variants=2, loudness=1)
def FireStone_Explosion(vary):
    return cracks(vary, 4, 520, STONE, 0.04) * 0.4 + noise(0.8, attack=0.06).low(vary(900)) * 2 + thump(0.2, vary(80))


@sound(variants=2)
def Molotov_Explosion(vary):
    return cracks(vary, 6, 2300, METAL, 0.025) * 0.25 + noise(1, attack=0.12).low(vary(700)).after(0.05) * 2.5


@sound(variants=2)
def Mummy_Acid(vary):
    bubbles = (bubble(vary, 300 + 60 * i).after(0.06 * i) * 0.4 for i in range(7))
    return sum(bubbles, noise(0.15).low(1200) + noise(0.9, attack=0.1).high(3500) * 0.3)


@sound(variants=2)
def BarrelDestroy(vary):
    return cracks(vary, 5, 260, WOOD, 0.035) * 0.6 + noise(0.45, attack=0.04).low(vary(1600)).high(300) + bubble(vary, 220).after(0.12) * 0.5


@sound(variants=3)
def SmallBalk_Hit(vary):
    return blow(vary, 130, 0.25, WOOD) + cracks(vary, 5, 380, WOOD, 0.03) * 0.4


@sound(loudness=-11, loops=True)
def Bombfire(vary):
    return steady(lambda i: noise(vary(0.3, 0.3), attack=0.02).low(4000).high(700) * vary(1, 0.5), 40, 0.045)


@sound(loudness=-4, loops=True)
def FlyFireStone(vary):
    return steady(lambda i: noise(vary(0.7, 0.3), attack=0.08).low(600) + noise(0.01).high(2500) * vary(0.1, 0.9), 26, 0.09)


@sound(loudness=-15, loops=True)
def AcidProjectile_Fly(vary):
    return steady(lambda i: bubble(vary, 340).after(vary(0.02, 0.9)), 40, 0.06)


@sound(loudness=-6, loops=True)
def SelfDirectedRocket_Fly(vary):
    return steady(lambda i: noise(0.4, attack=0.15).low(vary(1500)).high(250) + tone(0.4, vary(95), 90, attack=0.15) * 0.2, 30, 0.07)


@sound(variants=1, loudness=-7)
def EnemyPlane_DropBomb(vary):
    return tone(1.6, vary(2100), 650, attack=0.5) + noise(1.6, attack=0.5).high(2000) * 0.08


@sound(variants=3, loudness=-12)
def FireworkRise(vary):
    return tone(0.7, vary(800, 0.2), 2300, attack=0.25) * 0.3 + noise(0.6, attack=0.2).high(2500) * 0.2


@sound(variants=3, loudness=-5)
def FireworkBurst(vary):
    """A soft bang, and stars that crackle as they fall."""
    return bang(vary, 0.6, 190, 2500) + cracks(vary, 12, 2600, STONE, 0.05).after(0.12) * 0.25


@sound(variants=4, loudness=-10)
def BulletHit(vary):
    return strike(vary(980, 0.25), 0.07, METAL) * 0.5 + noise(0.05).low(vary(2200)) * 0.8


@sound(variants=1, loudness=-4)
def Fireworks(vary):
    def rocket(i):
        return tone(0.45, vary(900, 0.2), 2200, attack=0.2) * 0.12 + (bang(vary, 0.6, 190, 2500) + cracks(vary, 7, 2600, STONE, 0.05).after(0.12) * 0.2).after(0.45)

    return sum((rocket(i).after(vary(0.62, 0.1) * i) for i in range(1, 5)), rocket(0))
