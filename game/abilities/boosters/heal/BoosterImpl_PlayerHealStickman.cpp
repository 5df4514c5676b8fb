/*
 * Gathers the characters below the player's weapon, hands them to a new healer with the current
 * settings and runs it.
 */
#include "game/abilities/boosters/heal/BoosterImpl_PlayerHealStickman.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Boosters::Implementations::Model {

void BoosterImpl_PlayerHealStickman::Ready(PlayerWeaponController& player) {
  if (!player.weapon) return;
  // The crew is read here once; whoever joins later is left out until Ready runs again.
  impl.emplace(player.weapon->GetAllBelow<Character::CharacterBase>());
  impl->UseSameScalerForAllCharacters = UseSameScalerForAllCharacters;
  impl->Effect = Effect;
  impl->HealPercentage = HealPercentage;
  impl->Activate();
}

void BoosterImpl_PlayerHealStickman::Dispose() {
  ABoosterImpl_ForPlayerWeapon::Dispose();
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations::Model
