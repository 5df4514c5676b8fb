/*
 * Counts the parts of the player's tank inside a trigger, and reports when the first comes in and
 * the last goes out.
 */
#include "game/modes/tank/level/TankModePlayerObserver.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/GameSide.h"
#include "runtime/object/Search.h"
#include "runtime/physics/colliders/Collider.h"

void TankModePlayerObserver::OnTriggerEnter(Collider& other) {
  if (!IsPlayersPart(other)) return;
  // Checked before the count rises, so three parts entering one after another report once.
  if (!IsPlayerInObservingZone() && PlayerDetected) PlayerDetected();
  amountPartsInZone++;
}

void TankModePlayerObserver::OnTriggerExit(Collider& other) {
  if (!IsPlayersPart(other)) return;
  // The floor of 0 keeps an unmatched exit from hiding the next entry.
  amountPartsInZone = std::max(amountPartsInZone - 1, 0);
  if (!IsPlayerInObservingZone() && PlayerLost) PlayerLost();
}

bool TankModePlayerObserver::IsPlayersPart(const Collider& collider) const {
  Ref<WeaponPart> part = collider.object.HasTag(c_playerPartsTag) ? collider.Get<WeaponPart>() : nullptr;
  return part && part->GetWeaponSide() == GameSide::Player1;
}
