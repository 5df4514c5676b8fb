#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class Button;
class Material;
class UIPlayerTaskItem;
namespace View {
class ToggleableObjects;
}

// The player's tasks, and the chest that opens when all are done.
class UIPlayerTasksWindow : public AWindowBase {
 public:
  std::vector<Ref<SceneObject>> rewardsView;
  std::vector<Ref<View::ToggleableObjects>> toggleables;  // each chest, open and shut
  std::vector<Ref<UIPlayerTaskItem>> taskItems;
  Ref<Button> takeRewardBtn;
  Ref<Material> grayscale;
  FIELDS(UIPlayerTasksWindow, AWindowBase, rewardsView, toggleables, taskItems, takeRewardBtn, grayscale)

  void OnButtonClickTakePrize();
  OPERATIONS(AWindowBase, OnButtonClickTakePrize)

  void OnCreated() override;

 private:
  void SetTasks();
  void CheckTasksState();
  void SetRewardView();
  void CheckChestState(bool completed);
  void HandOutRewards();

  int rndRewardView = 0;
};
