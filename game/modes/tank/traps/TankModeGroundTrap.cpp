/*
 * Counts a ground trap's end towards achievements, then lets the base class break it.
 */
#include "game/modes/tank/traps/TankModeGroundTrap.h"

#include "game/abilities/skills/tank/TankModeSteelTrackSkill.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"

void TankModeGroundTrap::OnTrapDestroyed() {
  // The base sets this flag only in the last call below, so testing it here keeps a repeat from
  // counting twice.
  if (isDestroyed) return;
  auto& achievements = Logic::Global::AchievementManager::Instance();
  achievements.AchievementProgress(AchievementType::TM_GroundTrapKill, AchievementRegion::AllGame, 1);
  if (Logic::Skills::TankMode::TankModeSteelTrackSkill::SkillActive)
    achievements.AchievementProgress(AchievementType::TM_GroundTrapKillWithSkill, AchievementRegion::AllGame, 1);
  TankModeTrapBase::OnTrapDestroyed();
}
