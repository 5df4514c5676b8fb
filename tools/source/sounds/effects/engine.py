"""The steam engine of the player's tank."""
from recipe import sound, steady
from synth import WOOD, noise, strike, tone


def stroke(pitch, seconds):
    """The piston's thump and the steam's puff. The puff is what a phone's small speaker can play of it."""
    push = tone(seconds, pitch, pitch * 0.7, 0.01, (1, 0.6, 0.4, 0.25, 0.2, 0.15, 0.1))
    return push + noise(seconds * 1.2, 0.02).high(pitch * 6).low(pitch * 14) * 2.2


def strokes(vary, pitch, gap, count):
    """Four to a turn, the first the strongest; no two are alike, or they would drone."""
    return steady(lambda i: stroke(vary(pitch, 0.06), vary(gap * 1.3, 0.2)) * vary(0.5 if i % 4 else 1, 0.3), count, gap)


def rattle(vary, gap, count):
    return steady(lambda i: strike(vary(430, 0.3), gap, WOOD).after(vary(gap, 0.9)) * vary(0.5, 0.9), count, gap) * 0.2


def quickening(pitch, gap, count):
    sound_so_far, time = stroke(pitch, gap), gap
    for _ in range(count):
        pitch, gap = pitch * 1.04, gap * 0.9
        sound_so_far, time = sound_so_far + stroke(pitch, gap * 1.5).after(time), time + gap
    return sound_so_far


@sound(loudness=-8, dry=True)
def TankEngineStart(vary):
    return quickening(52, 0.26, 6) + noise(0.6, 0.05).high(2500) * 0.2


@sound(loudness=-18, loops=True)
def TankEngineIdle(vary):
    return strokes(vary, 62, 0.17, 24)


@sound(loudness=-10, dry=True)
def TankEngineAcceleration(vary):
    return quickening(66, 0.14, 7)


@sound(loudness=-17, loops=True)
def TankEngineForward(vary):
    return strokes(vary, 86, 0.08, 48) + rattle(vary, 0.06, 64)


@sound(loudness=-17, loops=True)
def TankEngineBackward(vary):
    return strokes(vary, 74, 0.1, 36) + rattle(vary, 0.09, 40)
