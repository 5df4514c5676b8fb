"""The totem, the coach, the gargoyle and the sleigh."""
from recipe import rising, sound, steady
from synth import METAL, WOOD, noise, strike, tone


def trundle(vary, pitch):
    """Played as a loop: the taller the stack, the deeper it groans."""
    return steady(lambda i: strike(vary(pitch, 0.15), 0.2, WOOD) * (0.5 if i % 3 else 1) + noise(0.25, 0.05).low(pitch * 3) * 0.7, 18, 0.16)


@sound(loudness=-9)
def EnemyBoss1_1_Movement(vary):
    return trundle(vary, 150)


@sound(loudness=-8)
def EnemyBoss1_2_Movement(vary):
    return trundle(vary, 115)


@sound(loudness=-7)
def EnemyBoss1_3_Movement(vary):
    return trundle(vary, 85)


@sound(loudness=-5)
def PortalBoss(vary):
    return tone(0.9, 110, 520, 0.25, (1, 0.5, 0.3)) + tone(0.9, 116, 560, 0.25) * 0.6 + noise(0.7, 0.3).low(1400) * 0.4


@sound(loudness=-4)
def EnemyBossLuxury_ShootBigCannon(vary):
    """Icy chimes that run up to the shot."""
    return rising([1047, 1319, 1568, 2093, 2637], 0.06, lambda pitch: strike(pitch, 0.5, METAL)) + tone(0.7, 70, 240, 0.3, (1, 0.5))


@sound(loudness=-11)
def EnemyBossSanta_Flying(vary):
    """Played as a loop: bells over the rockets' hiss."""
    return steady(lambda i: strike(vary(2600, 0.12), 0.2, METAL) * (0.4 if i % 2 else 0.8) + noise(0.25, 0.08).low(900) * 0.5, 24, 0.13)


@sound(loudness=-6)
def SantaPresent_Explode(vary):
    """A musical box runs up for a second and a half, and the lid pops."""
    tune = rising([784, 880, 988, 1047, 1175, 1319, 1480, 1568], 0.18, lambda pitch: tone(0.25, pitch, None, 0.002, (1, 0.2)))
    return tune * 0.5 + (noise(0.3).low(1800) + tone(0.2, 220, 70)).after(1.5)
