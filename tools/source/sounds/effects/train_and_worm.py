"""The train and the drill worm."""
from recipe import sound, steady
from synth import METAL, noise, strike, tone


@sound(variants=1, loudness=-4)
def BossTrain_Whistle(vary):
    """A short blast and a long one, on three pipes."""
    def blast(seconds):
        return sum((tone(seconds, pitch, pitch * 0.97, 0.08, (1, 0.3, 0.15)) for pitch in (370, 440, 554)), noise(seconds, 0.05).high(1800) * 0.4)
    return blast(0.5) + blast(1.8).after(0.4)


@sound(loudness=-8, loops=True)
def BossTrain_Movement(vary):
    """Four puffs to a turn, and the joints of the rails."""
    return steady(lambda i: noise(0.2, 0.01).low(1100 if i % 4 else 2400).high(200) + strike(vary(310), 0.07, METAL) * (0.4 if i % 4 > 1 else 0.05), 20, 0.15)


def whine(vary):
    return tone(0.2, vary(240, 0.03), 255, 0.05, (1, 0.8, 0.6, 0.5, 0.3)) + noise(0.15, 0.03).low(3200).high(900) * 0.3


@sound(loudness=-10, loops=True)
def Drill(vary):
    """The drill runs free."""
    return steady(lambda i: whine(vary), 24, 0.07)


@sound(loudness=-9, loops=True)
def DrillWithChain(vary):
    """The same, and links that rattle behind it."""
    return steady(lambda i: whine(vary) + strike(vary(1300, 0.3), 0.06, METAL) * 0.8, 24, 0.07)
