/*
 * Takes an offer to continue from its terms to one final answer. Offer stores the price and both
 * callbacks, and TryBuy and Discard then pass through TakesAnswers, which wants the rest after
 * opening to be over and no answer given yet. Paying goes through ApplySoon to Apply, which calls
 * back and then closes; refusing closes first and calls back afterwards.
 */
#include "game/ui/level/windows/AContinuationPropose.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/ActivationStack.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/adapters/WindowRaycastBlocker.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/time/Tween.h"

void AContinuationPropose::OnCreated() {
  AAutoOpenWindow::OnCreated();
  closeButton->clicked.Add(this, &Self::Discard);
  applyByCurrency->clicked.Add(this, &Self::TryBuy);
  Opening.Add(Ref(this), [this](IWindow&) { answers.Begin(TapRest::dear); });
  // The purse is listened to only between Opened and Closed, so that the buy button follows it
  // while the window is up.
  Opened.Add(Ref(this), [this](IWindow&) {
    EventManager::AddListener(GameEventType::ON_CURRENCY_AMOUNT_CHANGED, this, &Self::OnCurrencyChangedHandler);
  });
  Closed.Add(Ref(this), [this](IWindow&) {
    EventManager::RemoveListener(GameEventType::ON_CURRENCY_AMOUNT_CHANGED, this, &Self::OnCurrencyChangedHandler);
  });
  price->text = "???";
}

void AContinuationPropose::Offer(Model::CurrencyType offerCurrency, int offerCost, Action apply, Action discard) {
  currency = offerCurrency;
  cost = offerCost;
  onApply = std::move(apply);
  onDiscard = std::move(discard);
  SetupButtons();
  price->text = std::to_string(cost);
}

// Until Offer names a currency it is None, and nothing can be bought.
bool AContinuationPropose::CanPay() const {
  return currency != Model::CurrencyType::None && GameCurrencyManager::Instance().CheckCurrency(currency, cost);
}

void AContinuationPropose::SetupButtons() { applyByCurrencyToggleable->SetButtonState(CanPay()); }

bool AContinuationPropose::TakesAnswers() const { return !isAnswered && answers.IsOver(); }

void AContinuationPropose::TryBuy() {
  if (!TakesAnswers()) return;
  // A purse that is too small is not an answer: isAnswered stays false, and the player can try
  // again.
  if (!CanPay()) {
    EventManager::TriggerEvent(GameEventType::ON_CURRENCY_NOT_ENOUGH, {{"type", currency}});
    return SoundsManager::PlaySound("NoEnoughMoney");
  }
  SoundsManager::PlaySound("Purchase");
  GameCurrencyManager::Instance().SubtractCurrency(currency, cost);
  ClickSoundPlay();
  RaycastBlocker().ActivationStack.Activate(Id());
  // The price is already taken, though the callback comes later. This call sets isAnswered at
  // once, so a second tap cannot pay again.
  ApplySoon();
  ReportPurchase(currency, cost);
}

void AContinuationPropose::ApplySoon() {
  // Tests and sets the flag in one step, so Apply is scheduled once however often this is called.
  if (std::exchange(isAnswered, true)) return;
  CallAfter(0.2f, Clock::Real, this, [this] { WhenOpened([this] { Apply(); }); });
}

void AContinuationPropose::Apply() {
  if (onApply) onApply();
  Close();
}

void AContinuationPropose::Discard() {
  if (!IsOpened() || !TakesAnswers()) return;
  isAnswered = true;
  if (onDiscard) {
    // Hooked on before Close is called, so that the closing cannot be missed.
    Closed.Add(Ref(this), [this](IWindow&) { onDiscard(); });
    // The window of the loss is on its way. Until it is there, a tap at the purse would open the shop beneath it.
    WindowManager::RaycastBlocker().Activate(WindowManager::instance->Id(), "AContinuationPropose.Discard");
  }
  Close();
  ReportRefusal();
}
