/*
 * Runs a keg whose fuse sound loops from spawn until it explodes, is returned or is disabled. The
 * contact, trigger and splash callbacks decide whether a touch counts, then call
 * DetonateProjectile, which works once per spawn. The blast is a radius search and a push that
 * stays on until the delayed return. InitProjectileInPool must come first, as it finds the
 * effector that the other methods use without a null test.
 */
#include "game/projectiles/barrels/ExplosionBarrelProjectile.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile {

void ExplosionBarrelProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = FindPush(*this);
  MakeHarmless(isDetonated, *pointEffector, *triggerCollider);
}

void ExplosionBarrelProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                          float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  MakeHarmless(isDetonated, *pointEffector, *triggerCollider);
  spriteRenderer->SetEnabled(true);
  SoundsManager::PlayLoop(bombFireSound, object.Id(), {.volume = 0.7f});
}

// With isReactWithProjectile off, neither the touch nor the splash of a projectile sets the keg
// off. With it on, those of its own side still don't.
bool ExplosionBarrelProjectile::IsSetOffBy(const SceneObject& projectile) const {
  return isReactWithProjectile && !IsOfSameSide(*this, projectile);
}

void ExplosionBarrelProjectile::OnContactEnter(const Contact& contact) {
  if (!contact.object || contact.object->HasTag(Tags::Shield)) return;
  // Whatever isn't a projectile sets it off, and a projectile has to pass IsSetOffBy.
  if (!contact.object->HasTag(Tags::Projectile) || IsSetOffBy(*contact.object)) DetonateProjectile();
}

void ExplosionBarrelProjectile::OnTriggerEnter(Collider& other) {
  SceneObject& met = other.object;
  // Triggers are judged more strictly than solid contacts: other than weapon parts, obstacles and
  // enemy projectiles, they are passed through.
  if (HasAnyTag(met, {Tags::CatapultPart, Tags::ObstaclePart}) || (met.HasTag(Tags::Projectile) && IsSetOffBy(met)))
    DetonateProjectile();
}

void ExplosionBarrelProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (IsSetOffBy(projectile.object)) DetonateProjectile();
}

void ExplosionBarrelProjectile::DetonateProjectile() {
  // Raised first, so that a touch or splash during the blast can't start a second one.
  if (std::exchange(isDetonated, true)) return;
  SoundsManager::PlaySound(projectileType == ProjectileType::Dynamite ? "Dynamite_Explosion" : "Bomb_Explosion");
  SoundsManager::StopSound(bombFireSound, object.Id());
  physicCollider->SetEnabled(false);
  // The speed is cleared while the body is still dynamic, before the next line makes it static.
  if (body->Kind() == BodyKind::Dynamic) body->SetVelocity({});
  body->SetKind(BodyKind::Static);
  spriteRenderer->SetEnabled(false);
  triggerCollider->SetEnabled(true);
  // An inactive keg ends here, with no effect, splash or timed return.
  if (!object.IsActive()) return;

  Ref<SceneObject> effect = EffectManager::GetEffect(explosionEffect, transform.Position(), 3, false);
  ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
  if (Side() == GameSide::Player1) effect->Get<ParticleEmitControl>()->InitializeParticle(Side());
  pointEffector->SetEnabled(true);
  // The delay gives the push time to act before ReturnToPool calls MakeHarmless.
  ReturnToPool(blastSeconds);
}

void ExplosionBarrelProjectile::ScaleMotion(float factor) {
  BaseProjectile::ScaleMotion(factor);
  // The push is scaled by the same factor as the motion, so the two stay in step.
  ScalePush(*pointEffector, factor);
}

void ExplosionBarrelProjectile::ReturnToPool() {
  BaseProjectile::ReturnToPool();
  SoundsManager::StopSound(bombFireSound, object.Id());
  MakeHarmless(isDetonated, *pointEffector, *triggerCollider);
}

void ExplosionBarrelProjectile::OnDisabled() {
  BaseProjectile::OnDisabled();
  // Stops the fuse sound of a keg that is switched off without passing through ReturnToPool.
  SoundsManager::StopSound(bombFireSound, object.Id());
}

}  // namespace Logic::Projectile
