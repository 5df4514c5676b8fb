/*
 * Ties a dome to the blades of spinShield: setting up and switching on reach both, while
 * DeactivateShield stays the dome's own.
 */
#include "game/abilities/shields/rechargeable/ForceHybridShield.h"

#include "game/abilities/shields/spinning/SpinningShield.h"

namespace Logic::Shield {

void ForceHybridShield::InitShield(WeaponController& weapon) {
  // This calls the ActivateShield overridden here, so the blades get ShowShield before their own
  // InitShield.
  CircleRechargable::InitShield(weapon);
  spinShield->InitShield(weapon);
}

void ForceHybridShield::ActivateShield() {
  spinShield->ShowShield();
  CircleRechargable::ActivateShield();
}

void ForceHybridShield::ActivateForShop() {
  CircleRechargable::ActivateForShop();
  spinShield->ActivateForShop();
}

void ForceHybridShield::ForceDeactivateShield() {
  if (spinShield->IsShieldEnable()) ExtraForceDeactivateShield();
}

void ForceHybridShield::ExtraForceDeactivateShield() {
  currentHitCount = maxHitCount;
  rechargeTimer = 0;
  DeactivateShield();
  ShieldHit(0);
}

}  // namespace Logic::Shield
