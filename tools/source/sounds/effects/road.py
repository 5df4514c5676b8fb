"""The machines of the tank's road, and the tank that comes to the castle."""
from recipe import rising, sound, steady
from synth import METAL, WOOD, noise, strike, tone


def track(vary, pitch, gap):
    return steady(lambda i: strike(vary(pitch * (1.3 if i % 2 else 1), 0.08), gap * 1.5, METAL) * 0.4 + noise(gap * 2, 0.02).low(pitch), 28, gap)


@sound(loudness=-10, loops=True)
def EnemyCrawler_Moving(vary):
    return track(vary, 330, 0.08)


@sound(loudness=-6, loops=True)
def EnemyBossTank_Movement(vary):
    return track(vary, 170, 0.13) + steady(lambda i: tone(0.26, 52, 44, 0.02, (1, 0.7, 0.4)), 28, 0.13) * 0.7


@sound(loudness=-12, loops=True)
def EnemyMinerCar_Propeller(vary):
    return steady(lambda i: noise(0.09, 0.03).low(vary(700, 0.1)) + strike(420, 0.03, WOOD) * 0.2, 40, 0.06)


@sound(loudness=-10)
def EnemyMinerCar_Crane(vary):
    """A winch, and its pawl."""
    return tone(0.8, 190, 310, 0.15, (1, 0.5, 0.4)) * 0.3 + rising([vary(760, 0.04) for _ in range(11)], 0.065, lambda pitch: strike(pitch, 0.05, METAL))


@sound(loudness=-6)
def EnemyMinerCar_PlantMine(vary):
    """A thud, then two clicks as it is armed."""
    return strike(120, 0.2, WOOD) + rising([1300, 1750], 0.11, lambda pitch: strike(pitch, 0.08, METAL)).after(0.2) * 0.5


@sound(variants=2, loudness=-5)
def EnemyJumpMachine_Jump(vary):
    """A spring, and a gasp of steam."""
    return tone(0.4, vary(130), 480, 0.005, (1, 0.5, 0.3)) + noise(0.5, 0.02).high(2500) * 0.5
