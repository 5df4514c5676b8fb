"""What is heard around the fight: bonuses that fly by, the weather, a lock."""
from recipe import cracks, sound, steady, voice
from synth import BELL, METAL, WOOD, noise, strike, thump, tone


def cry(vary, seconds, high, low, rasp):
    """A bird's call: a falling voice with its overtones, and so much breath."""
    high, low = vary(high), vary(low)
    voice = tone(seconds, high, low, attack=0.03) + tone(seconds, high * 2, low * 2, attack=0.03) * 0.5 + tone(seconds, high * 3, low * 3, attack=0.03) * 0.25
    return voice + noise(seconds, attack=0.03).high(high).low(high * 3) * rasp


def chime(pitches):
    notes = [strike(pitch, 0.4, BELL).after(0.07 * i) for i, pitch in enumerate(pitches)]
    return sum(notes[1:], notes[0])


@sound(variants=2, loudness=-7)
def BonusEagleFlight(vary):
    return cry(vary, 0.9, 2300, 1500, 0.5)


@sound(variants=2, loudness=-7)
def BonusCrowFlight(vary):
    return cry(vary, 0.28, 620, 440, 1.6) + cry(vary, 0.32, 600, 400, 1.6).after(0.38)


@sound(variants=1, loudness=-6)
def BonusOwlFlying(vary):
    return tone(0.25, 420, 380, attack=0.06) + tone(0.6, 410, 340, attack=0.1).after(0.35)


@sound(variants=2, loudness=-3)
def BonusBirdHit(vary):
    return thump(0.12, vary(110)) + noise(0.3).low(1800) * 0.7 + cry(vary, 0.14, 900, 1700, 0.4).after(0.03) * 0.4


@sound(variants=1, loudness=-5)
def BonusEagleReward(vary):
    return chime([1047, 1319, 1568, 2093])


@sound(variants=1, loudness=-6)
def BonusCrowReward(vary):
    return chime([1319, 1760])


@sound(variants=1, loudness=-5)
def BonusOwlReward(vary):
    return chime([880, 1047, 1319, 1661, 2093])


@sound(variants=1, loudness=-6)
def BalloonAppearence(vary):
    return strike(1175, 0.6, BELL) + strike(1175, 0.9, BELL).after(0.22)


@sound(variants=3, loudness=-2)
def BalloonExplode(vary):
    return noise(0.05).high(600) + tone(0.08, vary(520), 110)


@sound(variants=2, loudness=-2)
def BarrelSplash(vary):
    return cracks(vary, 5, 260, WOOD, 0.04) + noise(0.35).low(1200) * 0.6


@sound(loudness=-12, loops=True)
def Rain(vary):
    return steady(lambda i: noise(0.6, attack=0.25).high(vary(1400)).low(7000), 60, 0.1)


@sound(variants=1, loudness=-3)
def LockBroken(vary):
    return strike(880, 0.3, METAL) + cracks(vary, 4, 1500, METAL, 0.06).after(0.12) * 0.5
