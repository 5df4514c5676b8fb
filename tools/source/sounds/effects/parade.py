"""The totem, the coach, the gargoyle and the sleigh."""
from recipe import rising, sound, steady
from synth import BELL, METAL, WOOD, noise, strike, thump, tone


def trundle(vary, pitch):
    """The taller the stack, the deeper it groans."""
    return steady(lambda i: strike(vary(pitch, 0.15), 0.2, WOOD) * (0.5 if i % 3 else 1) + noise(0.25, 0.05).low(pitch * 3) * 0.7, 18, 0.16)


@sound(loudness=-9, loops=True)
def EnemyBoss1_1_Movement(vary):
    """Light wheels that skip, and an axle that squeaks."""
    def wheel(i):
        squeak = tone(0.22, vary(1150, 0.03), 1400, 0.06, (1, 0.3)) * (0.1 if i % 8 == 5 else 0)
        return strike(vary(260 if i % 2 else 330, 0.1), 0.1, WOOD) + noise(0.12, 0.02).low(1500).high(300) * 0.5 + squeak
    return steady(wheel, 24, 0.12)


@sound(loudness=-8, loops=True)
def EnemyBoss1_2_Movement(vary):
    """The stack sways: planks that groan between two heavy wheels."""
    def wheel(i):
        groan = tone(0.4, vary(190, 0.05), 150, 0.12, (1, 0.7, 0.6, 0.5, 0.4)) * (0.35 if i % 4 == 2 else 0)
        return strike(vary(130, 0.1), 0.2, WOOD) * (0.5 if i % 2 else 1) + noise(0.25, 0.05).low(420) * 0.8 + groan
    return steady(wheel, 16, 0.2)


@sound(loudness=-7, loops=True)
def EnemyBoss1_3_Movement(vary):
    """A tower that grinds over stones, and its chains."""
    def wheel(i):
        chain = strike(vary(1500, 0.3), 0.09, METAL).after(vary(0.08, 0.5)) * (0.25 if i % 3 else 0.5)
        return strike(vary(78, 0.1), 0.3, WOOD) * (0.4 if i % 3 else 1) + noise(0.4, 0.1).low(vary(240, 0.2)) * 1.5 + chain
    return steady(wheel, 15, 0.26)


@sound(loudness=-5)
def PortalBoss(vary):
    return tone(0.9, 110, 520, 0.25, (1, 0.5, 0.3)) + tone(0.9, 116, 560, 0.25) * 0.6 + noise(0.7, 0.3).low(1400) * 0.4


@sound(loudness=-4)
def EnemyBossLuxury_ShootBigCannon(vary):
    """Icy chimes that run up to the shot."""
    return rising([1047, 1319, 1568, 2093, 2637], 0.06, lambda pitch: strike(pitch, 0.5, BELL)) + tone(0.7, 70, 240, 0.3, (1, 0.5))


@sound(loudness=-11, loops=True)
def EnemyBossSanta_Flying(vary):
    """Bells over the rockets' hiss."""
    return steady(lambda i: strike(vary(2600, 0.12), 0.2, METAL) * (0.4 if i % 2 else 0.8) + noise(0.25, 0.08).low(900) * 0.5, 24, 0.13)


@sound(loudness=-6)
def SantaPresent_Explode(vary):
    """A musical box runs up for a second and a half, and the lid pops."""
    tune = rising([784, 880, 988, 1047, 1175, 1319, 1480, 1568], 0.18, lambda pitch: tone(0.25, pitch, None, 0.002, (1, 0.2)))
    return tune * 0.5 + (noise(0.3).low(1800) + thump(0.2, 105)).after(1.5)
