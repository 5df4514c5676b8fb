#pragma once
#include <vector>

#include "runtime/math/Vector.h"

// Cuts an outline, given in either direction, into pieces of at most 8 corners of which none points inwards.
std::vector<std::vector<Vector2>> CutIntoConvexPieces(std::vector<Vector2> outline);
