/*
 * Puts the event's rules into the shared win window by overriding its hooks. The win goes into the
 * event's own models, and the level's present is found from the level index, turned into a pack
 * and shown in a chest window. Currency panels are held still while that chest is open. On every
 * path of the present, the callback handed in is run or passed on to the chest's closing, so the
 * caller can carry on.
 */
#include "game/ui/level/windows/UIWinWindow.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/economy/rewards/windows/UIRewardChestWithAdWindow.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/controls/Toggle.h"

namespace Logic::Global::GameEvents::Christmas {
// Closes a won level of the event: records it, and opens the present that belongs to it.
class UIWinWindow : public UICanvas::Window::UIWinWindow {
  FIELDS(UIWinWindow, UICanvas::Window::UIWinWindow)

 public:
  void OnButtonClickBackMapScene() override;

 protected:
  bool CheckLootBoxConditions(Ref<LevelData> data) override;
  void TryReceiveLootBox(Ref<LevelData> data, Action onComplete) override;
  void SetLevelCompletedData() override;
  void ShowStarsHelpPanelToggle() override;
};

// It is asked before the win is recorded, so the present of a first win is still closed.
bool UIWinWindow::CheckLootBoxConditions(Ref<LevelData>) {
  return GameEventsManager::PresentsModel()->GetPresentStatusByIndex(InitController::instance->GetLevelIndex()) ==
         PresentStatus::Closed;
}

void UIWinWindow::TryReceiveLootBox(Ref<LevelData>, Action onComplete) {
  const GameEventPresentsModel& presents = *GameEventsManager::PresentsModel();
  int packId = 0;
  // With no order number or no rewards there is no chest to wait for, so the callback runs at
  // once. Both exits come before the panels are held, so there is nothing to release.
  if (!presents.TryGetOrderNum(packId, InitController::instance->GetLevelIndex())) return onComplete();
  auto rewards = presents.GetRewardsForUserProgress(packId);
  if (!rewards) return onComplete();

  // Taken by value, so the release below can name the same holder without touching this window
  // again.
  int id = Id();
  CurrencyPanels::ForEach([id](ACurrencyPanel& panel) { panel.AutoRefreshDisabler().Activate(id); });
  auto release = [id, onComplete](auto&) {
    CurrencyPanels::ForEach([id](ACurrencyPanel& panel) { panel.AutoRefreshDisabler().TryDeactivate(id); });
    GameEventPresentsModel::ResumeCounters();
    onComplete();
  };
  WindowManager::CreateWindowImmediate(WindowHandler::RewardChestWithAdWindow, [=](auto& chest) {
    chest.Initialize(packId, *rewards, chest.ChestPrefabs().eventBox, true, false);
    chest.Closed.Add(Ref(chest), release);
  });
}

void UIWinWindow::SetLevelCompletedData() {
  // The stars are fixed by the level's scenario, not by how the battle went. The level counts from
  // zero here, while the message gets it from one: level 0 is sent as 1.
  score = GameEventsManager::LevelsScenariosModel()->GetLevelScenario(level)->AmountStarsForWin();
  GameEventsManager::LevelsModel()->LevelCompleted(level, score);
  bonusRewardPanel->SetActive(false);
  GameMessages::GameEventLevelWin(level + 1, score);
}

void UIWinWindow::ShowStarsHelpPanelToggle() {
  if (starsHelpPanelToggle) starsHelpPanelToggle->object.SetActive(false);
}

void UIWinWindow::OnButtonClickBackMapScene() {
  StopEffect();
  Leave([] { LoadingScreen::instance->LoadScene("MainScene", true); });
}
}  // namespace Logic::Global::GameEvents::Christmas
