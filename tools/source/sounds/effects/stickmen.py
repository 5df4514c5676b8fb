"""Stickmen."""
from recipe import blow, sound, voice
from synth import METAL, SKIN, WOOD, noise, strike, thump


@sound(variants=3, loudness=-5)
def CharacterJump(vary):
    """'Hup!'"""
    return voice(vary, 0.13, vary(270), 410, "oa")


@sound(variants=8, loudness=-1)
def PlayerHit(vary):
    """A slap, and a small 'ow'."""
    slap = noise(0.07).high(700).low(5000) * 4 + strike(vary(210, 0.2), 0.06, SKIN)
    return slap + voice(vary, vary(0.24, 0.25), vary(330, 0.22), vary(205, 0.15), "au").after(0.035)


@sound(variants=8, loudness=-5)
def PlayerDeath(vary):
    """A cry that sinks, and he drops; each as he is built."""
    seconds, top = vary(0.42, 0.25), vary(370, 0.25)
    gasp = voice(vary, 0.12, top * 0.8, top, "ea")
    fall = strike(vary(120), 0.12, SKIN) + thump(0.1, vary(80)) * 0.5
    return gasp * 0.7 + voice(vary, seconds, top * 1.1, top * vary(0.45, 0.25), "ao").after(0.07) + fall.after(seconds) * 0.7


@sound(variants=2, loudness=-5)
def CharacterPoison(vary):
    """A queasy groan, and two hiccups."""
    groan = voice(vary, 0.5, vary(230), 150, "ou")
    return groan + voice(vary, 0.08, vary(300), 520, "ui").after(0.42) * 0.7 + voice(vary, 0.08, vary(330), 560, "ui").after(0.58) * 0.6


@sound(variants=2, loudness=-7)
def PlayerBleed(vary):
    return noise(0.03).high(900).low(4000) * 0.8 + voice(vary, 0.14, vary(330), 260, "ea") * 0.6


@sound(variants=3, loudness=-3)
def HitStoneOfArmour(vary):
    """A knock on a pot."""
    return blow(vary, 620, 0.25, METAL, 0.4) + strike(vary(150), 0.06, SKIN)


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
    return thump(0.4, vary(58, 0.06)) + strike(vary(130, 0.1), 0.2, SKIN) * 0.6 + noise(0.3, 0.01).low(260) * 0.8 + noise(0.25, 0.05).high(2500).after(0.08) * 0.1
