"""The castle's later weapons, and their shots."""
from recipe import bang, cracks, rising, sound, steady
from synth import METAL, WOOD, noise, strike, thump, tone


@sound(variants=2)
def RocketLauncher_Shoot(vary):
    return bang(vary, 0.3, 150, 3000) * 0.7 + noise(1.1, attack=0.07).closing(vary(9000), 500).high(300) * 3


@sound(variants=2)
def RailGun_Shoot(vary):
    return tone(0.35, vary(2400), 160, partials=(1, 0.5, 0.4)) * 0.5 + thump(0.25, vary(60)) + noise(0.06).high(2500) * 0.6


@sound(loudness=-9, loops=True)
def SelfDirectedStone_Fly(vary):
    return steady(lambda i: noise(0.2, attack=0.06).low(vary(900)) + tone(0.2, vary(660, 0.02), attack=0.05) * 0.08, 18, 0.13)


@sound(variants=2, loudness=-4)
def ChainshotProjectile(vary):
    return rising([vary(pitch) for pitch in (900, 1700, 1300, 2000)], 0.04, lambda pitch: strike(pitch, 0.18, METAL))


@sound(variants=3, loudness=-6)
def BuckshotHit(vary):
    return strike(vary(700), 0.07, WOOD) + noise(0.04).high(1500) * 0.5


@sound(loudness=-10, loops=True)
def AcidHarpoon_Shoot(vary):
    return steady(lambda i: noise(0.3, attack=0.1).high(vary(3500)) * 0.4 + tone(0.06, vary(420, 0.3), 900) * 0.3, 20, 0.09)


@sound(variants=2, loudness=-4)
def AcidHarpoon_Detonation(vary):
    return cracks(vary, 3, 1800, METAL, 0.03) * 0.3 + noise(0.7, attack=0.03).high(vary(3000))


@sound(variants=2, loudness=-5)
def FireHarpoon_Shoot(vary):
    return noise(0.5, attack=0.08).low(vary(1100))


@sound(variants=2, loudness=-2)
def FireHarpoon_Detonation(vary):
    return strike(vary(240), 0.08, WOOD) + noise(0.6, attack=0.03).low(vary(800)) * 1.6


@sound(variants=2, loudness=1)
def HarpoonExplosive_Explosive(vary):
    """The shaft bursts: a short bang, and iron that whirs off."""
    whirs = rising([vary(pitch, 0.15) for pitch in (2900, 2200, 3500)], 0.07, lambda pitch: tone(0.3, pitch, pitch * 0.55, 0.03, (1, 0.4)))
    return bang(vary, 0.4, 230, 8000) + strike(vary(760), 0.35, METAL) * 0.5 + whirs.after(0.08) * 0.2


@sound(variants=2, loudness=-6)
def PierceHarpoon_Shoot(vary):
    return tone(0.3, vary(2600), 1200, attack=0.03) * 0.3 + noise(0.25, attack=0.04).high(2800)
