/*
 * Flies an archer's arrow and settles what each touch does, with ArrowFlight doing the work. Shoot
 * turns the tip on again and clears IsStuck, since the last flight may have ended stuck. Triggers
 * deal with scenery, birds, shots and materials, ProjectileCatapultReaction with weapon parts, and
 * what holds the arrow goes through StickInto, which also sets its end.
 */
#include "game/projectiles/arrows/StickmanProjectileArrow.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/projectiles/arrows/ArrowFlight.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void StickmanProjectileArrow::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  ArrowFlight::JoinOwnSide(*this);
  triggerCollider->SetEnabled(true);
  IsStuck = false;
  followTrajectory = true;
}

void StickmanProjectileArrow::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  ArrowFlight::PointAlongFlight(*this);
}

void StickmanProjectileArrow::OnTriggerEnter(Collider& other) {
  if (!ArrowFlight::IsFlying(*this)) return;
  SceneObject& met = other.object;
  // These tests don't exclude each other, so one touch may pass through several of them.
  if (met.HasTag(::Tags::BonusBird)) ProjectileBirdReaction(met);
  if (met.HasTag(::Tags::Projectile)) ProjectileProjectileReaction(met);
  if (met.HasTag(::Tags::Platform)) relatedDisabler->EnableClearing(-1);
  if (met.HasTag(::Tags::Platform) || ArrowFlight::IsScenery(met) || ArrowFlight::IsWoodenPet(met)) StickInto(met);
  ArrowFlight::MeetMaterial(*this, *triggerCollider, other, [this](SceneObject& holder) { StickInto(holder); });
}

void StickmanProjectileArrow::StickInto(SceneObject& target) {
  ArrowFlight::Stick(*this, triggerCollider, target);
  ArrowFlight::BiteInto(*this, *triggerCollider, target);
  // Each sticking sets its own countdown; the first to end returns the arrow, and the guard drops
  // the others.
  ArrowFlight::LaterInThisFlight(*this, 5, [this] { ReturnToPool(); });
}

void StickmanProjectileArrow::ProjectileCatapultReaction(WeaponPart& part) {
  // Before the shot, weapon parts around the arrow are ignored.
  if (!isLaunched) return;
  part.partMaterial == WeaponPartMaterial::Metal ? ArmorRicochet(true) : StickInto(part.object);
}

void StickmanProjectileArrow::ProjectileProjectileReaction(SceneObject& projectile) {
  ArrowFlight::BounceBack(*this, projectile);
}

void StickmanProjectileArrow::ProjectileBirdReaction(SceneObject& bird) {
  if (ArrowFlight::IsWholeAirShip(bird)) StickInto(bird);
}

void StickmanProjectileArrow::ArmorRicochet(bool fromSpoon) {
  ArrowFlight::Ricochet(*this, *triggerCollider, fromSpoon);
}

}  // namespace Logic::Projectile
