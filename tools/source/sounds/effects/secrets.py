"""The puzzle."""
from recipe import sound
from synth import BELL, strike


@sound(loudness=-2)
def SecretMapCompleted(vary):
    """A run of bells that ends in a chord."""
    run = strike(523, 0.4, BELL)
    for step, pitch in enumerate([659, 784, 1047], 1):
        run = run + strike(pitch, 0.4, BELL).after(step * 0.11)
    return run + (strike(1047, 1.1, BELL) + strike(1319, 1.1, BELL) + strike(1568, 1.1, BELL)).after(0.5) * 0.6
