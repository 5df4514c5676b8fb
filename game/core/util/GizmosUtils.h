#pragma once
#include <utility>
#include <vector>

#include "runtime/math/Vector.h"
#include "runtime/time/Time.h"

namespace Utils {

// Marks for developers. They last for this frame only, and the director shows them with "rig on".
struct GizmosUtils {
  struct Stroke {
    Vector2 from, to;
    float width;  // 0: as thin as can be seen
  };
  static std::vector<Stroke>& Strokes() {
    static std::vector<Stroke> strokes;
    static int frame = 0;
    if (std::exchange(frame, Time::frames) != Time::frames) strokes.clear();
    return strokes;
  }

  static void DrawBoxBetweenPoints(Vector2 firstPoint, Vector2 secondPoint, float height) {
    Strokes().push_back({firstPoint, secondPoint, height});
  }

  // The padding keeps it so far from both points.
  static void DrawArrowLine(Vector2 firstPoint, Vector2 secondPoint, float size, float padding) {
    Vector2 along = (secondPoint - firstPoint).Normalized(), tip = secondPoint - along * padding;
    Strokes().push_back({firstPoint + along * padding, tip, 0});
    for (float side : {size, -size}) Strokes().push_back({tip, tip - along * size + along.Rotated(90) * side, 0});
  }
};

}  // namespace Utils
