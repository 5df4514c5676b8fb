/*
 * Changes the side of a touching projectile: one of AI's becomes Player1's, and one of another
 * side becomes AI's.
 */
#include "game/enemies/modules/melee/RamContactsDetector.h"

#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Weapon::UniversalWeapon {

void RamContactsDetector::OnDetectProjectile(ContactSource, Projectile::BaseProjectile& projectile, float) {
  if (Enabled())
    projectile.ChangeLaunchedSideSafely(projectile.Side() == GameSide::AI ? GameSide::Player1 : GameSide::AI);
}

}  // namespace Logic::Weapon::UniversalWeapon
