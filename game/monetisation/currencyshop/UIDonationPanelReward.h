#pragma once
#include "game/data/records/CurrencyType.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Text;
class UIButton;

namespace View::Shop::Donation::New {

// Hands over gold or jewels that the player already owns: at a tap they fly to their counter. Whoever opens it has
// frozen that counter before the grant; the window lets it go again.
class UIDonationPanelReward : public AAutoOpenWindow {
 public:
  Ref<Image> coinIcon, jewelIcon;
  Ref<Text> rewardText;
  Ref<UIButton> takeButton;
  float coinMoveTime = 1, lifetime = 0, speed = 40;
  float hideDelay = 1;
  FIELDS(UIDonationPanelReward, AAutoOpenWindow, coinIcon, jewelIcon, rewardText, takeButton, coinMoveTime, lifetime,
         speed, hideDelay)

  void Setup(Model::CurrencyType currencyType, int value, std::function<void()> onComplete);
  void OnTakeButtonClicked();

  void OnCreated() override;

 protected:
  void InternalBack() override {}

 private:
  Routine Take();

  Model::CurrencyType targetCurrency = Model::CurrencyType::None;
  int coinToAdd = 0;
  std::function<void()> onComplete;
  bool effectStarted = false;
};

}  // namespace View::Shop::Donation::New
