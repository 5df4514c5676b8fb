#pragma once
#include "game/combat/controller/CustomShieldSettings.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/values/OptionalField.h"
#include "game/enemies/framework/IEnemyWeapon.h"

class BoxCollider;
class CapsuleCollider;
enum class AchievementType : int;
namespace Logic::Additional {
class GoldenTreasure;
}

// How a bubble takes hold of a unit.
struct PositionsContainer {
  Ref<Transform> firstPosNinja, secondPosNinja;  // his dash; otherwise it crosses the capsule
  Ref<Transform> spawnBubblePosition;
  Ref<Transform> checkUnitInsideCameraPosition;  // has to be in view
  OptionalField<Vector2> bubbleSize;             // otherwise the capsule's
  RECORD(firstPosNinja, secondPosNinja, spawnBubblePosition, checkUnitInsideCameraPosition, bubbleSize)
};

// Brings an enemy into the level and back to its pool. An inactive one is free.
class EnemyWeaponController : public WeaponController {
 public:
  Ref<BoxCollider> detendCollider;  // the ground of its island; its parent is the island
  float minTimeShootDelay = 1, maxTimeShootDelay = 4;
  CustomShieldSettings customShieldSettings;
  PositionsContainer positionsContainer;
  FIELDS(EnemyWeaponController, WeaponController, detendCollider, minTimeShootDelay, maxTimeShootDelay,
         customShieldSettings, positionsContainer)

  void InitializeWeapon(Ref<Logic::Global::LevelLogic> levelLogic,
                        Ref<Logic::Global::LevelProjectileControll> projectileControl) override;
  void SetWeaponName(const std::string& name) { Enemy().SetCatapultName(name); }
  std::string GetWeaponName() const override { return Enemy().CatapultName(); }

  // For each appearance, in this order
  void SetWeaponUpgrade(int upgrade);
  void SetWeaponShootCooldown() { Enemy().SetWeaponCooldown(minTimeShootDelay, maxTimeShootDelay); }
  void SetWeaponStupidChance(bool isStupid) { Enemy().SetWeaponStupidChance(isStupid); }
  void SpawnWeapon(Vector2 spawnPoint) override;
  void StartGroundMoving(float position);
  void StartFlyingMovement(Vector3 position, float startFlyingOffsetX);

  void WeaponDestroyed() override;
  void ReturnWeaponToPool() override;
  void BossKillAchievementProgress(AchievementType type, bool isTankMode);
  void RecieveTreasureReward() {}

  // A parasite sits on its host's island, and the host stays until it is gone.
  void SetAsParasiteToWeapon(Ref<EnemyWeaponController> parent);
  void ParasiteDestroyed() { parasiteController = nullptr; }
  bool HaveParasite() const { return static_cast<bool>(parasiteController); }

  void SetFrozenShield() override;
  void DestroyFrozenShield() override;

  int GetCachedWeaponUpgrade() const { return cachedUpgrade; }
  Ref<CapsuleCollider> GetSpawnCollider() const { return colliderForSpawnCheck; }
  Ref<SceneObject> Island() const;
  bool CheckIfRam() const;

  Ref<CapsuleCollider> colliderForSpawnCheck;  // its own: the room that it takes
  Ref<Logic::Additional::GoldenTreasure> treasure;
  Ref<EnemyWeaponController> parasiteController, connectedTo;
  Ref<SceneObject> frozenShield, parentObjectForShield;
  bool IsRobbed = false;

 private:
  IEnemyWeapon& Enemy() const { return dynamic_cast<IEnemyWeapon&>(*weapon); }
  void DressIslandForSeason();
  void FindShieldParent();
  void RaiseIsland();
  void LetWreckFall();
  void LeaveHost();
  void RaiseKilled();
  Routine ReturnToWeaponPool(bool immediate);
  void ClearParts();
  void RemoveWreck();

  int cachedUpgrade = 0;
};
