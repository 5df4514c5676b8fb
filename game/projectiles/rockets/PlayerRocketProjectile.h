#pragma once
#include "game/projectiles/shells/BertaSteel.h"

class ParticleEmitControl;

namespace Logic::Projectile {

// A heavy shell with an engine. Fired hard enough, it lights that after a while, stops falling and speeds up.
class PlayerRocketProjectile : public BertaSteel {
 public:
  float delayToActiveEngine = 1;
  float forcePerTick = 100;
  float magnitudeForEnableEngine = 400;  // the impulse of the shot must be more
  Ref<Transform> engineEffectPosition;   // none: its own
  EffectManager::EffectsType engineEffect = EffectManager::EffectsType::RocketEngine;
  float maxRepelVelocity = -65;
  FIELDS(PlayerRocketProjectile, BertaSteel, delayToActiveEngine, forcePerTick, magnitudeForEnableEngine,
         engineEffectPosition, engineEffect, maxRepelVelocity)

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void SetFrozen(float frozenTime) override;

  void OnPhysicsStep() override;

 protected:
  void RepelInternal(RepelSettings& settings) override;
  Routine ActiveEngine();
  void DeactivateEngine();
  void DisableEngineEffect();

 private:
  RoutineHandle engineStart;
  Ref<ParticleEmitControl> engineEffectInstance;
};

}  // namespace Logic::Projectile
