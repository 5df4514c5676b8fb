"""The player's tower, and the ballista on it."""
from recipe import cracks, sound
from synth import METAL, STONE, WOOD, noise, strike, tone


def ball(vary):
    """Iron that strikes."""
    return tone(0.2, vary(120), 50) * 0.8 + strike(vary(700), 0.1, METAL) * 0.25 + noise(0.05).closing(vary(7000), 500) * 1.3


@sound(variants=2, loudness=-3)
def PlayerBallista_Aiming(vary):
    return sum((strike(vary(520 + 40 * i), 0.03, METAL).after(0.05 * i) * 0.4 for i in range(1, 5)), strike(480, 0.04, WOOD) * 0.6)


@sound(variants=2, loudness=-3)
def PlayerBallista_Shoot(vary):
    return tone(0.25, vary(190), 120, partials=(1, 0.6, 0.4, 0.2)) + strike(vary(300), 0.08, WOOD) + noise(0.03).closing(8000, 700) + noise(0.3, attack=0.03).closing(9000, 900).high(700) * 2


@sound(variants=2, loudness=-3)
def Snowball_hit(vary):
    return noise(0.18, attack=0.01).low(vary(900)) + tone(0.08, vary(130), 70) * 0.4


@sound(variants=2, loudness=-3)
def IceProjectile_Hit(vary):
    return strike(vary(1900), 0.14, STONE) * 0.6 + noise(0.12).high(3000) * 0.5


@sound(variants=2, loudness=-3)
def WoodTower_HitStone(vary):
    return strike(vary(170), 0.18, WOOD) + noise(0.16).closing(vary(6000), 400) * 2


@sound(variants=2, loudness=-3)
def WoodTower_HitCannonball(vary):
    """Beams that splinter."""
    splinters = cracks(vary, 7, 700, WOOD, 0.03).after(0.02) * 0.6
    return ball(vary) * 0.7 + strike(vary(127), 0.24, WOOD) + strike(vary(285), 0.14, WOOD) * 0.6 + splinters


@sound(variants=2, loudness=-3)
def StoneTower_HitStone(vary):
    return strike(vary(380), 0.1, STONE) + noise(0.16).closing(vary(6000), 400) * 2


@sound(variants=2, loudness=-3)
def StoneTower_HitCannonball(vary):
    """A block cracks, and grit runs down."""
    grit = noise(0.35, 0.05).high(2800) * 0.35
    return ball(vary) * 0.7 + noise(0.03).high(1200) * 1.5 + strike(vary(520), 0.09, STONE) + strike(vary(1250), 0.05, STONE).after(0.035) * 0.7 + grit.after(0.05)


@sound(variants=2, loudness=-3)
def MetalTower_HitStone(vary):
    return strike(vary(300), 0.35, METAL) + noise(0.16).closing(vary(6000), 400) * 2


@sound(variants=2, loudness=-3)
def MetalTower_HitCannonball(vary):
    """A plate that rings bright."""
    return ball(vary) * 0.7 + strike(vary(330), 0.3, METAL) * 0.5 + strike(vary(1180, 0.12), 0.4, METAL) * 0.7 + noise(0.12).high(3000) * 0.4
