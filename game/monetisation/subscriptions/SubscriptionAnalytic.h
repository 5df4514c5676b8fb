/*
 * Declares the subscription's analytics calls, all static, so that what they remember lies in
 * saved keys and lasts between launches.
 */
#pragma once

enum class PurchaseType : int;

// The events of the subscription and its windows.
class SubscriptionAnalytic {
 public:
  // Only the presence of a key counts, not its value; a renamed key would make every player a
  // first visitor again.
  static constexpr const char* FirstOpenSave = "Subscription_Analytics_FirstWindowOpen";
  static constexpr const char* FirstCloseSave = "Subscription_Analytics_FirstWindowClose";

  static void OnWindowOpen();
  static void OnWindowClose();
  static void OnSubscriptionBought(PurchaseType purchaseType);
  static void OnInfoButtonClicked();
  static void OnRewardChestTaken();
  static void OnActiveWindowOpen();
};
