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
