/*
 * Fills and runs the window that sells the current rookie pack for jewels. OnCreated ties the
 * jewel and gold counters to the window's opening and closing; OnStart loads the pack, subscribes
 * to the pack logic and only then shows the window. A purchase is only started here: its success
 * comes back through purchaseCompleted, which closes the window just as an elapsed timer does.
 * Refused taps on the buy button are counted, and two in quick succession open the currency shop.
 */
#include "game/monetisation/rookiepacks/UIRookiePackPropose.h"

#include "game/core/text/LocalizationManager.h"
#include "game/core/text/Wording.h"
#include "game/economy/currency/CurrencyDataLoader.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/currencyshop/UIDonationPanel.h"
#include "game/monetisation/rookiepacks/RookiePackData.h"
#include "game/monetisation/rookiepacks/RookiePacksLogic.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/widgets/buttons/UIPriceButton.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/Log.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

#include "game/monetisation/offerwindows/UIPaywallIAPItem.h"

namespace UI::RookiePack {

using Logic::IAP::RookiePack::RookiePacksLogic;

void UIRookiePackPropose::OnCreated() {
  AWindowBase::OnCreated();
  CurrencyPanels::Panels purse{CurrencyPanels::Jewel(), CurrencyPanels::Gold()};
  // The same purse is pushed on opening and removed on closing, so a panel that is added to it is
  // covered on both sides.
  Opening.Add(Ref(this), [this, purse](IWindow&) { CurrencyPanels::PushContext(this, purse); });
  Closed.Add(Ref(this), [this, purse](IWindow&) { CurrencyPanels::RemoveContext(this, purse); });
  CurrencyPanels::AddClickedListener(this, &UIRookiePackPropose::OnCounterClicked, purse);
}

void UIRookiePackPropose::OnStart() {
  buyButton->onButtonClick.Add(this, &UIRookiePackPropose::BuyRookiePackIAP);
  // Without a pack the window destroys itself before it subscribes to the pack logic or is shown,
  // so the handlers below can rely on currentData.
  if (!LoadData()) return Destroy(Ref<SceneObject>(object));
  RookiePacksLogic::purchaseCompleted.Add(this, &UIRookiePackPropose::OnIAPBought);
  RookiePacksLogic::timerChanged.Add(this, &UIRookiePackPropose::ShowTime);
  RookiePacksLogic::timerElapsed.Add(this, &UIRookiePackPropose::Leave);
  ShowTime(IAPStoreManager::instance->rookieIAP->GetCurrentTimer());
  ShowWindow(backgroundFadeValue, 0.5f, showDelay);
}

bool UIRookiePackPropose::LoadData() {
  currentData = IAPStoreManager::instance->rookieIAP->GetItemToShow();
  if (!currentData) {
    Log::Note("currentData is null");
    return false;
  }
  ShowGoods();
  ShowPrice();
  // Reported only once a pack was found and its contents are filled in, so a window that destroys
  // itself does not count as shown.
  IAPStoreManager::instance->rookieIAP->WindowShowed();
  return true;
}

void UIRookiePackPropose::ShowGoods() {
  ShowPackGoods(iapItems, *currentData);
  tittleText->text = LocalizationManager::GetTextByKey(currentData->tittleNameKey);
  mainItemImage->sprite = currentData->mainImage;
}

void UIRookiePackPropose::ShowPrice() {
  float paidShare = (100 - currentData->discountAmount) / 100;
  discountText->text = Wording::Percent(FormatNumber(currentData->discountAmount));
  oldPriceText->text =
      paidShare > 0 ? std::to_string(std::lrint(static_cast<float>(currentData->costInJewels) / paidShare)) : "";
  oldCurrencyIcon->sprite = CurrencyDataLoader::GetCurrencyIcon(Model::CurrencyType::Jewel);
  buyButton->Setup(Model::CurrencyType::Jewel, currentData->costInJewels);
  // This adds a handler, so ShowPrice should run once per window: with two handlers a single
  // refused tap would count as two and open the shop.
  buyButton->NotEnoughtCurrency.Add(Ref(this), [this](Model::CurrencyType, int) { CheckDoubleClick(); });
}

void UIRookiePackPropose::ShowTime(TimeSpan left) { timerText->text = RookiePacksLogic::TimerText(left); }

void UIRookiePackPropose::BuyRookiePackIAP() {
  IAPStoreManager::instance->rookieIAP->TryPurchaseItem(currentData->packId);
  ClickSoundPlay();
}

void UIRookiePackPropose::CheckDoubleClick() {
  // The test is for exactly 2, so further quick taps do not open the shop again. With the default
  // 0.2 s, taps at 0, 0.15 and 0.3 s count 1, 2 and 3: the shop opens at 0.15 s.
  if (++clicksCount == 2)
    WindowManager::CreateWindowImmediate(WindowHandler::DonatePanel, [](auto& shop) { shop.Initialize("Jewel"); });
  // Each tap cancels the pending reset and starts a new one, so the count falls to 0 only after a
  // full pause since the last tap. It runs on real time, independent of a paused game.
  clickReset.Kill();
  clickReset = CallAfter(doubleClickTreshold, Clock::Real, this, [this] { clicksCount = 0; });
}

void UIRookiePackPropose::OnIAPBought(std::string packId) {
  if (packId == currentData->packId) Leave();
}

void UIRookiePackPropose::OnCounterClicked(ACurrencyPanel::ClickedEventArgs& args) {
  auto* click = dynamic_cast<CurrencyPanels::Indicator::CurrencyClickedEventArgs*>(&args);
  // The cast gives null for other kinds of click. The context is compared so that only clicks on
  // counters shown for this window lose their redirection.
  if (click && args.Context().Get() == this) click->PreventRedirection();
}

void UIRookiePackPropose::Leave() {
  // The subscriptions are made before ShowWindow is called, so a timer can elapse while the window
  // is still coming in; closing therefore waits for it to be open.
  WhenOpened([this] { Close(); });
}

}  // namespace UI::RookiePack
