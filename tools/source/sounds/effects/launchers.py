"""Weapons."""
from recipe import bang, sound
from synth import METAL, WOOD, noise, strike, tone


@sound(variants=5, loudness=2)
def CannonShoot(vary):
    return (bang(vary, 0.65, 150) + strike(vary(240), 0.2, METAL) * 0.12).echoing(0.25, 0.25)


@sound(variants=4, loudness=-6)
def CatapultAiming(vary):
    """The rope creaks over the wood."""
    return sum((strike(vary(340 + 22 * i), 0.04, WOOD).after(vary(0.05 * i, 0.4)) * (0.6 + 0.1 * i) for i in range(1, 5)), strike(340, 0.04, WOOD) * 0.6)


@sound(variants=4)
def CatapultLaunch(vary):
    """The arm stops against its beam, and the stone is off."""
    whoosh = noise(0.42, attack=0.1).closing(vary(5000), 500).high(400)
    clack = strike(vary(165), 0.15, WOOD) + strike(vary(410), 0.07, WOOD) * 0.5 + noise(0.03).closing(7000, 600) * 1.5
    return clack + tone(0.2, vary(190), 300, partials=(1, 0.5, 0.3)) * 0.3 + whoosh.after(0.02) * 4
