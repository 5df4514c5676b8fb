#pragma once

// How much of a level's way the tank has behind it.
class TankModeLevelProgress {
 public:
  TankModeLevelProgress(float levelLen, float spawnPositionX) : spawnPositionX(spawnPositionX), levelLength(levelLen) {}

  float CurrentProgress01() const;  // below 0 behind the start, above 1 beyond the finish
  int CurrentPercentProgress() const;

 private:
  float spawnPositionX, levelLength;
};
