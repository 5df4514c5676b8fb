#pragma once
#include "game/combat/detonation/IProjectileDetonationEffect.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/util/CancellationTokenSource.h"

class CircleCollider;

namespace Logic::Character {
class CharacterBase;
}

namespace Logic::Projectile::Effects {

// Strikes the crews that its projectile passes with lightning, and bursts in sparks.
class ProjectileTeslaEffect : public Component, public IProjectileDetonationEffect {
 public:
  bool isEnabledLightning = true;
  float damageMultiplier = 16;  // not of the lightning
  EffectManager::EffectsType explosionEffect = EffectManager::EffectsType::TeslaExplosion;
  float actionDistance = 15;
  float damageTesla = 1000;
  float isLightingEfectDuration = 0.8f;  // seconds of a ray, and of the shock that it gives
  Ref<CircleCollider> zoneTrigger;
  FIELDS(ProjectileTeslaEffect, Component, isEnabledLightning, damageMultiplier, explosionEffect, actionDistance,
         damageTesla, isLightingEfectDuration, zoneTrigger)

  void Initialize(BaseProjectile& projectile) override;
  void Detonate() override;
  void ResetEffect() override;

  void OnFrame() override;

 private:
  bool Reaches(const Character::CharacterBase& stickman) const;
  void Strike(Character::CharacterBase& stickman);
  void Electrocute(Character::CharacterBase& stickman);
  void ShowRay(Transform& target, float seconds);

  Ref<BaseProjectile> parentProjectile;
  bool isDetonated = false;
  std::vector<Vector2> posCharacters;  // where it has struck; one who has moved on is struck again
  CancellationTokenSource cancellationTokenSource;
};

}  // namespace Logic::Projectile::Effects
