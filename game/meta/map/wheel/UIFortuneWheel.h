#pragma once
#include "game/economy/chests/ShopButtonOverlay.h"
#include "game/economy/wheel/FortuneWheelContainer.h"
#include "game/economy/wheel/FortuneWheelSpinType.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Button;
class Text;
namespace View {
class ToggleableObjects;
}

namespace UI::FortuneWheelWindow {
class UIFortuneWheelItem;

// Shows the wheel of fortune, turns it and hands out the prize. The rules are FortuneWheel's. The prize is granted
// before the wheel turns, so nothing that ends the window can lose it.
class UIFortuneWheel : public AAutoOpenWindow {
 public:
  // What the spin button shows for one kind of spin.
  struct ButtonSetupSetting {
    FortuneWheelSpinType spinType = FortuneWheelSpinType::None;
    Ref<SceneObject> target;
    RECORD(spinType, target)
  };

  Ref<Button> spinButton, exitButton;
  std::vector<Ref<UIFortuneWheelItem>> items;
  Ref<Transform> innerSectorsHolder;
  Ref<View::ToggleableObjects> spinButtonToggle;
  std::vector<ButtonSetupSetting> settings;
  Ref<Text> goldValueText, jewelValueText;
  Ref<Image> highlight;
  float highlightFadeDuration = 0.25f;
  Ref<SceneObject> timer;
  FIELDS(UIFortuneWheel, AAutoOpenWindow, spinButton, exitButton, items, innerSectorsHolder, spinButtonToggle, settings,
         goldValueText, jewelValueText, highlight, highlightFadeDuration, timer)

  void OnSpinButtonClicked();
  void OnExitButtonClicked();
  void OnPremiumButtonClicked();
  OPERATIONS(AAutoOpenWindow, OnPremiumButtonClicked)

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void InternalBack() override { OnExitButtonClicked(); }

 private:
  void LoadData();
  void SetupSpinButton();
  void SetSpinState(bool state);
  void OnRewardsGenerated();
  void FlipSectors();
  FortuneWheelContainer::List ShownSectors() const;

  Routine Spin();
  FortuneWheelReward CalculateWinner();
  Tween Turn();
  Tween FadeHighlight(float alpha);
  void TakeRewards(const FortuneWheelReward& winner, Ref<Transform> startPoint, int multiplier,
                   const std::string& customSound);
  Routine GetReady();

  ShopButtonOverlay shopButtonOverlay;
  bool spinIsActive = false;
  int winIndex = 0;
};

}  // namespace UI::FortuneWheelWindow
