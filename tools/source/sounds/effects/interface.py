"""Buttons, gold and the end of a level."""
from recipe import rising, sound
from synth import BELL, WOOD, noise, strike, tone

COIN = ((1, 0.5, 0.6), (1.52, 0.7, 1), (2.61, 0.6, 0.8), (3.9, 0.35, 0.5))


@sound(variants=8, loudness=-9, dry=True)
def Click(vary):
    return strike(vary(760, 0.06), 0.05, WOOD) + noise(0.008).high(2000) * 0.15


@sound(loudness=-5, dry=True)
def UI_Window_Opening(vary):
    return rising([392, 523], 0.06, lambda pitch: strike(pitch, 0.16, WOOD)) + noise(0.18, attack=0.06).low(1600).high(400) * 0.25


@sound(loudness=-3)
def Purchase(vary):
    """A purse put on the counter, and the till's bell."""
    return strike(330, 0.08, WOOD) + rising([1568, 2093], 0.08, lambda pitch: strike(pitch, 0.45, BELL)).after(0.05)


@sound(loudness=-4, dry=True)
def NoEnoughMoney(vary):
    """Two knocks on an empty chest, the second lower."""
    return rising([233, 175], 0.13, lambda pitch: strike(pitch, 0.16, WOOD) + tone(0.2, pitch, partials=(1, 0, 0.3)) * 0.5)


@sound(loudness=-6)
def GetDonateCoins(vary):
    """Coins that fall on a heap."""
    return rising([vary(1500 + 110 * (i * 5 % 7), 0.03) for i in range(14)], 0.065, lambda pitch: (strike(pitch, 0.2, COIN) + noise(0.006).high(3500) * 0.4).after(vary(0.02, 0.9)))


@sound(loudness=-1)
def WinWindow_StartShown(vary):
    return rising([1047, 1568, 2093], 0.05, lambda pitch: strike(pitch, 0.5, BELL)) + strike(262, 0.1, WOOD) * 0.7


@sound()
def Confeti(vary):
    return tone(0.08, 500, 160) + noise(0.05).low(3000) + rising([vary(3000, 0.3) for _ in range(9)], 0.05, lambda pitch: noise(0.03).high(pitch) * 0.15).after(0.08)


@sound(loudness=-5, dry=True)
def LockClick(vary):
    """A padlock that rattles on its chain."""
    return rising([1320, 990, 1180], 0.05, lambda pitch: strike(pitch, 0.07, BELL) + noise(0.015).high(3000) * 0.3) + strike(220, 0.08, WOOD)


@sound(loudness=-3)
def GetDailyReward(vary):
    """A lid that pops open, and three bright bells."""
    return strike(330, 0.08, WOOD) + rising([1047, 1319, 2093], 0.06, lambda pitch: strike(pitch, 0.35, BELL))
