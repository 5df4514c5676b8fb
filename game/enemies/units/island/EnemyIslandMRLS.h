#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "runtime/physics/joints/Joint.h"

class BoxCollider;
class HingeJoint;
class SliderJoint;

// A rack of rockets in a bunker. The hatch opens, a turret lifts the rack out, it fires, and all sinks back to where
// nothing can hurt it. Turret and rack rest at their upper limits, the hatch at its lower one.
class EnemyIslandMRLS : public Logic::Weapon::SimpleWeaponGeneric {
 public:
  Ref<BoxCollider> islandCollider;        // a floor for its wreck
  std::vector<Ref<SceneObject>> rockets;  // only for the eye
  Ref<HingeJoint> cover;
  Ref<SliderJoint> turel;
  Ref<HingeJoint> launcher;           // the rack, below the turret
  Ref<SceneObject> depressurization;  // the steam that announces it
  Ref<WeaponPart> radar;
  Ref<SceneObject> clearZone;  // sweeps the shaft while the hatch closes
  float motorSpeedCover = 10, motorSpeedTurel = -10, motorSpeedLauncher = -10;  // on the way out
  float motorTorqueMax = 99999;
  std::vector<Ref<WeaponPart>> brokenParts;  // these leave no debris below the floor
  float loverBaseY = 0;
  FIELDS(EnemyIslandMRLS, Logic::Weapon::SimpleWeaponGeneric, islandCollider, rockets, cover, turel, launcher,
         depressurization, radar, clearZone, motorSpeedCover, motorSpeedTurel, motorSpeedLauncher, motorTorqueMax,
         brokenParts, loverBaseY)

  void InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;

  void OnFrame() override;
  void OnDisabled() override;

 private:
  void ClearSunkenDebris(Ref<WeaponPart> part);
  void ShowTurret(bool isShown);
  void ShowRockets(bool areShown);
  void ReturnStuckProjectiles();
  JointMotor Motor(float speed) const { return {speed, motorTorqueMax}; }
  bool IsTurretHalfOut() const;
  bool IsHatchLost() const;

  Routine Cycle();
  Routine OpenHatch();
  Routine RaiseRack();
  Routine Fire();
  Routine Retract();
  Routine SweepRadar();

  RoutineHandle preparation;
  bool isWeaponShowed = false, isTurelShow = false;
};
