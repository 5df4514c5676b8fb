"""The ripper, the digger, the sand fortress and the pyramid."""
from recipe import cracks, creak, rising, sound, steady
from synth import METAL, WOOD, noise, strike, thump, tone

HARSH = (1, 0.8, 0.6, 0.5, 0.4)


@sound(loudness=-3)
def EnemyBossRipper_SawAttack(vary):
    """The blade screams, and slows in the stone."""
    return tone(2.2, 620, 380, 0.15, HARSH) + noise(2, 0.1).high(1800) * 0.5


@sound(variants=2, loudness=-3)
def EnemyBossRipper_ShootDrone(vary):
    return thump(0.25, vary(85)) + noise(0.3).low(1500) * 0.7 + tone(0.5, vary(300), 700, 0.1, HARSH).after(0.1) * 0.2


@sound(loudness=-15, loops=True)
def BossDiggerMoving_Traffic(vary):
    """The warden's wooden whistle, and time to obey it."""
    def whistle(i):
        pitch = (1180, 1180, 1320)[i] if i < 3 else 0
        return tone(0.4, pitch or 1, attack=0.04) * bool(pitch) + noise(0.3, 0.04).high(pitch or 1).low(2400) * (0.3 * bool(pitch))
    return steady(whistle, 12, 0.3)


@sound(loudness=-6, loops=True)
def EnemyBossDigger_digging(vary):
    """Bucket after bucket."""
    return steady(lambda i: noise(0.35, 0.04).low(vary(900, 0.3)) + strike(vary(260, 0.2), 0.1, METAL) * 0.3 + tone(0.25, 58, 46), 12, 0.16)


@sound()
def PlayerTowerFalling(vary):
    """It leans, and comes down beam after beam."""
    fall = noise(1.4, 0.05).closing(2600, 350) * 2 + thump(0.6, 50)
    return creak(vary, 0.5, 35, 2.5, (300, 680, 1200, 2000)) * 0.1 + fall.after(0.4) + cracks(vary, 14, 300, WOOD, 0.22).after(0.3) * 0.8


@sound()
def SandFortres_Enabling(vary):
    """A gong."""
    return strike(98, 2.5, METAL) + tone(2.5, 49, attack=0.05) + noise(1.5, 0.3).low(900) * 0.3


@sound(loudness=-12, loops=True)
def SandFortres_Charging(vary):
    return steady(lambda i: tone(0.6, 110, attack=0.15, partials=HARSH), 10, 0.2)


@sound()
def EnemyBossPyramide_Showing(vary):
    """Wind, and horns in it."""
    return noise(4, 1.2).low(1100).high(200) + rising([110, 116.5, 146.8, 110], 0.55, lambda pitch: tone(1.6, pitch, attack=0.15, partials=HARSH)) * 0.3


@sound(loudness=-11, loops=True)
def EnemyBossPyramide_Healing(vary):
    return steady(lambda i: tone(0.6, (587, 622, 740, 880)[i % 4], attack=0.08), 12, 0.18)


@sound(loudness=-3)
def EnemyBossPyramide_LaserReady(vary):
    return rising([330, 392, 466, 622], 0.7, lambda pitch: tone(1, pitch, pitch * 1.3, 0.3, (1, 0.4)))


@sound(loudness=-2)
def EnemyBossPyramide_ChargeCrystal(vary):
    return tone(1.6, 200, 1600, 1.1, (1, 0.5, 0.3)) + strike(1760, 0.8, METAL).after(1.1) * 0.5


@sound(loudness=-6)
def EnemyExtraBug_Showing(vary):
    return cracks(vary, 5, 900, WOOD, 0.25) + tone(0.5, 500, 1100, 0.1) * 0.4


@sound(loudness=-8, loops=True)
def EnemyExtraBug_Flying(vary):
    return steady(lambda i: tone(0.2, vary(190, 0.03), attack=0.04, partials=HARSH), 16, 0.06)
