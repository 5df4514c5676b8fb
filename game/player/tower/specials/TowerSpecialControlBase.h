#pragma once
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

namespace Logic::Global {
class LevelProjectileControll;
}
namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Towers {

class TowerSpecialWeapon;
class TowerWeaponPart;

// What a special weapon does while its slot is open. It holds what the aimed ones share: choosing a target, the angle
// and force for it, loading and launching.
class TowerSpecialControlBase : public Component {
 public:
  float minRechargeTime = 0, maxRechargeTime = 0;  // after a target's last shot
  float firstShootDelay = 0;                       // before each other shot
  float projectileScaleFactor = 0.7f;
  float timeBeforeLaunch = 0.5f;
  int maxShootOnTarget = 2;
  float projectileDamageMultiplier = 1;
  bool includeAnglesToCalculation = true;  // it gives up a target that the launcher's hinge cannot reach
  float maxShootForce = 550;
  Ref<Transform> projectilePosition;
  Ref<TowerWeaponPart> weaponLauncher;
  FIELDS(TowerSpecialControlBase, Component, minRechargeTime, maxRechargeTime, firstShootDelay, projectileScaleFactor,
         timeBeforeLaunch, maxShootOnTarget, projectileDamageMultiplier, includeAnglesToCalculation, maxShootForce,
         projectilePosition, weaponLauncher)

  virtual void InitializeWeaponControl(TowerSpecialWeapon& weapon);
  virtual void SetupUsedProjectiles(ProjectileType type);
  virtual void SetShootSettings(float accuracy, float speed);
  virtual void StartWeaponShooting() { RechargeWeapon(true); }
  virtual void StopWeaponShooting();

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  virtual void SelectTargetEnemy();
  virtual void CalculateAttackAngle();
  virtual void SpawnProjectile();
  virtual void LaunchProjectile();
  virtual void FreeLoadedProjectile(bool saveVelocity);
  virtual void OnGameEnded(bool /*isWin*/) {}

  void RechargeWeapon(bool firstLaunch);
  void MakeProjectile(Ref<Global::LevelProjectileControll> control);
  void CloseSlot() const;
  bool CheckTargetInBounds() const;
  bool CheckTargetIsAlive() const;
  bool CheckWeaponRotation() const;

  Ref<TowerSpecialWeapon> mainWeapon;
  ProjectileType usedType = ProjectileType::None;
  Ref<Projectile::BaseProjectile> spawnedProjectiles;  // the one that is loaded
  float hitChance = 1;
  float shootSpeedMultiplier = 1;  // of its waits: larger is slower
  bool isRecharged = false;
  Ref<Transform> targetTransform;
  bool targetIsMoving = false, shootingPrepared = false;
  int currentShootOnTarget = 0;
  float shootForce = 0, shootAngle = 0;

 private:
  void ForgetTarget();
  Routine RechargeItself(float pause);

  Ref<SceneObject> projectileTemplate;
  float minAimingAngle = 0, maxAimingAngle = 0;
  Vector2 bottomLeft, topRight;
};

}  // namespace Logic::Towers
