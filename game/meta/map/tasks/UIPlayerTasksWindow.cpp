/*
 * Lists the tasks and hands out their shared reward once all are done. Opening fills the rows,
 * takes the chest's index from the first task and sets button and chest to match. Taking the prize
 * renews the tasks, redraws, saves a new chest index, tells the listeners, and only then pays and
 * opens the chest window. The currency panels hold back their refresh from the payout until that
 * window closes.
 */
#include "game/meta/map/tasks/UIPlayerTasksWindow.h"

#include "game/core/events/EventManager.h"
#include "game/economy/display/RewardDataFactory.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/windows/UIPresentsWindow.h"
#include "game/meta/map/tasks/UIPlayerTaskItem.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/math/Random.h"

using Logic::Additional::Modules::DodIrAreZezuzuvirIrarar;

namespace {
// The first task carries the chest's index for the whole pool; without tasks the result is null.
// The pointer leads into the pool, so ask again after RefreshTasks.
PlayerTasksContainer* FirstPlayerTask() {
  PlayerTasksManager::Pool* pool = PlayerTasksManager::Instance().PlayerTasksPool();
  return pool && !pool->empty() ? &pool->front() : nullptr;
}
}  // namespace

void UIPlayerTasksWindow::OnCreated() {
  AWindowBase::OnCreated();
  SetTasks();
  // Has to come before CheckTasksState and SetRewardView, which pick the chest by this index.
  if (PlayerTasksContainer* first = FirstPlayerTask()) rndRewardView = first->rewardViewIndex;
  CheckTasksState();
  SetRewardView();
  GameMessages::PlayerTask_WindowOpen();
  DodIrAreZezuzuvirIrarar::PlayerTaskWindow("Open");
}

void UIPlayerTasksWindow::SetTasks() {
  for (int i = 0; i < std::ssize(taskItems); i++) taskItems[i]->SetTask(i);
}

void UIPlayerTasksWindow::CheckTasksState() {
  bool completed = PlayerTasksManager::Instance().IsAllTaskComplete();
  takeRewardBtn->Get<Image>()->material = completed ? nullptr : grayscale;
  takeRewardBtn->interactable = completed;
  CheckChestState(completed);
}

void UIPlayerTasksWindow::SetRewardView() {
  for (int i = 0; i < std::ssize(toggleables); i++) toggleables[i]->object.SetActive(i == rndRewardView);
}

void UIPlayerTasksWindow::CheckChestState(bool completed) { toggleables.at(rndRewardView)->SetObjectState(completed); }

void UIPlayerTasksWindow::OnButtonClickTakePrize() {
  PlayerTasksManager::Instance().RefreshTasks();
  SetTasks();
  CheckTasksState();
  if (PlayerTasksContainer* first = FirstPlayerTask()) {
    // The draw is saved with the first task, where the next opening reads it.
    first->rewardViewIndex = Random::Shared().Range(0, static_cast<int>(rewardsView.size()));
    PlayerTasksManager::Instance().Save();
  }
  SetRewardView();
  // UIPlayerTask answers this by checking its mark, so the tasks must already be renewed.
  EventManager::playerTasksTakeReward();
  HandOutRewards();
  GameMessages::PlayerTask_GetReward();
  DodIrAreZezuzuvirIrarar::PlayerTaskWindow("Reward");
}

// The counters wait until the chest has shown what they get.
void UIPlayerTasksWindow::HandOutRewards() {
  using Logic::Global::GameEvents::UIPresentsWindow;
  // The id is copied so that the release on closing does not need this window.
  int id = Id();
  // Has to come before ReceiveReward, or the counters could show the new amounts ahead of the
  // chest.
  CurrencyPanels::ForEach([id](ACurrencyPanel& panel) { panel.AutoRefreshDisabler().Activate(id); });
  std::vector<GamePrizeRewardItem> rewards = PlayerTasksManager::Instance().GetRewards();
  for (const GamePrizeRewardItem& item : rewards) {
    GamePrizeHelper::ReceiveReward(item, true, true, true, 1);
    DodIrAreZezuzuvirIrarar::RewardTaken("PlayerTasks", ToText(item.itemType), item.itemCount);
  }
  WindowManager::CreateWindowImmediate(WindowHandler::RewardsChestWindow, [=](UIPresentsWindow& window) {
    std::vector<RewardData> cards;
    auto shopButton = [presents = Ref(window)] { return presents->ShopButtonOverlay(); };
    for (const GamePrizeRewardItem& item : rewards) cards.push_back(RewardDataFactory::GetRewardData(item, shopButton));
    window.Initialize(cards, window.chestPrefabs.Chest, true);
    // Each Activate above needs this release under the same id, or the panels would go on holding
    // back their refresh.
    window.Closed.Add(Ref(window), [id](UIWindowManager::IWindow&) {
      CurrencyPanels::ForEach([id](ACurrencyPanel& panel) { panel.AutoRefreshDisabler().TryDeactivate(id); });
    });
  });
}
