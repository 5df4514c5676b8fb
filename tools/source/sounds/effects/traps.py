"""The traps on the tank's road."""
from recipe import rising, sound, steady
from synth import WOOD, noise, strike, thump, tone


@sound(loudness=-4)
def Trap_AcidHiss(vary):
    """A long fizz, with bubbles that burst in it."""
    return noise(1.1, attack=0.04).high(3500) * 0.6 + rising([420, 610, 480, 760, 550], 0.13, lambda pitch: tone(0.07, pitch, end=pitch * 1.8)) * 0.5


@sound(variants=2, loudness=-2)
def Trap_OilSplash(vary):
    """A cask cracks, and something thick glugs out."""
    glugs = rising([vary(190, 0.1), 150, 210, 130], 0.11, lambda pitch: tone(0.12, pitch, end=pitch * 1.9, attack=0.02))
    return strike(vary(170, 0.1), 0.2, WOOD) + noise(0.4, attack=0.02).low(1100) * 0.8 + glugs.after(0.08) * 0.7


@sound(variants=2, loudness=-8)
def Trap_HayRustle(vary):
    return noise(vary(0.22, 0.2), attack=0.05).high(2200) + noise(0.15, attack=0.03).high(3000).after(0.12) * 0.7


@sound(loudness=-3)
def Trap_HayBurst(vary):
    return thump(0.2, 65) * 0.6 + noise(0.3).low(700) + noise(0.9, attack=0.06).high(2000) * 0.5


@sound(variants=2, loudness=-6)
def Trap_FlowerSpits(vary):
    return tone(0.09, vary(260, 0.15), end=900) * 0.7 + noise(0.25, attack=0.02).high(1500).low(5000).after(0.04)


@sound(variants=2, loudness=-4)
def Trap_FlowerWilts(vary):
    """A stalk snaps, and a squeal sinks."""
    return strike(520, 0.08, WOOD) + tone(0.5, vary(880, 0.1), end=180, attack=0.03, partials=(1, 0.5, 0.3)) * 0.6


@sound(loudness=-7, loops=True)
def Trap_LogRolls(vary):
    return steady(lambda i: strike(vary((96, 82, 104, 88, 99, 78, 108, 90)[i % 8], 0.05), 0.16, WOOD) + noise(0.2, attack=0.04).low(vary(300)), 16, 0.11)
