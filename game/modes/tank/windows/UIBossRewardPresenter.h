#pragma once
#include "game/modes/tank/level/LevelRewardData.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/canvas/graphics/Text.h"

// Least form: says what a first win has paid.
class UIBossRewardPresenter : public AAutoOpenWindow {
 public:
  Ref<Text> gold, jewels;
  FIELDS(UIBossRewardPresenter, AAutoOpenWindow, gold, jewels)

  void Initialize(const LevelReward& reward) {
    gold->text = "+" + std::to_string(reward.Gold);
    jewels->text = "+" + std::to_string(reward.Jewel);
  }
};
