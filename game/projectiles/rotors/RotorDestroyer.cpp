/*
 * Takes projectiles out of play a moment after they touch the blade, whether through a trigger or
 * a solid contact. Both callbacks pass what they find to Catch, which starts a Shred routine for
 * it, and Shred decides after its wait whether the projectile goes back to its pool.
 */
#include "game/projectiles/rotors/RotorDestroyer.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/projectiles/rotors/RotorRepel.h"
#include "runtime/physics/colliders/Collider.h"

using Logic::Projectile::BaseProjectile;

void RotorDestroyer::OnCreated() {
  if (effect) effect->SetActive(false);
}

void RotorDestroyer::OnTriggerEnter(Collider& other) {
  if (!isActive) return;
  if (other.object.HasTag(Tags::Projectile) && !other.UsedByEffector()) Catch(other.Get<BaseProjectile>());
  // Teeth are objects below their saw, so the projectile is looked up above them.
  if (other.object.HasTag(Tags::SawTeeth)) Catch(other.GetAbove<BaseProjectile>());
}

void RotorDestroyer::OnContactEnter(const Contact& contact) {
  if (!isActive || !contact.object) return;
  if (contact.object->HasTag(Tags::Projectile)) Catch(contact.object->Get<BaseProjectile>());
  RotorRepel::KickIfDebris(*contact.object);
}

void RotorDestroyer::Catch(Ref<BaseProjectile> projectile) {
  if (projectile && object.IsActive()) StartRoutine(Shred(projectile));
}

Routine RotorDestroyer::Shred(Ref<BaseProjectile> projectile) {
  co_await Seconds(0.1f);
  // Tested after the wait, because the projectile can vanish during that tenth of a second.
  if (!effect || !projectile) co_return;
  if (projectile->projectileType == ProjectileType::BlackHole || projectile->projectileType == ProjectileType::Tesla)
    co_return;
  effect->SetActive(true);
  projectile->ReturnToPool();
}
