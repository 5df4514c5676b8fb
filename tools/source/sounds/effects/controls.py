"""The buttons under the player's thumbs in a level."""
from recipe import rising, sound
from synth import BELL, WOOD, noise, strike, tone


@sound(loudness=-6, dry=True)
def SlotClear(vary):
    """A stone rolls back into its crate."""
    return rising([520, 390, 290], 0.05, lambda pitch: strike(pitch, 0.09, WOOD))


@sound(variants=3, loudness=-6, dry=True)
def SlotProjectile_Buy(vary):
    return strike(vary(1760, 0.04), 0.2, BELL) + strike(vary(300, 0.05), 0.08, WOOD).after(0.04)


@sound(loudness=-4, dry=True)
def Button_ActiveShield(vary):
    return rising([330, 494, 659], 0.05, lambda pitch: tone(0.35, pitch, partials=(1, 0.3, 0.1))) + noise(0.3, attack=0.1).high(3000) * 0.15


@sound(loudness=-4, dry=True)
def TM_Button_ActiveShield(vary):
    """A lever is thrown, and the field hums up."""
    return strike(190, 0.1, WOOD) + rising([247, 370, 494], 0.06, lambda pitch: tone(0.4, pitch, partials=(1, 0.4, 0.2))).after(0.05)


@sound(loudness=-6, dry=True)
def Button_OpenProjectilesBuyPanel(vary):
    """A drawer is pulled, and meets its stop."""
    return noise(0.24, attack=0.05).low(1800).high(350) * 2.5 + strike(240, 0.1, WOOD).after(0.14)
