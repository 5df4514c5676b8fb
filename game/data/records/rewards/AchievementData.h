#pragma once
#include "game/core/scenes/SceneIndex.h"
#include "game/core/text/TextKey.h"
#include "game/data/records/CurrencyType.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/content/Asset.h"

// One achievement: what it asks and pays, and in play how far the player has come with it.
class AchievementData : public Asset {
 public:
  TextKey achievementName, achievementDescription;
  std::string achievementImageLoadPath;
  bool complexName = false;              // the description has a "{0}" for the target
  std::vector<SceneIndex> targetScenes;  // where it counts; none means everywhere
  AchievementType achievementType = AchievementType::EnemyKill;
  AchievementRegion achievementRegion = AchievementRegion::AllGame;
  bool isAchieved = false;
  int achievementProgress = 0, targetProgress = 0;
  int completionReward = 0;
  Model::CurrencyType rewardCurrency = Model::CurrencyType::None;
  bool isRewardRecieved = false, isRewardDoubled = false, isSendedToServices = false;
  std::string achievementID;  // at the platform's game services
  FIELDS(AchievementData, Asset, achievementName, achievementDescription, achievementImageLoadPath, complexName,
         targetScenes, achievementType, achievementRegion, isAchieved, achievementProgress, targetProgress,
         completionReward, rewardCurrency, isRewardRecieved, isRewardDoubled, isSendedToServices, achievementID)

  float ProgressPercent() const {  // 0 to 1
    return targetProgress == 0 ? 1 : std::clamp(static_cast<float>(achievementProgress) / targetProgress, 0.0f, 1.0f);
  }
  bool CanProgressInScene(SceneIndex scene) const {
    return targetScenes.empty() || std::ranges::count(targetScenes, scene) > 0;
  }
};
