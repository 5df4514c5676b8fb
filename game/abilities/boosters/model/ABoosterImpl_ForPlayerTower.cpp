/*
 * Offers the player's tower once on activation and again whenever the static spawn event fires,
 * until it is disposed of.
 */
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerTower.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/player/tower/Tower.h"

namespace Logic::Boosters::Implementations::Model {

void ABoosterImpl_ForPlayerTower::Activate() {
  ABoosterImpl_ForPlayerTower::Dispose();
  Towers::Tower::PlayerTowerSpawned.Add(this, &ABoosterImpl_ForPlayerTower::OnSpawned);
  OnSpawned();
}

void ABoosterImpl_ForPlayerTower::Dispose() {
  Towers::Tower::PlayerTowerSpawned.Remove(this, &ABoosterImpl_ForPlayerTower::OnSpawned);
}

void ABoosterImpl_ForPlayerTower::OnSpawned() {
  // The event brings no tower with it, so the current one is read here; Offer ignores null.
  if (InfoGameplayController::instance) Offer(InfoGameplayController::instance->playerTower);
}

}  // namespace Logic::Boosters::Implementations::Model
