"""Fields of force: they hum up, swallow and ring."""
from recipe import rising, sound, steady
from synth import BELL, METAL, noise, strike, tone


@sound(variants=3, loudness=-3)
def DestroyerShieldHit(vary):
    """A dull push, and the shot fizzles away."""
    return tone(0.25, vary(420, 0.1), end=70, partials=(1, 0.5, 0.3)) + noise(0.35).high(3500) * 0.35


@sound(variants=3, loudness=-3)
def ReflectorShieldHit(vary):
    """Glass rings, and the shot whistles off."""
    return strike(vary(880, 0.08), 0.4, METAL) + tone(0.25, vary(500, 0.1), end=1900).after(0.02) * 0.5


@sound(loudness=-4)
def RechargeShieldActivation(vary):
    return tone(0.5, 110, end=440, attack=0.3, partials=(1, 0.5, 0.3)) + strike(880, 0.35, BELL).after(0.35) * 0.6


@sound(loudness=-2)
def Skills_Shield(vary):
    """A wall rises, and settles on a chord."""
    chord = rising([262, 392, 523, 659], 0.05, lambda pitch: tone(0.8, pitch, partials=(1, 0.3, 0.1)))
    return tone(0.4, 70, end=200, attack=0.15, partials=(1, 0.6, 0.3)) + chord.after(0.15) * 0.6


@sound(loudness=-2)
def Skills_Portal(vary):
    """Two tones that beat against each other, in a draught."""
    return tone(1, 140, end=420, attack=0.35) + tone(1, 147, end=445, attack=0.35) + noise(0.9, attack=0.4).low(1400).high(300) * 0.6


@sound(variants=2, loudness=-5)
def PortalAbsorbProjectile(vary):
    return tone(0.25, vary(900, 0.1), end=120, attack=0.05) + noise(0.2, attack=0.12).low(1800) * 0.4


@sound(variants=2, loudness=-5)
def PortalShootProjectile(vary):
    return tone(0.2, vary(160, 0.1), end=1000) + noise(0.25).low(2400).high(400) * 0.4


@sound(loudness=-12)
def ShieldSpark(vary):
    return strike(1570, 0.2, BELL)


@sound(loudness=-16, loops=True)
def ShieldHum(vary):
    """Soft chimes that ring into each other."""
    return steady(lambda i: tone(0.6, (784, 988, 1175, 988)[i % 4], attack=0.15), 8, 0.3)


@sound(variants=2, loudness=-4)
def EnemyWizard_ShieldHit(vary):
    """Thick ice clinks, and splinters trickle."""
    return strike(vary(1320, 0.1), 0.3, BELL) + noise(0.2).high(5000) * 0.4
