"""Units on their way."""
from recipe import creak, rising, sound, steady
from synth import WOOD, noise, strike, tone


@sound(loudness=-9, loops=True)
def CatapultMoving(vary):
    """Wheels on uneven ground: they rumble, and knock and creak when they like."""
    def ground(i):
        knock = strike(vary(165, 0.3), 0.16, WOOD).after(vary(0.12, 0.9)) * vary(0.3, 0.9)
        axle = creak(vary, 0.25, 45, 1.4, (390, 860, 1400, 2100)) * (0.07 if i in (5, 16) else 0)
        return noise(0.6, 0.2).low(vary(420, 0.3)).high(100) * 4 + knock + axle
    return steady(ground, 24, 0.19)


@sound(loudness=-4, loops=True)
def EnemyGroundBoer_MovingUnderGround(vary):
    return steady(lambda i: noise(0.2, 0.03).low(vary(420, 0.3)) + tone(0.25, 58, 50, 0.04, (1, 0.5)) * (0.6 if i % 2 else 0.3), 20, 0.08)


@sound(loudness=-3, loops=True)
def DrillDig(vary):
    return steady(lambda i: noise(0.12, 0.015).low(vary(1500, 0.4)) + tone(0.16, 96, 110, 0.02, (1, 0.7, 0.5, 0.3)) * (0.5 if i % 2 else 0.25), 36, 0.05)


@sound(loudness=-4, loops=True)
def EnemyBird_Fly(vary):
    return steady(lambda i: noise(0.5, 0.11).low(vary(750 if i % 2 else 620, 0.1)).high(150), 6, 0.4)


@sound(loudness=-9, loops=True)
def EnemyHelicopter_Fly(vary):
    return steady(lambda i: noise(0.14, 0.008).low(vary(600, 0.1)) + tone(0.14, 80, 68, 0.008, (1, 0.5)) * 0.6, 20, 0.1)


@sound(loudness=-14, loops=True)
def EnemyDrone_Fly(vary):
    return steady(lambda i: tone(0.16, vary(170, 0.03), None, 0.02, (1, 0.7, 0.5, 0.3)), 36, 0.05)


@sound(loudness=-3)
def EnemyGroundMarauder_DropCart(vary):
    return strike(vary(110, 0.05), 0.25, WOOD) + strike(vary(160, 0.05), 0.15, WOOD).after(0.11) * 0.5


@sound(loudness=-3)
def EnemyMarauder_Steal(vary):
    return rising([2640, 2350, 1980, 1760, 1480, 1320], 0.06, lambda pitch: tone(0.25, vary(pitch, 0.02), None, 0.002, (1, 0, 0.4)))
