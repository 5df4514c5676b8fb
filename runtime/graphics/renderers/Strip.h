#pragma once
#include "runtime/graphics/DrawList.h"

class Sprite;

// One point of a band: what lines and trails are drawn as.
struct StripPoint {
  Vector3 place;
  float width = 1;
  Color color;
};

// With a sprite it is repeated along the band, as high as that is wide.
void DrawStrip(DrawList& list, DrawStyle style, std::vector<StripPoint> points, bool closed, const Sprite* sprite);
