/*
 * Flies a bomb along a guided path and sets it off on arrival, on a shield, when its health runs
 * out, or on touching the ground, a weapon, a character or clothes. The flight is bound once in
 * the pool, told of the launcher at each spawn and ended on the return. Contacts with other things
 * leave the rocket flying.
 */
#include "game/projectiles/rockets/NuclearRocketProjectile.h"

#include "game/core/Tags.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/rockets/TrajectoryByPointsFly.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void NuclearRocketProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  // The flight is bound first, as its controller is asked for below.
  flight.Bind(*this, Color{0, 1, 0, 1});
  BombProjectile::InitProjectileInPool(projectileControll);
  FlyByPointsController()->ArriveAtFinalPosition.Add(this, &NuclearRocketProjectile::OnArrived);
}

void NuclearRocketProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                        float scaleFactor) {
  BombProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  flight.NoteLauncher(spawnPosition);
  // With 500 and a multiplier of 1.5 it starts at 750. A multiplier changed in flight counts from
  // the next spawn.
  health = maxHealth * healthMultiplier;
}

void NuclearRocketProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BombProjectile::Shoot(shootVelocity, isSpent);
  if (object.IsActive()) InvokeDelayed(this, 1, [this] { flight.DrawByLauncher(*spriteRenderer, 1); });
}

void NuclearRocketProjectile::OnArrived() {
  if (object.IsActive()) DetonateProjectile();
}

void NuclearRocketProjectile::OnContactEnter(const Contact& contact) {
  if (contact.object &&
      HasAnyTag(*contact.object, {Tags::Ground, Tags::CatapultPart, Tags::CharacterPart, Tags::Clothes}))
    DetonateProjectile();
}

void NuclearRocketProjectile::ProjectileShieldReaction(Shield::ShieldBase& shield) {
  DetonateProjectile();
  BombProjectile::ProjectileShieldReaction(shield);
}

void NuclearRocketProjectile::TakeDamage(float damage) {
  health -= damage;
  // Zero is enough: of 500, hits of 300 and 200 end it on the second.
  if (health <= 0) DetonateBomb();
}

// The blast stays where it went off.
void NuclearRocketProjectile::DetonateBomb() {
  BombProjectile::DetonateBomb();
  // The flag is read after the base call, so if that didn't detonate, the controller stays on.
  if (isDetonated) FlyByPointsController()->SetEnabled(false);
}

void NuclearRocketProjectile::ReturnToPool() {
  BombProjectile::ReturnToPool();
  flight.End();
}

void NuclearRocketProjectile::OnDisabled() {
  BombProjectile::OnDisabled();
  flight.StopListening();
}

void NuclearRocketProjectile::OnDestroyed() {
  BombProjectile::OnDestroyed();
  flight.DestroyMark();
}

}  // namespace Logic::Projectile
