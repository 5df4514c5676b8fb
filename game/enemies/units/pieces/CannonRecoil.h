#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/SliderJoint.h"
#include "runtime/time/Curve.h"

// Shows the recoil of a cannon: as a kick if its target rides on a slider, else as a short move there and back.
class CannonRecoil : public Component {
 public:
  using Cannon = Logic::Weapon::UniversalWeapon::UniversalWeaponCannon;

  Ref<Cannon> cannon;
  Ref<Transform> target;
  float forceMultiplier = 1;
  Vector2 localDirection{1, 0};
  float duration = 0.2f;  // of each way
  Curve ease = Curve::Line(0, 1);
  FIELDS(CannonRecoil, Component, cannon, target, forceMultiplier, localDirection, duration, ease)

  void OnCreated() override { cannon->BaseShot.Add(this, &Self::OnShot); }

  void OnDestroyed() override {
    recoilAnimation.Complete();
    if (cannon) cannon->BaseShot.Remove(this, &Self::OnShot);
  }

 private:
  void OnShot(Cannon&, Cannon::ProjectileRef) {
    if (Ref<SliderJoint> slider = target->Get<SliderJoint>()) {
      Body& body = *slider->Get<Body>();
      return body.ApplyImpulse(Direction(slider->axis) * (body.Mass() * slider->motor.speed * forceMultiplier));
    }
    recoilAnimation.Complete();
    recoilAnimation = MoveLocalTo(target, target->LocalPosition() + Vector3(localDirection), duration)
                          .Ease(ease)
                          .Loops(2, Tween::BackAndForth);
  }

  Tween recoilAnimation;
};
