#pragma once
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/modes/tank/obstacles/TankModeObstaclePart.h"

// On a barrel that blocks the tank's way: counts it, once, when it is destroyed.
class AchievementBarrelObstacleDestroy : public Component {
 public:
  FIELDS(AchievementBarrelObstacleDestroy, Component)

  void OnCreated() override { Get<TankModeObstaclePart>()->OnDestroyedAction.Add(this, &Self::Report); }

 private:
  void Report() {
    if (std::exchange(alreadySent, true)) return;
    Logic::Global::AchievementManager::Instance().AchievementProgress(AchievementType::TM_BarrelObstacleDestroy,
                                                                      AchievementRegion::AllGame, 1);
  }

  bool alreadySent = false;
};
