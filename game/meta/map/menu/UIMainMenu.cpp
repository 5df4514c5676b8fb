/*
 * Runs the main menu: it sends a new player straight into the first tank level, and otherwise
 * leads into the modes, the shop and the leaderboard. OnStart settles the state of the cloud load,
 * and the event that ends it releases the campaign tutorial through isPlayGamesConnectingFinished.
 * Scene changes go through LoadingScreen, so the routines and the buttons check for a load in
 * progress before they start another. Saved holds what must outlast the menu, such as the dates of
 * prompts, the tutorial click and whether the wheel is due.
 */
#include "game/meta/map/menu/UIMainMenu.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/DataManager.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/logic/EndlessModeSelector.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/TankModeModel.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/analytics/Analytics.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/services/saves/AutosavegameManager.h"
#include "game/services/saves/LeaderboardType.h"
#include "game/services/saves/LoadgameManager.h"
#include "game/services/saves/PlayService_SavedGame.h"
#include "game/services/timers/FortuneWheelTimer.h"
#include "game/services/timers/TimerManager.h"
#include "game/services/timers/WheelFortuneTimer.h"
#include "game/tutorials/TutorialSystemManager.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/level/windows/ending/LevelChest.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/content/Content.h"
#include "runtime/input/Input.h"
#include "runtime/storage/Saved.h"

