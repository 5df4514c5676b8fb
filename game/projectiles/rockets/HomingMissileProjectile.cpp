/*
 * Joins a bomb to a GuidedFlight, which supplies the steering, the target mark and the drawing
 * order. Spawning hides the exhaust and places the missile behind its launcher; the shot lights
 * the exhaust and later brings the missile to the front. Detonation or the return to the pool ends
 * the steering, and the enable and disable callbacks pair the listening.
 */
#include "game/core/util/CoroutineExtensions.h"
#include "game/projectiles/bombs/BombProjectile.h"
#include "game/projectiles/rockets/GuidedFlight.h"
#include "game/projectiles/rockets/IHomingMissile.h"
#include "game/projectiles/rockets/TrajectoryByPointsFly.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Projectile {

// A bomb with an engine, which loops about before it finds one of the player's crew.
class HomingMissileProjectile : public BombProjectile, public IHomingMissile {
 public:
  Ref<ParticleSystem> particles;  // the exhaust
  FIELDS(HomingMissileProjectile, BombProjectile, particles)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BombProjectile::ReturnToPool;
  void ReturnToPool() override;
  void DetonateBomb() override;
  // Has nothing to give until InitProjectileInPool has bound the flight.
  Ref<TrajectoryByPointsFly> FlyByPointsController() const override { return flight.flyByPointsController; }

  void OnEnabled() override { flight.Listen(); }
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  GuidedFlight flight;
};

void HomingMissileProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  flight.Bind(*this, Color{1, 0.25f, 0.2f, 1});
  BombProjectile::InitProjectileInPool(projectileControll);
}

void HomingMissileProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                        float scaleFactor) {
  particles->object.SetActive(false);
  BombProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  // Must precede the drawing call, which reads the sprite found here.
  flight.NoteLauncher(spawnPosition);
  flight.DrawByLauncher(*spriteRenderer, -1);
}

void HomingMissileProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  // Until this fires, the missile keeps the order from its spawn, one behind the launcher, so it
  // seems to come out from behind it.
  if (object.IsActive()) InvokeDelayed(this, 1, [this] { flight.DrawByLauncher(*spriteRenderer, 1); });
  particles->object.SetActive(true);
  BombProjectile::Shoot(shootVelocity, isSpent);
}

// The blast stays where it went off.
void HomingMissileProjectile::DetonateBomb() {
  BombProjectile::DetonateBomb();
  // Read after the base call, which sets the outcome: if the bomb has not gone off, the missile
  // keeps its steering.
  if (isDetonated) FlyByPointsController()->SetEnabled(false);
}

void HomingMissileProjectile::ReturnToPool() {
  BombProjectile::ReturnToPool();
  flight.End();
}

void HomingMissileProjectile::OnDisabled() {
  BombProjectile::OnDisabled();
  // Undoes the Listen of OnEnabled, so that a missile switched off and on again is not registered
  // twice.
  flight.StopListening();
}

void HomingMissileProjectile::OnDestroyed() {
  BombProjectile::OnDestroyed();
  // The mark is an object of its own, not a part of the missile, and would otherwise outlive it.
  flight.DestroyMark();
}

}  // namespace Logic::Projectile
