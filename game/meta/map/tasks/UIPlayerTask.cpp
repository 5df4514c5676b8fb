/*
 * Shows a button to the tasks window, a count of done tasks and a mark. Three events drive it: a
 * loaded save refreshes the button and the mark, a taken reward the mark, and a changed amount the
 * text. OnCreated also runs each update once, so the display is right before the first event, and
 * OnDestroyed removes the listeners.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/progress/DataManager.h"
#include "game/meta/map/tasks/UIPlayerTasksWindow.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

class Hashtable;

// The button that leads to the player's tasks and counts those that are done. It hides while there are none.
class UIPlayerTask : public UIBase {
 public:
  Ref<SceneObject> playerTasksBtn, mark;
  Ref<Text> amountPlayerTasks;
  Ref<Animator> animator;
  FIELDS(UIPlayerTask, UIBase, playerTasksBtn, mark, amountPlayerTasks, animator)

  void UpdatePlayerTasksText(const Hashtable&);
  void CheckState();
  void CheckMarkState();
  void OnButtonClickOpenPlayerTasks();
  OPERATIONS(UIBase, OnButtonClickOpenPlayerTasks)

  void OnCreated() override;
  void OnDestroyed() override;
};

void UIPlayerTask::OnCreated() {
  EventManager::playerTasksTakeReward.Add(this, &Self::CheckMarkState);
  EventManager::savegameLoaded.Add(this, &Self::CheckState);
  EventManager::AddListener(GameEventType::ON_PLAYER_TASKS_AMOUNT_UPDATED, this, &Self::UpdatePlayerTasksText);
  // The handler ignores its argument, so an empty table does for the first fill.
  UpdatePlayerTasksText({});
  CheckState();
}

void UIPlayerTask::OnDestroyed() {
  // The events belong to EventManager, not to this object: each Add in OnCreated needs its Remove
  // here, or an event could call into a destroyed button.
  EventManager::playerTasksTakeReward.Remove(this, &Self::CheckMarkState);
  EventManager::savegameLoaded.Remove(this, &Self::CheckState);
  EventManager::RemoveListener(GameEventType::ON_PLAYER_TASKS_AMOUNT_UPDATED, this, &Self::UpdatePlayerTasksText);
}

void UIPlayerTask::UpdatePlayerTasksText(const Hashtable&) {
  PlayerTasksManager& tasks = PlayerTasksManager::Instance();
  const PlayerTasksManager::Pool* pool = tasks.PlayerTasksPool();
  // Without tasks or a label the old text stays; otherwise 2 done of 5 gives 2/5.
  if (!pool || pool->empty() || !amountPlayerTasks) return;
  amountPlayerTasks->text = Format("{0}/{1}", tasks.GetAmountCompletedTasks(), static_cast<int>(pool->size()));
}

void UIPlayerTask::CheckState() {
  Ref<PlayerTasksData> data = PlayerTasksManager::Instance().PlayerTasksData();
  // Without data the level is not asked for, and the button is hidden.
  playerTasksBtn->SetActive(data &&
                            Logic::Global::DataManager::instance->IsLevelAvailable(data->playerTaskAwailableAfterDay));
  CheckMarkState();
}

void UIPlayerTask::CheckMarkState() {
  mark->SetActive(PlayerTasksManager::Instance().IsAllTaskComplete());
  // The animator runs only while the mark is switched on.
  animator->SetEnabled(mark->ActiveSelf());
}

void UIPlayerTask::OnButtonClickOpenPlayerTasks() {
  ClickSoundPlay();
  WindowManager::CreateWindowImmediate(WindowHandler::PlayerTasks);
}
