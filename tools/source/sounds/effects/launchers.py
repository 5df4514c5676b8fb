"""Weapons."""
from recipe import bang, blow, creak, sound
from synth import METAL, WOOD, noise, strike, thump


@sound(variants=8, loudness=2)
def CannonShoot(vary):
    return bang(vary, 1.2, 120, 6500) + strike(vary(240), 0.3, METAL) * 0.12


@sound(variants=8, loudness=-6)
def CatapultAiming(vary):
    """The rope tightens over the wood."""
    return creak(vary, vary(0.27, 0.2), vary(42, 0.25), vary(2, 0.3), (430, 920, 1560, 2300), (510, 1080, 1750, 2500))


@sound(variants=8)
def CatapultLaunch(vary):
    """The arm stops against its beam, the rope goes slack, and the stone is off."""
    whoosh = noise(0.45, attack=0.1).closing(vary(5000, 0.2), 500).high(400)
    rope = creak(vary, 0.1, 90, 0.4, (380, 800, 1500, 2400)) * 0.25
    return blow(vary, 160, 0.2, WOOD) + thump(0.14, vary(75)) * 0.5 + rope.after(0.03) + whoosh.after(0.02) * 3.5
