#pragma once
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "runtime/graphics/SortingLayers.h"

class EnemyWeaponController;
class ParticleSystem;
class WeaponData;

namespace Logic::Weapon::UniversalWeapon {

// A module whose shot is a whole enemy. All spawners share one pool of units for each kind.
class UniversalWeaponSpawnUnit : public UniversalWeaponBase {
 public:
  // A unit of the pool. It is idle while it is neither active nor about to be spawned.
  struct AdditionalUnit {
    AdditionalUnit(Ref<WeaponGeneric> weapon, Ref<WeaponGeneric> parentWeapon)
        : weapon(weapon), parentWeapon(parentWeapon) {}
    bool IsDestroyed() const { return !weapon; }

    Ref<WeaponGeneric> weapon, parentWeapon;
    Ref<UniversalWeaponSpawnUnit> spawnUnitWeapon;  // that has chosen it last
    float defaultScale = 1;
    bool prepareToSpawn = false;
  };
  using PooledUnit = std::shared_ptr<AdditionalUnit>;

  std::vector<Ref<WeaponData>> enemyName;  // the kinds
  std::vector<int> spawnProbWeights;       // one a kind
  std::vector<Ref<WeaponPart>> Launchers;  // it needs all of them
  Ref<Transform> spawnPoint;               // without one they come from beyond the view
  Ref<ParticleSystem> spawnParticle;
  int maxCountOnScreen = 3;
  int maxPoolCount = -1;  // made ahead, of each kind; below 1: two more than may live
  bool isAutoSpawn = true;
  float delayBeforeSpawnUnit = 0.1f;
  float startFlyingOffsetX = 0;
  bool isSpawnAsChild = false;
  bool isNeedSetAdditionalForOtherWeapon = false;
  bool isNeedScaleUnit = false;  // they grow as they come out
  float startScaleUnit = 0.5f, durationScaleUnit = 0.5f;
  bool isNeedChangeSortingName = false;  // they begin behind their parent
  SortingLayerName sortingLayerName = "Default";
  float delaySortingLayerBack = 1;
  FIELDS(UniversalWeaponSpawnUnit, UniversalWeaponBase, enemyName, spawnProbWeights, Launchers, spawnPoint,
         spawnParticle, maxCountOnScreen, maxPoolCount, isAutoSpawn, delayBeforeSpawnUnit, startFlyingOffsetX,
         isSpawnAsChild, isNeedSetAdditionalForOtherWeapon, isNeedScaleUnit, startScaleUnit, durationScaleUnit,
         isNeedChangeSortingName, sortingLayerName, delaySortingLayerBack)

  Event<UniversalWeaponSpawnUnit&, WeaponGeneric&> UnitSpawned;
  Ref<WeaponGeneric> lastSpawnedUnit;
  void ResetLastSpawnedUnit() { lastSpawnedUnit = nullptr; }

  virtual bool CanSpawn() { return CountActiveUnits() < maxCountOnScreen; }
  virtual void Shoot();  // orders one
  virtual void Spawn(AdditionalUnit& unit);

  // The pool
  int CountActiveUnits() const;
  std::vector<Ref<WeaponGeneric>> GetUnitsPool(const std::string& unitName) const;  // those that it has spawned
  static bool IsUnitsPoolExists(const std::string& unitName);
  PooledUnit CreateAdditionalUnit(Ref<SceneObject> plan, const std::string& unitName);
  PooledUnit FindInActiveUnit(int weaponTypeId);
  static void ClearExistsUnitsInPool(const std::string& unitName);
  static void ClearExistsUnits() { unitsPool.clear(); }

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void SetWeaponUpgrage(int upgrade) override;
  void Reset() override;
  void StartWeaponRecharge(bool isFastShoot) override;
  void FreeLoadedWeapon() override {}
  void WeaponDestroyed() override;
  void OnCreated() override;
  void OnFrame() override;

 protected:
  bool CheckLost();  // its operators or a launcher; and if so, the module is destroyed
  bool IsAnyLauncherFrozen() const;
  Routine WeaponRecharge(float time);
  Routine DelaySpawn(PooledUnit unit, float time);
  Routine IChangeLayerName(Ref<SceneObject> unit);

  int unitUpgrade = 0;

 private:
  const std::string& KindName(int weaponTypeId) const;
  Routine UntilLaunchersThaw();
  bool IsDoorInRock() const;
  void PrepareCrew(EnemyWeaponController& unit, const IEnemyWeapon& host);
  Vector2 PlaceFor(const WeaponGeneric& unit) const;
  void Grow(Transform& unit, float defaultScale) const;
  void SendOff(EnemyWeaponController& unit) const;
  void Announce(WeaponGeneric& unit);
  static std::vector<PooledUnit> AllUnits();

  static inline std::map<std::string, std::vector<PooledUnit>> unitsPool;  // by the name of the kind
};

}  // namespace Logic::Weapon::UniversalWeapon
