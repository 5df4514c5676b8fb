/*
 * Runs a new healer on the tower it is given, and disposes of it later.
 */
#include "game/abilities/boosters/heal/BoosterImpl_PlayerHealTower.h"

#include "game/player/tower/Tower.h"

namespace Logic::Boosters::Implementations::Model {

void BoosterImpl_PlayerHealTower::Ready(Towers::Tower& tower) {
  // The healer takes a list, so the one tower is wrapped in it.
  impl.emplace(std::vector{Ref(&tower)});
  impl->EffectForPart = EffectForPart;
  impl->HealPercentage = HealPercentage;
  impl->Activate();
}

void BoosterImpl_PlayerHealTower::Dispose() {
  ABoosterImpl_ForPlayerTower::Dispose();
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations::Model
