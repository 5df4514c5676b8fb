/*
 * Sets out what a pet must answer when something hits it: plain damage, lasting effects, and the
 * two questions a projectile asks on contact. Apart from the flag for destruction it holds no
 * logic, so a derived pet must supply the rest.
 */
#pragma once
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/damage/IDamageSource.h"
#include "runtime/object/Component.h"

// The fixed underlying type lets a member be held by value without the list of values.
enum class WeaponPartMaterial : int;
namespace Logic::Projectile {
class BaseProjectile;
}

// A pet that fights beside the tower.
// Least form: what a hit calls, still abstract.
class PetWeaponGeneric : public Component, public IDamageSource {
  FIELDS(PetWeaponGeneric, Component)

 public:
  bool IsDestroyed = false;
  WeaponPartMaterial PartMaterial{};

  // An override replaces this body, so it must call it to have IsDestroyed set.
  virtual void OnPetDestroyed() { IsDestroyed = true; }
  virtual void TakeDamage(float damage) = 0;
  virtual void SetOnFire(float duration, float damage) = 0;
  virtual void SetUnderAcid(float duration, float damage) = 0;
  virtual void SetBlackHoleEffect(float duration, float damage, Ref<Transform> projectilePosition) = 0;
  virtual void SetFrozen(float duration, bool isPenetrating, bool isDivideHealth, bool isSetFrozenMask) = 0;
  virtual bool HasProjectileAlreadyHit(Logic::Projectile::BaseProjectile& relatedProjectile, ContactSource source) = 0;
  virtual void OnProjectileHit(Logic::Projectile::BaseProjectile& relatedProjectile, ContactSource source) = 0;
};
