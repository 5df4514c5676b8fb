"""Chests, their cards, and what opens."""
from recipe import rising, sound, steady
from synth import BELL, WOOD, noise, strike, tone


def chime(notes, gap, seconds=0.5):
    return rising(notes, gap, lambda pitch: strike(pitch, seconds, BELL))


@sound(loudness=-3)
def PresentBox_Open(vary):
    """A lid that rattles ever higher."""
    return rising([180, 200, 225, 255, 290, 330, 380, 440], 0.09, lambda pitch: strike(pitch, 0.1, WOOD))


@sound(loudness=-8, loops=True)
def PresentBox_Loop(vary):
    return steady(lambda i: strike((2093, 2637, 3136, 2349, 2794, 2093)[i % 6], 0.6, BELL), 12, 0.3)


@sound(variants=3, loudness=-4)
def PresentBox_Card(vary):
    return noise(0.18, attack=0.05).high(1200).low(5000) * 1.5 + strike(vary(1319, 0.06), 0.35, BELL).after(0.13)


@sound(loudness=-4)
def FlyingItemReward(vary):
    return tone(0.4, 500, end=1500, attack=0.1) * 0.4 + chime([1568, 2093], 0.07).after(0.35)


def chest_lands(vary):
    return (strike(95, 0.3, WOOD) + strike(150, 0.15, WOOD).after(0.28) * 0.6 + chime([1047, 1568], 0.08) * 0.5).after(0.25)


chest_lands.__name__ = "battlepass-ui-level-unlock"
sound(loudness=-2)(chest_lands)


@sound(loudness=-4, dry=True)
def BonusTimerTick(vary):
    return strike(880, 0.08, WOOD) + chime([1760], 0.05) * 0.2
