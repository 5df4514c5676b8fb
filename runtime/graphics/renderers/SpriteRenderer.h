#pragma once
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/Renderer.h"

// Shows a sprite with its pivot at the object's place.
class SpriteRenderer : public Renderer {
 public:
  Ref<Sprite> sprite;
  bool flipX = false;
  bool flipY = false;
  SpriteFill fill = SpriteFill::Stretched;
  Vector2 size;  // in units; 0: the sprite's own
  FIELDS(SpriteRenderer, Renderer, sprite, flipX, flipY, fill, size)

  Rect LocalBounds() const;
  Rect Bounds() const override;
  void Draw(DrawList& list) const override;

 protected:
  void DrawStyled(DrawList& list, const DrawStyle& style) const;

 private:
  // What its place depends on, beside the pose of its object.
  struct Shape {
    int sprite = 0;
    Vector2 size;
    bool flipX = false, flipY = false;
    bool operator==(const Shape&) const = default;
  };
  mutable Shape shape;
  mutable KeptBounds bounds;
};
