/*
 * Lets a shot with penetrating damage through shields and charges it once per flight. A flight is
 * the projectile together with its use id, so the same object launched anew has to pay again.
 */
#include "game/abilities/shields/ShieldPasses.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Shield {

bool ShieldPasses::Admit(Projectile::BaseProjectile& projectile, int chargeCount) {
  auto detector = projectile.ContactsDetector;
  if (!detector || !detector->damagesData->HasShieldPenetratingDamageRuntime) return false;
  // Asked before IgnoreShieldsUsed, or a second touch in the same flight would cost another
  // charge.
  if (HasPaid(projectile)) return true;
  if (!projectile.IgnoreShieldsUsed(chargeCount)) return false;
  // Ended flights are dropped whenever one is added, which keeps the list short.
  std::erase_if(paid, [](const Flight& old) { return !old.projectile || old.projectile->UseId() != old.useId; });
  paid.push_back({projectile, projectile.UseId()});
  return true;
}

bool ShieldPasses::HasPaid(const Projectile::BaseProjectile& projectile) const {
  return std::ranges::any_of(paid, [&](const Flight& flight) {
    return flight.projectile.Get() == &projectile && flight.useId == projectile.UseId();
  });
}

}  // namespace Logic::Shield
