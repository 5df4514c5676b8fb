#pragma once
#include "game/meta/progression/AchievementManager.h"

class TankModeRuntimeLevelInitializer;
class TankModeTankFacade;

// Least form: counts a beaten boss. It has no tank yet.
class TankModeLevelLogic : public Component {
  FIELDS(TankModeLevelLogic, Component)

 public:
  static inline Ref<TankModeLevelLogic> Instance;
  std::shared_ptr<TankModeRuntimeLevelInitializer> RuntimeLevelInitializer;
  Ref<TankModeTankFacade> CurrentPlayerTank;
  bool WasBossKilled = false;

  void UnlockBossAchievement(AchievementType type) {
    Logic::Global::AchievementManager::Instance().AchievementProgress(type, AchievementRegion::OneRound, 1);
  }
  Ref<Component> PlayerCaterpillarPart() const { return nullptr; }  // the main one of the player's tank
};
