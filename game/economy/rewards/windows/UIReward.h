#pragma once
#include "game/economy/chests/ShopButtonOverlay.h"
#include "game/ui/framework/windows/AWindowBase.h"

class Button;
class Text;

// Shows one prize, which flies to the shop button when it is taken.
class UIReward : public AWindowBase {
 public:
  std::vector<Ref<Image>> prizeImages;  // the second one flies
  Ref<Text> textPrizeAmount, textPrizeDescription;
  Ref<Button> takeRewardBtn;
  FIELDS(UIReward, AWindowBase, prizeImages, textPrizeAmount, textPrizeDescription, takeRewardBtn)

  void OnButtonClickTakeReward();
  void RecieveReward();
  OPERATIONS(AWindowBase, OnButtonClickTakeReward, RecieveReward)

  void OnCreated() override;

 protected:
  void InternalBack() override { OnButtonClickTakeReward(); }

 private:
  void OpenOverlay(IWindow&) { shopButtonOverlay.Open(this, true); }
  void CloseOverlay(IWindow&) { shopButtonOverlay.Close(); }

  ShopButtonOverlay shopButtonOverlay;
};
