#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/object/SceneObject.h"

class Text;

// The price on a button: the store's own once it is known and allowed, a text in dollars before that.
class ItemCurrencyControl : public Component {
 public:
  PurchaseType purchaseType = PurchaseType::PRODUCT_no_ads;
  Ref<SceneObject> globalCurrency, localCurrency;
  Ref<Text> globalCurrencyText, localCurrencyCount;
  int priceCaptionFontSize = 44;
  bool setFromCode = false;    // its owner names product and text
  bool setFromEditor = false;  // the text is initialPrice
  std::string initialPrice;
  FIELDS(ItemCurrencyControl, Component, purchaseType, globalCurrency, localCurrency, globalCurrencyText,
         localCurrencyCount, priceCaptionFontSize, setFromCode, setFromEditor, initialPrice)

  void SetPrice(PurchaseType newType, const std::string& fallback);
  void ResetPrice() { priceSetted = false; }
  void SetBoughtText(const std::string& text);

  void OnEnabled() override;
  void OnStart() override;

 private:
  void UpdatePrice();
  void ShowLocal(bool local);

  bool priceSetted = false;
};
