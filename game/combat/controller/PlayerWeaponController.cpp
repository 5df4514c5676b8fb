#include "game/combat/controller/PlayerWeaponController.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/level/LevelLogic.h"
#include "game/player/tower/Tower.h"
#include "runtime/content/Content.h"

void PlayerWeaponController::InitializeWeapon(Ref<Logic::Global::LevelLogic> levelLogic,
                                              Ref<Logic::Global::LevelProjectileControll> projectileControl) {
  SpawnTower();
  WeaponController::InitializeWeapon(levelLogic, projectileControl);
  InfoGameplayController::instance->towerPosition = towerSpawnPoint;
  if (auto* crew = dynamic_cast<ICharacterInWeapon*>(weapon.Get()))
    InfoGameplayController::instance->playerCharacters = crew->GetAllCharacters();
}

void PlayerWeaponController::SpawnTower() {
  std::string path = Logic::Global::PlayerTowerManager::instance->GetCurrentPlayerTower();
  Ref<SceneObject> tower = Copy(Content::LoadTemplate(path), towerSpawnPoint->Position(), {}, towerSpawnPoint);
  weaponTower = tower->Get<Logic::Towers::Tower>();
  weaponTower->InitializeTower(*this, isRespawned);
}

void PlayerWeaponController::SpawnWeapon(Vector2 spawnPoint) {
  DisableWeapon();
  weapon->SpawnWeapon();
  WeaponController::SpawnWeapon(spawnPoint);
}

void PlayerWeaponController::WeaponDestroyed() {
  EventManager::PlayerWeaponDestroyed(this);
  WeaponController::WeaponDestroyed();
  CurrentLevelLogic->PlayerKilled();
}
