/*
 * Gives a bomb its own health, filled at the spawn and drained by damage until the bomb detonates,
 * which may also flip the scarab linked to it. A teleport sets a flag that the next spawn reads in
 * order to keep the remaining health. The return to the pool clears both the flag and the link.
 */
#include "game/projectiles/bombs/ScarabBombProjectile.h"

#include "game/abilities/shields/ShieldBase.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/enemies/units/ground/EnemyGroundScarab.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile {

void ScarabBombProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BombProjectile::InitProjectileInPool(projectileControll);
  spriteRenderer = GetBelow<SpriteRenderer>(Inactive::Include);
}

void ScarabBombProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BombProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  // After a portal the bomb goes on with the health it had left. Any other spawn fills it up: 2000
  // with a multiplier of 0.5 gives 1000.
  if (IsTeleportedByPortal)
    triggerCollider->SetEnabled(true);
  else
    health = maxHealth * healthMultiplier;
  IsIgnoreGroundDisabler = true;  // the ground would take it for a spent shot
  body->SetDrag(2);
  body->SetSpinDrag(5);
}

void ScarabBombProjectile::TakeDamage(float damage) {
  health -= damage;
  if (health <= 0) DetonateBomb();
}

void ScarabBombProjectile::DetonateBomb() {
  if (isDetonated) return;
  // Taken first, so that nothing the base does to the transform can change the comparison below.
  float height = transform.Position().y;
  BombProjectile::DetonateBomb();
  // Less than 2 apart in height counts: a bomb at 3 flips a scarab whose first claw is at 1.5, but
  // not one whose claw is at 1. The list of claws must not be empty.
  if (relatedScarab && std::fabs(height - relatedScarab->pushingClaws.front()->transform.Position().y) < 2)
    relatedScarab->Flip();
}

void ScarabBombProjectile::ProjectileShieldReaction(Shield::ShieldBase& shield) {
  if (shield.shieldType == ShieldType::TowerEnergeticFull) DetonateProjectile();
  BombProjectile::ProjectileShieldReaction(shield);
}

void ScarabBombProjectile::SelectForTeleport(SceneObject& initiator) {
  BombProjectile::SelectForTeleport(initiator);
  CallAfter(0.1f, Clock::Real, this, [this] { IsTeleportedByPortal = true; });
}

void ScarabBombProjectile::ReturnToPool() {
  BombProjectile::ReturnToPool();
  relatedScarab = nullptr;
  IsTeleportedByPortal = false;
}

}  // namespace Logic::Projectile
