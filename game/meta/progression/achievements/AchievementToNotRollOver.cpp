/*
 * Keeps a running count of finished levels in the target achievement: LevelCompleted adds 1 and
 * TankWasRolledOver puts it back to 0, so two finishes, a roll and another finish leave 1.
 */
#include "game/meta/progression/achievements/AchievementToNotRollOver.h"

#include "game/core/util/helper/Helper.h"
#include "game/data/records/rewards/AchievementData.h"
#include "game/meta/progression/AchievementManager.h"

void AchievementToNotRollOver::LevelCompleted() {
  if (Ref<AchievementData> record = OpenAchievement())
    Logic::Global::AchievementManager::Instance().AchievementProgress(record->achievementType,
                                                                      AchievementRegion::AllGame, 1);
}

void AchievementToNotRollOver::TankWasRolledOver() {
  if (Ref<AchievementData> record = OpenAchievement())
    Logic::Global::AchievementManager::Instance().SetProgressOfFirst(record->achievementType, 0);
}

// Null stands for nothing to update: no component, no target, a target already achieved, or one
// that can't progress in the active scene. An achieved record is thus not reset by a later roll.
Ref<AchievementData> AchievementToNotRollOver::OpenAchievement() {
  Ref<AchievementData> record = instance ? instance->targetAchievement : nullptr;
  return record && !record->isAchieved && record->CanProgressInScene(Helper::GetActiveScene()) ? record : nullptr;
}
