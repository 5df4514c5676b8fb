// The buttons of UIBase that lead to offers and rewards.
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/DataManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/map/windows/UISpecialOfferTimer.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/services/saves/LoadgameManager.h"
#include "game/services/timers/DailyRewardTimer.h"
#include "game/services/timers/FortuneWheelTimer.h"
#include "game/services/timers/TimerManager.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/framework/widgets/WindowName.h"
#include "game/ui/framework/widgets/handlers/Destinations.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/storage/Saved.h"

namespace {
using Reports = Grindle::Assets::Scripts::Analytics::Analytics;

// Given to LoadWindow to run on the window it has made. A window with no such timer below it is
// left as it is.
void EndOfferCountdown(Ref<SceneObject> offer) {
  if (Ref<UISpecialOfferTimer> timer = offer->GetBelow<UISpecialOfferTimer>()) timer->ForceDeactivate();
}

// Rewards that come with time need a clock that can be trusted. Without one the player is told so.
template <class Timer>
bool CheckTimer() {
  Ref<Timer> timer = Logic::Global::Timers::TimerManager::Instance().GetTimer<Timer>();
  // The timer may be missing, have no model yet, or have one that isn't valid; all three count as
  // no clock.
  if (timer && timer->Model() && timer->Model()->IsValid()) return true;
  Helper::ShowErrorNotification(LocalizationManager::GetTextByKey("Auth_NetworkRequestFailed"), 3);
  return false;
}
}  // namespace

void UIBase::OnButtonClickGoToShop() {
  PlayInterfaceSound("Click");
  LoadWindow(ToText(WindowName::GoToShop));
}

void UIBase::OnButtonClickGoToShopCallback(std::function<void()> onAgree, std::function<void()> onDiscard) {
  PlayInterfaceSound("Click");
  // The two callbacks are copied into the lambda, because it may run after this method has
  // returned and its parameters are gone.
  LoadWindow(ToText(WindowName::GoToShop), [=](Ref<SceneObject> created) {
    // A window that doesn't offer IGoToShopWindow still opens, only without the callbacks.
    if (Ref question = created->Get<IGoToShopWindow>()) question->SetupWindow(onAgree, onDiscard);
  });
}

void UIBase::LoadSpecialOfferWindow() { ClickAndOpen(WindowName::SpecialOffer); }
void UIBase::LoadSpecialNoAdsOfferWindow() { LoadWindow(ToText(WindowName::SpecialOfferNoAds)); }
void UIBase::LoadBonusIAPOpenedWindow() { LoadWindow(ToText(WindowName::BonusIAPOpenedWindow)); }
void UIBase::LoadIAPOfferWindow() { LoadWindow(ToText(WindowName::PaywallIAPPropose), EndOfferCountdown); }

void UIBase::LoadAdIAPOfferWindow(bool isOpenFromUI) {
  // Only a window opened from the interface has its countdown ended; otherwise no callback is
  // given and the timer is left alone.
  LoadWindow(ToText(WindowName::PaywallAdIAPPropose), isOpenFromUI ? EndOfferCountdown : nullptr);
}

void UIBase::OnButtonClickWheelFortuneOpen(bool) {
  // The loading screen is asked about first, so a tap during loading brings no network notice.
  if (LoadgameManager::IsLoadingScreenActive || !CheckTimer<Logic::Global::Timers::FortuneWheelTimer>()) return;
  ClickSoundPlay();
  // The click sounds in any case, but a wheel that is open or waiting in the queue isn't asked for
  // again.
  if (!WindowManager::Utility::IsWindowOpenedOrQueued(WindowHandler::UIFortuneWheel))
    WindowManager::CreateOrEnqueueWindow(WindowHandler::UIFortuneWheel.AsBase());
}

void UIBase::ShowDailyRewardCalendar(bool isForcibly) {
  // Here the clock comes first, so its notice can appear even while the loading screen is up.
  if (!CheckTimer<Logic::Global::Timers::DailyRewardTimer>() || LoadgameManager::IsLoadingScreenActive) return;
  LoadWindow(ToText(WindowName::DailyRewardCalendar), {}, isForcibly);
  // A calendar that is forced open has had no tap, so it makes no click.
  if (!isForcibly) PlayInterfaceSound("Click");
}

void UIBase::OnButtonClickRewardVideo() {
  ClickSoundPlay();
  int collected = Logic::Global::StatisticController::Instance().CoinsValueInLevel();
  // Twice the coins of the level, but at least 20: 7 coins would give 14 and so bring 20, while 35
  // bring 70.
  Logic::Global::DataManager::instance->AddMoney(std::max(20, 2 * collected), true);
}

void UIBase::OnButtonClickBuyNoAds() {
  // Reported before the purchase starts, so it counts taps and not sales.
  Reports::Main_menu_btn_click(Reports::MainMenuButtonName::NoAds);
  ClickSoundPlay();
  IAPStoreManager::Instance().Buy_no_ads();
}

void UIBase::OnButtonClickAddMoney() { Logic::Global::DataManager::instance->AddMoney(999999, true); }
void UIBase::OnButtonClickClearPlayerPrefs() { Saved::RemoveAll(); }
