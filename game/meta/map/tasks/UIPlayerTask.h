#pragma once
#include "game/ui/framework/widgets/UIBase.h"

class Animator;
class Hashtable;
class Text;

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
