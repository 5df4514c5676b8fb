#pragma once

// How much of a level's way the tank has behind it.
// Least form: knows where the way begins and how long it is.
class TankModeLevelProgress {
 public:
  TankModeLevelProgress(float levelLen, float spawnPositionX) : spawnPositionX(spawnPositionX), levelLength(levelLen) {}

  float spawnPositionX, levelLength;
};
