/*
 * Rebuilds the line from the current positions of its points in each frame, and once on enabling.
 */
#pragma once
#include "runtime/graphics/renderers/LineRenderer.h"

namespace Utils::Ik {

// Keeps its object's line running through other objects.
class Line : public Component {
 public:
  std::vector<Ref<Transform>> points;
  FIELDS(Line, Component, points)

  void OnEnabled() override {
    line = Get<LineRenderer>();
    // Empty entries are removed here because OnFrame follows each reference without a check.
    std::erase(points, nullptr);
    OnFrame();
  }

  void OnFrame() override {
    line->inWorld = true;
    line->points.clear();
    for (const Ref<Transform>& point : points) line->points.push_back(point->Position());
  }

 private:
  Ref<LineRenderer> line;
};

}  // namespace Utils::Ik
