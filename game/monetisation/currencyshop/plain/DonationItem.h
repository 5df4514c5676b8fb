#pragma once
#include "runtime/object/SceneObject.h"

class Button;
class DonationPair;
class Image;
class ItemCurrencyControl;
class Text;

// A cell of the currency shop that needs no block to drive it, with one look for weekdays and one for weekends.
class DonationItem : public Component {
 public:
  Ref<Image> itemImage, itemLuminiscence;
  Ref<DonationPair> popularPanel;
  std::vector<Ref<Button>> itemButtons;
  Ref<ItemCurrencyControl> purchaseText;
  Ref<SceneObject> nonWeekendPriceHolder, weekendPriceHolder, discountImage, oldPriceHolder;  // each may be missing
  std::string nonWeekendDefaultPrice, weekendDefaultPrice, discountAmount, iosDiscountAmount;
  Ref<Text> discountImageText;
  FIELDS(DonationItem, Component, itemImage, itemLuminiscence, popularPanel, itemButtons, purchaseText,
         nonWeekendPriceHolder, weekendPriceHolder, discountImage, oldPriceHolder, nonWeekendDefaultPrice,
         weekendDefaultPrice, discountAmount, iosDiscountAmount, discountImageText)

  void SetWeekendState(bool isWeekend);
  virtual void SetButtonsState(bool state);
  OPERATIONS(Component, SetWeekendState)

  void OnCreated() override { SetWeekendState(false); }

 protected:
  void ShowAsReceived();
};
