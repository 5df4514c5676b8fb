/*
 * Keeps the premium unlock in memory and in the saved settings. A start, a completed purchase and
 * an outside override all pass through OverrideState, which stores the flag and tells the
 * listeners.
 */
#include "game/economy/wheel/FortuneWheelPremium.h"

#include "game/core/events/EventManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "runtime/storage/Saved.h"

namespace {
constexpr const char* premiumKey = "Fortune_PremiumState";
}

void FortuneWheelPremium::OnStart() {
  Initialize();
  EventManager::iapPurchaseCompleted.Add(this, &Self::OnProductPaid);
}

void FortuneWheelPremium::OnProductPaid(std::string id) { OnItemPurchased(IAPPriceData::GetType(id)); }

bool FortuneWheelPremium::IsPurchased() const { return isPurchased || IAPStoreManager::instance->HasSubscription(); }

// Only a saved 1 counts as bought. Loading goes through OverrideState, so listeners hear the state
// at start as well.
void FortuneWheelPremium::Initialize() { OverrideState(Saved::GetInt(premiumKey) == 1); }

void FortuneWheelPremium::TryPurchase() {
  // Tests the purchase alone, so a subscriber can still buy the unlock.
  if (!isPurchased) IAPStoreManager::instance->BuyFortuneWheelPremium(purchaseType);
}

void FortuneWheelPremium::OnItemPurchased(::PurchaseType type) {
  if (type == purchaseType) OverrideState(true);
}

void FortuneWheelPremium::OverrideState(bool newState) {
  isPurchased = newState;
  Saved::SetInt(premiumKey, newState);
  premiumStateChanged(newState);
}
