/*
 * Stretches a texture, or a part of it, over the rectangle as one quad.
 */
#include "runtime/canvas/graphics/RawImage.h"

#include "runtime/graphics/DrawList.h"

void RawImage::Draw(DrawList& list, const DrawStyle& style, const Color& color) const {
  // A copy, so that the caller's style keeps its own texture.
  DrawStyle textured = style;
  textured.texture = texture.get();
  const Matrix& toWorld = rect.ToWorld();
  ::Rect area = rect.Area();
  // One share serves both place and texture, which keeps them matched.
  auto corner = [&](float x, float y) {
    Vector2 share{x, y};
    return Vertex{toWorld * Vector3(area.Min() + area.Size() * share), part.Min() + part.Size() * share,
                  PackColor(color)};
  };
  list.AddQuad(textured, {corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 1)});
}
