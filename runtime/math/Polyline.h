#pragma once
#include <span>
#include <vector>

#include "runtime/math/Vector.h"

// A line of fewer points, from which none of the given ones lies farther than the tolerance. Both ends stay.
std::vector<Vector2> Simplified(std::span<const Vector2> line, float tolerance);
