#pragma once
#include "game/data/records/CurrencyType.h"
#include "game/modes/tank/level/LevelRewardData.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/time/Routine.h"

class Button;
class Text;

// One currency of a level's reward.
class UIBossRewardPresenterItem : public Component {
 public:
  Ref<Text> label;
  Model::CurrencyType currency = Model::CurrencyType::Gold;
  FIELDS(UIBossRewardPresenterItem, Component, label, currency)

  void Present(int amount);
  void FlyAnimation();

 private:
  int reward = 0;
};

// Shows what a first win has paid, and flies it into the purse.
class UIBossRewardPresenter : public AAutoOpenWindow {
 public:
  Ref<Button> closeButton;
  Ref<UIBossRewardPresenterItem> goldRewardPresenter, jewelRewardPresenter;
  FIELDS(UIBossRewardPresenter, AAutoOpenWindow, closeButton, goldRewardPresenter, jewelRewardPresenter)

  void Initialize(const LevelReward& won) { reward = won; }

  void OnCreated() override;

 protected:
  void InternalBack() override { Collect(); }  // else the counters would not hear of the reward

 private:
  void Present(IWindow&);
  void Collect();
  Routine CloseSoon();

  LevelReward reward{500, 20};
  bool isClosing = false;
  RoutineHandle closing;
};
