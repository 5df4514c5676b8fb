#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/physics/joints/Joint.h"

class BossPart;
class FixedJoint;
class WeaponDebris;
class WheelJoint;
namespace Logic::Additional {
class Explosive;
}
namespace Logic::Character {
class BossCharacter;
}
namespace Logic::Global {
class LevelProjectileControll;
}
namespace Logic::Projectile {
class BaseProjectile;
}
namespace Logic::Weapon {
class BossFiveStages;
}

// One floor of the five-stage boss, or its wheeled base. Its walls share one health, its roof another. It works its
// own cannon; gunner, cannon, charge, debris and wheels may each be missing.
class BossStage : public Component {
 public:
  Ref<Transform> clearZonePosition;  // debris flies away from here when nothing has hit it
  Ref<SceneObject> mainPartsHolder, roofPartsHolder;
  Ref<WeaponDebris> mainDestroyedPartsHolder, roofDestroyedPartsHolder;
  std::vector<Ref<BossPart>> stageMainParts, stageRoofParts;
  float stageMainMaximumHealth = 0, stageRoofMaximumHealth = 0;
  std::vector<Ref<SceneObject>> bossWheels;
  Ref<Logic::Additional::Explosive> explosive;
  Ref<Logic::Character::BossCharacter> character;
  Ref<BossPart> cannonLauncher;  // a critical part on a hinge
  Ref<Transform> projectilePosition;
  float shootPower = -360;
  Ref<Transform> visibilityDetectPoint;  // the boss begins to fight when this comes into view
  FIELDS(BossStage, Component, clearZonePosition, mainPartsHolder, roofPartsHolder, mainDestroyedPartsHolder,
         roofDestroyedPartsHolder, stageMainParts, stageRoofParts, stageMainMaximumHealth, stageRoofMaximumHealth,
         bossWheels, explosive, character, cannonLauncher, projectilePosition, shootPower, visibilityDetectPoint)

  Ref<Logic::Weapon::BossFiveStages> bossController;
  int stageIndex = 0;  // 0 is the base
  bool StageMainDestroyed = false;
  bool isFrozen = false;

  // Its life: initialised once, then for each appearance ActivateStage and SetFullHP, or DeactivateStage.
  void InitializeStage(Logic::Weapon::BossFiveStages& boss, int index,
                       Ref<Logic::Global::LevelProjectileControll> control);
  void ActivateStage(bool isLastStage);
  void SetFullHP(int level);
  void DeactivateStage();
  void DestroyMainStage(Ref<Transform> hittedBy);
  float StageMainHealth() const { return stageMainHealth; }

  // The stage below it is gone: it drops, and holds on to the next.
  void RedirectJoint();
  bool IsJointRedirecting() const;

  // Told by its pieces and its gunner
  void StageHit(bool isMainPart, float hitForce, Ref<Transform> hittedBy);
  void CannonDestroyed();
  void PlayerTowerTouched();
  void JointStabilized();
  void CharacterKilled();

  // The drive of the base: in BossStageDrive.cpp
  void StartWeaponMoving(float position, int upgrade, float speedMultiplier);
  void StartWeaponMoving(float position, float speedMultiplier);
  void StopWeaponMoving();
  void PauseMovement();
  void UnpauseMovement();
  void StartKamikadzeCharge(bool justBase);
  bool IsMoving() const { return isMoving; }
  bool IsCharging() const { return isCharging; }

  // Its cannon: in BossStageCannon.cpp
  void StartWeaponAi();
  void GetLauncherRotations(float& min, float& max) const;
  void SetCharacterAnimationTime();

  void OnFrame() override;

 private:
  static constexpr float noAim = -1;
  static constexpr JointMotor motorStop{0, 15000};

  void DestroyRoofStage(Ref<Transform> hittedBy);
  void Scatter(WeaponDebris& debris, const std::vector<Ref<BossPart>>& pieces, Ref<Transform> hittedBy);
  void ExplodeBase();
  void Explode(bool isTowerTouched);
  void CheckDeveloperKey();

  void InitializeWheels();
  void ResetDrive();
  void GiveWheels(JointMotor newMotor);
  void CheckDriveEnd();
  bool CheckEntry();  // false while it drives out of view

  void InitializeCannon();
  void ResetCannon();
  void LockCannon(bool locked);
  bool MayShoot() const;
  void WorkCannon();
  void GetNextAIAimDistance(bool first);
  void GetNextShootRechargeTime(bool first);
  Routine Recharge();
  void LoadProjectileToCatapult();
  Routine ShootDelay();
  void Shoot();
  void FreeLoadedProjectile();

  float stageMainHealth = 0, stageRoofHealth = 0;
  bool stageRoofDestroyed = false;

  std::vector<Ref<WheelJoint>> wheels;
  std::vector<Ref<FixedJoint>> wheelsFixers;
  std::vector<std::pair<Ref<Body>, float>> wheelMasses;  // as content has them
  JointMotor motor, motorPaused;
  bool isMoving = false, isCharging = false, isPaused = false, isVisible = false;
  float movePosition = 0, baseChargeSpeed = 0, chargeSpeed = 0;

  Ref<Logic::Global::LevelProjectileControll> projectileControll;
  Ref<Logic::Projectile::BaseProjectile> projectile;
  float minLauncherRotate = 0, maxLauncherRotate = 0, defaultLauncherRotate = 0;
  float angleToRotate = noAim, rechargeTime = 0;
  bool delayStarted = false, isRecharged = false, characterAlive = false, cannonAlive = false;
};
