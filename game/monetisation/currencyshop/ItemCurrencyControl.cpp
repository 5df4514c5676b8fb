/*
 * Switches a button between a fallback text and the store's localised price. OnStart serves
 * buttons set up in the editor, SetPrice those whose owner sets setFromCode; both write the text
 * and then let UpdatePrice look for the store's price.
 */
#include "game/monetisation/currencyshop/ItemCurrencyControl.h"

#include "game/monetisation/store/IAPPriceData.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

void ItemCurrencyControl::OnEnabled() {
  if (!priceSetted) ShowLocal(false);
}

void ItemCurrencyControl::OnStart() {
  if (setFromCode) return;
  if (setFromEditor && !priceSetted) globalCurrencyText->text = initialPrice;
  UpdatePrice();
}

void ItemCurrencyControl::SetPrice(PurchaseType newType, const std::string& fallback) {
  if (!setFromCode) return;
  // Another product drops the flag, so that its own price gets written.
  if (std::exchange(purchaseType, newType) != newType) ResetPrice();
  globalCurrencyText->text = fallback;
  UpdatePrice();
}

void ItemCurrencyControl::SetBoughtText(const std::string& text) {
  priceSetted = true;
  globalCurrencyText->text = text;
  ShowLocal(false);
}

void ItemCurrencyControl::UpdatePrice() {
  std::string price = IAPPriceData::GetLocalisedPrice(purchaseType);
  std::string symbol = IAPPriceData::GetLocalizedCurrencySymbol(purchaseType);
  // This leaves before priceSetted is set, so a later call can still bring in the store's price.
  if (!IAPPriceData::localPrice || price.empty() || symbol.empty()) return ShowLocal(false);
  if (std::exchange(priceSetted, true)) return;
  // A price of 4.99 with the symbol € becomes "4.99 <size=44>€</size>".
  localCurrencyCount->text = FormatFixed("{0} <size={1}>{2}</size>", price, priceCaptionFontSize, symbol);
  ShowLocal(true);
}

void ItemCurrencyControl::ShowLocal(bool local) {
  localCurrency->SetActive(local);
  globalCurrency->SetActive(!local);
}
