/*
 * Turns points into a strip in the world, with width and colour running from start to end, and
 * draws it as a plain or textured line, or as single pictures at a fixed spacing.
 */
#include "runtime/graphics/renderers/LineRenderer.h"

#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/Strip.h"

std::vector<StripPoint> LineRenderer::Strip() const {
  std::vector<StripPoint> strip(points.size());
  const Matrix& toWorld = transform.ToWorld();
  float length = 0, way = 0;
  for (size_t i = 0; i < points.size(); i++) {
    strip[i].place = inWorld ? points[i] : toWorld * points[i];
    if (i > 0) length += Distance(strip[i - 1].place, strip[i].place);
  }
  float lastWidth = endWidth < 0 ? width : endWidth;
  Color lastColor = endColor.a < 0 ? color : endColor;
  for (size_t i = 0; i < strip.size(); i++) {
    if (i > 0) way += Distance(strip[i - 1].place, strip[i].place);
    // Goes by the way covered, not by the number of points: with points at 0, 1 and 4 the middle
    // one gets 0.25. If all points coincide, everything looks as at the start.
    float share = length > 0 ? way / length : 0;
    strip[i].width = Lerp(width, lastWidth, share);
    strip[i].color = Lerp(color, lastColor, share);
  }
  return strip;
}

Rect LineRenderer::Bounds() const {
  std::vector<Vector3> places;
  for (const Vector3& point : points) places.push_back(inWorld ? point : transform.ToWorld(point));
  return BoundsOf(places, std::max(width, endWidth) / 2);
}

void LineRenderer::Draw(DrawList& list) const {
  std::vector<StripPoint> strip = Strip();
  if (sprite && spacing > 0) return DrawPictures(list, strip);
  DrawStrip(list, Style(), strip, closed, sprite.Get());
}

// Needs a spacing above 0, which Draw checks, or the inner loop would not end.
void LineRenderer::DrawPictures(DrawList& list, const std::vector<StripPoint>& strip) const {
  Vector2 pixels = sprite->PixelSize();
  DrawStyle style = Style();
  float next = 0;  // how far into the piece the next picture stands
  for (size_t i = 1; i < strip.size(); i++) {
    Vector3 from = strip[i - 1].place, way = strip[i].place - from;
    float length = way.Length();
    for (; next <= length && length > 0; next += spacing) {
      float share = next / length, height = Lerp(strip[i - 1].width, strip[i].width, share),
            wide = height * pixels.x / pixels.y;
      Vector3 along = way / length;
      Matrix toWorld{along, {-along.y, along.x}, {0, 0, 1}, from + way * share};
      sprite->Draw(list, style, toWorld, {-wide / 2, -height / 2, wide, height},
                   Lerp(strip[i - 1].color, strip[i].color, share));
    }
    // Carries the rest over the corner: at a spacing of 0.4, a piece of length 1 has pictures at
    // 0, 0.4 and 0.8, and the next piece begins with one at 0.2.
    next -= length;
  }
}
