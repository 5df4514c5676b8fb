"""Units on their way. Each is played as a loop."""
from recipe import rising, sound
from synth import WOOD, noise, strike, tone


@sound(loudness=-6)
def CatapultMoving(vary):
    knocks = rising([vary(pitch, 0.1) for pitch in (130, 170, 120, 185, 140, 160, 115, 175)], 0.15, lambda pitch: strike(pitch, 0.15, WOOD))
    rumble = rising([260] * 8, 0.15, lambda edge: noise(0.15, 0.05).low(edge))
    return knocks + rumble * 0.8 + tone(0.25, 620, 700, 0.08, (1, 0.4, 0.3)).after(0.5) * 0.08


@sound(loudness=-4)
def EnemyGroundBoer_MovingUnderGround(vary):
    grinding = rising([vary(420, 0.3) for _ in range(14)], 0.08, lambda edge: noise(0.12, 0.02).low(edge))
    return grinding + rising([58] * 7, 0.16, lambda pitch: tone(0.2, pitch, 50, 0.03, (1, 0.5))) * 0.6


@sound(loudness=-3)
def DrillDig(vary):
    grit = rising([vary(1500, 0.4) for _ in range(22)], 0.05, lambda edge: noise(0.08, 0.01).low(edge))
    return grit + rising([96] * 11, 0.1, lambda pitch: tone(0.14, pitch, 110, 0.02, (1, 0.7, 0.5, 0.3))) * 0.5


@sound(loudness=-10)
def EnemyBird_Fly(vary):
    return rising([vary(520, 0.1), vary(460, 0.1)], 0.4, lambda edge: noise(0.4, 0.09).low(edge))


@sound(loudness=-9)
def EnemyHelicopter_Fly(vary):
    chops = rising([vary(600, 0.1) for _ in range(12)], 0.1, lambda edge: noise(0.1, 0.008).low(edge))
    return chops + rising([80] * 12, 0.1, lambda pitch: tone(0.1, pitch, 68, 0.008, (1, 0.5))) * 0.6


@sound(loudness=-14)
def EnemyDrone_Fly(vary):
    return rising([vary(170, 0.03) for _ in range(24)], 0.05, lambda pitch: tone(0.08, pitch, None, 0.015, (1, 0.7, 0.5, 0.3)))


@sound(loudness=-3)
def EnemyGroundMarauder_DropCart(vary):
    return strike(vary(110, 0.05), 0.25, WOOD) + strike(vary(160, 0.05), 0.15, WOOD).after(0.11) * 0.5


@sound(loudness=-3)
def EnemyMarauder_Steal(vary):
    return rising([2640, 2350, 1980, 1760, 1480, 1320], 0.06, lambda pitch: tone(0.25, vary(pitch, 0.02), None, 0.002, (1, 0, 0.4)))
