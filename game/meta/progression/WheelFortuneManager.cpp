/*
 * Holds the state of the wheel and brings up its window unasked. TryScheduleWindow opens it at
 * once when the main scene is active and nothing is loading, and otherwise leaves it scheduled for
 * the main menu. forceOpenWindow records that either has been done, and later calls then return
 * straight away.
 */
#include "game/meta/progression/WheelFortuneManager.h"

#include "game/core/scenes/LoadingScreen.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/rewards/WheelFortuneData.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/saves/LoadgameManager.h"
#include "game/services/timers/FortuneWheelTimer.h"
#include "game/services/timers/TimerManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/content/Content.h"
#include "runtime/storage/Saved.h"

void WheelFortuneManager::ClearPrizes() {
  prizes.clear();
  isWheelFortuneOpen = false;
}

void WheelFortuneManager::SetNumberSpin(int spins) { Saved::SetInt("CounterSpin", spins); }

Ref<WheelFortuneData> WheelFortuneManager::LoadWheelFortuneData() {
  wheelFortuneData = Content::Load<WheelFortuneData>("WheelFortuneData/WheelFortuneData");
  if (!wheelFortuneData) GameMessages::Warn("Cannot find wheel fortune data at " + Name());
  return wheelFortuneData;
}

void WheelFortuneManager::TryScheduleWindow() {
  if (forceOpenWindow) return;
  if (Helper::IsActiveScene(SceneIndex::MainScene) && !LoadingScreen::instance->IsLoading()) {
    // A refused attempt leaves the flag false, so that a later call can try again.
    forceOpenWindow = TryOpenWindowNow();
    return;
  }
  WindowManager::ScheduleWindowCreation(SceneType::SceneMainMenu, WindowHandler::UIFortuneWheel.AsBase(), {}, {}, true);
  forceOpenWindow = true;
}

bool WheelFortuneManager::TryOpenWindowNow() {
  using namespace Logic::Global::Timers;
  // Tested before the timer, so that no error notification is raised while the loading screen is
  // active.
  if (LoadgameManager::IsLoadingScreenActive) return false;
  Ref<FortuneWheelTimer> timer = TimerManager::Instance().GetTimer<FortuneWheelTimer>();
  if (!timer || !timer->Model() || !timer->Model()->IsValid()) {
    Helper::ShowErrorNotification(LocalizationManager::GetTextByKey("Auth_NetworkRequestFailed"), 3);
    return false;
  }
  // Keeps a second wheel window from joining one that is open or queued.
  if (WindowManager::Utility::IsWindowOpenedOrQueued(WindowHandler::UIFortuneWheel)) return false;
  WindowManager::CreateOrEnqueueWindow(WindowHandler::UIFortuneWheel.AsBase(), {}, {}, true);
  return true;
}
