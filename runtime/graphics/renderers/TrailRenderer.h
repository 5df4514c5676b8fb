#pragma once
#include <deque>

#include "runtime/graphics/renderers/Renderer.h"

// The way that its object has just come, fading and thinning towards the end.
class TrailRenderer : public Renderer {
 public:
  float seconds = 0.5f;  // of game time that a piece stays
  float width = 0.5f;
  float endWidth = 0;
  Color endColor{1, 1, 1, 0};
  float step = 0.2f;  // the least way between two points
  bool emitting = true;
  FIELDS(TrailRenderer, Renderer, seconds, width, endWidth, endColor, step, emitting)

  std::vector<Vector3> Places() const;  // from its end to its object
  void Clear() { points.clear(); }
  OPERATIONS(Renderer, Clear)

  Rect Bounds() const override;
  void Draw(DrawList& list) const override;
  void OnEnabled() override;
  bool Follow() override;

 private:
  struct Point {
    Vector3 place;
    double born;
  };
  std::deque<Point> points;
};
