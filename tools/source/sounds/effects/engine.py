"""The steam engine of the player's tank."""
from recipe import sound, steady
from synth import WOOD, noise, strike, tone


def stroke(pitch, seconds):
    """The piston's thump and the steam's puff. The puff is what a phone's small speaker can play of it."""
    thump = tone(seconds, pitch, pitch * 0.7, 0.006, (1, 0.7, 0.5, 0.4, 0.33, 0.27, 0.22, 0.18, 0.15))
    return thump + noise(seconds * 0.8, 0.006).high(pitch * 7).low(pitch * 20) * 2.2


def strokes(vary, pitch, gap, count):
    return steady(lambda i: stroke(vary(pitch * (1.15 if i % 2 else 1), 0.03), gap), count, gap)


def rattle(vary, gap, count):
    return steady(lambda i: strike(vary(520, 0.25), gap, WOOD), count, gap) * 0.22


def quickening(pitch, gap, count):
    sound_so_far, time = stroke(pitch, gap), gap
    for _ in range(count):
        pitch, gap = pitch * 1.04, gap * 0.9
        sound_so_far, time = sound_so_far + stroke(pitch, gap * 1.5).after(time), time + gap
    return sound_so_far


@sound(loudness=-6)
def TankEngineStart(vary):
    return quickening(52, 0.26, 6) + noise(0.6, 0.05).high(2500) * 0.2


@sound(loudness=-14, loops=True)
def TankEngineIdle(vary):
    return strokes(vary, 62, 0.17, 24)


@sound(loudness=-7)
def TankEngineAcceleration(vary):
    return quickening(66, 0.14, 7)


@sound(loudness=-12, loops=True)
def TankEngineForward(vary):
    return strokes(vary, 86, 0.08, 48) + rattle(vary, 0.06, 64)


@sound(loudness=-13, loops=True)
def TankEngineBackward(vary):
    return strokes(vary, 74, 0.1, 36) + rattle(vary, 0.09, 40)
