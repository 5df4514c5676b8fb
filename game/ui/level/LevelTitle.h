#pragma once
#include <string>

// The keys of the words by which each kind of level is called.
struct LevelTitleKeys {
  const char* day = "Day";
  const char* bonus = "BonusDay_1";
  const char* secret = "StartSecretLevel";
  const char* testDrive = "TextDriveLevel";  // it has no number
};

// What the level that is being played is called: "Day 3".
std::string LevelTitle(const LevelTitleKeys& keys = {});
