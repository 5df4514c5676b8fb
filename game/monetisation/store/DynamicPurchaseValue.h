#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/object/SceneObject.h"

class Text;

// The price of an offer: in the player's own currency when the store has told it, else the text on this object.
class DynamicPurchaseValue : public Component {
 public:
  PurchaseType product = PurchaseType::PRODUCT_no_ads;
  bool setFromCode = false;       // its window names the product
  bool calculatePercent = false;  // the price before a discount: divided by the share that is still paid
  float percentFromSum = 1;
  Ref<Text> localPriceText;
  Ref<SceneObject> localCurrencyObject;
  Ref<SceneObject> oldPriceImage;  // may be missing; it goes with the default text
  Vector2 initialPosition, initialSize;
  float captionFontSize = 44;
  FIELDS(DynamicPurchaseValue, Component, product, setFromCode, calculatePercent, percentFromSum, localPriceText,
         localCurrencyObject, oldPriceImage, initialPosition, initialSize, captionFontSize)

  // An empty "initial" keeps the text that stands there. The first local price stays.
  void SetDataFromCode(PurchaseType productType, float percent, const std::string& initial);
  void SetPrice(PurchaseType type, float percent, const std::string& initial);
  void ResetPrice() { priceSetted = false; }  // before it shows another product
  void RestoreDefault(const std::string& initial);
  void SetBoughtText(const std::string& text);
  void ReadSize();

  void OnEnabled() override;
  void OnStart() override;

 private:
  void ShowLocal(bool local);

  bool priceSetted = false;
};
