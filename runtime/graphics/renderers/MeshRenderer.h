#pragma once
#include "runtime/graphics/renderers/Renderer.h"

class Sprite;

// A shape made in play.
class MeshRenderer : public Renderer {
 public:
  struct Corner {
    Vector3 place;    // of the object
    Vector2 texture;  // 0 to 1 across and up the sprite; beyond it the sprite repeats
    Color color;
    RECORD(place, texture, color)
  };
  std::vector<Corner> corners;
  std::vector<int> triangles;  // three indices each
  Ref<Sprite> sprite;          // without one the shape is plain
  FIELDS(MeshRenderer, Renderer, corners, triangles, sprite)

  Rect Bounds() const override;
  void Draw(DrawList& list) const override;
};
