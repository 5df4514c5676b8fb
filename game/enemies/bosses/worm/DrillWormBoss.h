#pragma once
#include <map>

#include "game/enemies/bosses/SelfLedBoss.h"
#include "game/enemies/framework/IBossWithEntrance.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/modules/IUniversalWeaponBase.h"
#include "game/level/props/ICollisionDetector.h"
#include "runtime/physics/joints/Joint.h"
#include "runtime/time/Curve.h"
#include "runtime/time/Tween.h"

namespace Logic::Additional {
class DrillWormPath;
class DrillWormPathPoint;
class Explosive;
}  // namespace Logic::Additional

namespace Logic::Weapon {

// A worm with a drill for a head, which leaps out of the ground and throws saws. Only its first part is led along its
// paths; the joints drag the rest behind. Without its tail's end and its spoons it takes a last path, into the tower.
// It is built with its head at its origin, pointing up.
class DrillWormBoss : public WeaponGeneric,
                      public SelfLedBoss,
                      public ICharacterInWeapon,
                      public IBossWithEntrance,
                      public UniversalWeapon::IUniversalWeaponBase,
                      public ICollisionDetector {
 public:
  std::vector<Ref<Character::CharacterBase>> weaponCharacters;  // the first can't be hurt
  float CooldownBetweenMoves = 1;
  Ref<WeaponPart> startTailPart, endOfTail;
  Ref<WeaponPart> tailControlAnglePart;  // a path may change the limits of its hinge
  Ref<Additional::Explosive> explosive;
  std::vector<Ref<Additional::DrillWormPath>> PathesOrder;  // the first is its entrance, the others go round
  Ref<Additional::DrillWormPath> LastPath;
  // For each unit of the tail's speed, and at most.
  float tailCatapultDamage = 1, tailCatapultMaxDamage = 500;
  float tailTowerDamage = 5, tailTowerMaxDamage = 500;
  float tailTowerWeaponDamage = 5, tailTowerWeaponMaxDamage = 500;
  float sawMinDamage = 15, sawMaxDamage = 30, sawChargeTime = 3, sawMaxRotationSpeed = 1;
  int sawHitCountToStopRotation = 25;
  FIELDS(DrillWormBoss, WeaponGeneric, weaponCharacters, CooldownBetweenMoves, startTailPart, endOfTail,
         tailControlAnglePart, explosive, PathesOrder, LastPath, tailCatapultDamage, tailCatapultMaxDamage,
         tailTowerDamage, tailTowerMaxDamage, tailTowerWeaponDamage, tailTowerWeaponMaxDamage, sawMinDamage,
         sawMaxDamage, sawChargeTime, sawMaxRotationSpeed, sawHitCountToStopRotation)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float) override {}
  void LauncherDestroyed(SceneObject&) override {}
  void OnPartFrozen(WeaponPart& part) override;

  void SetCatapultName(const std::string& name) override;
  void SetCatapultUpgrade(int level) override;
  void StartWeaponMoving(float, float) override { StartMoving(); }
  void StopWeaponMoving() override {}
  bool IsAnyPartForMoveFrozen() const override { return false; }
  BossEntrance Entrance() const override { return BossEntrance::Underground; }

  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return weaponCharacters; }
  void CharacterKilled(Character::CharacterBase&) override {}

  Ref<WeaponGeneric> GetWeaponGeneric() override { return this; }
  bool IsMirrored() const override { return transform.WorldScale().x < 0; }
  bool IsGameEnded() const override { return isGameEnded; }
  bool IsBaseWeaponDestroyed() const override { return isDestroyed; }
  void OnProjectileSpawnedAtLauncher(UniversalWeapon::UniversalWeaponBase& weaponBase,
                                     Ref<Projectile::BaseProjectile> projectile,
                                     ProjectileType projectileType) override;

  void OnDetectChildCollision2D(SceneObject& childObject, const Contact& col) override;
  void OnDetectChildTrigger2D(SceneObject& childObject, Collider& col) override;

  void GameEnded(bool isWin);
  void GameContinued();

  void OnCreated() override;
  void OnEnabled() override;
  void OnPhysicsStep() override;
  void OnFrame() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  static constexpr size_t leftSpoonIndex = 0, rightSpoonIndex = 1;

  // DrillWormBoss.cpp
  bool CheckAllWeaponsDestroyed() const;
  Routine DelayShoot(size_t weaponIndex, float time);
  void DetonateExplosive(bool towerTouched);
  void StopSounds();

  // DrillWormBossPaths.cpp
  void CreatePath(const Additional::DrillWormPath& plan);
  void StartMoving();
  void ChooseNextPath();
  void LieDownAtStart();
  void SetOut();
  void WaypointReached(int waypoint);
  Routine UnpauseMoving(float delay);
  void PathCompleted();
  Routine DelayStartMoving();
  void SetAllPartsToKinematic();
  void SetAllPartsToDynamic();
  void Surface();
  void Dive();

  // DrillWormBossContacts.cpp
  void StrikeWithTail(const WeaponPart& tail, SceneObject& other);
  void IgnoreWormPartsWithObject(Collider& collider);

  std::vector<Ref<UniversalWeapon::UniversalWeaponBase>> listOfWeapons;
  std::vector<Vector3> startingWeaponPartsPos;
  std::vector<Quaternion> startingWeaponPartsRot;
  Ref<SceneObject> boerPart;
  JointLimits defaultTailAngleLimits;
  std::map<std::string, Ref<Additional::DrillWormPath>> createdPathes;
  Ref<Additional::DrillWormPath> actualMovingPath;
  Ref<SceneObject> movingPathObject;  // the tween moves it, and the head follows
  Tween delayedStart, movingTween;
  RoutineHandle restBetweenPaths;
  // The stretch whose curve sets its pace.
  Ref<Additional::DrillWormPathPoint> movingLastChangedParamsPoint;
  float movingDistanceBetweenPoints = 0;
  Curve movingSpeedCurve;
  size_t pathOrder = 0;
  bool isMoving = false, isInAir = false, isGameEnded = false;
};

}  // namespace Logic::Weapon
