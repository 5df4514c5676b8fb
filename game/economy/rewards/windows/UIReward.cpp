#include "game/economy/rewards/windows/UIReward.h"

#include "game/economy/display/UIFlyingReward.h"
#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaywallIAPLogic.h"
#include "game/services/saves/AutosavegameManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"

void UIReward::OnCreated() {
  AWindowBase::OnCreated();
  Opening.Add(this, &Self::OpenOverlay);
  Closed.Add(this, &Self::CloseOverlay);
}

void UIReward::OnButtonClickTakeReward() {
  if (!std::exchange(takeRewardBtn->interactable, false)) return;
  ScaleTo(takeRewardBtn->transform, 0, 0.5f).Ease(Ease::InOutCirc).Clock(Clock::Real);
  if (Ref<UIOverlayShopButton> overlay = shopButtonOverlay.Window())
    UIFlyingReward::Fly(prizeImages.at(1), overlay->ShopButton().button->transform.Position());
  CallAfter(1.5f, Clock::Real, this, [this] { HideWindow(false); });
}

void UIReward::RecieveReward() {
  IAPStoreManager::instance->paywallIAP->CheckItemsToBlock();
  AutosavegameManager::Instance().SaveGame();
}
