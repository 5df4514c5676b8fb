"""Parts that break, and what their pieces do."""
from recipe import cracks, rising, sound, steady
from synth import WOOD, noise, silence, strike, tone

# Of each partial: how many times the pitch, its level, and its share of the length.
SHEET = ((1, 1, 1), (1.59, 0.7, 0.8), (2.14, 0.6, 0.7), (2.92, 0.5, 0.5), (4.15, 0.35, 0.35), (5.4, 0.25, 0.2))
PANE = ((1, 1, 1), (2.32, 0.6, 0.7), (4.25, 0.35, 0.4))


@sound(variants=3, loudness=1)
def MetalBroke(vary):
    """A sheet tears off its rivets, and scrapes over the edge."""
    scrape = steady(lambda i: noise(0.03).high(vary(2200, 0.3)).low(6000), 16, 0.022).after(0.06) * 0.5
    rivets = cracks(vary, 5, 1500, SHEET, 0.05) * 0.5
    return strike(vary(310), 0.4, SHEET) * 0.6 + strike(vary(980, 0.15), 0.45, SHEET) * 0.6 + rivets + scrape + tone(0.15, 110, 55) * 0.6


@sound(variants=3)
def GlassBroke(vary):
    tinkles = rising([vary(pitch, 0.15) for pitch in (3100, 2300, 3900, 2700, 4400, 3300)], 0.05, lambda pitch: strike(pitch, 0.2, PANE))
    return noise(0.16).high(3000) + strike(vary(1500), 0.2, PANE) + tinkles.after(0.04) * 0.45


@sound(variants=2, loudness=-1)
def SnowBroke(vary):
    crunch = rising([vary(2400, 0.3) for _ in range(5)], 0.035, lambda edge: noise(0.05).low(edge))
    return noise(0.35, 0.01).low(vary(700)) + crunch * 0.4 + tone(0.14, 100, 60) * 0.6


@sound(variants=8, loudness=-7)
def WoodSplash(vary):
    """A plank lands, and hops. Only a few play at once, so the silence after it keeps the next ones apart."""
    size = vary(1, 0.45)
    return cracks(vary, 2, 300 * size, WOOD, 0.07) + noise(0.04).low(1500 * size) * 0.5 + silence(0.26)


@sound(variants=2, loudness=2)
def FlyingFreezingDestroy(vary):
    return tone(0.3, vary(130), 45) + noise(0.3).high(2200) * 0.7 + cracks(vary, 8, 1900, PANE, 0.045) * 0.8


@sound(variants=2)
def BatteringRam_StuckFence(vary):
    creak = rising([vary(150 + 14 * i) for i in range(9)], 0.03, lambda pitch: strike(pitch, 0.04, WOOD))
    return strike(vary(120), 0.25, WOOD) + tone(0.2, 90, 50) + creak.after(0.1) * 0.4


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
