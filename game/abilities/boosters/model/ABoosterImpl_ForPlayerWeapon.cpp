/*
 * Offers the player's weapon once on activation and again whenever the static player event fires,
 * until it is disposed of.
 */
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerWeapon.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelLogic.h"

namespace Logic::Boosters::Implementations::Model {

void ABoosterImpl_ForPlayerWeapon::Activate() {
  // Prevents a double subscription when Activate runs twice, and leaves out the override of a
  // derived class.
  ABoosterImpl_ForPlayerWeapon::Dispose();
  Global::LevelLogic::PlayerSpawned.Add(this, &ABoosterImpl_ForPlayerWeapon::OnSpawned);
  OnSpawned();
}

void ABoosterImpl_ForPlayerWeapon::Dispose() {
  Global::LevelLogic::PlayerSpawned.Remove(this, &ABoosterImpl_ForPlayerWeapon::OnSpawned);
}

void ABoosterImpl_ForPlayerWeapon::OnSpawned() {
  if (InfoGameplayController::instance) Offer(InfoGameplayController::instance->playerWeaponController);
}

}  // namespace Logic::Boosters::Implementations::Model
