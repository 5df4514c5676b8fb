#pragma once
#include "game/combat/contacts/ContactTargets.h"
#include "game/core/GameSide.h"
#include "runtime/object/Component.h"

// Turns what a detector finds into a status effect: acid, fire, frost, electricity or a black hole. A kind overrides
// the targets that it affects. Which of them reach it is up to the detector.
class EffectContactsReaction : public Component {
 public:
  float frozenPartDamageMultiplier = 1.7f;
  FIELDS(EffectContactsReaction, Component, frozenPartDamageMultiplier)

  float FrozenPartDamageMultiplier() const { return frozenPartDamageMultiplier; }
  float FrozenPartDamageMultiplierRuntime = 1.7f;

  virtual GameSide Owner() const { return owner; }
  virtual void SetOwner(GameSide side) { owner = side; }

  virtual void Initialize(SceneObject& /*source*/) {}
  virtual void ResetVariables() {}  // before every use
  virtual void OnProjectileDetonated() {}

  virtual void OnObjectDetected(Collider&) {}  // whatever it belongs to
  virtual void OnDetectWeaponPart(WeaponPart&) {}
  virtual void OnDetectProjectile(Logic::Projectile::BaseProjectile&) {}
  virtual void OnDetectSawTeeth(Logic::Projectile::SawProjectileTeeth&) {}
  virtual void OnDetectAllyProjectile(Logic::Towers::Weapon::AllyProjectile&) {}
  virtual void OnDetectCharacterPart(Logic::Character::CharacterPart&) {}
  virtual void OnDetectTowerPart(Logic::Towers::TowerPart&) {}
  virtual void OnDetectTowerWeapon(Logic::Towers::TowerWeaponPart&) {}
  virtual void OnDetectShield(Logic::Shield::ShieldBase&) {}
  virtual void OnDetectFlyBonus(Logic::Additional::BaseBonus&) {}
  virtual void OnDetectWaveSkill(Logic::Skills::WaveSkill&) {}
  virtual void OnDetectDestroyedWeaponPart(WeaponDebrisParticle&) {}
  virtual void OnDetectDestroyedGroundDefence(WeaponDebrisParticle&) {}
  virtual void OnDetectDestroyedProjectilePart(Logic::Projectile::ProjectileDebrisParticle&) {}
  virtual void OnDetectObstaclePart(Logic::Additional::Obstacle::ObstaclePart&) {}
  virtual void OnDetectGroundDefence(Logic::Part::GroundDefencePart&) {}
  virtual void OnDetectPlatform(SceneObject&) {}
  virtual void OnDetectGround(float /*distanceToObject*/) {}
  virtual void OnDetectGameBounds(float /*distanceToObject*/) {}
  virtual void OnDetectTowerShieldSkill(SceneObject& /*shieldObject*/) {}
  virtual void OnDetectPlayerPet(PetWeaponGeneric&) {}

 private:
  GameSide owner = GameSide::None;
};
