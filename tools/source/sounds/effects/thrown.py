"""What whirls through the air."""
from recipe import sound
from synth import noise, tone


@sound(variants=2, loudness=-5)
def TowerAxeThrower_axe_flying(vary):
    """One whoosh for each turn, ever farther away."""
    turns = [(noise(0.16, 0.04).low(vary(1300 - 90 * i)) + tone(0.11, vary(210), 140) * 0.25).after(0.15 * i) * 0.84**i for i in range(8)]
    return sum(turns[1:], turns[0])
