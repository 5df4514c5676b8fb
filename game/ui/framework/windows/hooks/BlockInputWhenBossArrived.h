#pragma once
#include "runtime/object/SceneObject.h"

// Nothing can be touched during a boss's entrance, unless the game is paused meanwhile.
class BlockInputWhenBossArrived : public Component {
 public:
  FIELDS(BlockInputWhenBossArrived, Component)

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnBossArriving(int bossType);
  void OnBossArrived(int /*bossType*/) { EndArrival(); }
  void OnPauseChanged(bool paused);
  void OnSceneLoaded(const std::string& /*name*/) { EndArrival(); }
  void EndArrival();

  bool isArriving = false;
};