namespace UICanvas::Window {
namespace {
// Holds 0 from the start of the wheel's timer and 1 once that timer has completed.
constexpr const char* wheelIsDueKey = "WheelFortuneTimeIsDone";
// Counted from 1, so the check below reads statistics entry 4.
constexpr int dayOfFirstPrompt = 5;
}  // namespace

void UIMainMenu::OnCreated() {
  using namespace Logic::Global::Timers;
  // A true answer also stores today's date, so this flag is set at most once in seven days.
  if (CanShowWindowEverPeriod("Auth", 7, false)) Saved::SetInt("NeedShowSettingsAuthFinger", 1);
  wheelFortuneTimer = TimerManager::Instance().GetTimer<WheelFortuneTimer>();
  fortuneWheelTimer = TimerManager::Instance().GetTimer<FortuneWheelTimer>();
  EventManager::wheelFortuneTimerStart.Add(this, &UIMainMenu::StartWheelFortuneTimer);
}

// Adds or removes the same set of handlers, which keeps the two sides matched. A new event belongs
// in here rather than in OnEnabled or OnDisabled alone.
void UIMainMenu::Listen(bool listens) {
  auto follow = [&](Event<>& event, void (UIMainMenu::*handler)()) {
    if (listens)
      event.Add(this, handler);
    else
      event.Remove(this, handler);
  };
  follow(EventManager::pGamesConnectionCompleted, &UIMainMenu::PlayGamesEvent);
  follow(EventManager::noAdsBought, &UIMainMenu::NoAdsChanged);
  follow(EventManager::pGamesLoadgameActionsFinished, &UIMainMenu::OnLoadgameActionsFinished);
  follow(EventManager::facebookLogout, &UIMainMenu::OnFacebookLogout);
  if (listens)
    EventManager::AddListener(GameEventType::ON_TIMER_COMPLETED, this, &UIMainMenu::OnTimerCompleted);
  else
    EventManager::RemoveListener(GameEventType::ON_TIMER_COMPLETED, this, &UIMainMenu::OnTimerCompleted);
}

void UIMainMenu::OnDisabled() {
  Listen(false);
  EventManager::wheelFortuneTimerStart.Remove(this, &UIMainMenu::StartWheelFortuneTimer);
  if (TutorialManager::instance) TutorialManager::instance->HideFinger();
}

void UIMainMenu::OnStart() {
  // The first launch skips the rest of the start, including the tutorial, because the menu is
  // about to be left.
  if (InitController::instance->IsFirstGameEnter()) {
    Copy(Content::LoadTemplate("Prefabs/first-load-dark-screen"));
    StartRoutine(EnterFirstLevel());
    return;
  }
  // Otherwise the player has yet to choose between the progress here and that in the cloud.
  bool isLoadingGame = LoadgameManager::IsLoadingScreenActive || LoadgameManager::IsRemoteDataLoaded;
  // With no cloud choice pending, the menu raises the event itself. Its own handler, added by
  // Listen, then sets isPlayGamesConnectingFinished; without that ShowCampaignButtonTutorial would
  // go on waiting.
  if (!isLoadingGame || !PlayService_SavedGame::GetStatus_PlayService() || AutosavegameManager::IsAutoSaveEnabled())
    EventManager::pGamesLoadgameActionsFinished();
  PlayGamesEvent();
  CheckPromoState();
  LevelChest::OfferOwed();
  StartRoutine(ShowCampaignButtonTutorial());
}

Routine UIMainMenu::EnterFirstLevel() {
  // A scene asked for during a load would be dropped, so the routine waits, then picks level 0
  // before the scene that plays it is loaded.
  co_await While([] { return LoadingScreen::instance->IsLoading(); });
  InitController::instance->TankModeLevelSelected(0);
  LoadingScreen::instance->LoadScene("TankMode", false);
}

Routine UIMainMenu::ShowCampaignButtonTutorial() {
  // The cloud load has to be settled first and the loading screen gone, so that the tutorial does
  // not point at a covered menu.
  co_await Until([this] { return isPlayGamesConnectingFinished; });
  co_await While([] { return LoadingScreen::instance->IsLoading(); });
  co_await Seconds(0.2f);
  GameTutorial::TutorialSystemManager::Instance().ScheduleTutorial(TutorialName::MainMenuCampaign);
}

void UIMainMenu::OnFrame() {
  if (!Input::BackDown() || LoadingScreen::instance->IsLoading() || !WindowManager::HandleBackButton) return;
  // Back means leaving the game only when no window is open; otherwise the press is left to the
  // windows.
  if (windowsState() != WindowState::Close || amountWindowOpen() > 0) return;
  OnButtonClickExit();
  GameMessages::MenuFirstClick("ExitPhys");
}

void UIMainMenu::OnButtonClickSinglePlay() {
  // During a load the new one would be dropped, and the taps stay off.
  if (LoadgameManager::IsLoadingScreenActive || LoadingScreen::instance->IsLoading()) return;
  ClickSoundPlay();
  if (!EndlessAccessModule::IsInitialized())
    return Helper::ShowErrorNotification(LocalizationManager::GetTextByKey("Auth_NetworkRequestFailed"), 3);

  EndlessModeSelector::SelectEndlessModeType([](ABEndlessModeTestType mode) {
    // Runs once the selector has settled on a mode. Only the New mode asks for tickets: a player
    // short of them gets the window to buy more and stays in the menu, with nothing entered and
    // the taps still on.
    if (mode == ABEndlessModeTestType::New && !EndlessAccessModule::instance->HaveEnoughTickets()) {
      WindowManager::CreateWindowImmediate(WindowHandler::SingleBuyNewTickets.AsBase());
      return Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::NotEnoughToStart("Tickets");
    }
    EndlessAccessModule::instance->EnterThroughMenu();
    // Turned off just before the load, so that no other button can be tapped while the scene
    // changes.
    Touchables::enabled = false;
    LoadingScreen::instance->LoadScene("SingleScene", true);
  });
}

void UIMainMenu::OnButtonClickTankMode() {
  if (LoadgameManager::IsLoadingScreenActive) return;
  ClickSoundPlay();
  LoadingScreen::instance->LoadScene(ToText(Logic::Global::GameMode::TankMode::TankModeManager::MainModel()->mapScene),
                                     true);
}

void UIMainMenu::OnButtonClickShop() {
  using Grindle::Assets::Scripts::Analytics::Analytics;
  UIBase::OnButtonClickShop();
  Analytics::Main_menu_btn_click(Analytics::MainMenuButtonName::Shop);
}

void UIMainMenu::OnButtonLeaderboardClick() {
  UIBase::OnButtonLeaderboardClick();
  GameMessages::LeaderboardClick("Menu", LeaderboardType::Endless);
}

void UIMainMenu::OnButtonClickTutorialClickDone() {
  const std::string key = "MainMenuClicked";
  // The stored key makes this a one-time step: later taps return before they reach the tutorial.
  if (Saved::Has(key)) return;
  Saved::SetInt(key, 1);
  TutorialManager::Instance().HideFinger();
  TutorialManager::Instance().TutorialClicked(TutorialManager::ShopTutorialState::MAIN_MENU, key);
}

void UIMainMenu::PlayGamesEvent() {
  if (!PlayService_SavedGame::GetStatus_PlayService()) return;
  // Each request is cleared as it is read, so a second connection event does not open the same
  // window again. Without a connection both stay pending.
  if (std::exchange(isTryingOpenLeaderboardWindow, false)) OnButtonLeaderboardClick();
  if (std::exchange(isTryingOpenAchievementsWindow, false)) OnButtonClickAchievements();
}

void UIMainMenu::CheckPromoState() {
  if (!IAPStoreManager::Instance().Status_Ads_Purchase()) noAdsBlock->SetActive(false);
}

bool UIMainMenu::CanShowWindowEverPeriod(const std::string& windowName, int periodInDays, bool) {
  // Entry 4 has to show a win, so nobody is prompted before day five is won, and no date is stored
  // until then.
  if (Logic::Global::DataManager::instance->GetLevelStatistics(dayOfFirstPrompt - 1) < 1) return false;
  std::string key = "Show" + windowName + "WindowByDate";
  if (Saved::Has(key)) {
    // For "Auth" the key is "ShowAuthWindowByDate". With a period of 7, a date six days old gives
    // false, and one seven days old gives true and is replaced by today's. An unreadable date is
    // removed and gives false, so the next call finds no key and gives true.
    std::optional<DateTime> last = DateTime::FromStored(Saved::GetText(key));
    if (!last) Saved::Remove(key);
    // When BringBack reports a change to the date, the changed one is stored, so that later calls
    // count from it too.
    if (last && Calendar::BringBack(*last)) Saved::SetText(key, last->ToStored());
    if (!last || last->DaysUntil(Calendar::Today()) < periodInDays) return false;
  }
  // Answering true uses up the period, so ask only when the prompt will really follow.
  Saved::SetText(key, Calendar::Today().ToStored());
  return true;
}

void UIMainMenu::OnFacebookLogout() { GameMessages::OnFacebookLogout(); }

void UIMainMenu::StartWheelFortuneTimer() { Saved::SetInt(wheelIsDueKey, 0); }

void UIMainMenu::OnTimerCompleted(const Hashtable& args) {
  // The event is shared by the timers, so the Id tells whether it was the wheel's that completed.
  if (fortuneWheelTimer && args.Get<int>("Id") == fortuneWheelTimer->TimerId()) OnWheelFortuneBecameAvailableByTime();
}

void UIMainMenu::OnWheelFortuneBecameAvailableByTime() { Saved::SetInt(wheelIsDueKey, 1); }

}  // namespace UICanvas::Window
