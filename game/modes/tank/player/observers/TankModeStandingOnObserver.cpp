/*
 * Waits for a unit to spawn, casts a ray straight down from its own position, and either hands the
 * unit to the container it hit or sets it on the point of impact.
 */
#include "game/modes/tank/player/observers/TankModeStandingOnObserver.h"

#include "game/core/extensions/BoundsExtensions.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

// It listens at once, also while its unit is parked: a unit says that it is spawned before it is shown.
void TankModeStandingOnObserver::Init(Ref<IStandingEntity> entity) {
  // Drops the listener on the former unit. OnEnabled passes the same unit again, which would
  // otherwise be heard twice.
  OnDisabled();
  standingEntity = entity;
  if (standingEntity) standingEntity->onSpawned().Add(this, &Self::OnSpawned);
}

void TankModeStandingOnObserver::OnDisabled() {
  if (standingEntity) standingEntity->onSpawned().Remove(this, &Self::OnSpawned);
}

void TankModeStandingOnObserver::OnSpawned() {
  Physics::Setting fromInside(Physics::findsStart, true);
  // The mask is inverted: the ray sees all layers but these four.
  int layers = ~Layers::Mask({"EnemyProjectileLayer", "Default", "PartLayer 2", "EnemyWeaponLayer"});
  RayHit hit = Physics::Ray(transform.Position(), {0, -1}, 999, {.layers = layers, .triggers = false});
  // With nothing below within a distance of 999, the unit stays where it is.
  if (!hit) return;
  if (auto carrier = hit.collider->Get<IStandingOnContainer>())
    carrier->OnSpawnedStandingEntity(standingEntity);
  else
    PlaceStandingAntityOnHitPoint(*standingEntity, hit);
}

void TankModeStandingOnObserver::PlaceStandingAntityOnHitPoint(IStandingEntity& entity, const RayHit& hit) {
  Transform& unit = entity.EntityTransform();
  // With its origin at height 5 and its lowest point at 3, a unit above ground at height 1 gets
  // its origin at 3.
  float aboveItsFeet = unit.Position().y - GetLossyBounds(unit.object).Min().y;
  unit.SetPosition(hit.place + Vector2{0, aboveItsFeet});
}
