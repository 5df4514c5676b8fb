#pragma once
#include "game/combat/contacts/ContactTargets.h"
#include "runtime/object/Component.h"

// Turns what a detector finds into a status effect: acid, fire, frost, electricity or a black hole.
// Least form: all that the detectors tell it; it has no kinds yet, and no owner.
class EffectContactsReaction : public Component {
  FIELDS(EffectContactsReaction, Component)

 public:
  virtual void Initialize(SceneObject& /*source*/) {}
  virtual void ResetVariables() {}
  virtual void OnProjectileDetonated() {}
  virtual void OnObjectDetected(Collider&) {}

  virtual void OnDetectWeaponPart(WeaponPart&) {}
  virtual void OnDetectProjectile(Logic::Projectile::BaseProjectile&) {}
  virtual void OnDetectAllyProjectile(Logic::Towers::Weapon::AllyProjectile&) {}
  virtual void OnDetectCharacterPart(Logic::Character::CharacterPart&) {}
  virtual void OnDetectTowerPart(Logic::Towers::TowerPart&) {}
  virtual void OnDetectTowerWeapon(Logic::Towers::TowerWeaponPart&) {}
  virtual void OnDetectShield(Logic::Shield::ShieldBase&) {}
  virtual void OnDetectFlyBonus(Logic::Additional::BaseBonus&) {}
  virtual void OnDetectDestroyedWeaponPart(WeaponDebrisParticle&) {}
  virtual void OnDetectDestroyedGroundDefence(WeaponDebrisParticle&) {}
  virtual void OnDetectDestroyedProjectilePart(Logic::Projectile::ProjectileDebrisParticle&) {}
  virtual void OnDetectObstaclePart(Logic::Additional::Obstacle::ObstaclePart&) {}
  virtual void OnDetectGroundDefence(Logic::Part::GroundDefencePart&) {}
  virtual void OnDetectGround(float /*distanceToObject*/) {}
  virtual void OnDetectPlayerPet(PetWeaponGeneric&) {}
};
