"""The recipes. One is a function named like the sound; vary(200) is about 200, a little different in each variant."""
from synth import BELL, METAL, SKIN, STONE, WOOD, noise, strike, tone

RECIPES = {}


def sound(variants=1, loudness=0):
    """So many variants, and so many decibels louder than the rest."""
    def add(recipe):
        RECIPES[recipe.__name__] = (recipe, variants, loudness)
        return recipe
    return add


def cracks(vary, count, pitch, material, spread):
    """Splinters that snap one after another."""
    snaps = [strike(vary(pitch * (1 + i % 3 * 0.4), 0.2), vary(0.07, 0.4), material).after(vary(spread * i, 0.3)) * 0.8**i for i in range(count)]
    return sum(snaps[1:], snaps[0])


def rising(notes, gap, play):
    """A little tune."""
    played = [play(pitch).after(gap * i) for i, pitch in enumerate(notes)]
    return sum(played[1:], played[0])


# Wood

@sound(variants=4)
def WoodHit(vary):
    return strike(vary(230), 0.16, WOOD) + noise(0.04).low(vary(2200)) * 0.6


@sound(variants=3, loudness=2)
def WoodBroke(vary):
    return cracks(vary, 6, 330, WOOD, 0.045) + tone(0.2, vary(120), 70) + noise(0.22).low(vary(2600)) * 0.5


@sound(variants=2)
def BrokenPartFlyToCamera(vary):
    """It whirs nearer and nearer."""
    whirs = [noise(0.09).low(vary(500 + 180 * i)).after(0.1 * i) * (0.25 + 0.1 * i) for i in range(8)]
    return sum(whirs[1:], whirs[0])


@sound(variants=2, loudness=1)
def SpoonDestroy(vary):
    return cracks(vary, 4, 420, WOOD, 0.05) + tone(0.25, vary(300), 90, partials=(1, 0.3)).after(0.03) * 0.6


@sound(variants=3)
def StuckArrow_Wood(vary):
    quiver = sum((tone(0.03, vary(260)).after(0.028 * i) * 0.7**i for i in range(1, 6)), tone(0.03, 260))
    return strike(vary(420), 0.07, WOOD) + noise(0.02).high(1500) * 0.5 + quiver * 0.5


# Stone and iron

@sound(variants=3, loudness=-2)
def StoneSplash(vary):
    return tone(0.14, vary(150), 60) + noise(0.16).low(vary(900)) * 1.2 + noise(0.1).high(1800).after(0.03) * 0.12


@sound(variants=3)
def StoneBroke(vary):
    return cracks(vary, 5, 620, STONE, 0.035) * 0.5 + noise(0.2).low(vary(1800)) + tone(0.12, vary(170), 80)


@sound(variants=2)
def ReactCannonballWithCannonball(vary):
    return strike(vary(640), 0.35, METAL) * 0.6 + strike(vary(250), 0.08, STONE)


# Weapons

@sound(variants=3, loudness=2)
def CannonShoot(vary):
    return tone(0.3, vary(170), 45) * 1.2 + noise(0.28).low(vary(1100)) + strike(vary(330), 0.1, METAL) * 0.15


@sound(variants=2, loudness=-6)
def CatapultAiming(vary):
    """The rope creaks over the wood."""
    return sum((strike(vary(340 + 22 * i), 0.04, WOOD).after(vary(0.05 * i, 0.1)) * (0.6 + 0.1 * i) for i in range(1, 5)), strike(340, 0.04, WOOD) * 0.6)


@sound(variants=3)
def CatapultLaunch(vary):
    """The arm stops against its beam, and the stone is off."""
    whoosh = noise(0.3, attack=0.09).low(vary(1500)).high(350)
    return strike(vary(165), 0.15, WOOD) + tone(0.18, vary(210), 340, partials=(1, 0.4, 0.2)) * 0.4 + whoosh.after(0.02) * 1.2


# Stickmen

@sound(variants=3, loudness=-5)
def CharacterJump(vary):
    return tone(0.14, vary(330), 620, attack=0.01, partials=(1, 0.2))


@sound(variants=4, loudness=-1)
def PlayerHit(vary):
    """A dull slap and a small 'oh'."""
    return strike(vary(180), 0.07, SKIN) + tone(0.16, vary(520), 330, attack=0.015, partials=(1, 0.5, 0.25)).after(0.02) * 0.6


@sound(variants=3)
def PlayerDeath(vary):
    """Down a slide whistle."""
    return tone(0.5, vary(880), 230, attack=0.02, partials=(1, 0.15, 0.1)) + strike(vary(120), 0.12, SKIN).after(0.34) * 0.8


# Buttons, gold and the end of a level

@sound(variants=2, loudness=-5)
def Click(vary):
    return strike(vary(880, 0.03), 0.05, WOOD) + noise(0.008).high(2500) * 0.2


@sound(loudness=-5)
def UI_Window_Opening(vary):
    return rising([392, 523], 0.06, lambda pitch: strike(pitch, 0.16, WOOD)) + noise(0.18, attack=0.06).low(1600).high(400) * 0.25


@sound(loudness=-4)
def GetDonateCoins(vary):
    """Coins that fall on a heap."""
    return rising([vary(2100 + 130 * (i * 5 % 7), 0.02) for i in range(12)], 0.075, lambda pitch: strike(pitch, 0.16, BELL))


@sound(loudness=-1)
def WinWindow_StartShown(vary):
    return rising([1047, 1568, 2093], 0.05, lambda pitch: strike(pitch, 0.5, BELL)) + strike(262, 0.1, WOOD) * 0.7


@sound()
def Confeti(vary):
    return tone(0.08, 500, 160) + noise(0.05).low(3000) + rising([vary(3000, 0.3) for _ in range(9)], 0.05, lambda pitch: noise(0.03).high(pitch) * 0.15).after(0.08)


@sound(loudness=1)
def PlayerWonDay(vary):
    def horn(pitch):
        return tone(0.7, pitch, attack=0.015, partials=(1, 0.6, 0.4, 0.2, 0.1)) * 0.5 + strike(pitch * 2, 0.4, BELL) * 0.4
    chord = horn(523) + horn(659) + horn(784) + horn(1047)
    return rising([392, 523, 659], 0.12, horn) + chord.after(0.4) + strike(110, 0.25, SKIN).after(0.4)
