#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Button;
class Text;
struct GamePrizeRewardItem;

namespace UI::FortuneWheelWindow {

// Lets the player take a prize of the wheel as it is, or multiplied by the premium wheel.
class UIFortuneWheelRewardWithPropose : public AAutoOpenWindow {
 public:
  using Taken = std::function<void(Ref<Transform> button)>;

  Ref<Button> takeSimpleButton, takePremiumButton;
  Ref<Text> simpleCountText, bonusCountText;
  std::vector<Ref<Image>> itemImages;
  FIELDS(UIFortuneWheelRewardWithPropose, AAutoOpenWindow, takeSimpleButton, takePremiumButton, simpleCountText,
         bonusCountText, itemImages)

  void SetData(const GamePrizeRewardItem& prize, int multiplier, Taken simpleTaken, Taken premiumTaken);

  void OnCreated() override;
  void OnDestroyed() override;

 protected:
  void InternalBack() override {}

 private:
  void TakeSimple();
  void ProposePremium();
  void OnPremiumStateChanged(bool);

  bool rewardSelected = false;
  Taken simpleCallback, premiumCallback;
};

}  // namespace UI::FortuneWheelWindow
