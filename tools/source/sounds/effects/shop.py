"""The workbench of the shop."""
from recipe import rising, sound
from synth import BELL, WOOD, strike


@sound(loudness=-3)
def CatapultUpgrade(vary):
    """Three blows on the anvil, each brighter, and the new part shines."""
    blows = rising([620, 780, 1040], 0.11, lambda pitch: strike(pitch, 0.3, BELL) + strike(170, 0.06, WOOD))
    return blows + rising([1568, 2093, 2637], 0.05, lambda pitch: strike(pitch, 0.4, BELL)).after(0.36) * 0.4


@sound(loudness=-5, dry=True)
def Shop_Locked(vary):
    """Two dull knocks: it doesn't fit."""
    return rising([210, 160], 0.12, lambda pitch: strike(pitch, 0.14, WOOD))


@sound(loudness=-6)
def ShowShopProposeFreeCoins(vary):
    return rising([1319, 1568, 1976, 2637], 0.07, lambda pitch: strike(pitch, 0.35, BELL))
