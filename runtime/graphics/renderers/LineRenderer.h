#pragma once
#include "runtime/graphics/renderers/Renderer.h"

class Sprite;
struct StripPoint;

// A line through points: ropes, bowstrings, rays, dotted paths.
class LineRenderer : public Renderer {
 public:
  std::vector<Vector3> points;
  bool inWorld = false;  // whether the points are places in the world, or of the object
  bool closed = false;
  float width = 0.2f;              // in units, at the start
  float endWidth = -1;             // below 0: as at the start
  Color endColor{-1, -1, -1, -1};  // below 0: as at the start
  Ref<Sprite> sprite;  // repeated along the line, as high as the line is wide; without one the line is plain
  float spacing = 0;   // from one picture to the next, in units, for dotted lines; 0: one follows the other
  FIELDS(LineRenderer, Renderer, points, inWorld, closed, width, endWidth, endColor, sprite, spacing)

  Rect Bounds() const override;
  void Draw(DrawList& list) const override;

 private:
  std::vector<StripPoint> Strip() const;
  void DrawPictures(DrawList& list, const std::vector<StripPoint>& strip) const;
};
