#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon {

// An arm strikes its arrow away, swings free, and is cocked again halfway through the recharge.
class EnemyIslandBallistaArrow : public SimpleWeaponGeneric {
 public:
  Ref<HingeJoint> catapultSpoon;
  FIELDS(EnemyIslandBallistaArrow, SimpleWeaponGeneric, catapultSpoon)

  Ref<HingeJoint> SpoonJoint() const { return catapultSpoon; }

  void OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) override {
    catapultSpoon->useMotor = false;
  }
  void OnWeaponRechargeStarted(UniversalWeaponBase&, float rechargeTime, bool /*isFastShoot*/) override {
    CallAfter(rechargeTime / 2, Clock::Game, this, [this] { catapultSpoon->useMotor = true; });
  }
};

}  // namespace Logic::Weapon
