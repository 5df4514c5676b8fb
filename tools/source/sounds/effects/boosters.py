"""The boosters of the endless mode."""
from recipe import rising, sound
from synth import noise, strike, tone

BELL = ((1, 1, 1), (2, 0.4, 0.6), (3, 0.2, 0.4))


@sound(loudness=-3)
def Booster_Activate(vary):
    return tone(0.35, 300, 1100, attack=0.15) * 0.5 + strike(1320, 0.6, BELL).after(0.25) + noise(0.4, 0.2).high(3000) * 0.2


@sound(loudness=-4)
def Booster_Heal(vary):
    return rising([523, 659, 784, 1047, 1319], 0.09, lambda pitch: strike(pitch, 0.7, BELL))


@sound(loudness=-5)
def Booster_Potion(vary):
    return rising([240, 300, 270, 360, 440], 0.11, lambda low: tone(0.12, low, low * 2.2, attack=0.01))


@sound(loudness=-3)
def Booster_HealthUp(vary):
    return rising([262, 330, 392, 523], 0.1, lambda pitch: tone(0.8, pitch, attack=0.04, partials=(1, 0.6, 0.4, 0.2)))


@sound()
def Booster_Heartbeat(vary):
    beat = tone(0.18, 130, 60, partials=(1, 0.6, 0.3)) + tone(0.22, 110, 50, partials=(1, 0.6, 0.3)).after(0.2)
    return beat + beat.after(0.75)


@sound(loudness=-4)
def Booster_Curse(vary):
    return rising([415, 392, 370, 277], 0.16, lambda pitch: tone(0.5, pitch, pitch * 0.93, attack=0.04, partials=(1, 0.2, 0.5)))


@sound(loudness=-5)
def Booster_Haste(vary):
    return rising([700 + 70 * i for i in range(10)], 0.06, lambda pitch: strike(pitch, 0.08, BELL))
