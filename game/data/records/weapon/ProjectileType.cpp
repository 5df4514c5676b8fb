/*
 * Defines the name support for ProjectileType and tells which kinds are harpoons.
 */
#include "game/data/records/weapon/ProjectileType.h"

ENUM_NAMES(ProjectileType)

bool ProjectileTypeExtensions::IsHarpoon(ProjectileType type) {
  // The kinds are listed because their numbers form no single range: 10 to 17, 102 to 104, 106 and
  // 124, with TankStone at 105 in between.
  switch (type) {
    case ProjectileType::Harpoon:
    case ProjectileType::HarpoonSimple:
    case ProjectileType::HarpoonFire:
    case ProjectileType::HarpoonFrost:
    case ProjectileType::HarpoonAcid:
    case ProjectileType::HarpoonDouble:
    case ProjectileType::HarpoonExplosive:
    case ProjectileType::HarpoonPierce:
    case ProjectileType::TankHarpoonSimple:
    case ProjectileType::TankHarpoonFire:
    case ProjectileType::TankHarpoonDouble:
    case ProjectileType::TankHarpoonExplosive:
    case ProjectileType::TM_HarpoonSpear: return true;
    default: return false;
  }
}
