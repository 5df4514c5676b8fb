"""The markers of the maps."""
from recipe import rising, sound
from synth import BELL, SKIN, WOOD, noise, strike


@sound(loudness=-3, dry=True)
def Map_ClickOnNameplate(vary):
    """A knock on a shield, and two bright notes."""
    return strike(196, 0.12, SKIN) + rising([784, 1175], 0.07, lambda pitch: strike(pitch, 0.35, BELL) * 0.6)


@sound(loudness=-5, dry=True)
def Map_ClickOnClosedDay(vary):
    """A gate that rattles and stays shut."""
    return rising([220, 196, 165], 0.08, lambda pitch: strike(pitch, 0.09, WOOD) + noise(0.03).high(3000) * 0.2)
