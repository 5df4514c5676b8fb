/*
 * Keeps the progress of the sign-in tips in Saved, with a working copy in memory. CheckTipAllowed
 * comes first, since it fills that copy; the progress calls then raise the counters,
 * WhatCanBeShown picks a tip and TipShowed records it. Once the stored permission is 0, nothing
 * here raises it again.
 */
#include "game/services/saves/ServiceLoginTipData.h"

#include <algorithm>

#include "game/core/util/Logger.h"
#include "runtime/storage/Saved.h"

namespace {
int ReadOrBegin(const std::string& key, int first) {
  // The first value is written only for a missing key, so an earlier 0 in TipAllowed outlives a
  // restart.
  if (!Saved::Has(key)) Saved::SetInt(key, first);
  return Saved::GetInt(key);
}

std::string TipLevelKey(size_t step) { return "TipLevel_" + std::to_string(step); }
}  // namespace

void ServiceLoginTipData::CheckTipAllowed() {
  tipAllowed = ReadOrBegin("TipAllowed", 1);
  if (tipAllowed == 0) return Debug("Tips are blocked");
  levelShowed.clear();
  for (size_t i = 0; i < targetLevelProgress.size(); i++) levelShowed.push_back(ReadOrBegin(TipLevelKey(i), 0));
  currentLevelProgress = ReadOrBegin("LevelProgressForTip", 0);
  singleLeaderboardShowed = ReadOrBegin("TipLeaderboard", 0);
  singleAchievementShowed = ReadOrBegin("TipAchievement", 0);
  CheckAllStates();
}

void ServiceLoginTipData::BlockTip() {
  if (tipAllowed != 1) return;
  Debug("Tips are blocked now");
  Saved::SetInt("TipAllowed", tipAllowed = 0);
}

void ServiceLoginTipData::CheckAllStates() {
  Debug("Checking states");
  if (std::ranges::count(levelShowed, 0) == 0 && singleAchievementShowed != 0) BlockTip();
}

std::string ServiceLoginTipData::WhatCanBeShown() {
  auto offer = [this](const std::string& tip) {
    Debug(tip + " can be shown");
    return tip;
  };
  // The bound is levelShowed, which stays empty if tips were already blocked at loading. With
  // thresholds 3 and 10 and the first step shown, 4 wins offer no further "Save"; the tenth does.
  for (size_t i = 0; i < levelShowed.size(); i++)
    if (currentLevelProgress >= targetLevelProgress[i] && levelShowed[i] == 0) return offer("Save");
  if (singleLeaderboardCanBeShowed && singleLeaderboardShowed == 0) return offer("Leaderboard");
  if (singleAchievementCanBeShowed && singleAchievementShowed == 0) return offer("Achievement");
  CheckAllStates();
  return "";
}

void ServiceLoginTipData::TipShowed(const std::string& tipName) {
  Debug("Tip showed -> " + tipName);
  // Marks the first step not yet shown, which is the one offered as long as the thresholds ascend.
  // Flags 1, 0, 0 give index 1, saved under TipLevel_1.
  auto step = std::ranges::find(levelShowed, 0);
  if (tipName == "Save" && step != levelShowed.end()) Saved::SetInt(TipLevelKey(step - levelShowed.begin()), *step = 1);
  if (tipName == "Leaderboard") Saved::SetInt("TipLeaderboard", singleLeaderboardShowed = 1);
  if (tipName == "Achievement") Saved::SetInt("TipAchievement", singleAchievementShowed = 1);
  CheckAllStates();
}

void ServiceLoginTipData::LevelProgress() {
  if (tipAllowed == 0) return;
  Debug("Level progress added");
  Saved::SetInt("LevelProgressForTip", ++currentLevelProgress);
}

void ServiceLoginTipData::SingleProgress(int progress) {
  if (tipAllowed == 0) return;
  Debug("Single progress added");
  // Both unlocks live in memory only, unlike the shown marks. With targets of 50 and 100, a
  // progress of 70 unlocks the leaderboard tip alone.
  if (progress >= targetSingleForLeaderboard) {
    singleLeaderboardCanBeShowed = true;
    Debug("Single leaderboard unblocked");
  }
  if (progress >= targetSingleForAchievements) {
    singleAchievementCanBeShowed = true;
    Debug("Single achievement unblocked");
  }
}

void ServiceLoginTipData::Debug(const std::string& line) const {
  if (debug_mode) Dev::Logger::LogError(line);
}
