#pragma once
#include "game/enemies/modules/IUniversalWeaponBase.h"
#include "runtime/object/Component.h"
#include "runtime/physics/joints/Joint.h"

class CollisionDetect;
class Transform;
class WeaponPart;
namespace Logic::Additional {
class Explosive;
}
namespace Logic::Global {
class LevelProjectileControll;
}

namespace Logic::Weapon {

class TrainBoss;
class TrainBossFrontDetector;

// A wagon of the train, and the host of its guns. When those are gone and nothing holds it in front, it uncouples and
// runs at the tower with its charge. It is lost with its body, or with its last wheel.
class TrainBossStageBase : public Component, public UniversalWeapon::IUniversalWeaponBase {
 public:
  // These five are found below it, unless content names its parts.
  std::vector<Ref<UniversalWeapon::UniversalWeaponBase>> listOfWeapons;
  std::vector<Ref<WeaponPart>> listOfParts;
  Ref<WeaponPart> stageCriticalPart;         // its first child
  std::vector<Ref<WeaponPart>> stageWheels;  // each with a wheel joint and a fixed joint
  std::vector<Ref<CollisionDetect>> collisionDetectors;
  Ref<Additional::Explosive> stageExplosive;
  float ramExplosionDamage = 200;
  Ref<WeaponPart> frontStageJoint, backStageJoint;  // the couplings
  Ref<Transform> stageStopper;                      // it is on show when this is in view
  Ref<TrainBossFrontDetector> frontBumper;
  FIELDS(TrainBossStageBase, Component, listOfWeapons, listOfParts, stageCriticalPart, stageWheels, collisionDetectors,
         stageExplosive, ramExplosionDamage, frontStageJoint, backStageJoint, stageStopper, frontBumper)

  void FillWeaponParts();
  void InitializeStage(int index, TrainBoss& controller, Ref<Global::LevelProjectileControll> projectileControl);
  void SetWeaponName(const std::string& name);
  void ResetStage();  // for each life of the train

  void SetStageAsActive() { stageIsActive = true; }
  void SetAsLastStage() { lastStageToShow = true; }
  void StartStageMovement();
  void StopStageMovement();
  void PauseMovement();
  void UnpauseMovement();
  void StartWeaponShooting();
  void StopWeaponShooting();
  bool StageIsMoving() const { return IsUnderWay() && !stageIsPaused && !stageIsFrozen && !isDestroyed; }
  bool IsDestroyed() const { return isDestroyed; }

  Ref<WeaponGeneric> GetWeaponGeneric() override;
  bool IsMirrored() const override;
  bool IsGameEnded() const override;
  bool IsBaseWeaponDestroyed() const override { return isDestroyed; }

  void OnFrame() override;

 private:
  bool IsUnderWay() const { return stageIsMoving || stageIsReadyToCharge; }
  bool HasDroppedOut() const { return isDestroyed || stageIsReadyToCharge; }
  bool IsBlocked() const;
  bool IsOnShow() const;
  void SetMotors(JointMotor motor);
  void ReleaseWheels();
  void FreezeWheelsRotation(bool isLocked);
  void SteadyBody();
  void FindStageAhead();
  void KeepDistance();
  void CheckShowing();
  void TryCharge();
  void Uncouple();
  void DetonateExplosive(bool towerTouched);
  void DestroyStage();

  Ref<TrainBoss> bossController;
  int stageIndex = 0;
  Ref<TrainBossStageBase> stageToCheckMovement;  // the nearest one ahead that is still in line
  JointMotor defaultWheelMotor, chargeWheelMotor;
  bool isDestroyed = false, haveFrontStages = true, lastStageToShow = false;
  bool stageIsMoving = false, stageIsActive = false, stageIsPaused = false, stageIsFrozen = false;
  bool stageIsReadyToCharge = false;
  bool initialChargeCompleted = false;  // it comes in as fast as it charges
};

}  // namespace Logic::Weapon
