#pragma once
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/offers/DonatePanelItemControl.h"
#include "game/monetisation/store/IAPPriceData.h"

// Least form: delivers the jewels of a paid product.
class DonatePanelJewelControl : public DonatePanelItemControl {
 public:
  std::map<PurchaseType, int> jewels;
  FIELDS(DonatePanelJewelControl, DonatePanelItemControl, jewels)

  // False when it has no such pack: the store then keeps the purchase.
  bool PurchaseCallback(const std::string& productId) {
    auto pack = jewels.find(IAPPriceData::GetType(productId));
    if (pack == jewels.end()) return false;
    GameCurrencyManager::instance->AddCurrency(Model::CurrencyType::Jewel, pack->second);
    return true;
  }
};
