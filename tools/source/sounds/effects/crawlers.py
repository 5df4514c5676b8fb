"""The machines that dig, hop, shred and bite."""
from recipe import cracks, rising, sound, steady
from synth import WOOD, noise, strike, tone

RASP = (1, 0.7, 0.5, 0.3)


def clank(pitch):
    return tone(0.12, pitch, None, 0.002, (1, 0, 0.5, 0, 0.3))


def clanks(vary, pitches, apart):
    return rising([vary(pitch, 0.12) for pitch in pitches], apart, clank)


@sound(loudness=-4)
def Loader_Load(vary):
    return strike(vary(95, 0.05), 0.3, WOOD) + tone(0.6, 140, 260, 0.08, RASP).after(0.1) * 0.4


@sound(loudness=-3)
def Loader_Shredding(vary):
    cracks = rising([vary(240, 0.5) for _ in range(22)], 0.08, lambda pitch: strike(pitch, 0.12, WOOD))
    return cracks + rising([vary(1800, 0.4) for _ in range(18)], 0.1, lambda edge: noise(0.14, 0.01).low(edge)) * 0.7


@sound(loudness=-2)
def EnemyGroundScarab_clawsattack(vary):
    return clanks(vary, (700, 480), 0.05) * 0.6 + strike(vary(80, 0.05), 0.4, WOOD).after(0.05) + noise(0.25, 0.004).low(2200) * 0.6


@sound(loudness=-4)
def EnemyGroundSnail_ball_shoot(vary):
    return clanks(vary, (500, 620, 760), 0.04) * 0.5 + tone(0.4, 220, 70, 0.01, RASP).after(0.12)


@sound(loudness=-10, loops=True)
def EnemyGroundSnail_balldrag(vary):
    return steady(lambda i: clank(vary((1300, 1700, 1100, 1500)[i % 4], 0.12)), 32, 0.085)


@sound(loudness=-8)
def SunGun_Charging(vary):
    chimes = rising([880, 1109, 1319, 1760, 2217], 0.2, lambda pitch: tone(0.4, vary(pitch, 0.005), None, 0.004, (1, 0, 0.3)))
    return tone(1.8, 220, 660, 0.9, (1, 0.4)) * 0.6 + chimes.after(1)


@sound(loudness=-2)
def EnemySkeletonArmy_Digging(vary):
    rumble = rising([vary(320, 0.3) for _ in range(14)], 0.1, lambda edge: noise(0.3, 0.04).low(edge))
    return rumble + tone(1.5, 48, 72, 0.3, RASP) * 0.7


@sound(loudness=-8)
def EnemyExtraCapsule_Spring(vary):
    return tone(0.3, vary(170, 0.1), 520, 0.005, (1, 0.3, 0.4))


@sound(loudness=-12, loops=True)
def RobobombMoving(vary):
    return steady(lambda i: clank(vary(700 if i % 2 else 900, 0.12)), 16, 0.1)
