/*
 * Sends the analytics events of the subscription and keeps two saved marks, one for the first
 * opening of the window and one for its first closing, to tell a first visit from later ones.
 */
#include "game/monetisation/subscriptions/SubscriptionAnalytic.h"

#include "game/data/progress/DataManager.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/storage/Saved.h"

void SubscriptionAnalytic::OnWindowOpen() {
  // The event must go out before the mark is saved, or FirstOpen would be 0 even the first time.
  GameMessages::SendAnalyticsEvent("Subscription_WindowOpen", {{"FirstOpen", Saved::Has(FirstOpenSave) ? 0 : 1}});
  Saved::SetInt(FirstOpenSave, 1);
}

void SubscriptionAnalytic::OnWindowClose() { Saved::SetInt(FirstCloseSave, 1); }

// FirstOpen is read from the closing mark here: it is 1 as long as the window has never been
// closed, that is, for a purchase during the first visit. DataManager must exist by then.
void SubscriptionAnalytic::OnSubscriptionBought(PurchaseType purchaseType) {
  GameMessages::SendAnalyticsEvent("Subscription_Purchased",
                                   {{"ItemName", ToText(purchaseType)},
                                    {"FirstOpen", Saved::Has(FirstCloseSave) ? 0 : 1},
                                    {"LevelProgress", Logic::Global::DataManager::instance->LastOpenedLevel}});
}

void SubscriptionAnalytic::OnInfoButtonClicked() { GameMessages::SendAnalyticsEvent("Subscription_InfoClicked", {}); }
void SubscriptionAnalytic::OnRewardChestTaken() { GameMessages::SendAnalyticsEvent("Subscription_ChestTaken", {}); }
void SubscriptionAnalytic::OnActiveWindowOpen() {
  GameMessages::SendAnalyticsEvent("Subscription_ActiveWindowOpen", {});
}
