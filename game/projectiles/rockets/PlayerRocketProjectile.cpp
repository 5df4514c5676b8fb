/*
 * Takes a shell through two stages of flight: one under gravity, then a powered one with gravity
 * off, rotation locked and a steady push along its course. Shoot starts a routine that waits and
 * lights the engine, and OnPhysicsStep pushes while isEngineEnabled holds. A repel cuts the
 * engine, and a freeze puts out the flame and withholds the push.
 */
#include "game/projectiles/rockets/PlayerRocketProjectile.h"

#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/SlowMotion.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/tuning/GameConsts.h"

namespace Logic::Projectile {

void PlayerRocketProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BertaSteel::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  if (engineEffectInstance) engineEffectInstance->InitializeParticle(side);
}

void PlayerRocketProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BertaSteel::Shoot(shootVelocity, isSpent);
  // Divided by the saved scale, gravity grows to make up for slowed time: at 0.5 it is 7 instead
  // of 3.5.
  body->SetGravityScale(isIgnoringSlowMotion ? 3.5f / savedSlowMotionScale : 3.5f);
  body->SetLocks({});
  isEngineEnabled = false;
  if (shootVelocity.Length() > magnitudeForEnableEngine) engineStart = StartRoutine(ActiveEngine());
}

Routine PlayerRocketProjectile::ActiveEngine() {
  co_await Seconds(delayToActiveEngine / SlowMotion::Pace());  // its dots show the same way
  // Things may have changed during the wait: a rocket that has stopped, frozen or exploded by now
  // isn't lit.
  if (body->Velocity() == Vector2{} || IsFrozen() || isExploded) co_return;
  isEngineEnabled = true;
  body->SetGravityScale(0);
  body->SetLocks({.rotation = true});
  DisableEngineEffect();
  Transform& nozzle = engineEffectPosition ? *engineEffectPosition : transform;
  Ref<SceneObject> flame = EffectManager::GetEffectWithInit(engineEffect)
                               .WithPosition(nozzle.Position())
                               .WithRotation(nozzle.Rotation())
                               .GetOrCreate();
  flame->transform.SetParent(transform);
  flame->transform.SetLocalScale(engineEffectPosition ? nozzle.LocalScale() : Vector3{1, 1, 1});
  engineEffectInstance = flame->Get<ParticleEmitControl>();
  if (!engineEffectInstance) co_return;
  engineEffectInstance->EnableEmittion(false);
  engineEffectInstance->InitializeParticle(CahcedLaunchSide());
}

void PlayerRocketProjectile::OnPhysicsStep() {
  BertaSteel::OnPhysicsStep();
  if (IsStuck || !isLaunched || !isEngineEnabled || IsFrozen()) return;
  body->ApplyForce(body->Velocity().Normalized() * forcePerTick);
  // The push follows the velocity, so with almost none there is no course left to push along.
  if (body->Velocity().Length() <= 1) Explode();
}

void PlayerRocketProjectile::RepelInternal(RepelSettings& settings) {
  BertaSteel::RepelInternal(settings);
  DeactivateEngine();
  // Limits only the speed to the left: -200 becomes -65, while -30 or 20 stays.
  body->SetVelocity({std::max(body->Velocity().x, maxRepelVelocity), body->Velocity().y});
}

void PlayerRocketProjectile::DeactivateEngine() {
  isEngineEnabled = false;
  body->SetGravityScale(GameConsts::defaultProjectileGravityScale);
  body->SetLocks({});
  DisableEngineEffect();
}

void PlayerRocketProjectile::SetFrozen(float frozenTime) {
  BertaSteel::SetFrozen(frozenTime);
  body->SetGravityScale(GameConsts::defaultProjectileGravityScale);
  body->SetVelocity({});
  DisableEngineEffect();
}

void PlayerRocketProjectile::DisableEngineEffect() {
  // The field is cleared first, so a second call does nothing. Let go by the rocket, the flame has
  // 1.5 s to die out before it is pooled.
  Ref<ParticleEmitControl> flame = std::exchange(engineEffectInstance, nullptr);
  if (!flame) return;
  flame->transform.SetParent(nullptr);
  flame->DisableEmittion(false);
  ObjectPools::ReturnDelayed(Ref<SceneObject>(flame->object), 1.5f);
}

void PlayerRocketProjectile::ReturnToPool() {
  isEngineEnabled = false;
  // Otherwise a routine still waiting could light the engine after the rocket was pooled or fired
  // again.
  StopAndNullify(engineStart);
  DisableEngineEffect();
  BertaSteel::ReturnToPool();
}

}  // namespace Logic::Projectile
