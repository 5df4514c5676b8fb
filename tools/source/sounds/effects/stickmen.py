"""Stickmen."""
from recipe import sound
from synth import SKIN, WOOD, noise, strike, tone


@sound(variants=3, loudness=-5)
def CharacterJump(vary):
    return tone(0.14, vary(330), 620, attack=0.01, partials=(1, 0.2))


@sound(variants=4, loudness=-1)
def PlayerHit(vary):
    """A dull slap and a small 'oh'."""
    return strike(vary(180), 0.07, SKIN) + tone(0.16, vary(520), 330, attack=0.015, partials=(1, 0.5, 0.25)).after(0.02) * 0.6


@sound(variants=5, loudness=-5)
def PlayerDeath(vary):
    """Down a slide whistle, each as he is built."""
    seconds, depth, top = vary(0.42, 0.3), vary(0.32, 0.35), vary(780, 0.45)
    gasp = tone(0.07, top * 0.8, top * vary(1.15, 0.2), 0.01)
    return gasp * 0.6 + tone(seconds, top, top * depth, 0.02, (1, vary(0.2, 0.9), 0.1)).after(0.06) + strike(vary(120), 0.12, SKIN).after(seconds * 0.7) * 0.8


@sound(variants=2, loudness=-5)
def CharacterPoison(vary):
    """A queasy groan, and two hiccups."""
    groan = tone(0.35, vary(300), 190, attack=0.04, partials=(1, 0.6, 0.4))
    return groan + tone(0.06, vary(380), 700).after(0.36) * 0.7 + tone(0.06, vary(430), 780).after(0.5) * 0.6


@sound(variants=2, loudness=-7)
def PlayerBleed(vary):
    return strike(vary(240), 0.05, SKIN) + tone(0.09, vary(700), 260) * 0.5


@sound(variants=3, loudness=-3)
def HitStoneOfArmour(vary):
    """A knock on a pot."""
    pitch = vary(620)
    return strike(vary(150), 0.06, SKIN) + tone(0.22, pitch) * 0.6 + tone(0.14, pitch * 2.76) * 0.4


@sound(variants=3, loudness=-12)
def Footstep(vary):
    """A sole on a dusty road."""
    return strike(vary(130, 0.1), 0.06, SKIN) + noise(0.07, 0.004).low(vary(1400, 0.2)) * 0.5


@sound(variants=3, loudness=-12)
def BoneStep(vary):
    """Two bones knock together."""
    return strike(vary(760, 0.1), 0.05, WOOD) + strike(vary(980, 0.1), 0.04, WOOD).after(0.05) * 0.6


@sound(variants=2, loudness=-5)
def GiantStep(vary):
    """The ground gives a little."""
    return strike(vary(58, 0.06), 0.4, SKIN) + noise(0.3, 0.01).low(260) * 0.8 + noise(0.25, 0.05).high(2500).after(0.08) * 0.1
