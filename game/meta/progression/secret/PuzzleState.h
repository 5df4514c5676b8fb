#pragma once
#include "runtime/object/Enum.h"

// What kind of board has come into view: an earlier one, the one at work, or a later one. NONE only says that a swipe
// was made.
ENUM(PuzzleState, COMPLETE = 0, ACTIVE = 1, CLOSE = 2, NONE = 3)

// Raises ON_PUZZLE_SCROLL.
void AnnouncePuzzle(PuzzleState state);
