#pragma once
#include "game/core/scenes/InitController.h"
#include "game/core/util/Singleton.h"
#include "game/data/records/level/BonusLevelData.h"

enum class ProjectileType : int;
class PlayerWeaponTestDriveSettingsContainer;
namespace Logic::Global {
class LevelProjectileControll;
}
namespace Logic::Projectile {
class BaseProjectile;
}

// Lets the player try a weapon of the shop in a level of its own, with all its projectiles for nothing. Nothing that
// happens there counts.
class WeaponTestDriveManager : public Singleton<WeaponTestDriveManager> {
 public:
  INNER_ENUM(LevelCompletionStatus, Won = 0, Lost = 1, Interrupted = 2)
  using Projectile = Logic::Projectile::BaseProjectile;
  using Controller = Ref<Logic::Global::LevelProjectileControll>;

  static inline Event<ProjectileType> CurrentProjectileChanged;

  Ref<PlayerWeaponTestDriveSettingsContainer> settings;
  FIELDS(WeaponTestDriveManager, Singleton, settings)

  static bool IsInTestDrive() {
    return InitController::instance && InitController::instance->levelType == LevelType::WeaponTestDrive;
  }
  static Ref<PlayerWeaponTestDriveSettingsContainer> Settings() { return Instance().settings; }
  static Ref<BonusLevelData> CurrentTestDriveLevel();
  // The call comes whenever its level has been loaded, restarts too.
  static void StartTestDrive(Ref<BonusLevelData> level, std::function<void()> onTestDriveLevelLoaded = {});

  static std::vector<ProjectileType> AvailableProjectiles();
  static ProjectileType DefaultProjectile();
  static ProjectileType CurrentProjectile() { return Instance().currentProjectile; }
  // One that the weapon can't shoot chooses its default.
  static void SetCurrentProjectile(ProjectileType type);
  static Ref<Projectile> GetOrCreateDefaultProjectile(Controller controller);
  static Ref<Projectile> GetOrCreateCurrentProjectile(Controller controller);
  static bool IsFromTestDrive(Ref<Projectile> projectile);

  static void SendAnalyticEventLevelStarts();
  static void SendAnalyticEventLevelCompleted(LevelCompletionStatus status);

 protected:
  void Initialize() override;

 private:
  void OnLevelLoaded();
  void OnSceneLoaded(const std::string& name);
  static Ref<SceneObject> PooledTemplate(ProjectileType type);
  static Ref<Projectile> GetOrCreateProjectile(ProjectileType type, Controller controller);

  ProjectileType currentProjectile{};  // a stone
  std::set<int> testDriveProjectiles;  // their objects' ids
  std::function<void()> levelLoaded;
};
