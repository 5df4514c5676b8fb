// What the drill and the tail of the DrillWormBoss do to what they meet.
#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InitController.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/bosses/worm/DrillWormBoss.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/level/paths/DrillWormPath.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {
namespace {

// With a factor of 5 and a cap of 500, a speed of 20 gives 100, and a speed of 200 gives 500
// instead of 1000. A resting tail still deals 1. The multiplier of a simplified level comes after
// these bounds, so the result may lie outside them.
float TailDamage(const WeaponPart& tail, float factor, float most) {
  float damage = std::max(1.0f, std::min(factor * tail.GetRigidbody()->Velocity().Length(), most));
  Ref<InitController> game = InitController::instance;
  return game && game->IsLevelSimplified() ? damage * game->SimplifiedDamageMultiplier() : damage;
}

void Flatten(const SceneObject& obstacle) {
  if (auto part = obstacle.Get<Additional::Obstacle::ObstaclePart>()) part->PartHit(99999);
}

}  // namespace

// The tag of the other object picks one branch, with projectiles first. Obstacles fall to any part
// of the worm, while the last branch is for the end of the tail alone.
void DrillWormBoss::OnDetectChildCollision2D(SceneObject& childObject, const Contact& col) {
  if (!col.object) return;
  SceneObject& other = *col.object;
  if (other.HasTag(Tags::Projectile)) {
    Ref<Projectile::BaseProjectile> shot = other.Get<Projectile::BaseProjectile>();
    // Black holes and shots lying on the ground would get in the worm's way, so from this contact
    // on its parts pass through them.
    if (shot && shot->physicCollider && (shot->projectileType == ProjectileType::BlackHole || shot->IsOnGround))
      IgnoreWormPartsWithObject(*shot->physicCollider);
  } else if (other.HasTag(Tags::ObstaclePart)) {
    Flatten(other);
  } else if (Ref<WeaponPart> tail = childObject.Get<WeaponPart>();
             tail && tail->Get<Additional::DrillWormEndOfTail>()) {
    StrikeWithTail(*tail, other);
  }
}

// Each kind of target has its own factor and cap. A tagged object without the matching component
// is left alone.
void DrillWormBoss::StrikeWithTail(const WeaponPart& tail, SceneObject& other) {
  if (other.HasTag(Tags::TowerPart)) {
    if (auto block = other.Get<Towers::TowerPart>())
      block->HitValueCheck(TailDamage(tail, tailTowerDamage, tailTowerMaxDamage), false);
  } else if (other.HasTag(Tags::TowerWeapon)) {
    if (auto gun = other.Get<Towers::TowerWeaponPart>())
      gun->HitOutside(TailDamage(tail, tailTowerWeaponDamage, tailTowerWeaponMaxDamage), true, nullptr);
  } else if (other.HasTag(Tags::CatapultPart)) {
    if (auto part = other.Get<WeaponPart>())
      part->PartHit(nullptr, TailDamage(tail, tailCatapultDamage, tailCatapultMaxDamage), false, false);
  }
}

// Triggers are where the drill does its work: it destroys tower blocks outright, whatever its
// speed. Other parts do nothing to blocks or guns here, and the tail hurts them through
// StrikeWithTail instead.
void DrillWormBoss::OnDetectChildTrigger2D(SceneObject& childObject, Collider& col) {
  SceneObject& other = col.object;
  bool isDrill = static_cast<bool>(childObject.Get<Additional::DrillWormBoer>());
  if (other.HasTag(Tags::TowerPart)) {
    if (auto block = other.Get<Towers::TowerPart>(); block && isDrill) block->PartDestroyed();
  } else if (other.HasTag(Tags::TowerWeapon)) {
    if (auto gun = other.Get<Towers::TowerWeaponPart>(); gun && isDrill) gun->HitOutside(9999999, true, nullptr);
  } else if (other.HasTag(Tags::ObstaclePart)) {
    Flatten(other);
  } else if (other.HasTag(Tags::TowerShieldSkill)) {
    Ref<Shield::EnergeticTowerShield> shield = other.Get<Shield::EnergeticTowerShield>();
    Ref<WeaponPart> part = childObject.Get<WeaponPart>();
    if (!shield || !part) return;
    // The shield is hit by any part of the worm, by that part's own speed. At a factor of 5, a
    // part moving at 10 deals 50, without the bounds of TailDamage.
    shield->ShieldHit(tailTowerWeaponDamage * part->GetRigidbody()->Velocity().Length());
    shield->ShieldReact();
  }
}

// The pairs are switched off one by one, for this collider only, so the worm still meets
// everything else. SpawnWeapon uses it for the ground, and the collision handler for shots.
void DrillWormBoss::IgnoreWormPartsWithObject(Collider& collider) {
  for (const Ref<WeaponPart>& part : weaponParts)
    for (const Ref<Collider>& own : part->GetAll<Collider>()) own->Ignore(collider);
}

}  // namespace Logic::Weapon
