"""The guns of the bosses."""
from recipe import creak, rising, sound, steady
from synth import METAL, WOOD, noise, pluck, strike, thump, tone


@sound(variants=2, loudness=-5)
def BossRobot_GunShoot(vary):
    """The three rounds of one barrel."""
    return rising([vary(230), vary(215), vary(200)], 0.21, lambda pitch: tone(0.12, pitch, 65) + noise(0.1).low(2400) + strike(pitch * 4, 0.05, METAL) * 0.25)


@sound(variants=2, loudness=-2)
def BossCity_BulkShooting(vary):
    """A great spring lets go, and the beam slides off its rail."""
    return strike(vary(95), 0.25, WOOD) + pluck(vary(70), 0.6) * 0.8 + noise(0.4, 0.1).low(vary(1100)).high(200).after(0.03)


@sound(loudness=-8, loops=True)
def BossTank_Moving(vary):
    """A deep engine, and the links that slap on the wheels."""
    return steady(lambda i: tone(0.2, vary(52, 0.03), 44, partials=(1, 0.7, 0.5, 0.3)) + strike(vary(420, 0.2), 0.06, METAL) * (0.3 if i % 2 else 0.1), 16, 0.09)


@sound(loudness=-8, loops=True)
def BossBull_Moving(vary):
    """A snort of steam at every stroke of the piston."""
    return steady(lambda i: noise(0.3, 0.02).low(2600 if i % 2 else 1300).high(300) * 0.7 + tone(0.16, vary(74, 0.03), 48), 8, 0.22)


@sound(loudness=-8, loops=True)
def BossFortress_Moving(vary):
    """Timber that rumbles, and the whine of the saw."""
    return steady(lambda i: strike(vary(70, 0.2), 0.25, WOOD) + tone(0.3, vary(880, 0.01), 880, 0.12, (1, 0.5, 0.4)) * 0.12, 14, 0.11)


@sound(variants=2, loudness=-5)
def BossTank_Missile(vary):
    return thump(0.12, vary(85)) + noise(0.7, 0.08).low(vary(4200)).high(700) * 0.7 + tone(0.6, vary(500), 1300, 0.1) * 0.12


@sound(loudness=-6, loops=True)
def SawGrinding(vary):
    return steady(lambda i: tone(0.14, vary(1250, 0.06), 1100, 0.03, (1, 0.7, 0.6, 0.4)) * 0.4 + noise(0.12, 0.01).high(2200), 24, 0.04)


@sound(variants=2, loudness=-6)
def SawContactWood(vary):
    return tone(0.4, vary(620), 380, 0.02, (1, 0.8, 0.6, 0.5)) * 0.5 + noise(0.35, 0.02).low(3200).high(600) + strike(vary(180), 0.1, WOOD)


@sound(variants=2, loudness=-6)
def SawContactEarth(vary):
    """It throws up earth, and grates on stones."""
    return noise(0.35).closing(vary(3500), 500) * 2 + creak(vary, 0.22, 170, 0.5, (430, 940, 1600, 2400)) * 0.15
