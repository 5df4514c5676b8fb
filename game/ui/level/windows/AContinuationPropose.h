#pragma once
#include "game/data/records/CurrencyType.h"
#include "game/ui/framework/widgets/buttons/TapRest.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Button;
class Hashtable;
class Text;

namespace View {
class TogglableImage;
}

// The offer to go on with a lost level, for a price. The first answer is final. Whoever was still shooting when it came
// has not answered.
class AContinuationPropose : public AAutoOpenWindow {
 public:
  using Action = std::function<void()>;

  Ref<Button> closeButton, applyByCurrency;
  Ref<View::TogglableImage> applyByCurrencyToggleable;  // whether the player can pay
  Ref<Text> price;
  FIELDS(AContinuationPropose, AAutoOpenWindow, closeButton, applyByCurrency, applyByCurrencyToggleable, price)

  void TryBuy();
  void Discard();  // its caller hears of it when the window has closed

  void OnCreated() override;

 protected:
  bool PlayClickSoundOnClose() const override { return false; }
  void InternalBack() override { Discard(); }

  void Offer(Model::CurrencyType offerCurrency, int offerCost, Action apply, Action discard);
  virtual void SetupButtons();
  virtual void ReportPurchase(Model::CurrencyType /*currency*/, int /*cost*/) {}
  virtual void ReportRefusal() {}
  bool TakesAnswers() const;
  void ApplySoon();
  void Apply();

  bool isAnswered = false;
  TapRest answers;

 private:
  bool CanPay() const;
  void OnCurrencyChangedHandler(const Hashtable&) { SetupButtons(); }

  Model::CurrencyType currency = Model::CurrencyType::None;
  int cost = 0;
  Action onApply, onDiscard;
};
