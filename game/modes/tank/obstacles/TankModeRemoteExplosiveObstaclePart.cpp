/*
 * Lets units and other objects pass through the charge: Initialize lists its solid colliders, and
 * each of them ignores whatever enters the trigger.
 */
#include "game/modes/tank/obstacles/TankModeRemoteExplosiveObstaclePart.h"

#include "runtime/object/Layers.h"
#include "runtime/object/Search.h"
#include "runtime/physics/colliders/Collider.h"

void TankModeRemoteExplosiveObstaclePart::Initialize(WeaponPartMaterial material) {
  TankModeExplosiveObstaclePart::Initialize(material);
  colliders = GetAllBelow<Collider>();
  // Triggers must keep noticing objects, so they never join the list of colliders that ignore
  // them.
  std::erase_if(colliders, [](const Ref<Collider>& own) { return own->IsTrigger() || own->UsedByEffector(); });
}

void TankModeRemoteExplosiveObstaclePart::OnTriggerEnter(Collider& other) {
  if (LayerMask{Layers::Mask({"Platform", "Obstacle", "Ground", "PartLayer 1"})}.Has(other.object.Layer())) return;
  for (const Ref<Collider>& own : colliders)
    if (own && own->IsActive()) own->Ignore(other);
}
