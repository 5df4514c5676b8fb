#include "game/abilities/boosters/campaign/CatapultHealthBooster.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/LevelLogic.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"

namespace Logic::Boosters::Implementations {

void CatapultHealthBooster::Activate() {
  PlayActivationSound();
  if (InfoGameplayController::instance->playerWeaponController)
    UpdateWeapon();
  else
    Global::LevelLogic::PlayerSpawned.Add(this, &CatapultHealthBooster::UpdateWeapon);
  if (InfoGameplayController::instance->playerTower)
    UpdateTower();
  else
    Towers::Tower::PlayerTowerSpawned.Add(this, &CatapultHealthBooster::UpdateTower);
}

void CatapultHealthBooster::UpdateWeapon() {
  Global::LevelLogic::PlayerSpawned.Remove(this, &CatapultHealthBooster::UpdateWeapon);
  Ref<PlayerWeaponController> player = InfoGameplayController::instance->playerWeaponController;
  if (!player || !player->weapon) return;
  for (const Ref<WeaponPart>& part : player->weapon->weaponParts) {
    part->componentHealth *= catapultHealthScaler;
    part->SetHealth(part->GetMaxHealthWithMultiplier());
  }
}

void CatapultHealthBooster::UpdateTower() {
  Towers::Tower::PlayerTowerSpawned.Remove(this, &CatapultHealthBooster::UpdateTower);
  Ref<Towers::Tower> tower = InfoGameplayController::instance->playerTower;
  if (!tower) return;
  for (const Ref<Towers::TowerPart>& part : tower->partsTower) {
    part->maxHealth *= towerHealthScaler;
    part->RepairBySkill(100);
  }
}

void CatapultHealthBooster::Teardown() {
  Global::LevelLogic::PlayerSpawned.Remove(this, &CatapultHealthBooster::UpdateWeapon);
  Towers::Tower::PlayerTowerSpawned.Remove(this, &CatapultHealthBooster::UpdateTower);
}

}  // namespace Logic::Boosters::Implementations
