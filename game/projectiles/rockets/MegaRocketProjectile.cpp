/*
 * Gives a self-directed rocket health of its own, so that contacts with other projectiles or their
 * broken parts are ignored, and it bursts once TakeDamage has used the health up. Its particles
 * stay hidden from the spawn until Shoot.
 */
#include "game/projectiles/rockets/MegaRocketProjectile.h"

#include "game/core/Tags.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void MegaRocketProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  SelfDirectedRocketProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  if (!IsTeleportedByPortal) health = maxHealth;
  particles->Stop();
  particles->Clear();
  particles->object.SetActive(false);
}

void MegaRocketProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  SelfDirectedRocketProjectile::Shoot(shootVelocity, isSpent);
  particles->object.SetActive(true);
  particles->Clear();
  particles->Play();
}

void MegaRocketProjectile::OnContactEnter(const Contact& contact) {
  if (contact.object && !HasAnyTag(*contact.object, {Tags::Projectile, Tags::DestroyedProjectilePart}))
    SelfDirectedRocketProjectile::OnContactEnter(contact);
}

void MegaRocketProjectile::TakeDamage(float damage) {
  health -= damage;
  if (health <= 0) DetonateBomb();
}

void MegaRocketProjectile::SelectForTeleport(SceneObject& initiator) {
  SelfDirectedRocketProjectile::SelectForTeleport(initiator);
  // The flag goes up 0.1 s of real time later, and while it is up a spawn doesn't refill the
  // health: with 40 of 100 left the rocket goes on with 40. ReturnToPool clears it.
  CallAfter(0.1f, Clock::Real, this, [this] { IsTeleportedByPortal = true; });
}

void MegaRocketProjectile::ReturnToPool() {
  SelfDirectedRocketProjectile::ReturnToPool();
  IsTeleportedByPortal = false;
}

}  // namespace Logic::Projectile
