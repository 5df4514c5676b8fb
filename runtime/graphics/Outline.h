#pragma once
#include <vector>

#include "runtime/graphics/SpriteSource.h"

// The outer edges of all that a picture shows, each a ring of points running left around it. In pixels from the lower
// left corner, and off by no more than so many.
std::vector<std::vector<Vector2>> TraceOutline(const SpriteSource::Pixels& pixels, float tolerance);
