#pragma once
#include "runtime/object/Fields.h"

// The owls of one day of the campaign: how many it has, and how many were shot.
struct LevelCardCollected {
  int levelIndex = 0;
  int maxLevelCardCollected = 0;
  int currentLevelCardCollected = 0;
  RECORD(levelIndex, maxLevelCardCollected, currentLevelCardCollected)
};

// All that is saved of the way to the secret levels.
struct SlotsContainer {
  bool isPuzzleComplete = false;
  int indexSecretLevel = 0;  // goes on counting after the last one
  int cardsValue = 0;
  std::vector<int> indexInArray{}, indexPuzzle{};  // for each slot of the board: its place, and its piece
  std::optional<std::vector<LevelCardCollected>> levelsCardCollected{};
  RECORD(isPuzzleComplete, indexSecretLevel, cardsValue, indexInArray, indexPuzzle, levelsCardCollected)
};
