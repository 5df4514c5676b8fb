#include "game/devtools/trials/GraphicGizmos.h"

#include "game/core/extensions/RectTransformExtensions.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/graphics/Image.h"

Graphic& GraphicGizmos::Graphic() {
  Ref<::Graphic> graphic = Get<::Graphic>();
  return graphic ? *graphic : object.Add<::Graphic>();
}

RectTransform& GraphicGizmos::Transform() { return RectTransform::Of(transform); }

Rect GraphicGizmos::AddPadding(const Rect& rect, const Padding& padding) {
  return {rect.x + padding.left, rect.y + padding.bottom, rect.width - padding.Width(), rect.height - padding.Height()};
}

void GraphicGizmos::OnStart() {
  frame = RectTransform::Create("Gizmo", Graphic().rect);
  for (auto [from, to] :
       {std::pair<Vector2, Vector2>({0, 0}, {1, 0}), {{0, 1}, {1, 1}}, {{0, 0}, {0, 1}}, {{1, 0}, {1, 1}}}) {
    RectTransform& edge = RectTransform::Create("Edge", frame);
    edge.SetAnchors(from, to);
    edge.SetSizeBeyondAnchors({2, 2});
    Image& line = edge.object.Add<Image>();
    line.color = {0, 1, 0, 1};
    line.catchesTouches = false;
  }
}

void GraphicGizmos::OnLateFrame() {
  Vector2 scale = transform.WorldScale();
  if (scale.x == 0 || scale.y == 0) return;
  Vector4 inWorld{padding.x * scale.x, padding.y * scale.y, padding.z * scale.x, padding.w * scale.y};
  Rect outline = AddPadding(GetBoundingWorldRect(Transform()), inWorld);
  frame->SetSize({outline.width / scale.x, outline.height / scale.y});
  frame->SetPosition(outline.Center());
  frame->SetRotation({});
}
