#pragma once
#include "game/combat/contacts/ContactsDetector.h"
#include "runtime/object/Layers.h"

class TrailRenderer;

namespace Logic::Projectile::Extensions {

// Makes the trail of its projectile hurt what it sweeps over, as a splash does.
class FireTrail : public Component {
 public:
  Ref<TrailRenderer> trail;
  LayerMask detectionLayer;
  FIELDS(FireTrail, Component, trail, detectionLayer)

  void OnCreated() override;
  void OnPhysicsStep() override;

 private:
  static void Search(Vector2 position, float radius, int layerMask, ContactsDetector::ObjectDetectedHandler report);
  void Kindle(Ref<BaseProjectile>);
  void PutOut(Ref<BaseProjectile>) { SetEnabled(false); }

  Ref<ContactsDetector> detector;
  Ref<BaseProjectile> projectile;
};

}  // namespace Logic::Projectile::Extensions
