"""Parts that break, and what their pieces do."""
from recipe import blow, cracks, creak, rising, sound
from synth import METAL, WOOD, noise, strike, thump, tone

# Of each partial: how many times the pitch, its level, and its share of the length.
PANE = ((1, 1, 1), (2.32, 0.6, 0.7), (4.25, 0.35, 0.4))


@sound(variants=8, loudness=1)
def MetalBroke(vary):
    """A sheet tears off its rivets, and clatters."""
    tear = creak(vary, 0.2, 240, 0.4, (740, 1540, 2650, 4100), (520, 1300, 2200, 3500)) * 0.22
    rivets = cracks(vary, 6, 1700, METAL, 0.035) * 0.7
    clatter = rising([vary(pitch, 0.2) for pitch in (520, 980, 700)], vary(0.09, 0.3), lambda pitch: strike(pitch, vary(0.35, 0.3), METAL) * vary(0.5, 0.4))
    return noise(0.06).closing(9000, 900) * 1.5 + tear + rivets + clatter.after(0.02) * 0.7 + thump(0.15, 70) * 0.6


@sound(variants=3)
def GlassBroke(vary):
    tinkles = rising([vary(pitch, 0.15) for pitch in (3100, 2300, 3900, 2700, 4400, 3300)], 0.05, lambda pitch: strike(pitch, 0.2, PANE))
    return noise(0.16).high(3000) + strike(vary(1500), 0.2, PANE) + tinkles.after(0.04) * 0.45


@sound(variants=2, loudness=-1)
def SnowBroke(vary):
    crunch = rising([vary(2400, 0.3) for _ in range(5)], 0.035, lambda edge: noise(0.05).low(edge))
    return noise(0.35, 0.01).low(vary(700)) + crunch * 0.4 + thump(0.14, 70) * 0.6


@sound(variants=8, loudness=-7)
def WoodSplash(vary):
    """A plank lands, and hops."""
    size = vary(1, 0.45)
    hop = strike(vary(380, 0.2) * size, 0.09, WOOD).after(vary(0.09, 0.3)) * vary(0.5, 0.4)
    return blow(vary, 250 * size, 0.12, WOOD, 0.6) + hop


@sound(variants=2, loudness=2)
def FlyingFreezingDestroy(vary):
    return thump(0.3, vary(65)) + noise(0.3).high(2200) * 0.7 + cracks(vary, 8, 1900, PANE, 0.045) * 0.8


@sound(variants=2)
def BatteringRam_StuckFence(vary):
    """It rams the posts, and they groan."""
    return blow(vary, 120, 0.25, WOOD) + thump(0.2, 60) * 0.7 + creak(vary, 0.35, 70, 0.5, (310, 700, 1300, 2000)).after(0.1) * 0.06


@sound(loudness=-2)
def EnemyGhost_InvisibleActivated(vary):
    return sum((tone(1.4, pitch, pitch * 1.5, attack=0.3) for pitch in (336, 397, 495)), tone(1.4, 330, 495, attack=0.3)) + noise(1.2, 0.4).high(4000) * 0.3


@sound(variants=2, loudness=-2)
def PartIgnites(vary):
    crackle = rising([vary(2500, 0.5) for _ in range(11)], 0.11, lambda edge: noise(0.02).high(edge).after(vary(0.05, 0.9)))
    return noise(1.4, 0.12).low(vary(600)) + crackle * 0.3


@sound(variants=2, loudness=-4)
def PartDissolves(vary):
    bubbles = rising([vary(420, 0.4) for _ in range(9)], 0.12, lambda pitch: tone(0.07, pitch, pitch * 2))
    return noise(1.4, 0.05).high(4500) * 0.6 + bubbles * 0.6


@sound(variants=2, loudness=-3)
def PartElectrified(vary):
    return rising([vary(110, 0.2) for _ in range(7)], 0.085, lambda pitch: tone(0.16, pitch, partials=(1, 0.9, 0.8, 0.8, 0.7, 0.7, 0.6, 0.6)) + noise(0.05).high(3000) * 2)


@sound()
def BlackHoleOpens(vary):
    return tone(4, 190, 40, attack=0.3, partials=(1, 0.5, 0.3)) + tone(4, 197, 43, attack=0.3) + noise(3.5, 0.6).low(400)
