/*
 * Stands between a tap and the listeners of a price. Setup stores the currency and price that
 * later taps are judged by. A tap must first get past the rest, then the currency check; after
 * that it either reaches UIButton's listeners or is refused with a sound and two events.
 */
#include "game/ui/framework/widgets/buttons/UIPriceButton.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/Logger.h"
#include "game/economy/currency/CurrencyDataLoader.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/monetisation/currencyshop/UIDonationPanel.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

void UIPriceButton::Setup(Model::CurrencyType currencyType, int price) {
  cachedCurrency = currencyType;
  cachedPrice = price;
  currencyIcon->sprite = CurrencyDataLoader::GetCurrencyIcon(currencyType);
  for (const Ref<Text>& label : {priceText, tmPriceText})
    if (label) label->text = std::to_string(price);
  rest.ComeIntoSight();
}

void UIPriceButton::OnButtonClicked() {
  if (cachedCurrency == Model::CurrencyType::None) return Dev::Logger::LogError("There is no setted currency!", object);
  if (!rest.TakesTap()) return;
  if (GameCurrencyManager::Instance().CheckCurrency(cachedCurrency, cachedPrice)) {
    // The rest begins before the listeners run, so a listener that calls Setup replaces it with
    // the longer one.
    rest.Begin(TapRest::doubleTap);
    return UIButton::OnButtonClicked();
  }
  PlayClick();
  EventManager::TriggerEvent(GameEventType::ON_CURRENCY_NOT_ENOUGH, {{"type", cachedCurrency}});
  SoundsManager::PlaySound("NoEnoughMoney");
  NotEnoughtCurrency(cachedCurrency, cachedPrice);
  // A refusal starts no rest, or a quick second tap could not be counted.
  if (doubleClickSettings.IsEnabled()) CountRefusedClick();
}

void UIPriceButton::CountRefusedClick() {
  const DoubleClickSettings& settings = doubleClickSettings.value;
  // Each refusal becomes the mark for the next. With a threshold of 0.2, refusals at 10.0 and
  // 10.15 open the panel; at 10.0 and 10.3 they don't.
  std::optional<double> before = std::exchange(lastRefusal, Time::real);
  if (!before || Time::real - *before >= settings.clickThreshold) return;
  WindowManager::CreateWindowImmediate(
      WindowHandler::DonatePanel,
      [page = ToText(settings.targetPanel)](UICanvas::Window::UIDonationPanel& panel) { panel.Initialize(page); });
}
