#pragma once
#include "game/combat/damage/IDamageSource.h"
#include "game/combat/part/WeaponPartDamageValidation.h"
#include "game/core/GameSide.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "runtime/object/SceneObject.h"

class Body;
class SpriteRenderer;
class WeaponDebris;
namespace Logic::Character {
class CharacterBase;
}
namespace Logic::Projectile {
class BaseProjectile;
}
namespace Logic::Weapon {
class WeaponGeneric;
}

ENUM(WeaponPartMaterial, Wood = 0, Metal = 1, Snow = 2, Glass = 3, Stone = 4)

// A piece of a unit that can be shot to bits: its health, and what becomes of a hit. When a critical one breaks, its
// unit is lost. A kind says which side it fights for and what breaking means for its unit.
class WeaponPart : public Component {
 public:
  float componentHealth = 100;
  bool isCriticalPart = false;
  WeaponPartMaterial partMaterial = WeaponPartMaterial::Wood;
  bool isInvulnerability = false;
  bool isAlwaysKinematic = false;
  bool canReenableJoint = true;
  bool restoreParentWhenRepaired = true;
  Ref<WeaponDebris> destroyedPart;                                         // what it leaves when it breaks
  std::vector<Ref<WeaponPart>> shieldParts;                                // it is safe as long as all of these stand
  std::vector<Ref<Logic::Character::CharacterBase>> charactersStandingOn;  // they fall with it
  FIELDS(WeaponPart, Component, componentHealth, isCriticalPart, partMaterial, isInvulnerability, isAlwaysKinematic,
         canReenableJoint, restoreParentWhenRepaired, destroyedPart, shieldParts, charactersStandingOn)

  Event<Ref<WeaponPart>> Initialized;
  Event<Ref<WeaponPart>> Resetted;
  Event<Ref<WeaponPart>> Repaired;
  Event<Ref<WeaponPart>> BrokenBase;

  virtual GameSide GetWeaponSide() const = 0;
  virtual void ProjectileReact(Logic::Projectile::BaseProjectile& projectile) = 0;
  virtual void DebrisReact(SceneObject& debris, float hitForce) = 0;

  virtual void InitPart(Logic::Weapon::WeaponGeneric& basis);  // once
  virtual void ResetPart(bool resetPosition);                  // whole again, at every spawn of its unit
  // Every damage comes this way. The source may be missing.
  virtual void PartHit(IDamageSource* source, float hitForce, bool isPenetrateArmor, bool isMortarProjectile);
  virtual void PartDestroyed(bool allInactive);
  virtual void RepairPart(bool resetPosition);

  bool IsDestroyed = false;
  bool PartIsLauncher = false;
  virtual bool IsFrozen() const { return false; }
  Ref<Logic::Weapon::WeaponGeneric> WeaponBase() const { return weaponBase; }
  float CurrentComponentHealth() const { return currentHealth; }
  void SetCurrentHealth(float health) { currentHealth = health; }
  virtual float GetMaxHealth() const { return componentHealth; }
  virtual float GetMaxHealthWithMultiplier() const;
  Ref<Body> GetRigidbody() const { return rigid; }
  Ref<::SpriteRenderer> GetSpriteRenderer() const { return spriteRenderer; }

  Logic::Parts::WeaponPartDamageValidation DamageValidation;
  ExtraValuesCollection TakenDamageScaler;

  bool IsAnyShieldPartDestroyed() const;
  // What stuck in it is returned to its pool.
  void CheckStuckedProjectiles();
  void SetJointsState(bool on);
  void ResetRigidbody();  // free to fall

  void OnFrame() override;

 protected:
  void RestoreInitialTransform();

 private:
  bool CanBeHurt(bool isPenetrateArmor) const;
  std::optional<float> ValidatedDamage(IDamageSource* source, float hitForce);
  void ActivateDestroyedPart(bool allInactive);
  void DeactivateDestroyedPart(bool resetPosition);

  Ref<Logic::Weapon::WeaponGeneric> weaponBase;
  Ref<::SpriteRenderer> spriteRenderer;
  Ref<Body> rigid;
  Ref<Transform> initialParent;
  Vector3 initialPosition;
  Quaternion initialRotation;
  float currentHealth = 0;
};
