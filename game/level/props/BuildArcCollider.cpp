/*
 * Builds a pie slice as one closed outline.
 */
#include "game/level/props/BuildArcCollider.h"

#include "runtime/object/SceneObject.h"
#include "runtime/physics/colliders/PolygonCollider.h"

void BuildArcCollider::BuildArc(int segments, float arcRadius, RangedFloat arc) {
  std::vector<Vector2> outline{Vector2{}};
  // Both ends count, so 25 segments give 26 rim points after the centre; segments must be at least
  // 1.
  for (int i = 0; i <= segments; i++)
    outline.push_back(Vector2{arcRadius, 0}.Rotated(
        std::lerp(arc.minValue, arc.maxValue, static_cast<float>(i) / static_cast<float>(segments))));
  Get<PolygonCollider>()->SetPaths({outline});
}
