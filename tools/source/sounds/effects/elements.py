"""Fire, frost, lightning and a portal."""
from recipe import cracks, rising, sound, steady
from synth import noise, thump, tone

BUZZ = (1, 0.9, 0.8, 0.8, 0.7, 0.7, 0.6, 0.6, 0.5, 0.5)
ICE = ((1, 1, 1), (2.76, 0.5, 0.6), (5.4, 0.3, 0.3))


def sparks(vary, count, gap):
    return rising([vary(2800, 0.4) for _ in range(count)], gap, lambda edge: noise(0.025).high(edge).after(vary(gap / 2, 0.9)))


@sound(variants=2, loudness=-8)
def FireDebris(vary):
    return noise(1.2, 0.15).low(vary(450)) + sparks(vary, 9, 0.12) * 0.35


@sound(variants=3, loudness=-3)
def Tesla_Lightning(vary):
    return noise(0.12).high(2000) + tone(0.3, vary(900), 120, partials=BUZZ) * 0.25 + sparks(vary, 6, 0.04) * 0.7


@sound(variants=3, loudness=-5)
def EnergyHit(vary):
    """A small charge that bursts."""
    return tone(0.14, vary(1100), 180, partials=BUZZ) * 0.3 + noise(0.06).high(1500) + sparks(vary, 4, 0.03) * 0.6


@sound(variants=2)
def Tesla_Detonation(vary):
    return thump(0.5, vary(60)) + noise(0.6).low(1600) + tone(0.8, vary(1400), 70, partials=BUZZ) * 0.2 + sparks(vary, 12, 0.055) * 0.6


@sound(loudness=-9, loops=True)
def Tesla_Fly(vary):
    spark = lambda: noise(0.025).high(vary(2800, 0.4)).after(vary(0.05, 0.9))
    return steady(lambda i: tone(0.4, vary(100, 0.05), attack=0.05, partials=BUZZ) + spark(), 18, 0.1)


@sound(variants=2, loudness=1)
def Frozen_Explosion(vary):
    return thump(0.35, vary(70)) + noise(1, 0.02).high(3500) * 0.5 + cracks(vary, 10, 2400, ICE, 0.05) * 0.7


@sound()
def Skill_AnubisPortal_Opening(vary):
    call = rising([294, 311, 370, 392, 440], 0.13, lambda pitch: tone(0.9, pitch, attack=0.03, partials=(1, 0.5, 0.4, 0.2)))
    return tone(2.4, 73, attack=0.2, partials=(1, 0.7, 0.5, 0.3)) + call * 0.4 + noise(2, 0.6).low(900) * 0.6


@sound(loudness=-1)
def ElectroProjectile_Explosion(vary):
    return thump(0.6, vary(70)) + tone(0.7, vary(900), 110, partials=BUZZ) * 0.3 + noise(0.4).low(2200) * 0.6 + sparks(vary, 8, 0.06) * 0.5


@sound(loudness=-1)
def BlackHole_Explosion(vary):
    """It draws one last breath, and claps shut."""
    breath = noise(0.16, attack=0.15).high(500).low(3000) + tone(0.16, 150, 900, 0.15) * 0.4
    return breath + (tone(1, vary(170), 30, partials=(1, 0.5, 0.3)).driven(2) + noise(0.08).closing(6000, 500) * 2 + tone(0.9, 440, 415) * 0.15).after(0.15)


@sound(loudness=-2)
def MagicBall_Explosion(vary):
    return thump(0.4, vary(90)) + noise(0.3).low(1800) * 0.5 + rising([vary(pitch) for pitch in (1050, 1320, 1570, 2090)], 0.05, lambda pitch: tone(0.4, pitch)) * 0.3
