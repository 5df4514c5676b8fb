#pragma once
#include <optional>

#include "runtime/object/SceneObject.h"

// Nothing can be touched during a boss's entrance, unless the game is paused or lost meanwhile.
class BlockInputWhenBossArrived : public Component {
 public:
  FIELDS(BlockInputWhenBossArrived, Component)

  // Ends an entrance that its boss won't end, for all who take part in it: input, darkness, birds, automatic guns.
  static void EndEntrance();

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnBossArriving(int bossType);
  void OnBossArrived(int /*bossType*/);
  void OnGameEnded(bool isWin);
  void OnContinued() { isFightOver = false; }
  void OnPauseChanged(bool paused);
  void OnSceneLoaded(const std::string& /*name*/) { EndArrival(); }
  void EndArrival();

  static inline std::optional<int> comingBoss;  // its type, until the view is light again
  bool isArriving = false;                      // nothing can be touched
  bool isFightOver = false;
};
