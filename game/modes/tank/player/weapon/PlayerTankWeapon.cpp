/*
 * Reads the mass from the level's current tank and averages speed over the weapon's parts.
 */
#include "game/modes/tank/player/weapon/PlayerTankWeapon.h"

#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"

float PlayerTankWeapon::Mass() const { return TankModeLevelLogic::Instance->CurrentPlayerTank->CurrentMass(); }

float PlayerTankWeapon::GetTankAvgMagnitude() const {
  float sum = 0, count = 0;
  for (const Ref<WeaponPart>& part : parentWeapon->weaponParts) {
    // A part that is gone or has no body also stays out of the divisor: 4, 6 and a missing one
    // average 5.
    if (!part || !part->GetRigidbody()) continue;
    sum += part->GetRigidbody()->Velocity().Length();
    count++;
  }
  return count > 0 ? sum / count : 0;
}
