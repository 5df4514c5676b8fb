/*
 * Adds to a cannon a cycle of opening shutters, shooting and closing them again. Some of the
 * overrides drive that cycle frame by frame, while others break it off, pause it or put its flags
 * and motors right when the weapon is stopped, frozen, reset or destroyed. The routines and the
 * overrides share those flags, so a change to one has to keep the others true.
 */
#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "runtime/physics/joints/Joint.h"

// Names are enough here, as the class only holds Refs to these.
class CapsuleCollider;
class ParticleSystem;
class SliderJoint;

namespace Logic::Weapon::UniversalWeapon {

// A cannon behind shutters, which slide apart for each shot.
class UniversalWeaponCannonWithSlider : public UniversalWeaponCannon {
 public:
  float sliderOpeningSpeed = 100, sliderClosingSpeed = -200;
  float sliderMotor = 20000;  // the force of both motors
  float waitTimeForOpenSlider = 1, waitTimeForCloseSlider = 0.5f;
  SoundName openSliderSound;
  Ref<ParticleSystem> closingParticle;
  // The first is the one that closing waits for.
  std::vector<Ref<WeaponPart>> cannonSliders;
  FIELDS(UniversalWeaponCannonWithSlider, UniversalWeaponCannon, sliderOpeningSpeed, sliderClosingSpeed, sliderMotor,
         waitTimeForOpenSlider, waitTimeForCloseSlider, openSliderSound, closingParticle, cannonSliders)

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StopWeaponShooting() override;
  void StopWeaponRoutines() override;
  void WeaponDestroyed() override;
  void CharacterKilled() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void WeaponShoot() override;
  void OnFrame() override;

 private:
  bool MayWork();
  Routine OpenCover();
  Routine ShootUncovered();
  Routine CloseCover();
  Routine UntilSlidersAreFree();
  Routine UntilAtRest(size_t slider);
  void ShowFreshProjectile();
  void ClearProjectilesNearMechanism() const;
  void Slide(bool open);
  void SetSliderMotor(JointMotor motor) const;
  void SetOperatorShooting(bool isShoot) const;
  void AbandonCycle();
  bool IsAllPartDestroyed() const;
  bool IsAnySliderFrozen() const;
  bool IsAnySliderDestroyed() const;

  bool sliderWorking = false, isSliderOpening = false, isSliderClosing = false;
  // Filled by InitiazileWeapon, one for each of cannonSliders in the same order.
  std::vector<Ref<SliderJoint>> sliderJoints;
  JointMotor sliderMotorOpenning, sliderMotorCloseing;
  Ref<CapsuleCollider> clearZoneCollider;
};

}  // namespace Logic::Weapon::UniversalWeapon
