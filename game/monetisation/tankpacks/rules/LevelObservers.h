#pragma once
#include "game/monetisation/tankpacks/rules/Observers.h"

namespace Logic::IAP::TankPacks::Observers {

// How the last tank level of this launch ended.
class LevelCompletedObserver : public IObserver {
 public:
  bool Win = false;
  int Level = 0;
  void Initialize() override;
};

// The tank levels lost since the launch.
class LevelLostPerSession : public IObserver {
 public:
  int LostCount = 0;
  void Initialize() override;
};

// In the next three, IsValid tells whether it happened between the last two requests for a scene.
class PlayerKilledByBoss : public IObserver {
 public:
  bool Killed = false, IsValid = false;
  int Level = 0;
  void Initialize() override;
};

class RestartRequested : public IObserver {
 public:
  bool RestartRequester = false, IsValid = false;
  void Initialize() override;
};

class SceneLoadingRequestedRightfterLevelCompleted : public IObserver {
 public:
  bool LevelCompleted = false, IsValid = false;
  std::optional<SceneType> LastRequest;
  void Initialize() override;
};

}  // namespace Logic::IAP::TankPacks::Observers
