#include "game/projectiles/rockets/HomingMissileProjectile.h"

#include "game/core/util/CoroutineExtensions.h"
#include "game/projectiles/rockets/TrajectoryByPointsFly.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Projectile {

void HomingMissileProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  flight.Bind(*this, Color{1, 0.25f, 0.2f, 1});
  BombProjectile::InitProjectileInPool(projectileControll);
}

void HomingMissileProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                        float scaleFactor) {
  particles->object.SetActive(false);
  BombProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  flight.NoteLauncher(spawnPosition);
  flight.DrawByLauncher(*spriteRenderer, -1);
}

void HomingMissileProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  if (object.IsActive()) InvokeDelayed(this, 1, [this] { flight.DrawByLauncher(*spriteRenderer, 1); });
  particles->object.SetActive(true);
  BombProjectile::Shoot(shootVelocity, isSpent);
}

// The blast stays where it went off.
void HomingMissileProjectile::DetonateBomb() {
  BombProjectile::DetonateBomb();
  if (isDetonated) FlyByPointsController()->SetEnabled(false);
}

void HomingMissileProjectile::ReturnToPool() {
  BombProjectile::ReturnToPool();
  flight.End();
}

void HomingMissileProjectile::OnDisabled() {
  BombProjectile::OnDisabled();
  flight.StopListening();
}

void HomingMissileProjectile::OnDestroyed() {
  BombProjectile::OnDestroyed();
  flight.DestroyMark();
}

}  // namespace Logic::Projectile
