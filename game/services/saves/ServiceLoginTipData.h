#pragma once
#include <string>
#include <vector>

#include "runtime/object/Fields.h"

// Decides which reason to sign in may be shown next: "Save", "Leaderboard" or "Achievement". Each is shown once, the
// first once for each of its thresholds.
struct ServiceLoginTipData {
  std::vector<int> targetLevelProgress;                                    // levels won
  int targetSingleForLeaderboard = 50, targetSingleForAchievements = 100;  // enemies beaten in one endless run
  bool debug_mode = false;
  RECORD(targetLevelProgress, targetSingleForLeaderboard, targetSingleForAchievements, debug_mode)

  void CheckTipAllowed();  // reads the saved values
  void BlockTip();
  void CheckAllStates();  // blocks the tips once all were shown
  bool IsLoginTipAllowed() const { return tipAllowed == 1; }
  std::string WhatCanBeShown();  // empty for none
  void TipShowed(const std::string& tipName);
  void LevelProgress();
  void SingleProgress(int progress);

 private:
  void Debug(const std::string& line) const;

  int tipAllowed = 0, currentLevelProgress = 0;
  std::vector<int> levelShowed;
  int singleLeaderboardShowed = 0, singleAchievementShowed = 0;
  bool singleLeaderboardCanBeShowed = false, singleAchievementCanBeShowed = false;
};
