/*
 * Ends a run of the single mode with its kills and gold, and lets the player go on for a price. It
 * takes the counting and doubling of gold from UILostWindow but replaces OnStart as a whole, so
 * the titles, loss reports and paywall of the base don't run here. The continue button depends on
 * two things: SingleLevelLogic decides whether it is shown, and the purse whether it can be
 * pressed. Going on hides this window and hands control back to the run through continueSingle.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/text/Wording.h"
#include "game/data/progress/DataManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "game/modes/endless/logic/SingleLevelLogic.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/saves/LeaderboardType.h"
#include "game/services/saves/PlayService_SavedGame.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/manager/WindowManagerUtility.h"
#include "game/ui/level/windows/UILostWindow.h"
#include "game/ui/level/windows/ending/LevelEnding.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace UICanvas::Window {

// Closes a run of the older endless mode, and sells one more go for gold.
class UISingleLostWindow : public UILostWindow {
 public:
  Ref<Text> txtKillsCounter;
  Ref<Button> ContinueBtn;
  Ref<Text> TxtContinueBtn;
  Ref<SceneObject> shareWatermark;  // may be none
  FIELDS(UISingleLostWindow, UILostWindow, txtKillsCounter, ContinueBtn, TxtContinueBtn, shareWatermark)

  void CheckAdStatus() override;
  void OnButtonClickContinue();
  void OnButtonClickShare() override;
  void OnButtonLeaderboardClick() override;
  void OnButtonClickOnExit() { ReturnToPreviousScene(); }
  OPERATIONS(UILostWindow, OnButtonClickContinue, OnButtonClickOnExit)

  void OnStart() override;

 protected:
  void InternalBack() override { OnButtonClickMainMenu(); }
  void InitializeShopOverlayButton(UIOverlayShopButton& overlay) override;

 private:
  void CheckPurse(const Hashtable&);
};

using Logic::Global::SingleLevelLogic;

// Shows the gold of coinsAmountInSubLevel but the kills of the whole level, and passes those kills
// on to the saved progress and the player's tasks.
void UISingleLostWindow::OnStart() {
  auto& statistics = Logic::Global::StatisticController::Instance();
  int kills = statistics.enemiesKilledInLevel;
  StartRoutine(AddMoneyEffect(statistics.coinsAmountInSubLevel));
  txtKillsCounter->text = Format("{0} {1}", Wording::Label("Kills"), kills);
  TxtContinueBtn->text =
      Format("{0} {1}", LocalizationManager::GetTextByKey("Continue_2"), SingleLevelLogic::ContinuationCost());
  CheckAdStatus();
  // The first look at the purse is made by hand, as the listener added next hears of later changes
  // and not of the present sum. The table isn't read, so an empty one will do.
  CheckPurse({});
  EventManager::AddListener(GameEventType::ON_CURRENCY_AMOUNT_CHANGED, this, &UISingleLostWindow::CheckPurse);
  ContinueBtn->object.SetActive(SingleLevelLogic::Instance && SingleLevelLogic::Instance->IsCanContinueGame());
  statistics.PublishBestScore();
  PlayService_SavedGame::Instance().tipData.SingleProgress(kills);
  if (PlayerTasksManager::instance)
    PlayerTasksManager::instance->SavePlayerTasksStatistics(PlayerTasks::DestroyEnemysInSingleMode, kills);
}

// A price that the player can't pay stands on a dull button, as a tap on it does nothing.
void UISingleLostWindow::CheckPurse(const Hashtable&) {
  ContinueBtn->interactable =
      Logic::Global::DataManager::instance->CheckForEnoughMoney(SingleLevelLogic::ContinuationCost());
}

// Unlike the base it sets no lock, so an advert that loads later can still bring the button up.
void UISingleLostWindow::CheckAdStatus() {
  LevelEnding::Reporting("Single lost error ->", [this] {
    // Counts the kills of the sublevel, not of the level: 9 are too few, 10 are enough.
    bool isEarned = Logic::Global::StatisticController::Instance().enemiesKilledInSublevel >= 10;
    bool isLoaded = GamePurchaseManager::instance && GamePurchaseManager::instance->CheckAdStatus();
    rewardX2CoinsBtn->object.SetActive(isEarned && isLoaded && !doubleVideoRewardRecieved &&
                                       LevelEnding::MayDoubleByAdvert());
  });
}

void UISingleLostWindow::InitializeShopOverlayButton(UIOverlayShopButton& overlay) {
  // The base hides the share button, so it has to run before the lines that show and wire it.
  UILostWindow::InitializeShopOverlayButton(overlay);
  overlay.ShareButton().SetIsShown(true);
  overlay.ShareButton().Clicked = [self = Ref(this)] { self->OnButtonClickShare(); };
}

void UISingleLostWindow::OnButtonClickContinue() {
  // The motion of windows is tested first, so a tap during it never reaches TryContinueGame.
  if (WindowManager::Utility::IsAnyWindowInMotion() || !SingleLevelLogic::Instance->TryContinueGame()) return;
  SoundsManager::ReleaseAllSounds();
  // Marks the reward as received, so an advert that ends after this pays nothing through
  // DoubleVideoReward, and CheckAdStatus keeps its button hidden.
  doubleVideoRewardRecieved = true;
  HideWindow(false);
  EventManager::continueSingle();
  if (InfoGameplayController::instance) EventManager::towerPartReset();
}

void UISingleLostWindow::OnButtonClickShare() {
  // Put up before the sharing starts and taken down two seconds of game time later.
  if (shareWatermark) shareWatermark->SetActive(true);
  UILostWindow::OnButtonClickShare();
  if (shareWatermark) CallAfter(2, Clock::Game, this, [this] { shareWatermark->SetActive(false); });
}

void UISingleLostWindow::OnButtonLeaderboardClick() {
  GameMessages::LeaderboardClick("Single", LeaderboardType::OldSingle);
}

}  // namespace UICanvas::Window
