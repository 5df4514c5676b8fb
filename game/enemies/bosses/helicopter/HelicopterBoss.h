#pragma once
#include "game/enemies/bosses/SelfFlownBoss.h"
#include "runtime/time/Tween.h"

class HingeJoint;

namespace Logic::Weapon {

// Hovers from place to place on rotors that its crew cranks. Beaten, it falls first and blows up afterwards.
class HelicopterBoss : public SelfFlownBoss {
 public:
  float offsetRightBound = 16, offsetLeftBound = 50, offsetTopBound = 10, offsetBottomBound = 10;  // inside the view
  Ref<HingeJoint> gun;  // its first child is its fire
  Ref<Animator> backRotorAnimator;
  Ref<SceneObject> explosive;  // where the wreck blows up
  Ref<WeaponDebris> debrises;
  std::vector<Ref<Character::CharacterBase>> characters;  // those who turn the main, the middle and the back rotor
  std::vector<Ref<SceneObject>> helms;                    // the two main rotors, the middle one, the back one
  FIELDS(HelicopterBoss, SelfFlownBoss, offsetRightBound, offsetLeftBound, offsetTopBound, offsetBottomBound, gun,
         backRotorAnimator, explosive, debrises, characters, helms)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartFlying(Vector3, float) override { FlyToPosition(); }
  void PartDestroyed(bool isCritical) override;
  void LauncherDestroyed(SceneObject&) override {}
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnMovingPartFrozen() override;

  void OnFrame() override;
  void OnDisabled() override;

 private:
  void FlyToPosition();
  Tween FlyRotation(Vector2 nextPosition);
  Vector2 GetPositionInsideCamera() const;
  bool IsHelmsFrozenOrDestroyed() const;
  void CheckHelmDisable();
  void SendIdle(int member, bool& isDisabled);
  void CheckIsOut();
  void Fall();
  void BlowUp();
  void StopFlyingSound();

  float verticalExtend = 0, horizontalExtend = 0;
  Ref<SceneObject> gunFireEffect;
  Vector3 initialPosition, explosivePosition;
  bool isOut = false;  // its entrance is over
  bool isHelmDisable = false, isHelmCircleMiddleDisable = false, isHelmCircleBackDisable = false;
  Tween movingWeaponTween, fall;
};

}  // namespace Logic::Weapon
