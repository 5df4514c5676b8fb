/*
 * Decides which weapon parts stop a piercing bolt: an ordinary one from upgrade 3 upwards, a
 * boss's only if it is wooden and has no RotorRepel.
 */
#include "game/projectiles/harpoons/BallistaHarpoonPierce.h"

#include "game/combat/part/WeaponPart.h"

namespace Logic::Projectile {

bool BallistaHarpoonPierce::IsHeldBy(const WeaponPart& part) const {
  if (!part.CheckIsBoss()) return part.GetWeaponUpgrade() >= 3;
  return PassingHarpoon::IsHeldBy(part) && part.partMaterial == WeaponPartMaterial::Wood;
}

}  // namespace Logic::Projectile
