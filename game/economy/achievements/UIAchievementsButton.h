#pragma once
#include "game/economy/achievements/UIAchievementsWindow.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/ui/framework/windows/WindowManager.h"

namespace UICanvas::Window {
// Opens the list of achievements from a menu, and is marked while a reward waits there.
class UIAchievementsButton : public Component {
 public:
  Ref<SceneObject> rewardMark;
  FIELDS(UIAchievementsButton, Component, rewardMark)

  void OpenAchievements() { WindowManager::CreateWindowImmediate(WindowHandler::Achievements); }
  OPERATIONS(Component, OpenAchievements)

  void OnFrame() override {
    rewardMark->SetActive(Logic::Global::AchievementManager::Instance().CheckForUntakenReward() > 0);
  }
};
}  // namespace UICanvas::Window
