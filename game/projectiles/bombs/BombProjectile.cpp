/*
 * Runs a pooled bomb from spawn to shot, first hit, blast and return. Contacts, triggers and
 * blasts of the other side all lead to DetonateBomb, which is virtual, so subclasses can delay or
 * refuse it. isDetonated makes the blast a single event per flight, and it is reset together with
 * the push effector and the blast collider on init, spawn and return. The fire sound is started
 * and stopped by the same name and object id.
 */
#include "game/projectiles/bombs/BombProjectile.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/contacts/kinds/CommonContactsDetector.h"
#include "game/combat/effects/EffectData.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile {

void BombProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = FindPush(*this);
  MakeHarmless(isDetonated, *pointEffector, *triggerCollider);
}

void BombProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  MakeHarmless(isDetonated, *pointEffector, *triggerCollider);
  spriteRenderer->SetEnabled(true);
  if (!FireSound().empty()) SoundsManager::PlayLoop(FireSound(), object.Id(), {.volume = 0.7f});
  // The object is reused: without this reset a burst in the air would turn its explosion by the
  // surface hit on the last flight.
  cachedSurfaceNormal.reset();
  explosionFxInstance = nullptr;
}

void BombProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  CountLaunch(*this, AchievementType::BombProjectileLaunch);
  if (!trailFx) return;
  Vector3 place = (trailFxPositionProvider ? *trailFxPositionProvider : transform).Position();
  trail.Attach(trailFx->Builder().WithPosition(place).GetOrCreate(), transform, trailFxPositionProvider);
  trail.Launch(Side());
}

void BombProjectile::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  if (followTrajectory && isLaunched && !IsFrozen()) FaceAlongFlight(*body);
  if (IsBeyondTheSides(transform)) trail.Release();
}

void BombProjectile::OnContactEnter(const Contact& contact) {
  if (isDetonated || !contact.object) return;
  SceneObject& met = *contact.object;
  if (met.HasTag(Tags::Projectile)) {
    if (IsOfSameSide(*this, met)) return;
    // This hook may itself detonate, as RoboBombProjectile's does when its health runs out;
    // isDetonated then turns the DetonateBomb call below into nothing.
    ProjectileCollisionProjectileReaction(met.Get<BaseProjectile>());
  }
  if (rotateFxBySurfaceNormal && !contact.points.empty()) {
    // The normals are averaged before DetonateBomb because ShowExplosion reads the result: (0, 1)
    // and (1, 0) give (0.5, 0.5), whose angle of 45 becomes a turn of -45.
    Vector2 sum;
    for (const ContactPoint& point : contact.points) sum += point.normal;
    cachedSurfaceNormal = sum / static_cast<float>(contact.points.size());
  }
  if (met.HasTag(Tags::GroundDefence)) GroundDefenceHitBombReact(met);
  DetonateBomb();
}

void BombProjectile::OnTriggerEnter(Collider& other) {
  if (isDetonated) return;
  SceneObject& met = other.object;
  if (HasAnyTag(met, {Tags::BonusBird, Tags::CatapultPart, Tags::ObstaclePart, Tags::AllyWeapon}))
    return DetonateBomb();
  // A collider used by an effector is an area of push, not a body, so another bomb's blast area
  // doesn't count as a hit.
  if (met.HasTag(Tags::Projectile) && !IsOfSameSide(*this, met) && !other.UsedByEffector()) return DetonateBomb();
  if (!met.HasTag(Tags::GroundDefence)) return;
  GroundDefenceHitBombReact(met);
  DetonateBomb();
}

void BombProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) DetonateBomb();
}

void BombProjectile::DetonateBomb() {
  if (!IsCanDetonate || isDetonated) return;
  // Set before the blast searches its surroundings: if a neighbour goes off in turn and its blast
  // comes back through ProjectileSplashDamageReact, the guard above stops the loop.
  isDetonated = true;
  SoundsManager::PlaySound(projectileType == ProjectileType::Dynamite ? DinamiteExplosionSound() : ExplosionSound());
  StopFireSound();
  physicCollider->SetEnabled(false);
  body->SetKind(BodyKind::Kinematic);
  body->Stop();
  spriteRenderer->SetEnabled(false);
  triggerCollider->SetEnabled(true);
  // An inactive object gets no explosion, no search for hits and no delayed return, but it still
  // releases its trail and reports Exploded.
  if (object.IsActive()) {
    ShowExplosion();
    ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
    pointEffector->SetEnabled(true);
    ReturnToPool(blastSeconds);
  }
  trail.Release();
  Exploded();
}

void BombProjectile::ShowExplosion() {
  // Cleared first, so that MolotovProjectile, which reads it after the detonation, finds null when
  // there is no effect to show.
  explosionFxInstance = nullptr;
  bool isListed = explosionEffect != EffectManager::EffectsType::None;
  if (!isListed && !explosionFx) return;
  Pooling::InitializationSettings effect =
      isListed ? EffectManager::GetEffectWithInit(explosionEffect) : explosionFx->Builder();
  effect.WithPosition(transform.Position()).WithAutoReturn(3, false);
  if (rotateFxBySurfaceNormal)
    effect.WithRotation(Quaternion::Turn(cachedSurfaceNormal ? cachedSurfaceNormal->Angle() - 90 : 0));
  explosionFxInstance = effect.GetOrCreate();
  if (auto emitter = explosionFxInstance->Get<ParticleEmitControl>()) emitter->InitializeParticle(GameSide::Player1);
  if (auto detector = explosionFxInstance->Get<CommonContactsDetector>()) detector->Initialize(this);
}

void BombProjectile::SetFrozen(float frozenTime) {
  BaseProjectile::SetFrozen(frozenTime);
  trail.Release();
}

void BombProjectile::ScaleMotion(float factor) {
  BaseProjectile::ScaleMotion(factor);
  ScalePush(*pointEffector, factor);
}

void BombProjectile::ReturnToPool() {
  trail.Release();
  BaseProjectile::ReturnToPool();
  StopFireSound();
  MakeHarmless(isDetonated, *pointEffector, *triggerCollider);
}

void BombProjectile::OnDisabled() {
  BaseProjectile::OnDisabled();
  // Covers an object that is switched off without passing through ReturnToPool, whose loop could
  // otherwise play on.
  StopFireSound();
}

void BombProjectile::StopFireSound() { SoundsManager::StopSound(FireSound(), object.Id()); }

}  // namespace Logic::Projectile
