#pragma once
#include "game/core/values/OptionalField.h"
#include "game/data/records/CurrencyType.h"
#include "game/ui/framework/widgets/buttons/TapRest.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"

class Image;
class Text;

// Shows a price, and lets a click through only when the player can pay it. Taking the money is the listener's task.
class UIPriceButton : public UIButton {
 public:
  // A refused player who taps again at once is shown where to get more.
  struct DoubleClickSettings {
    float clickThreshold = 0.2f;
    Model::CurrencyType targetPanel = Model::CurrencyType::Gold;
    RECORD(clickThreshold, targetPanel)
  };
  Ref<Image> currencyIcon;
  Ref<Text> priceText, tmPriceText;  // either may be missing
  OptionalField<DoubleClickSettings> doubleClickSettings;
  FIELDS(UIPriceButton, UIButton, currencyIcon, priceText, tmPriceText, doubleClickSettings)

  Event<Model::CurrencyType, int> NotEnoughtCurrency;  // and the price

  void Setup(Model::CurrencyType currencyType, int price);
  void OnButtonClicked() override;

  void OnEnabled() override { rest.ComeIntoSight(); }

 private:
  void CountRefusedClick();

  Model::CurrencyType cachedCurrency = Model::CurrencyType::None;
  int cachedPrice = 0;
  TapRest rest;
  std::optional<double> lastRefusal;  // in real time
};
