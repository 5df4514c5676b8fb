#pragma once
#include <vector>

#include "runtime/math/Vector.h"

// Cuts an outline, given in either direction, into pieces of at most 8 corners of which none points inwards.
std::vector<std::vector<Vector2>> CutIntoConvexPieces(std::vector<Vector2> outline);

// The same for land, whose top and bottom each run from one side to the other: cut from top to bottom at each corner.
// Whatever lies on it is then near only the piece below. Any other outline is cut as above.
std::vector<std::vector<Vector2>> CutIntoColumns(std::vector<Vector2> outline);
