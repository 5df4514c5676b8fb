/*
 * Adds a single blast per flight to the simple saw. What would make another saw stick sets this
 * one off, while metal only arms it until its body has almost stopped. Explode swaps the sprite
 * and the solid collider for the blast's collider and effector, and a routine later returns the
 * saw to its pool. Spawning undoes these changes, so that the pooled object can be fired again.
 */
#include "game/projectiles/saws/SawExplosiveProjectile.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/sound/SoundsManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile {

void SawExplosiveProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  SawSimpleProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  isDetonated = isTouchedMetalPart = false;
  explodeCollider->SetEnabled(false);
  explodeEffector->SetEnabled(false);
  physicCollider->SetEnabled(true);
  spriteRenderer->SetEnabled(true);
}

void SawExplosiveProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  SawSimpleProjectile::Shoot(shootVelocity, isSpent);
  CountLaunch(*this, AchievementType::BombProjectileLaunch);
}

void SawExplosiveProjectile::ProjectileCatapultReaction(WeaponPart& part) {
  // The flag holds until the next spawn, so a saw that touches metal and comes to rest somewhere
  // else explodes as well.
  if (part.partMaterial == WeaponPartMaterial::Metal) isTouchedMetalPart = true;
  SawSimpleProjectile::ProjectileCatapultReaction(part);
}

// The base version is not called, so this saw is neither attached to the target nor made
// kinematic.
void SawExplosiveProjectile::StuckItself(SceneObject&) {
  if (isLaunched) Explode();
}

void SawExplosiveProjectile::OnPhysicsStep() {
  SawSimpleProjectile::OnPhysicsStep();
  if (isLaunched && isTouchedMetalPart && body->Velocity().Length() < 0.1f) Explode();
}

void SawExplosiveProjectile::Explode() {
  // IsCanDetonate is tested first, so a refused call leaves isDetonated clear and a later one can
  // still explode. The exchange then sets the flag while reading it, which turns away repeated
  // calls, such as those from OnPhysicsStep.
  if (!IsCanDetonate || std::exchange(isDetonated, true)) return;
  forceConstantAnularVelocity = false;
  SoundsManager::PlaySound("Bomb_Explosion");
  if (body->Kind() == BodyKind::Dynamic) body->Stop();
  spriteRenderer->SetEnabled(false);
  physicCollider->SetEnabled(false);
  // An inactive saw counts as detonated but gets no splash, no effect and no return routine.
  if (!object.IsActive()) return;
  ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
  Ref<SceneObject> blast = EffectManager::GetEffect(explosionEffect, transform.Position(), 3, false);
  if (auto emitter = blast->Get<ParticleEmitControl>(); emitter && Side() == GameSide::Player1)
    emitter->InitializeParticle(Side());
  explodeCollider->SetEnabled(true);
  explodeEffector->SetEnabled(true);
  StartRoutine(ReturnAfterBlast());
}

Routine SawExplosiveProjectile::ReturnAfterBlast() {
  co_await RealSeconds(blastSeconds);
  ReturnToPool();
}

}  // namespace Logic::Projectile
