/*
 * Flies a wooden beam that has health and breaks into debris. Spawning refills the health and
 * clears the flags, flight turns the beam along its path, and touches either break it or stop that
 * turning. Lost health and contact with a tower or pet part both end in DestroyProjectile, which
 * runs once per life, starts the debris and returns the beam to the pool.
 */
#include "game/projectiles/thrown/BalkProjectile.h"

#include "game/combat/debris/ProjectileDebris.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void BalkProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  if (debris) debris->InitParticle(transform);
}

void BalkProjectile::SpawnProjectileForShop(Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileForShop(spawnPosition, scaleFactor);
  // A beam on show in the shop has no use for debris. This is one reason why the other methods
  // check for it before using it.
  if (debris) Destroy(debris->object);
}

void BalkProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  if (debris) debris->ForceDeactivate();
  // Both flags must be cleared for a reused beam, or it would land in silence and could not break.
  isDestroyed = isSingleSoundPlay = false;
  currentHealth = maxHealth;
}

float BalkProjectile::GetProjectileDefaultDamage() {
  return BaseProjectile::GetProjectileDefaultDamage() * BalkDamageMultiplier;
}

void BalkProjectile::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  // The beam is drawn facing the other way, hence the half turn. A frozen beam keeps the angle it
  // had.
  if (isLaunched && followTrajectory && !IsFrozen()) FaceAlongFlight(*body, 180);
}

void BalkProjectile::OnContactEnter(const Contact& contact) {
  // One hard landing is heard per flight; later bounces are silent.
  if (isSingleSoundPlay || isDestroyed || !IsHardLanding(contact, Tags::Platform)) return;
  isSingleSoundPlay = true;
  SoundsManager::PlaySound("WoodSplash", {.volume = 0.5f});
}

// It leaves the room that its own unit takes in full flight.
void BalkProjectile::OnTriggerEnter(Collider& other) {
  if (isDestroyed || other.object.HasTag(Tags::CheckingCapsule)) return;
  if (HasAnyTag(other.object, {Tags::TowerPart, Tags::PlayerPetPart})) DestroyProjectile();
  ChipIfWreckage(other.object);
  // After a first touch the beam tumbles freely instead of being turned along its flight.
  followTrajectory = false;
}

void BalkProjectile::TakeDamage(float damage) {
  currentHealth -= damage;
  // With 2000 health, hits of 1500 and 600 leave -100 and break it. Further hits do no harm, as
  // DestroyProjectile ignores a beam already broken.
  if (currentHealth <= 0) DestroyProjectile();
}

void BalkProjectile::SetFrozen(float frozenTime) {
  BaseProjectile::SetFrozen(frozenTime);
  relatedDisabler->EnableClearing(6);
}

void BalkProjectile::DestroyProjectile() {
  if (isDestroyed || !object.IsActive()) return;
  isDestroyed = true;
  if (debris) {
    // The debris takes over the beam's place and speed, so this has to come before the return to
    // the pool.
    debris->ActivateDebris(transform, body->Velocity(), false);
    if (IsFrozen()) debris->SetFrozen();
    EffectManager::PlayEffect(EffectManager::EffectsType::WoodDestroy, debris->transform.Position(), 3);
  }
  SoundsManager::PlaySound("SmallBalk_Hit");
  ReturnToPool();
}

}  // namespace Logic::Projectile
