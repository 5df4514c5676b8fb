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
  std::vector<int> triangles;  // three indices each
  Ref<Sprite> sprite;          // without one the shape is plain

 private:
  std::vector<Corner> corners;
  FIELDS(MeshRenderer, Renderer, corners, triangles, sprite)

  const std::vector<Corner>& Corners() const { return corners; }
  // The same for whoever changes them.
  std::vector<Corner>& Reshape() {
    Forget();
    return corners;
  }

  Rect Bounds() const override;
  void Draw(DrawList& list) const override;
  void OnFieldsWritten() override { Forget(); }

 private:
  void Forget() {
    bounds.Forget();
    drawnPose = 0;
  }
  const std::vector<Vertex>& Vertices() const;

  mutable KeptBounds bounds;
  // As it was last drawn: ground has thousands of corners, and never moves.
  mutable std::vector<Vertex> vertices;
  mutable uint32_t drawnPose = 0;
  mutable Color drawnColor;
};
