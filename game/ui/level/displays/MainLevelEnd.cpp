// From the last blow of a level to the window of its win or loss, or to its continuation.
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/offers/LevelModeContinuationSettings.h"
#include "game/level/LevelLogic.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/comics/ComicsManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/widgets/WindowName.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/level/displays/UIMainLevel.h"
#include "game/ui/level/windows/UILevelModeContinuationPropose.h"
#include "game/ui/level/windows/UIWinWindow.h"
#include "runtime/canvas/graphics/Image.h"

namespace UICanvas::Window {
namespace {

constexpr float leastDelayOfWinWindow = 4;

// The event's window is of a class derived from the campaign's.
TWindowHandler<UIWinWindow> WinWindowOfScene() {
  // Both handlers have the type of the campaign's window, so ShowWin can initialize either in the
  // same way.
  if (!Helper::IsActiveScene(SceneIndex::ChristmasLevelScene)) return WindowHandler::Win;
  return TWindowHandler<UIWinWindow>(WindowHandler::GameEventsWin.ResourcesPath());
}

}  // namespace

// Whatever a listener does wrong, the player gets his window.
void UIMainLevel::EndGame(bool isWin) {
  if (TutorialManager::instance) TutorialManager::instance->HideFinger();
  CallAfter(0.5f, Clock::Real, this, &SoundsManager::ReleaseAllSounds);
  try {
    EventManager::EndGame(isWin);
  } catch (const std::exception& error) {
    GameMessages::Report(std::string("Endgame Error ->") + error.what());
  }
  // Nothing is started once the end window has been asked for or while the display is inactive,
  // yet the outcome flag below is set in those cases too.
  if (!isEndgame && object.IsActive()) StartRoutine(isWin ? ShowWin() : ShowLoss());
  (isWin ? isPlayerWin : isPlayerKilled) = true;
}

Routine UIMainLevel::ShowWin() {
  SetPopupText(LocalizationManager::GetTextByKey("Perfect"));
  PlayPopup("Win");
  co_await Seconds(1);
  SoundsManager::PlaySound("PlayerWonDay");
  // Comics belong to campaign levels only, and the extra half second is spent only when one was
  // really shown.
  if (InitController::instance->levelType == LevelType::Simpl &&
      ComicsManager::Instance().TryShowComicsInLevel(InitController::instance->GetLevelIndex()))
    co_await Seconds(0.5f);

  // The four seconds start here, after the popup's second and any comic, so the window comes about
  // five seconds after the win at the earliest. Loading runs inside that time and lengthens it
  // only when it is slower.
  double due = Time::game + leastDelayOfWinWindow;
  auto win = WindowManager::LoadWindowAsync(WinWindowOfScene());
  auto shopButton = WindowManager::LoadWindowAsync(WindowHandler::OverlayShopButton);
  co_await Until([&] { return win.IsDone() && shopButton.IsDone() && Time::game >= due; });
  // The shop button's handle is copied into the callback, which therefore does not lean on this
  // routine's locals.
  win.CreateWindowImmediate([shopButton](UIWinWindow& created) { created.Initialize(shopButton); });
  SetCanvasEnabled(false);
  isEndgame = true;
}

Routine UIMainLevel::ShowLoss() {
  for (const Ref<Image>& fade : {bossFade, tallBossFade})
    if (fade) fade->object.SetActive(false);
  co_await Seconds(2.5f);
  // This is false for every bonus level, so the branch below for that type leads on to the window
  // of the loss.
  bool canContinue = CanProposeContinue();
  LevelType type = InitController::instance->levelType;
  if (type == LevelType::Bonus) {
    SetPopupText(GameMessages::GetBonusLostCase());
    // The loss borrows the animation state of a win; only the text differs.
    PlayPopup("Win");
    co_await Seconds(2);
  }
  if (canContinue)
    ProposeContinue();
  else  // forced, for a window that happens to move would swallow the request
    LoadWindow(ToText(type == LevelType::Event ? WindowName::GameEventsLost : WindowName::Lost), {}, true);
  SetCanvasEnabled(false);
  isEndgame = true;
}

// Allows one offer per display, in the ordinary level scene only, and not while a boss of the
// level is still alive.
bool UIMainLevel::CanProposeContinue() const {
  if (continueGameShowed || !continuationSettings || !Helper::IsActiveScene(SceneIndex::LevelScene)) return false;
  LevelType type = InitController::instance->levelType;
  if (type == LevelType::Bonus || type == LevelType::WeaponTestDrive) return false;
  if (Logic::Global::LevelLogic::IsBossInLevel && isBossAlive) return false;
  auto killed = static_cast<float>(Logic::Global::StatisticController::Instance().enemiesKilledInLevel);
  // The share of fallen enemies must reach the threshold: at 0.5 with 20 enemies, 10 kills are
  // enough and 9 (0.45) are not. Both counts are floats here, since a whole-number division would
  // give 0 until the last enemy fell.
  return continuationSettings->levelCompletionPercentage <= killed / static_cast<float>(totalEnemyCountInLevel);
}

void UIMainLevel::ProposeContinue() {
  // ContinueGame does not reset this flag, so a second loss goes straight to the window of the
  // loss.
  continueGameShowed = true;
  Ref<LevelModeContinuationSettings> terms = continuationSettings;
  // One is added to the index before the comparison: with a limit of 10, index 9 still passes and
  // index 10 does not.
  bool isAdAllowed = InitController::instance->GetLevelIndex() + 1 <= terms->maxLevelForAdsContinuation;
  bool withAd = isAdAllowed && GamePurchaseManager::instance && GamePurchaseManager::instance->CheckAdStatus();
  // An available ad replaces the price, and both callbacks report the same pair of values.
  int cost = withAd ? 0 : terms->price;
  auto apply = [=] {
    EventManager::continueLevel();
    GameMessages::LevelContinue(true, withAd, cost);
    Logic::Additional::Modules::DodIrAreZezuzuvirIrarar::ContinueClick(1, true, withAd, cost);
  };
  // The display may be gone by the time the player declines, so it is held as a Ref and tested
  // before the delayed call is tied to it.
  auto discard = [withAd, cost, self = Ref(this)] {
    GameMessages::LevelContinue(false, withAd, cost);
    if (self) CallAfter(0.5f, Clock::Real, self, [] { WindowManager::CreateWindowImmediate(WindowHandler::Lost); });
  };
  WindowManager::CreateWindowImmediate(
      WindowHandler::LevelModeContinuationPropose,
      [=](UILevelModeContinuationPropose& offer) { offer.Initialize(terms, isAdAllowed, apply, discard); });
}

// Undoes what the end has set, so that EndGame can run its course again for the continued level.
void UIMainLevel::ContinueGame() {
  SetCanvasEnabled(true);
  isEndgame = isPlayerKilled = isPlayerWin = isBossAlive = false;
}

}  // namespace UICanvas::Window
