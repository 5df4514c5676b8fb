"""The player's tower, and the ballista on it."""
from recipe import blow, cracks, creak, sound, string
from synth import METAL, STONE, WOOD, noise, strike, thump


def ball(vary):
    """Iron that strikes."""
    return thump(0.2, vary(65)) * 0.8 + strike(vary(700), 0.1, METAL) * 0.25 + noise(0.05).closing(vary(7000), 500) * 1.3


@sound(variants=4, loudness=-5)
def PlayerBallista_Aiming(vary):
    """The bow bends, and the pawl falls in."""
    pawl = strike(vary(820, 0.15), 0.05, METAL) * 0.5 + strike(vary(300, 0.1), 0.06, WOOD) * 0.6
    return creak(vary, vary(0.2, 0.2), 60, 1.8, (540, 1120, 1800, 2600), (640, 1300, 2000, 2800)) + pawl.after(vary(0.2, 0.1))


@sound(variants=4, loudness=-3)
def PlayerBallista_Shoot(vary):
    """Two arms clap against the frame, and the bolt hisses off."""
    return string(vary, 165) + blow(vary, 210, 0.14, WOOD, 0.7) + noise(0.3, attack=0.03).closing(9000, 900).high(700) * 2.5


@sound(variants=2, loudness=-3)
def Snowball_hit(vary):
    return noise(0.18, attack=0.01).low(vary(900)) + thump(0.08, vary(85)) * 0.4


@sound(variants=2, loudness=-3)
def IceProjectile_Hit(vary):
    return strike(vary(1900), 0.14, STONE) * 0.6 + noise(0.12).high(3000) * 0.5


@sound(variants=2, loudness=-3)
def WoodTower_HitStone(vary):
    return blow(vary, 190, 0.22, WOOD) + noise(0.16).closing(vary(6000), 400)


@sound(variants=2, loudness=-3)
def WoodTower_HitCannonball(vary):
    """Beams that splinter."""
    return ball(vary) * 0.7 + blow(vary, 130, 0.26, WOOD) + cracks(vary, 7, 700, WOOD, 0.03).after(0.02) * 0.5


@sound(variants=2, loudness=-3)
def StoneTower_HitStone(vary):
    return blow(vary, 380, 0.13, STONE) + noise(0.16).closing(vary(6000), 400)


@sound(variants=2, loudness=-3)
def StoneTower_HitCannonball(vary):
    """A block cracks, and grit runs down."""
    grit = noise(0.35, 0.05).high(2800) * 0.35
    return ball(vary) * 0.7 + noise(0.03).high(1200) * 1.5 + strike(vary(520), 0.09, STONE) + strike(vary(1250), 0.05, STONE).after(0.035) * 0.7 + grit.after(0.05)


@sound(variants=2, loudness=-3)
def MetalTower_HitStone(vary):
    return blow(vary, 300, 0.4, METAL) + noise(0.16).closing(vary(6000), 400)


@sound(variants=2, loudness=-3)
def MetalTower_HitCannonball(vary):
    """A plate that rings bright."""
    return ball(vary) * 0.7 + strike(vary(330), 0.35, METAL) * 0.4 + strike(vary(1080, 0.12), 0.4, METAL) * 0.5 + noise(0.12).high(3000) * 0.3
