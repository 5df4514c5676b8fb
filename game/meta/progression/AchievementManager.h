#pragma once
#include "game/core/util/Singleton.h"
#include "game/meta/progression/AchievementType.h"

namespace Logic::Global {

// Keeps the player's achievements.
// Least form: it hears of progress; there are no achievements yet.
class AchievementManager : public Singleton<AchievementManager> {
  FIELDS(AchievementManager, Singleton)

 public:
  void AchievementProgress(AchievementType, AchievementRegion, int /*amount*/) {}
  void RecheckBuyAchievement(AchievementType) {}
};

}  // namespace Logic::Global
