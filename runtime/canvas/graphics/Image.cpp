/*
 * Draws a sprite or plain colour into the rectangle, and tells layouts its preferred size. Simple,
 * sliced and tiled sprites draw themselves; filled images and those without a sprite go through
 * DrawFilled. There FilledPart gives an outline in shares of a square, which is scaled once to the
 * place on the canvas and once to the part of the texture.
 */
#include "runtime/canvas/graphics/Image.h"

#include "runtime/graphics/DrawList.h"
#include "runtime/graphics/Sprite.h"

namespace {
// What is seen of a square from (0, 0) to (1, 1), as a fan around its first point.
std::vector<Vector2> FilledPart(FillWay way, float fill, bool backwards) {
  // A fill of 0.25 covers 0 to 0.25, or 0.75 to 1 when backwards.
  float from = backwards ? 1 - fill : 0, to = backwards ? 1 : fill;
  if (way == FillWay::Across) return {{from, 0}, {to, 0}, {to, 1}, {from, 1}};
  if (way == FillWay::Up) return {{0, from}, {1, from}, {1, to}, {0, to}};

  // Round the edge of the square, where its corners are an eighth, three eighths … of the way.
  auto onEdge = [&](float share) {
    Vector2 way = Direction(90 - share * 360 * (backwards ? -1.0f : 1.0f));
    // Dividing by the longer component pushes the direction out from the circle to the square's
    // edge; a diagonal one lands exactly in a corner.
    return Vector2{0.5f, 0.5f} + way * (0.5f / std::max(std::fabs(way.x), std::fabs(way.y)));
  };
  std::vector<Vector2> fan{{0.5f, 0.5f}, onEdge(0)};
  // Corners passed on the way need points of their own, or the fan would cut them off. A fill of
  // 0.5 passes those at 0.125 and 0.375, which makes five points and three triangles.
  for (float corner = 0.125f; corner < fill; corner += 0.25f) fan.push_back(onEdge(corner));
  fan.push_back(onEdge(fill));
  return fan;
}
}  // namespace

Rect Image::Place() const {
  ::Rect area = rect.Area();
  if (!keepsAspect || !sprite) return area;
  Vector2 pixels = sprite->PixelSize();
  // The smaller ratio makes both sides fit: 200 by 100 pixels in an area of 100 by 100 become 100
  // by 50, centred.
  Vector2 size = pixels * std::min(area.width / pixels.x, area.height / pixels.y);
  Vector2 corner = area.Center() - size / 2;
  return {corner.x, corner.y, size.x, size.y};
}

LengthWish Image::Wish(Axis axis) const {
  if (!sprite) return {};
  Vector4 border = sprite->Border();
  // A sliced one can shrink until its borders meet, so it asks for no more than these.
  Vector2 best = style == ImageStyle::Sliced ? Vector2{border.x + border.z, border.y + border.w} : sprite->PixelSize();
  return {0, LengthAlong(best, axis), -1};
}

void Image::Draw(DrawList& list, const DrawStyle& drawStyle, const Color& color) const {
  if (style == ImageStyle::Filled || !sprite) return DrawFilled(list, drawStyle, color);
  SpriteFill way = style == ImageStyle::Sliced  ? SpriteFill::Sliced
                   : style == ImageStyle::Tiled ? SpriteFill::Tiled
                                                : SpriteFill::Stretched;
  sprite->Draw(list, drawStyle, rect.ToWorld(), Place(), color, way, 1);
}

void Image::DrawFilled(DrawList& list, DrawStyle drawStyle, const Color& color) const {
  ::Rect place = Place(), part;
  // Without the Filled style this is plain colour, which shows whole whatever fill says.
  float shown = style == ImageStyle::Filled ? Clamp01(fill) : 1;
  if (place.width <= 0 || place.height <= 0 || shown <= 0) return;
  const Matrix& toWorld = rect.ToWorld();
  if (sprite) {
    Vector2 pixels = sprite->PixelSize();
    // The greater of the two scales decides, so that the picture is sharp enough along both axes.
    Sprite::Picture picture = sprite->PictureFor(std::max(place.width / pixels.x * list.SharpnessAlong(toWorld.x),
                                                          place.height / pixels.y * list.SharpnessAlong(toWorld.y)));
    drawStyle.texture = picture.texture;
    part = picture.part;
  }
  std::vector<Vertex> fan;
  for (Vector2 corner : FilledPart(fillWay, shown, fillsBackwards))
    fan.push_back(
        {toWorld * Vector3(place.Min() + corner * place.Size()), part.Min() + corner * part.Size(), PackColor(color)});
  std::vector<uint32_t> triangles;
  for (uint32_t i = 2; i < fan.size(); i++) triangles.insert(triangles.end(), {0, i - 1, i});
  list.Add(drawStyle, fan, triangles);
}
