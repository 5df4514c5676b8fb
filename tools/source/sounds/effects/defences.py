"""The player's traps and pets."""
from recipe import bang, rising, sound, steady
from synth import BELL, METAL, noise, strike, thump, tone


@sound(variants=2, loudness=-2)
def GroundDefenceSpike_activate(vary):
    """A latch thuds, and blades slide out and ring."""
    return thump(0.15, vary(80, 0.1)) + noise(0.18, attack=0.08).high(3000) * 0.5 + strike(vary(1250, 0.06), 0.45, METAL).after(0.1) * 0.7


@sound(loudness=-4, loops=True)
def Pet_Flamethrower_Shot(vary):
    return steady(lambda i: noise(0.5, attack=0.12).low(vary(900)) + noise(0.4, attack=0.08).high(vary(2500)) * 0.25, 20, 0.08)


@sound(loudness=-5, loops=True)
def SpecialDanceCannon_music(vary):
    """Two bars of a jig over an oompah bass."""
    tune = [523, 659, 784, 659, 698, 880, 784, 659, 587, 698, 659, 523, 587, 494, 523, 392]
    bass = [131, 196, 175, 196, 147, 131, 196, 131]
    return steady(lambda i: tone(0.2, tune[i], partials=(1, 0.4, 0.3)), 16, 0.16) + steady(lambda i: tone(0.3, bass[i], partials=(1, 0.6)), 8, 0.32)


@sound(variants=2)
def GroundMineDetonation(vary):
    """A click, a deep thump, and earth that rains down."""
    thump = bang(vary, 1.2, 95)
    return strike(1900, 0.05, METAL) * 0.4 + thump.after(0.04) + (noise(0.6, attack=0.2).high(2200) * 0.12).after(0.35)


@sound(loudness=-4)
def Pet_Bandit_Stealing(vary):
    """The magnet hums, and coins clink against it."""
    coins = rising([1760, 2093, 1976, 2349, 2637], 0.08, lambda pitch: strike(pitch, 0.2, METAL))
    return tone(0.6, 160, end=420, attack=0.1, partials=(1, 0.5, 0.3)) * 0.5 + coins.after(0.25) * 0.6


@sound(loudness=-4)
def Pet_Mage_Shot(vary):
    """The spell gathers, and leaves with a chime."""
    return tone(0.65, 330, end=1320, attack=0.45, partials=(1, 0.3)) * 0.6 + strike(1760, 0.5, BELL).after(0.58)


@sound(loudness=-4, loops=True)
def Pet_Wings(vary):
    return steady(lambda i: noise(0.42, attack=0.12).low(vary(700, 0.15)).high(150), 4, 0.36)


@sound(loudness=-10, loops=True)
def Pet_Buzz(vary):
    return steady(lambda i: tone(0.4, 200, attack=0.1, partials=(1, 0.6, 0.5, 0.3)), 24, 0.08)
