/*
 * Puts the player's current weapon into a new healer, copies effect and share over and runs it.
 */
#include "game/abilities/boosters/heal/BoosterImpl_PlayerHealCatapult.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Boosters::Implementations::Model {

void BoosterImpl_PlayerHealCatapult::Ready(PlayerWeaponController& player) {
  if (!player.weapon || player.weapon->IsDestroyed()) return;  // a wreck would rise and burst anew
  // An earlier healer is destroyed by emplace, so only the one for the latest weapon is held.
  impl.emplace(std::vector{player.weapon});
  impl->Effect = Effect;
  impl->HealPercentage = HealPercentage;
  impl->Activate();
}

void BoosterImpl_PlayerHealCatapult::Dispose() {
  ABoosterImpl_ForPlayerWeapon::Dispose();
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations::Model
