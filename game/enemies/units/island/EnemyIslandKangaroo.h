#pragma once
#include "game/combat/part/WeaponPart.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon {

// A kangaroo that flings what it throws out of its pouch.
class EnemyIslandKangaroo : public SimpleWeaponGeneric {
 public:
  Ref<WeaponPart> pouch;
  FIELDS(EnemyIslandKangaroo, SimpleWeaponGeneric, pouch)

  void OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile>, ProjectileType) override {
    if (fling.IsPlaying()) return;  // one for the whole volley
    SoundsManager::PlaySound("SpringRelease");
    fling = RotateLocalTo(pouch->transform, -22, 0.12f).Loops(2, Tween::BackAndForth).Owner(this);
  }

  void WeaponDestroyed() override {
    fling.Complete();
    SimpleWeaponGeneric::WeaponDestroyed();
  }

 private:
  Tween fling;
};

}  // namespace Logic::Weapon
