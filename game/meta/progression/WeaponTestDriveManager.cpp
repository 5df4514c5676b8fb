/*
 * Runs a trial level from its selection to its exit and hands out the projectiles shot in it.
 * StartTestDrive selects the level and loads its scene; OnLevelLoaded then prepares the pools and
 * runs the caller's callback, and OnSceneLoaded clears up once a different scene is active. The
 * permitted projectiles and the default are read from the current level's weapon, so whatever
 * needs them must be called during a test drive.
 */
#include "game/meta/progression/WeaponTestDriveManager.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/records/level/PlayerWeaponTestDriveSettings.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"
#include "game/monetisation/GameMessages.h"

namespace {
constexpr const char* levelSceneNeme = "LevelScene";
}

void WeaponTestDriveManager::Initialize() {
  Scenes::loaded.Add(this, &WeaponTestDriveManager::OnSceneLoaded);
  Logic::Global::LevelLogic::LevelLoaded.Add(this, &WeaponTestDriveManager::OnLevelLoaded);
}

Ref<BonusLevelData> WeaponTestDriveManager::CurrentTestDriveLevel() {
  return IsInTestDrive() ? InitController::instance->LoadBonusLevelData() : nullptr;
}

void WeaponTestDriveManager::StartTestDrive(Ref<BonusLevelData> level, std::function<void()> onTestDriveLevelLoaded) {
  // Must come first: DefaultProjectile below reads the level through CurrentTestDriveLevel, which
  // gives null while no test drive is on.
  InitController::instance->TestDriveLevelSelected(level);
  LoadingScreen::instance->LoadScene(levelSceneNeme, false);
  SetCurrentProjectile(DefaultProjectile());
  // Replaces the callback of an earlier start; the default argument, an empty function, clears it.
  Instance().levelLoaded = std::move(onTestDriveLevelLoaded);
}

void WeaponTestDriveManager::OnLevelLoaded() {
  if (!IsInTestDrive() || Scenes::Active().Name() != levelSceneNeme) return;
  // The pools are made before the callback runs, so that a first shot finds its pool ready.
  for (ProjectileType type : AvailableProjectiles()) PooledTemplate(type);
  if (levelLoaded) levelLoaded();
}

void WeaponTestDriveManager::OnSceneLoaded(const std::string&) {
  // A restart brings up the same scene, so the callback and the ids survive it; a different active
  // scene ends the test drive.
  if (!IsInTestDrive() || Scenes::Active().Name() == levelSceneNeme) return;
  InitController::instance->TestDriveLevelEnded();
  levelLoaded = nullptr;
  testDriveProjectiles.clear();
}

std::vector<ProjectileType> WeaponTestDriveManager::AvailableProjectiles() {
  return CurrentTestDriveLevel()->spawnedWeapon->availableProjectilesToShoot;
}

ProjectileType WeaponTestDriveManager::DefaultProjectile() {
  return CurrentTestDriveLevel()->spawnedWeapon->defaultProjectile;
}

void WeaponTestDriveManager::SetCurrentProjectile(ProjectileType type) {
  if (std::ranges::count(AvailableProjectiles(), type) == 0) type = DefaultProjectile();
  // The field already holds the new type when listeners are called, and they are called only on a
  // change. With types 1 and 2 available, 1 the default and 2 current, asking for 5 turns into 1
  // and raises the event; asking for 5 again finds 1 in place and raises nothing.
  if (std::exchange(Instance().currentProjectile, type) != type) CurrentProjectileChanged(type);
}

Ref<WeaponTestDriveManager::Projectile> WeaponTestDriveManager::GetOrCreateDefaultProjectile(Controller controller) {
  return GetOrCreateProjectile(DefaultProjectile(), controller);
}

Ref<WeaponTestDriveManager::Projectile> WeaponTestDriveManager::GetOrCreateCurrentProjectile(Controller controller) {
  return GetOrCreateProjectile(CurrentProjectile(), controller);
}

Ref<SceneObject> WeaponTestDriveManager::PooledTemplate(ProjectileType type) {
  Ref<SceneObject> prefab = Logic::Global::ProjectileController::instance->GetPrefabByType(type);
  if (ObjectPools::HasPoolFor(prefab)) return prefab;
  ObjectPools::InitializePool(prefab,
                              {.initialCapacity = 20, .collectionType = Pooling::ObjectPool::CollectionType::Queue});
  return prefab;
}

Ref<WeaponTestDriveManager::Projectile> WeaponTestDriveManager::GetOrCreateProjectile(ProjectileType type,
                                                                                      Controller controller) {
  Ref<SceneObject> object = ObjectPools::WithInit(PooledTemplate(type)).WithParent(nullptr).GetOrCreate();
  Ref<Projectile> projectile = object->Get<Projectile>();
  // A pooled object comes back with the same id, so the insertion succeeds only on its first use
  // since the set was last cleared. Pool initialisation is tied to that, while
  // SetAsPlayerProjectile is repeated at each use.
  bool isNew = Instance().testDriveProjectiles.insert(object.Id()).second;
  if (isNew) projectile->InitProjectileInPool(controller);
  projectile->SetAsPlayerProjectile();
  return projectile;
}

// Tests the bare instance, so the answer is false, not an error, when there is no manager yet.
bool WeaponTestDriveManager::IsFromTestDrive(Ref<Projectile> projectile) {
  return projectile && instance && instance->testDriveProjectiles.contains(projectile->object.Id());
}

void WeaponTestDriveManager::SendAnalyticEventLevelStarts() {
  std::string weapon = ToText(CurrentTestDriveLevel()->spawnedWeapon->playerWeaponType);
  GameMessages::SendAnalyticsEvent("TestDriveLevel_start", {{"Player_Weapon", weapon}});
}

void WeaponTestDriveManager::SendAnalyticEventLevelCompleted(LevelCompletionStatus status) {
  GameMessages::SendAnalyticsEvent("TestDriveLevel_completed", {{"LevelCompletionStatus", ToText(status)}});
}
