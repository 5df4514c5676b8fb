/*
 * Keeps an item that is sold once in step with the store. Purchase events redraw the button and
 * the owned look through ShowState, while visibility changes only in ShowItem, so a bought item
 * isn't hidden at once.
 */
#include "game/monetisation/currencyshop/cells/DonationPanelSingleItem.h"

#include "game/core/events/EventManager.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"

void DonationPanelSingleItem::OnEnabled() {
  FollowStore();
  EventManager::iapPurchaseCompleted.Add(this, &Self::OnPurchaseCompleted);
}

void DonationPanelSingleItem::OnDisabled() {
  LeaveStore();
  EventManager::iapPurchaseCompleted.Remove(this, &Self::OnPurchaseCompleted);
}

void DonationPanelSingleItem::ShowItem() {
  object.SetActive(CanShow());
  ShowState();
}

void DonationPanelSingleItem::ShowState() {
  RestoreButton();
  buttonToggle->SetObjectState(IsPurchasable());
}
