#pragma once
#include "game/combat/reactions/EffectContactsReaction.h"
#include "game/combat/reactions/IHasDamageEffect.h"
#include "game/combat/reactions/IHasDurationEffect.h"

// A status effect with a duration that may be changed for one use. On a projectile it acts for that one's side.
class LastingEffectContactsReaction : public EffectContactsReaction, public IHasDurationEffect {
 public:
  float durationTime = 3;
  FIELDS(LastingEffectContactsReaction, EffectContactsReaction, durationTime)

  float DurationTimeRuntime = 3;
  void SetDuration(float duration) override { DurationTimeRuntime = duration; }

  GameSide Owner() const override;
  void SetOwner(GameSide side) override;
  void Initialize(SceneObject& source) override;
  void ResetVariables() override { DurationTimeRuntime = durationTime; }

 protected:
  Ref<Logic::Projectile::BaseProjectile> sourceProjectile;  // none in the area of a skill
};

// One that hurts as long as it lasts, and frozen parts the more.
class HurtingEffectContactsReaction : public LastingEffectContactsReaction, public IHasDamageEffect {
 public:
  float damagePerSecond = 15;
  FIELDS(HurtingEffectContactsReaction, LastingEffectContactsReaction, damagePerSecond)

  float DamagePerSecondRuntime = 15;
  void SetDamagePerSecond(float damage) override { DamagePerSecondRuntime = damage; }
  float GetDamagePerSecond() const override { return DamagePerSecondRuntime; }

  void ResetVariables() override;

 protected:
  float DamagePerSecondTo(const WeaponPart& part) const;
};
