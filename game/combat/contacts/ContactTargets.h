#pragma once

// All that a contacts detector tells apart, declared for those who are handed such things.
class PetWeaponGeneric;
class TankModeObstacleDestroyedPart;
class TankModeObstaclePart;
class TankModeTrapBase;
class TankModeTrapDestroyedPart;
class WeaponDebrisParticle;
class WeaponPart;
namespace Logic::Additional {
class BaseBonus;
class Explosive;
class SantaPresent;
}  // namespace Logic::Additional
namespace Logic::Additional::Obstacle {
class ObstaclePart;
}
namespace Logic::Character {
class CharacterPart;
}
namespace Logic::Part {
class GroundDefencePart;
}
namespace Logic::Projectile {
class BaseProjectile;
class ProjectileDebrisParticle;
class SawProjectileTeeth;
}  // namespace Logic::Projectile
namespace Logic::Shield {
class ShieldBase;
}
namespace Logic::Skills {
class WaveSkill;
}
namespace Logic::Towers {
class TowerPart;
class TowerWeapon;
class TowerWeaponPart;
}  // namespace Logic::Towers
namespace Logic::Towers::Weapon {
class AllyProjectile;
}
