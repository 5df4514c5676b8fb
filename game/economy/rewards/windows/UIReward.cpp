/*
 * Runs a one-prize window whose prize flies to the shop button. The overlay with that button opens
 * and closes along with the window, so the flight has a target by the time the player takes the
 * prize. Taking it, by the button or by Back, works once and hides the window after a delay.
 */
#include "game/economy/chests/ShopButtonOverlay.h"
#include "game/economy/display/UIFlyingReward.h"
#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaywallIAPLogic.h"
#include "game/services/saves/AutosavegameManager.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"

class Text;

// Shows one prize, which flies to the shop button when it is taken.
class UIReward : public AWindowBase {
 public:
  // Needs at least two entries, since at(1) throws on a shorter list.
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

void UIReward::OnCreated() {
  AWindowBase::OnCreated();
  Opening.Add(this, &Self::OpenOverlay);
  Closed.Add(this, &Self::CloseOverlay);
}

void UIReward::OnButtonClickTakeReward() {
  // The button's own interactable flag is the latch: the first call turns it off, and a second tap
  // or Back finds it off and leaves.
  if (!std::exchange(takeRewardBtn->interactable, false)) return;
  ScaleTo(takeRewardBtn->transform, 0, 0.5f).Ease(Ease::InOutCirc).Clock(Clock::Real);
  // Without an overlay the flight is skipped, but the window still hides.
  if (Ref<UIOverlayShopButton> overlay = shopButtonOverlay.Window())
    UIFlyingReward::Fly(prizeImages.at(1), overlay->ShopButton().FlyEffectPositionProvider()->Position());
  // Counted from the tap: 0.5 s for the button to shrink and 1 s more before hiding.
  CallAfter(1.5f, Clock::Real, this, [this] { HideWindow(false); });
}

// Taking the prize does not call this. It runs the paywall check first and saves after it.
void UIReward::RecieveReward() {
  IAPStoreManager::instance->paywallIAP->CheckItemsToBlock();
  AutosavegameManager::Instance().SaveGame();
}
