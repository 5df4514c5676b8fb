/*
 * Turns the health of the mummy into its size. CharacterHit first adjusts the force by damage
 * type, lets the base class take the health, and then has UpdateSize read what is left. While the
 * mummy is frozen its size stands still, and SetUnfrozen catches up on it. The animation's shoot
 * callback is passed on to the parent weapon if that is an EnemyIslandMummy.
 */
#include "game/characters/CharacterPart.h"
#include "game/characters/operators/lever/Simple_catapult_character.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/effects/EffectManager.h"
#include "game/enemies/units/machines/EnemyIslandMummy.h"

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
  // The negative x mirrors the figure, so any change of size has to go through here to keep its
  // facing.
  void SetSize(float size) { transform.SetLocalScale({-size, size, 1}); }

  double lastHitParticleShowTime = -1;
};

void CharacterIslandMummy::ResetCharacter() {
  Simple_catapult_character::ResetCharacter();
  SetSize(maxSize);
}

void CharacterIslandMummy::CharacterHit(float hitForce, Ref<Projectile::BaseProjectile> projectile,
                                        DamageType damageType, bool isStuck, bool isPenetration, bool mortarProjectile,
                                        bool isShieldPartPenetrate, IDamageSource* source) {
  if (damageType == DamageType::DotFire) hitForce *= fireDamageMultiplier;
  // The cap applies to each collision separately: a force of 500 counts as 200, while 150 passes
  // unchanged. Fire is not capped, so 50 becomes 100.
  if (damageType == DamageType::Collision) hitForce = std::min(hitForce, damagePerCollisionHit);
  Simple_catapult_character::CharacterHit(hitForce, projectile, damageType, isStuck, isPenetration, mortarProjectile,
                                          isShieldPartPenetrate, source);
  // Must follow the base call, since the size is taken from the health that remains.
  if (!isKilled && !isFrozen) UpdateSize(damageType);
}

void CharacterIslandMummy::SetUnfrozen() {
  Simple_catapult_character::SetUnfrozen();
  // Hits taken in the ice left the size alone. Unknown is no blow, so this catching up plays no
  // effect.
  UpdateSize(DamageType::Unknown);
}

void CharacterIslandMummy::UpdateSize(DamageType cause) {
  // With the default sizes, half the health gives 0.7 + 0.6 * 0.5 = 1.0.
  SetSize(Lerp(minSize, maxSize, stickmanHP / stickmanMaxHP));
  bool isBlow = cause == DamageType::Collision || cause == DamageType::Splash;
  // The effect plays at most once per second of real time. The starting value of -1 lets a hit
  // through even at time 0, as 0 < -1 + 1 is false.
  if (!isBlow || isEscaping || isKilled || Time::real < lastHitParticleShowTime + 1) return;
  lastHitParticleShowTime = Time::real;
  EffectManager::PlayEffect(EffectManager::EffectsType::MummyHit,
                            partList.front()->transform.Position() + Vector3(-0.3f, 0), 2.0f);
}

void CharacterIslandMummy::OnAnimationShootCallback() {
  if (auto* mummy = dynamic_cast<Weapon::EnemyIslandMummy*>(parentWeapon.Get())) mummy->OnAnimationShootCallback();
}

}  // namespace Logic::Character
