#pragma once
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/framework/classic/ClassicEnemy.h"

namespace Logic::Weapon::Fly {

// A flier without modules. No single part matters to it: each kind keeps one health for all, and says what ends it.
class FlyBase : public WeaponGeneric, public IFlyingWeapon, public ClassicEnemy {
 public:
  float flyingSpeed = 2.5f;
  FIELDS(FlyBase, WeaponGeneric, flyingSpeed)

  Vector3 FlyPosition;

  void SpawnWeapon() override {
    WeaponGeneric::SpawnWeapon();
    damageMultipliers.Clear();
  }
  void StartWeaponAI() override {}
  void StartFlying(Vector3 /*flyPosition*/, float /*startFlyingOffsetX*/) override {}
  void DestinationAchieved() override {}
  void PartDestroyed(bool /*isCritical*/) override {}
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject&) override {}

 protected:
  WeaponGeneric& Unit() override { return *this; }
  ExtraValuesCollection* InternalDamageMultipliers() override { return &damageMultipliers; }
};

}  // namespace Logic::Weapon::Fly
