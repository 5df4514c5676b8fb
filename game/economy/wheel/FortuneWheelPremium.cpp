#include "game/economy/wheel/FortuneWheelPremium.h"

#include "game/monetisation/IAPStoreManager.h"
#include "runtime/storage/Saved.h"

namespace {
constexpr const char* premiumKey = "Fortune_PremiumState";
}

bool FortuneWheelPremium::IsPurchased() const { return isPurchased || IAPStoreManager::instance->HasSubscription(); }

void FortuneWheelPremium::Initialize() { OverrideState(Saved::GetInt(premiumKey) == 1); }

void FortuneWheelPremium::TryPurchase() {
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
