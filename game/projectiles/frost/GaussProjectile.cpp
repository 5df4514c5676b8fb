/*
 * Adds a coloured trail to the ice projectile and ties it to the pooled life cycle. The trail is
 * bound once at pool setup, recalled at spawn, left behind on return, and its emitter stays off
 * from spawn until Shoot.
 */
#include "game/projectiles/frost/GaussProjectile.h"

#include "game/combat/effects/ParticleEmitControl.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Projectile {

void GaussProjectile::SetParticleEmitColor(Color color) {
  if (!emitControl) return;
  // Inactive systems are included, as the emitter is switched off while the shot waits to be
  // fired.
  for (const auto& system : emitControl->GetAllBelow<ParticleSystem>(Inactive::Include)) system->color = color;
}

void GaussProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  IceProjectile::InitProjectileInPool(projectileControll);
  trail.Bind(emitControl, transform);
}

void GaussProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  trail.Recall();
  IceProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  Vector3 scale = transform.LocalScale();
  // A scale of (2, 2, 1) becomes (-2, 2, 0). Mirroring twice would undo itself, so a reused shot
  // relies on the base spawn to set the scale anew.
  if (isFlip) transform.SetLocalScale({-scale.x, scale.y, 0});
  emitControl->object.SetActive(false);
  emitControl->InitializeParticle(side);
}

void GaussProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  IceProjectile::Shoot(shootVelocity, isSpent);
  emitControl->object.SetActive(true);
}

void GaussProjectile::ReturnToPool() {
  trail.LeaveBehind();
  IceProjectile::ReturnToPool();
}

void GaussProjectile::OnDestroyed() {
  trail.OnProjectileDestroyed();
  IceProjectile::OnDestroyed();
}

}  // namespace Logic::Projectile
