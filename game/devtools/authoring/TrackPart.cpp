/*
 * Lines up pieces of track by their order among siblings: each takes its place from the out port
 * of the sibling before it. Mirroring a piece swaps its ports, so it is placed anew afterwards.
 */
#include "game/devtools/authoring/TrackPart.h"

#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/colliders/PolygonCollider.h"

namespace TankMode {

void TrackPart::StuckWithPrevious() {
  int index = transform.SiblingIndex();
  if (index == 0 || !transform.Parent()) return;
  Ref<TrackPart> previous = transform.Parent()->Child(index - 1)->Get<TrackPart>();
  if (!previous) return;
  // With ports at x 0 and 8 and a scale of -1, the origin moves 8 to the right, so the mirrored
  // piece begins at the previous end.
  Vector3 span = IsReflected() ? inPort->LocalPosition() - outPort->LocalPosition() : Vector3();
  transform.SetPosition(previous->OutPort()->Position() + Vector3{std::fabs(span.x), std::fabs(span.y), 0});
}

void TrackPart::Reflect() {
  Vector3 scale = transform.LocalScale();
  transform.SetLocalScale({-scale.x, scale.y, scale.z});
  StuckWithPrevious();
}

void TrackPart::RefreshCollider() {
  Destroy(Ref<Component>(Get<Collider>()));
  object.Add<PolygonCollider>().SetPaths(Get<SpriteRenderer>()->sprite->Outline());
}

}  // namespace TankMode
