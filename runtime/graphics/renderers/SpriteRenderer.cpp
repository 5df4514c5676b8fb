/*
 * Places a sprite by its size, flips and transform, for drawing and for bounds that are kept
 * between frames.
 */
#include "runtime/graphics/renderers/SpriteRenderer.h"

Rect SpriteRenderer::LocalBounds() const {
  if (!sprite) return {};
  Rect own = sprite->Bounds();
  // One side of 0 is enough for the sprite's own size. Otherwise x = -0.5 of width 2 becomes -1 at
  // size 4.
  if (size.x <= 0 || size.y <= 0) return own;
  // The pivot keeps its share of the size.
  return {own.x / own.width * size.x, own.y / own.height * size.y, size.x, size.y};
}

Rect SpriteRenderer::Bounds() const {
  Shape now{sprite ? sprite.Id() : 0, size, flipX, flipY};
  // The kept bounds notice only a new pose, so any other change must make them forget.
  if (now != shape) bounds.Forget();
  shape = now;
  return bounds.For(transform, [&](const Matrix& toWorld) {
    Rect local = LocalBounds();
    Vector2 flip{flipX ? -1.0f : 1.0f, flipY ? -1.0f : 1.0f};
    return BoundsOf(std::array{
        toWorld * Vector3{local.Min() * flip}, toWorld * Vector3{Vector2{local.x, local.y + local.height} * flip},
        toWorld * Vector3{Vector2{local.x + local.width, local.y} * flip}, toWorld * Vector3{local.Max() * flip}});
  });
}

void SpriteRenderer::Draw(DrawList& list) const { DrawStyled(list, Style()); }

void SpriteRenderer::DrawStyled(DrawList& list, const DrawStyle& style) const {
  if (!sprite) return;
  Matrix toWorld = transform.ToWorld();
  // Mirrors about the pivot, as the flip in Bounds does.
  if (flipX) toWorld.x = -toWorld.x;
  if (flipY) toWorld.y = -toWorld.y;
  sprite->Draw(list, style, toWorld, LocalBounds(), color, fill);
}
