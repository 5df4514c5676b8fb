"""The allies and the special weapons of the player's tower."""
from recipe import bang, creak, rising, sound, steady
from synth import BELL, METAL, WOOD, noise, pluck, strike, tone


@sound(variants=1, loudness=-8)
def TowerGrenadeLauncher_shoot(vary):
    return bang(vary, 0.3, 210, 3500)


@sound(variants=1, loudness=-8)
def TowerFlamethrower_shoot(vary):
    return noise(1.1, attack=0.15).low(vary(1300)).high(180)


@sound(loudness=-8, loops=True)
def TowerHammerThrower_hammer_flying(vary):
    return steady(lambda i: noise(0.14, attack=0.06).low(vary(700)), 12, 0.16)


@sound(variants=1, loudness=-8)
def TowerGuardian_shoot(vary):
    return strike(vary(420), 0.12, METAL) * 0.5 + noise(0.3).low(2600)


@sound(loudness=-8, loops=True)
def Pet_Medic_Healing(vary):
    """Soft bells that climb while it heals."""
    return steady(lambda i: strike((880, 1109, 1319, 1760)[i % 4], 1, BELL) * 0.5 + tone(0.6, (440, 554, 659, 880)[i % 4], attack=0.1) * 0.5, 8, 0.24)


@sound(variants=1, loudness=-8)
def SpecialWeapon_GateOpen(vary):
    return creak(vary, 0.45, 38, 1.7, (260, 620, 1150, 1900)) + noise(0.4, attack=0.1).low(600) * 0.5


@sound(variants=1, loudness=-8)
def TowerSpecialBallista_1(vary):
    """Its string is drawn, and then the bolt is off: after 0.3 to 0.5 s, as it is upgraded."""
    ratchet = rising([vary(430 + 35 * i) for i in range(6)], 0.058, lambda pitch: strike(pitch, 0.05, WOOD)) * 0.45
    return ratchet + (pluck(vary(120), 0.35) + noise(0.25, attack=0.02).closing(7000, 900).high(700)).after(0.38)


@sound(variants=1, loudness=-8)
def SpecialLaserCannon_startShooting(vary):
    return tone(0.5, 240, 1300, 0.3)


@sound(variants=1, loudness=-8)
def SpecialLaserCannon_shoot(vary):
    return tone(0.3, 1500, 180) + noise(0.1).high(1500) * 0.3


@sound(variants=1, loudness=-8)
def GreenShield_Enabling(vary):
    return tone(0.6, 140, 520, 0.1, (1, 0.5, 0.3))
