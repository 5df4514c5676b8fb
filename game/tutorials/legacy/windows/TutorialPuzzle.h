#pragma once
#include "game/tutorials/legacy/windows/TutorialBase.h"

// A lesson on the puzzle screen that someone else ends.
class TutorialPuzzle : public TutorialBase {
  FIELDS(TutorialPuzzle, TutorialBase)
};
