/*
 * Numbers every kind of projectile from 0 to 127 without a gap, so the next new kind takes 128.
 * The order follows no family: harpoons stand at 10 to 17 and again past 100, so a family has to
 * be tested kind by kind and not by a range. None is 78, in the middle of the list, and not 0. A
 * value-initialized ProjectileType is therefore Stone, and a field left unset looks like a real
 * projectile. Code that walks all the numbers also has to step over None.
 */
#pragma once
#include "runtime/object/Enum.h"

// The player's stock is saved under these numbers, so they stay; new kinds take the last ones.
SHARED_ENUM(ProjectileType, Stone = 0, Double = 1, Bomb = 2, Steel = 3, FireStone = 4, Chain = 5, Buckshot = 6,
            BombForPlane = 7, Grid = 8, Bullet = 9, Harpoon = 10, HarpoonSimple = 11, HarpoonFire = 12,
            HarpoonFrost = 13, HarpoonAcid = 14, HarpoonDouble = 15, HarpoonExplosive = 16, HarpoonPierce = 17,
            SteelExplode = 18, AcidBarrel = 19, ExplosionBarrel = 20, BlackHole = 21, Dynamite = 22, Tesla = 23,
            Frozen = 24, Balk = 25, ExplosiveArrow = 26, ArrowFire = 27, ArrowFrost = 28, ArrowPierce = 29, Saw = 30,
            SawFire = 31, SawExplosive = 32, SawMobile = 33, Arrow = 34, Spike = 35, SawEnemy = 36, Rocket = 37,
            RocketCircling = 38, SelfDirectedRocket = 39, HomingMissile = 40, NuclearRocket = 41, MortarRocket = 42,
            DeerRocket = 43, SmallSelfDirectedRocket = 44, PlayerRocket = 45, PlayerRocketCluster = 46,
            PlayerRocketDetonating = 47, BertaHardened = 48, Berta = 49, BertaDouble = 50, BertaCluster = 51,
            FrozenVortex = 52, Snowball = 53, Iceball = 54, Ice = 55, Gauss = 56, RailShell = 57, MegaRocket = 58,
            RailShellExplosive = 59, RoboBomb = 60, BombDelayed = 61, BulletPierce = 62, BombMine = 63,
            ArrowStickman = 64, SpearStickman = 65, FireStream = 66, BigFireball = 67, BigSteel = 68, MagicBall = 69,
            Pellet = 70, PelletFire = 71, Dart = 72, Molotov = 73, AcidBomb = 74, LaserBomb = 75, RollingStone = 76,
            Dirt = 77, None = 78, ClusterBuckshot = 79, StoneSelfDirected = 80, StoneRain = 81, Magnetic = 82,
            ScarabBomb = 83, MagneticSun = 84, EnergeticBall = 85, EnergeticBallFire = 86, EnergeticBallFrost = 87,
            BundleOfEnergy = 88, Rotor = 89, RotorFire = 90, ExtraSnowball = 91, Hammer = 92, Axe = 93, Grenade = 94,
            TowerSteel = 95, TowerDart = 96, TowerRocket = 97, PetStone = 98, PetRocket = 99, TankSteel = 100,
            TankBomb = 101, TankHarpoonSimple = 102, TankHarpoonFire = 103, TankHarpoonDouble = 104, TankStone = 105,
            TankHarpoonExplosive = 106, TankBuckshot = 107, TankChain = 108, TankFrozen = 109, TankAcidBarrel = 110,
            TankRocket = 111, TankRocketCluster = 112, TankSaw = 113, TankSawFire = 114, TankBerta = 115,
            TankBertaHardened = 116, TankEnergeticBall = 117, TankTesla = 118, TankLaserBomb = 119, TankMine = 120,
            TankMolotov = 121, TankBullet = 122, TankSpike = 123, TM_HarpoonSpear = 124, TM_Arrow = 125, TM_Bomb = 126,
            MortarClusterBuckshot = 127)

namespace ProjectileTypeExtensions {
// Goes by a written list, so a harpoon added to the enum counts as one only after it is named in
// the switch as well.
bool IsHarpoon(ProjectileType type);
}
