/*
 * Draws colliders, joints and pivots as coloured lines into a DrawList. DrawScenes walks all
 * active roots and adds the strokes kept by GizmosUtils, while DrawTree does one object and what
 * lies below it. Everything ends in Stroke, which makes a quad of each line. Marks are measured in
 * pixels and multiplied by "pixel" to get units, so they look equally large at any zoom.
 */
#include "tools/source/director/eyes/RigOverlay.h"

#include "game/core/util/GizmosUtils.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/Joint.h"

namespace {
constexpr Color movingColor{0.1f, 1, 0.2f, 1}, standingColor{0.1f, 0.3f, 1, 1}, triggerColor{1, 0.9f, 0, 1};
constexpr Color jointColor{1, 0.1f, 1, 1}, pivotColor{1, 0.1f, 0.1f, 1}, markColor{1, 1, 1, 1};
constexpr int overAllLayers = 1000;
}  // namespace

void RigOverlay::DrawScenes() {
  detail::VisitActiveRoots([&](SceneObject& root) {
    if (root.IsActive()) DrawTree(root);
    return true;
  });
  for (const auto& [from, to, width] : Utils::GizmosUtils::Strokes()) Stroke(from, to, markColor, width);
}

void RigOverlay::DrawTree(const SceneObject& top) {
  for (const Ref<Collider>& collider : top.GetAll<Collider>())
    if (collider->Enabled()) DrawCollider(*collider);
  for (const Ref<Joint>& joint : top.GetAll<Joint>())
    if (joint->Enabled()) DrawJoint(*joint);
  // Objects without a sprite or a body get no cross, which keeps mere holders from cluttering the
  // picture.
  if (top.Get<SpriteRenderer>() || top.Get<Body>()) DrawPivot(top);
  for (const Ref<Transform>& child : top.transform.Children())
    if (child->object.ActiveSelf()) DrawTree(child->object);
}

void RigOverlay::DrawCollider(const Collider& collider) {
  bool moves = collider.GetBody() && collider.GetBody()->Kind() == BodyKind::Dynamic;
  // Being a trigger outweighs moving, so a trigger on a dynamic body is yellow.
  Color color = collider.IsTrigger() ? triggerColor : moves ? movingColor : standingColor;
  // The remainder closes the outline: of four corners, the last is joined to the first.
  for (const std::vector<Vector2>& corners : collider.Pieces())
    for (size_t i = 0; i < corners.size(); i++) Stroke(corners[i], corners[(i + 1) % corners.size()], color);
}

void RigOverlay::DrawJoint(const Joint& joint) {
  Vector2 own = joint.WorldAnchor();
  // A template whose anchor is set automatically shows its own anchor for both ends.
  Vector2 other = joint.object.IsTemplate() && joint.autoAnchor ? own : joint.WorldConnectedAnchor();
  // The rings differ in size so that both can be seen where the anchors coincide.
  Ring(own, 8, jointColor);
  Ring(other, 4, jointColor);
  Stroke(own, other, jointColor);
  Stroke(joint.transform.Position(), own, jointColor.WithAlpha(0.5f));
  if (Ref<Body> body = joint.ConnectedBody()) Stroke(other, body->transform.Position(), jointColor.WithAlpha(0.5f));
}

void RigOverlay::DrawPivot(const SceneObject& object) {
  Vector2 place = object.transform.Position();
  // Normalized, so the object's scale doesn't change the cross. It reaches 10 pixels along x and 4
  // on the other sides.
  Vector2 arm = Vector2(object.transform.VectorToWorld({1, 0, 0})).Normalized() * (4 * pixel);
  Stroke(place - arm, place + arm * 2.5f, pivotColor);
  Stroke(place - arm.Rotated(90), place + arm.Rotated(90), pivotColor);
}

void RigOverlay::Ring(Vector2 center, float pixels, const Color& color) {
  Vector2 spoke{pixels * pixel, 0};
  // Twelve straight strokes of 30 degrees each.
  for (float angle = 0; angle < 360; angle += 30)
    Stroke(center + spoke.Rotated(angle), center + spoke.Rotated(angle + 30), color);
}

void RigOverlay::Stroke(Vector2 from, Vector2 to, const Color& color, float width) {
  // This is half the width, so no line gets thinner than two pixels. At 50 pixels a unit, a width
  // of 0 gives 0.04 units and a width of 0.1 stays 0.1.
  Vector2 side = (to - from).Normalized().Rotated(90) * std::max(pixel, width / 2);
  auto corner = [&](Vector2 place) { return Vertex{place, {}, PackColor(color)}; };
  DrawStyle style;
  style.layer = overAllLayers;
  list.AddQuad(style, {corner(from - side), corner(to - side), corner(to + side), corner(from + side)});
}
