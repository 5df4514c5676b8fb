/*
 * Declares a shield on a sliding mast, which is also the shield's link to its unit: it answers
 * from baseController and ignores the shield's notices. The activation and deactivation steps are
 * virtual, so a derived module can put its own work around them. The motors and Slide stay
 * private, which keeps the joint and the remembered motor in step.
 */
#pragma once
#include "game/abilities/shields/IShieldedEnemyWeapon.h"
#include "game/core/sound/SoundName.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "runtime/physics/joints/Joint.h"

class SliderJoint;
namespace Logic::Shield {
class EnemyUniversalShield;
}

namespace Logic::Weapon::UniversalWeapon {

// A mast that slides out and spreads a shield. Its host says when, unless it is independent.
class UniversalShieldSlider : public UniversalWeaponBase, public Shield::IShieldedEnemyWeapon {
 public:
  // It has to stay negative: the retreat uses the negated value, and the shield spreads only when
  // the slider reports its lower limit.
  float sliderMovingSpeed = -1;  // it is out at its lower limit
  float workingDuration = 5;     // of an independent shield
  SoundName shieldActivateSound = "EnemyGroundTurtle_ActivateShield";
  Ref<Shield::EnemyUniversalShield> shield;
  Ref<WeaponPart> moveSliderPart;
  Ref<SliderJoint> moveSlider;
  // When false, recharge and frame logic return at once, and only calls of ActivateShield and
  // DeactivateShield move the mast.
  bool isIndependent = false;
  FIELDS(UniversalShieldSlider, UniversalWeaponBase, sliderMovingSpeed, workingDuration, shieldActivateSound, shield,
         moveSliderPart, moveSlider, isIndependent)

  int ChargesLeft() const override { return 5; }
  void ShieldDefenceActivated() override {}
  void ShieldDefenceDeactivated() override {}
  void ShieldDefenceHitted(bool) override {}
  bool IsBaseWeaponDestroyed() const override { return baseController->IsBaseWeaponDestroyed(); }
  Ref<WeaponGeneric> GetWeaponGeneric() override { return baseController->GetWeaponGeneric(); }

  virtual void ActivateShield();
  virtual void DeactivateShield();

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StartWeaponRecharge(bool isFastSpawnShoot) override;
  void FreeLoadedWeapon() override {}
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnFrame() override;

 protected:
  virtual Routine ActivateShieldRoutine();
  virtual Routine DeactivateShieldRoutine();
  virtual bool CheckLauncherDestroyed();  // and if so, the module is destroyed too
  // Orders the mast out and returns before it has arrived.
  Routine Raise();

  RoutineHandle activateShieldRoutine, deactivateShieldRoutine;
  // Here it is set when activation starts and cleared by DeactivateShield, whose second call then
  // does nothing.
  bool isActive = false;

 private:
  bool MayWork();
  Routine Recharge(float seconds);
  Routine WorkForAWhile();
  Routine SpreadWhenOut();
  Routine UntilCarrierThaws();
  void Slide(JointMotor motor);

  // The last one is the motor most recently ordered, which a thaw puts back on the joint.
  JointMotor sliderMotorActivate, sliderMotorDeactivate, sliderMotorInactive, actualSliderMotor;
  RoutineHandle spreading;
};

}  // namespace Logic::Weapon::UniversalWeapon
