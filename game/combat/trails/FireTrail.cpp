/*
 * Turns the drawn trail of a projectile into a row of damage circles. OnCreated gives the detector
 * its own Search and leaves the component disabled; a shot enables it, and freezing or a return to
 * the pool disables it. In between, each physics step sends every trail point through the
 * detector.
 */
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ContactsDetector.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/caching/PhysicsCache.h"
#include "game/core/extensions/PhysicUtils.h"
#include "runtime/graphics/renderers/TrailRenderer.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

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

void FireTrail::OnCreated() {
  detector = Get<ContactsDetector>();
  projectile = Get<BaseProjectile>();
  detector->CustomObjectsInRadiusDetector = &FireTrail::Search;
  projectile->Frozen.Add(this, &FireTrail::PutOut);
  projectile->BaseShot.Add(this, &FireTrail::Kindle);
  projectile->BaseReturned.Add(this, &FireTrail::PutOut);
  SetEnabled(false);
}

void FireTrail::Kindle(Ref<BaseProjectile>) {
  SetEnabled(true);
  // Points left from before the shot would otherwise be swept as well.
  trail->Clear();
}

void FireTrail::OnPhysicsStep() {
  std::vector<Vector3> points = trail->Places();
  // The launch state is read again for each point, because a hit on the way may end the flight.
  for (size_t i = 0; i < points.size() && projectile->IsLaunched(); i++) {
    // With 4 points, an end width of 0 and a width of 1, the widths are 0, 0.25, 0.5 and 0.75.
    // Half of each is the radius.
    float width = Lerp(trail->endWidth, trail->width, static_cast<float>(i) / points.size());
    detector->DetectObjectsInRadius(points[i], width * 0.5f, detectionLayer);
  }
}

void FireTrail::Search(Vector2 position, float radius, int layerMask, ContactsDetector::ObjectDetectedHandler report) {
  PooledList found = PhysicsCache::GetOrCreateCollidersList();
  auto scope = PhysicUtils::Physic2DQueriesScope::OlyInsigeColliders();
  Physics::OverlapCircle(position, radius, {.layers = layerMask, .most = 50}, found.List());
  // The query scope ends before the reports, so queries made by a handler do not run under it.
  scope.Dispose();
  for (const Ref<Collider>& collider : found.List())
    if (collider) report(ContactSource::Splash, *collider, Distance(position, Vector2(collider->transform.Position())));
}

}  // namespace Logic::Projectile::Extensions
