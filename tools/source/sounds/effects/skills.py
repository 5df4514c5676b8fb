"""The player's skills."""
from recipe import cracks, rising, sound, steady
from synth import noise, strike, thump, tone

ANVIL = ((1, 1, 1), (2.4, 0.6, 0.7), (4.1, 0.4, 0.4))
GLASS = ((1, 1, 1), (2.76, 0.5, 0.6), (5.4, 0.3, 0.3))
ENGINE = (1, 0.8, 0.7, 0.5, 0.4, 0.3)


def blubs(vary, count, pitch, gap):
    return rising([vary(pitch * (1 + i / count), 0.25) for i in range(count)], gap, lambda low: tone(0.12, low, low * 2.4, attack=0.01))


@sound()
def Skills_Repair(vary):
    knocks = rising([820, 900, 860], 0.3, lambda pitch: strike(pitch, 0.25, ANVIL) + noise(0.04).low(2500))
    return knocks + rising([523, 659, 784, 1047], 0.08, lambda pitch: tone(0.6, pitch)).after(0.5) * 0.5


@sound(dry=True)
def SlowmotionStart(vary):
    return tone(1.2, 620, 60, attack=0.03, partials=(1, 0.5, 0.25)) + noise(1.2, 0.1).low(700) * 0.5


@sound(loudness=-9, loops=True)
def SlowmotionLoop(vary):
    return steady(lambda i: strike(900 if i % 2 else 700, 0.09, ANVIL) * 0.6 + tone(0.5, 62), 12, 0.5)


@sound()
def SlowmotionStop(vary):
    return tone(0.6, 70, 900, attack=0.3, partials=(1, 0.5, 0.25)) + noise(0.5, 0.3).high(1500) * 0.3


@sound()
def Skills_FreezingWave(vary):
    return noise(2.2, 0.3).high(2200) * 0.7 + noise(2, 0.25).low(600) + cracks(vary, 12, 2600, GLASS, 0.11) * 0.6


@sound()
def Skills_FireWave(vary):
    return noise(2.4, 0.2).low(1100) * 2 + thump(0.7, 55) * 0.4 + cracks(vary, 10, 1500, ANVIL, 0.14) * 0.2


@sound()
def EnemyWizard_VortexAttack(vary):
    return noise(1.6, 0.25).low(1100) + tone(1.3, 90, 380, attack=0.2, partials=(1, 0.4, 0.3)) * 0.5


@sound()
def SkillBubbles_activate(vary):
    return blubs(vary, 12, 260, 0.07)


@sound(variants=3)
def BubbleSkill_Explode(vary):
    return tone(0.09, vary(420), 1500) + noise(0.05).high(2500) * 0.6


@sound(loudness=-8, loops=True)
def Skills_AcidPool(vary):
    return steady(lambda i: blubs(vary, 2, 170, 0.09) + noise(0.7, 0.2).high(4500) * 0.12, 16, 0.24)


@sound(loudness=-5, loops=True)
def Skills_FireWall(vary):
    return steady(lambda i: noise(vary(1.2), 0.2).low(520) + noise(0.02).high(2800).after(vary(0.1, 0.9)) * 0.2, 18, 0.2)


@sound(loudness=-4)
def Skills_BarrierAppears(vary):
    return tone(0.25, 330, 990, attack=0.03) * 0.6 + strike(1320, 0.5, GLASS).after(0.1)


@sound(loudness=-8, loops=True)
def Skills_BarrierHums(vary):
    return steady(lambda i: tone(1, 200, attack=0.2, partials=(1, 0.3, 0.2)), 16, 0.25)


@sound()
def Skills_StoneRain(vary):
    return noise(2.6, 0.3).low(240) * 2 + rising([1500, 1250, 1400], 0.3, lambda pitch: tone(0.9, pitch, 450, attack=0.2)) * 0.15


@sound(loudness=-3)
def Skills_PlanePasses(vary):
    return rising([118 - i * 0.7 for i in range(56)], 0.06, lambda pitch: tone(0.14, pitch, partials=ENGINE) * (1 - abs(pitch - 99) / 21))


@sound()
def Skills_AirPulse(vary):
    return noise(1, 0.2).low(1400) * 0.6 + rising([1, 1, 1, 1], 0.95, lambda _: thump(0.35, 65) + noise(0.5, 0.03).low(900)).after(0.7)


@sound()
def Skills_SteelTrack(vary):
    return rising([500 + 45 * i for i in range(8)], 0.05, lambda pitch: strike(pitch, 0.14, ANVIL)) + strike(1250, 0.9, ANVIL).after(0.45)


@sound()
def Skills_Acid(vary):
    return noise(3, 0.5).high(3800) * 0.35 + noise(2.4, 0.4).low(400) * 0.8 + blubs(vary, 18, 150, 0.13) * 0.7


@sound()
def Skills_Lightning(vary):
    rolls = rising([260, 190, 150], 0.45, lambda cutoff: noise(1.8, 0.08).low(cutoff) * 3)
    return noise(0.25).high(1200) * 0.4 + rolls + tone(2, 55, 34, attack=0.1) * 0.5


@sound()
def SkillBombardment_activate(vary):
    return tone(3, 132, 84, attack=1.2, partials=ENGINE) + tone(3, 137, 88, attack=1.2, partials=ENGINE) * 0.7 + noise(3, 1.2).low(700) * 0.6


@sound()
def SkillTornado_activate(vary):
    gusts = rising([500, 900, 650, 1100, 600], 0.6, lambda cutoff: noise(2, 0.6).low(cutoff))
    return gusts + tone(2.4, 240, 520, attack=1) * 0.08 + tone(2.4, 540, 260, attack=0.8).after(1.6) * 0.08


@sound()
def Skills_FireRain(vary):
    return rising([700, 600, 800, 550], 0.5, lambda cutoff: noise(1.3, 0.25).low(cutoff)) + cracks(vary, 14, 1700, ANVIL, 0.18) * 0.1


@sound()
def Skills_SunRay(vary):
    chord = rising([392, 494, 587, 784, 988], 0.15, lambda pitch: tone(2, pitch, attack=0.3, partials=(1, 0.3, 0.15)))
    return chord + strike(2350, 1.4, GLASS).after(0.85)


@sound()
def Skill_Fury_Healing(vary):
    horn = rising([196, 262, 392], 0.2, lambda pitch: tone(0.9, pitch, attack=0.04, partials=ENGINE))
    return horn * 0.6 + rising([820, 900], 0.2, lambda pitch: strike(pitch, 0.25, ANVIL))


@sound(loudness=-8, loops=True)
def Skill_Fury_Buff(vary):
    return steady(lambda i: (tone(0.3, 120 if i % 4 else 90, 55) + noise(0.05).low(900) * 0.5) * (0.6 if i % 4 else 1), 16, 0.22)
