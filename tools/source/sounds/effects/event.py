"""The winter event."""
from recipe import rising, sound
from synth import BELL, strike


@sound(loudness=-4)
def Santa_FirstShow(vary):
    """Sleigh bells, and a call of four notes over them."""
    bells = rising([3136, 3520, 3322, 3729] * 4, 0.12, lambda pitch: strike(pitch, 0.2, BELL)) * 0.35
    return bells + rising([784, 988, 1175, 1568], 0.24, lambda pitch: strike(pitch, 0.9, BELL)).after(0.7)
