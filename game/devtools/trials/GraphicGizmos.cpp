/*
 * Draws a rectangle of four thin images around an element and refits it every late frame. The
 * frame object is built once at start, under the element's graphic; after that the element's world
 * bounds, narrowed by the padding, give its size and centre.
 */
#include "game/core/extensions/RectTransformExtensions.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/object/SceneObject.h"

class Graphic;

// A green frame around an element of the interface, for whoever lays one out.
class GraphicGizmos : public Component {
 public:
  struct Padding {
    float left = 0, right = 0, top = 0, bottom = 0;

    Padding(Vector4 sides) : left(sides.x), right(sides.z), top(sides.w), bottom(sides.y) {}
    operator Vector4() const { return {left, bottom, right, top}; }
    float Width() const { return left + right; }
    float Height() const { return top + bottom; }
  };

  Vector4 padding;  // left, bottom, right, top: the frame stands so far inside
  FIELDS(GraphicGizmos, Component, padding)

  ::Graphic& Graphic();  // added if there is none
  RectTransform& Transform();
  static Rect AddPadding(const Rect& rect, const Padding& padding);

  void OnStart() override;
  void OnLateFrame() override;

 private:
  Ref<RectTransform> frame;
};

Graphic& GraphicGizmos::Graphic() {
  Ref<::Graphic> graphic = Get<::Graphic>();
  return graphic ? *graphic : object.Add<::Graphic>();
}

RectTransform& GraphicGizmos::Transform() { return RectTransform::Of(transform); }

Rect GraphicGizmos::AddPadding(const Rect& rect, const Padding& padding) {
  // A rect of 100 by 50 at 0, 0 with 10 on each side becomes 80 by 30 at 10, 10.
  return {rect.x + padding.left, rect.y + padding.bottom, rect.width - padding.Width(), rect.height - padding.Height()};
}

void GraphicGizmos::OnStart() {
  frame = RectTransform::Create("Gizmo", Graphic().rect);
  // The anchor pairs span the bottom, top, left and right sides, so the edges follow the frame
  // when it is resized.
  for (auto [from, to] :
       {std::pair<Vector2, Vector2>({0, 0}, {1, 0}), {{0, 1}, {1, 1}}, {{0, 0}, {0, 1}}, {{1, 0}, {1, 1}}}) {
    RectTransform& edge = RectTransform::Create("Edge", frame);
    edge.SetAnchors(from, to);
    // Across a side both anchors coincide, so there the 2 is the line's thickness.
    edge.SetSizeBeyondAnchors({2, 2});
    Image& line = edge.object.Add<Image>();
    line.color = {0, 1, 0, 1};
    line.catchesTouches = false;
  }
}

void GraphicGizmos::OnLateFrame() {
  Vector2 scale = transform.WorldScale();
  // The size is divided by the scale below, so a flattened element keeps its last frame.
  if (scale.x == 0 || scale.y == 0) return;
  // Padding is in local units, while the bounding rect is in world units.
  Vector4 inWorld{padding.x * scale.x, padding.y * scale.y, padding.z * scale.x, padding.w * scale.y};
  Rect outline = AddPadding(GetBoundingWorldRect(Transform()), inWorld);
  frame->SetSize({outline.width / scale.x, outline.height / scale.y});
  frame->SetPosition(outline.Center());
  frame->SetRotation({});
}
