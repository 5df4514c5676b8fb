/*
 * Brings the player's weapon and its tower into a level and passes its end on to that level.
 * Building the tower, appearing and ending each run through a callback that OnCreated fills with
 * the default step. InitializeWeapon has to come before the first spawn, since it builds the
 * tower, sets up the weapon and stores the level that the end reports to. The tower getters and
 * previews work on the tower that SpawnTower stored.
 */
#include "game/combat/controller/PlayerWeaponController.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/data/records/weapon/TowerData.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/level/LevelLogic.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/player/launchers/IPlayerWeapon.h"
#include "game/player/tower/Tower.h"
#include "runtime/content/Content.h"
#include "runtime/physics/colliders/BoxCollider.h"

// The callbacks are overwritten here, so a mode must assign its own after creation. Each default
// holds a plain pointer to this controller and must not outlive it.
void PlayerWeaponController::OnCreated() {
  WeaponController::OnCreated();
  DelegatedSpawnTower = std::bind_front(&PlayerWeaponController::SpawnTower, this);
  DelegatedSpawnWeapon = std::bind_front(&PlayerWeaponController::InternalSpawnWeapon, this);
  DelegatedWeaponDestroyed = std::bind_front(&PlayerWeaponController::InternalWeaponDestroyed, this);
}

void PlayerWeaponController::InitializeWeapon(Ref<Logic::Global::LevelLogic> levelLogic,
                                              Ref<Logic::Global::LevelProjectileControll> projectileControl) {
  // The tower comes first, so the weapon can already ask this controller for it while it sets
  // itself up. CurrentLevelLogic is stored only by the base step further down, so the tower gets
  // the level as an argument.
  if (DelegatedSpawnTower) DelegatedSpawnTower(levelLogic);
  weapon->InitializeWeapon(projectileControl, *this);
  BaseInitializeWeapon(levelLogic, projectileControl);
  InfoGameplayController::instance->towerPosition = towerSpawnPoint;
  if (auto* crew = dynamic_cast<ICharacterInWeapon*>(weapon.Get()))
    InfoGameplayController::instance->playerCharacters = crew->GetAllCharacters();
}

void PlayerWeaponController::BaseInitializeWeapon(Ref<Logic::Global::LevelLogic> levelLogic,
                                                  Ref<Logic::Global::LevelProjectileControll> projectileControl) {
  WeaponController::InitializeWeapon(levelLogic, projectileControl);
}

void PlayerWeaponController::SpawnTower(Ref<Logic::Global::LevelLogic> levelLogic) {
  weaponTower = nullptr;
  std::string path = InitController::UseBonusLevelOverridedSettings()
                         ? InitController::instance->LoadBonusLevelData()->spawnedTower->GetFullPrefabPath()
                         : Logic::Global::PlayerTowerManager::instance->GetCurrentPlayerTower();
  Ref<SceneObject> tower = Copy(Content::LoadTemplate(path), towerSpawnPoint->Position(), {}, towerSpawnPoint);
  weaponTower = tower->Get<Logic::Towers::Tower>();
  // SetAsRespawned has an effect only if it was called before this.
  weaponTower->InitializeTower(*this, isRespawned);
  if (levelLogic) weaponTower->SetParapetBySeason(levelLogic->GetLevelSeason());
}

void PlayerWeaponController::SpawnWeapon(Vector2 spawnPoint) {
  if (DelegatedSpawnWeapon) DelegatedSpawnWeapon(spawnPoint);
}

void PlayerWeaponController::InternalSpawnWeapon(Vector2 spawnPoint) {
  // Off while the weapon prepares itself; the base switches it on again as its last step, once the
  // unit is placed and active.
  DisableWeapon();
  weapon->SpawnWeapon();
  WeaponController::SpawnWeapon(spawnPoint);
}

void PlayerWeaponController::WeaponDestroyed() {
  if (DelegatedWeaponDestroyed) DelegatedWeaponDestroyed();
}

void PlayerWeaponController::InternalWeaponDestroyed() {
  // Sent before the base switches off the weapon and its clear zones.
  EventManager::PlayerWeaponDestroyed(this);
  WeaponController::WeaponDestroyed();
  Logic::Global::AchievementManager::Instance().AchievementProgress(AchievementType::PlayerKilled,
                                                                    AchievementRegion::OneRound, 1);
  // Needs the level from InitializeWeapon; a mode without one has to bring its own callback.
  CurrentLevelLogic->PlayerKilled();
  if (detentCollider) detentCollider->SetEnabled(false);
}

bool PlayerWeaponController::GetGameEndedStatus() const { return CurrentLevelLogic->IsGameEnded; }

std::vector<Ref<Logic::Towers::TowerPart>> PlayerWeaponController::GetTowerParts() const {
  if (!weaponTower) return {};
  return weaponTower->partsTower;
}

// Needs a tower, unlike GetTowerParts and CheckTowerShieldActive, which also answer without one.
Ref<Transform> PlayerWeaponController::GetPlayerTowerShieldPosition() const { return weaponTower->shieldPosition; }

Ref<Transform> PlayerWeaponController::GetPlayerTowerShieldGeneratorPosition() const {
  return weaponTower->shieldGeneratorPosition;
}

// The cast throws std::bad_cast when the weapon is no IPlayerWeapon.
Ref<Transform> PlayerWeaponController::GetShieldSpawnPosition(ShieldType type) const {
  return dynamic_cast<IPlayerWeapon&>(*weapon).GetShieldSpawnPosition(type);
}

bool PlayerWeaponController::CheckTowerShieldActive() const { return weaponTower && weaponTower->CheckShieldActive(); }

void PlayerWeaponController::PreviewTowerUpgrade(int upgrade) { weaponTower->PreviewTowerUpgrade(upgrade); }

void PlayerWeaponController::RevertPreviewMode() {
  weaponTower->RevertTowerPreview();
  weapon->RevertPreviewWeaponUpgrade();
}
