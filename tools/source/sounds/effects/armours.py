"""The powers of whole suits."""
from recipe import sound
from synth import METAL, noise, strike, tone


@sound(loudness=-5)
def PlayerNinjaSet_attack(vary):
    return noise(0.4, attack=0.25).high(900) * 0.5 + (strike(vary(1900), 0.25, METAL) * 0.6 + noise(0.12).high(3000)).after(0.5)


def paladin_rises(vary):
    return tone(2, 262, 262, 0.6) * 0.4 + tone(1.7, 392, 392, 0.5).after(0.3) * 0.4 + tone(1.4, 523, 659, 0.4).after(0.6) * 0.4


paladin_rises.__name__ = "booster-fx-revive"
sound(loudness=-4)(paladin_rises)
