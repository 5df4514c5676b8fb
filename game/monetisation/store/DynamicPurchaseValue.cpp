/*
 * Switches an offer's price between two displays: a label with the local price, and the default
 * text on this object. The price is asked for either in OnStart, from the component's own fields,
 * or through SetDataFromCode; setFromCode decides which of the two has an effect. Both end in
 * SetPrice, which falls back to the default text when the local price cannot be shown.
 */
#include "game/monetisation/store/DynamicPurchaseValue.h"

#include "game/monetisation/store/IAPPriceData.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

void DynamicPurchaseValue::OnEnabled() {
  // A price that was set earlier stays visible when the object is disabled and enabled again.
  if (!priceSetted) localCurrencyObject->SetActive(false);
}

void DynamicPurchaseValue::OnStart() {
  if (!setFromCode) SetPrice(product, percentFromSum, "");
}

void DynamicPurchaseValue::SetDataFromCode(PurchaseType productType, float percent, const std::string& initial) {
  if (setFromCode) SetPrice(productType, percent, initial);
}

void DynamicPurchaseValue::SetPrice(PurchaseType type, float percent, const std::string& initial) {
  std::string price = calculatePercent ? IAPPriceData::GetLocalizedPriceFromPercent(type, percent)
                                       : IAPPriceData::GetLocalisedPrice(type);
  std::string code = IAPPriceData::GetLocalizedCurrencySymbol(type);
  if (!IAPPriceData::localPrice || price.empty() || code.empty()) return RestoreDefault(initial);
  // The exchange sets the flag and returns its old value, so the first local price passes and
  // later ones stop here until ResetPrice.
  if (std::exchange(priceSetted, true)) return;
  // The size tag surrounds only the currency code, so captionFontSize leaves the price itself
  // alone.
  localPriceText->text = FormatFixed("{0}<size={1}> {2}</size>", price, captionFontSize, code);
  ShowLocal(true);
}

void DynamicPurchaseValue::RestoreDefault(const std::string& initial) {
  Text& label = *Get<Text>();
  if (!initial.empty()) label.text = initial;
  label.rect.SetSizeBeyondAnchors(initialSize);
  label.rect.SetLocalPosition(initialPosition);
  label.style.align = TextAlign::Center;
  label.style.anchor = TextAnchor::Middle;
  ShowLocal(false);
}

void DynamicPurchaseValue::SetBoughtText(const std::string& text) {
  // Marks the price as set, so that a later local price does not take the place of the bought
  // text.
  priceSetted = true;
  // The empty string skips the text but still restores the layout and enables the label, which a
  // local price had switched off.
  RestoreDefault("");
  Get<Text>()->text = text;
}

void DynamicPurchaseValue::ReadSize() {
  initialSize = RectTransform::Of(transform).SizeBeyondAnchors();
  initialPosition = transform.LocalPosition();
}

void DynamicPurchaseValue::ShowLocal(bool local) {
  localCurrencyObject->SetActive(local);
  Get<Text>()->SetEnabled(!local);
  if (oldPriceImage) oldPriceImage->SetActive(!local);
}
