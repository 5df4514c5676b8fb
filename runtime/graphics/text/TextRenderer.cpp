/*
 * Places a text layout in the world and tells the room it takes. Bounds and Draw share one kept
 * layout, so whichever comes first after a change sets the text anew.
 */
#include "runtime/graphics/text/TextRenderer.h"

Rect TextRenderer::Bounds() const {
  Vector2 half = Layout().Size() / 2, middle;
  // Without a width, the text starts or ends at the object: if 4 wide and set left, its middle is
  // at 2.
  if (box.x <= 0) middle.x = style.align == TextAlign::Left ? half.x : style.align == TextAlign::Right ? -half.x : 0;
  if (box.y <= 0)
    middle.y = style.anchor == TextAnchor::Top ? -half.y : style.anchor == TextAnchor::Bottom ? half.y : 0;
  half = {std::max(half.x, box.x / 2), std::max(half.y, box.y / 2)};
  const Matrix& toWorld = transform.ToWorld();
  return BoundsOf(std::array{toWorld * Vector3(middle - half), toWorld * Vector3(middle + half),
                             toWorld * Vector3{middle.x - half.x, middle.y + half.y},
                             toWorld * Vector3{middle.x + half.x, middle.y - half.y}},
                  style.outline * style.size);
}

void TextRenderer::Draw(DrawList& list) const { Layout().Draw(list, Style(), transform.ToWorld(), color); }
