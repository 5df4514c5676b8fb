"""Raiders on foot, the wizard, and machines that ram or hide."""
from recipe import rising, sound, steady
from synth import WOOD, noise, strike, tone


@sound(loudness=0)
def DemolisherHit(vary):
    return strike(vary(110, 0.1), 0.45, WOOD) + noise(0.3).low(900) + tone(0.25, 1250, 1180, 0.002, (1, 0.5)) * 0.25


@sound(loudness=-8)
def DemolisherRecharge(vary):
    return rising([vary(500 + 28 * click, 0.03) for click in range(16)], 0.12, lambda pitch: strike(pitch, 0.07, WOOD))


@sound(loudness=-7, loops=True)
def EnemyBatteringRam_Movement(vary):
    return steady(lambda i: strike(vary((90, 120, 85, 130, 95, 115)[i % 6], 0.08), 0.25, WOOD) + noise(0.3, 0.08).low(220), 12, 0.2)


@sound(loudness=-9, loops=True)
def EnemyBossHelicopter_Fly(vary):
    return steady(lambda i: tone(0.16, vary(70, 0.04), 58, 0.008, (1, 0.6)) + noise(0.16, 0.008).low(vary(500)), 16, 0.12)


@sound(loudness=-5)
def EnemyIslandMRLS_cover(vary):
    return noise(0.6, 0.08).high(2500) * 0.4 + tone(0.55, vary(95, 0.05), 150, 0.08, (1, 0.7, 0.5)) * 0.6 + strike(140, 0.25, WOOD).after(0.55)


@sound(loudness=-5)
def EnemyWizard_Appear(vary):
    return rising([660, 880, 1100, 1320, 1760], 0.06, lambda pitch: tone(0.5, pitch, None, 0.01, (1, 0.2))) + noise(0.6, 0.2).high(4000) * 0.3


@sound(loudness=-5)
def EnemyWizard_SpawnShield(vary):
    return rising([vary(2200, 0.3) for _ in range(9)], 0.04, lambda pitch: tone(0.25, pitch)) * 0.5 + tone(0.7, 330, 495, 0.1, (1, 0.3))


@sound(loudness=-4)
def SkeletonFalls(vary):
    return rising([vary(pitch, 0.15) for pitch in (900, 700, 820, 560, 640, 480, 420)], 0.05, lambda pitch: strike(pitch, 0.1, WOOD))


@sound(loudness=-4, loops=True)
def RollingStone_Roll(vary):
    """A rumble with a bump in each turn."""
    def bump(i):
        edge = vary(230 if i % 4 else 330, 0.2)
        return noise(0.35, 0.08).low(edge) + tone(0.2, edge / 3, None, 0.03) * 0.3 + noise(0.05).low(1800).high(400) * (0.1 if i % 4 else 0.3)
    return steady(bump, 16, 0.1)
