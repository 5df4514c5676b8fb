/*
 * Gives thrown ally weapons their common life: OnInitialized ties one to its controller,
 * OnProjectileShooted sends it off, and OnProjectileReturnedToPool resets it and raises
 * ReturnedToPool. Flight and damage are left to the subclass.
 */
#pragma once
#include "runtime/object/SceneObject.h"

class WeaponPart;
namespace Logic::Additional {
class BaseBonus;
}
namespace Logic::Character {
class CharacterBase;
}
namespace Logic::Projectile {
class BaseProjectile;
}
namespace Logic::Shield {
class ShieldBase;
}

namespace Logic::Towers::Weapon {

class TowerAllyWeaponController;

// What an ally on the tower throws and catches again. A kind says how it flies, and what it does to what it touches.
class AllyProjectile : public Component {
  FIELDS(AllyProjectile, Component)

 public:
  Event<Ref<AllyProjectile>> ReturnedToPool;
  float DamageMultiplier = 1;
  // Set by a repel and cleared on the return to the pool, so it holds for one throw.
  bool isProjectilePushOff = false;

  void OnInitialized(TowerAllyWeaponController& allyWeapon);
  virtual void OnProjectileShooted(Ref<SceneObject> target) = 0;
  virtual void OnProjectileRepel() { isProjectilePushOff = true; }
  // An override has to call this one, or the flag and multiplier carry over into the next throw
  // and ReturnedToPool is not raised.
  virtual void OnProjectileReturnedToPool();
  bool IsProjectilePushOff() const { return isProjectilePushOff; }

  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;

 protected:
  virtual void OnDetectWeaponPart(WeaponPart& part) = 0;
  virtual void OnDetectCharacter(Character::CharacterBase& character) = 0;
  virtual void OnDetectProjectile(Projectile::BaseProjectile& projectile) = 0;
  virtual void OnDetectShield(Shield::ShieldBase& shield) = 0;
  virtual void OnDetectBonus(Additional::BaseBonus& bonus) = 0;

  Ref<TowerAllyWeaponController> parentController;

 private:
  void Touch(SceneObject& other);
};

}  // namespace Logic::Towers::Weapon
