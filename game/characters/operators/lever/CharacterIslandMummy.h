/*
 * Declares the mummy whose scale follows its health, with the tuning values for size and damage
 * open to the template. The overrides for a hit and for thawing both end in the private
 * UpdateSize, which is the one to change if the size should follow another rule.
 */
#pragma once
#include "game/characters/operators/lever/Simple_catapult_character.h"

namespace Logic::Character {

// Shrinks as its bandages are shot away. It burns well, and no single blow fells it.
class CharacterIslandMummy : public Simple_catapult_character {
 public:
  float minSize = 0.7f, maxSize = 1.3f;
  float damagePerCollisionHit = 200;  // at most
  float fireDamageMultiplier = 2;
  FIELDS(CharacterIslandMummy, Simple_catapult_character, minSize, maxSize, damagePerCollisionHit, fireDamageMultiplier)

  void ResetCharacter() override;
  void CharacterHit(float hitForce, Ref<Projectile::BaseProjectile> projectile = nullptr, DamageType damageType = {},
                    bool isStuck = false, bool isPenetration = false, bool mortarProjectile = false,
                    bool isShieldPartPenetrate = false, IDamageSource* source = nullptr) override;
  void SetUnfrozen() override;

  void OnAnimationShootCallback();
  OPERATIONS(Simple_catapult_character, OnAnimationShootCallback)

 protected:
  bool Bleeds() const override { return false; }

 private:
  void UpdateSize(DamageType cause);
  // Both axes get the same size, and x is negated to mirror the figure.
  void SetSize(float size) { transform.SetLocalScale({-size, size, 1}); }

  // In real time, and shared by all blows, so that a quick series shows one effect.
  double lastHitParticleShowTime = -1;
};

}  // namespace Logic::Character
