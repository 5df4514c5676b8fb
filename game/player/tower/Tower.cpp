#include "game/player/tower/Tower.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/statistics/StatisticController.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/physics/Body.h"

namespace Logic::Towers {

void Tower::InitializeTower(PlayerWeaponController& weapon, bool /*isRespawn*/) {
  playerWeapon = weapon;
  InfoGameplayController& info = *InfoGameplayController::instance;
  info.playerTower = this;
  if (partsTower.empty()) partsTower = GetAllBelow<TowerPart>(Inactive::Include);
  for (const Ref<TowerPart>& part : partsTower) {
    part->InitializePartTower(*this);
    info.towerParts.push_back(part->object);
  }
}

void Tower::DestroyAllParts() {
  if (isDestroyed) return;
  isDestroyed = true;
  Global::StatisticController::Instance().SetLostCause(LostCause::TowerKilled);
  EventManager::towerDestroy();
  for (const Ref<TowerPart>& part : partsTower) part->HitValueCheck(10000, false);
  // What is left comes down, and the weapon with it.
  for (const Ref<Body>& body : GetAllBelow<Body>()) body->SetKind(BodyKind::Dynamic);
  playerWeapon->TowerDestroyed();
  InfoGameplayController::instance->playerCharacters.clear();
}

}  // namespace Logic::Towers
