"""Weapons."""
from recipe import sound
from synth import METAL, WOOD, noise, strike, tone


@sound(variants=3, loudness=2)
def CannonShoot(vary):
    """A thump, and a crack on top: a phone plays little of the thump."""
    crack = noise(0.16).high(400).low(vary(2600))
    return tone(0.3, vary(170), 45) * 1.2 + noise(0.28).low(vary(1100)) + crack * 1.1 + strike(vary(330), 0.1, METAL) * 0.15


@sound(variants=2, loudness=-6)
def CatapultAiming(vary):
    """The rope creaks over the wood."""
    return sum((strike(vary(340 + 22 * i), 0.04, WOOD).after(vary(0.05 * i, 0.1)) * (0.6 + 0.1 * i) for i in range(1, 5)), strike(340, 0.04, WOOD) * 0.6)


@sound(variants=3)
def CatapultLaunch(vary):
    """The arm stops against its beam, and the stone is off."""
    whoosh = noise(0.3, attack=0.09).low(vary(1500)).high(350)
    return strike(vary(165), 0.15, WOOD) + tone(0.18, vary(210), 340, partials=(1, 0.4, 0.2)) * 0.4 + whoosh.after(0.02) * 1.2
