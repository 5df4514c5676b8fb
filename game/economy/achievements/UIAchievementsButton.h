#pragma once
#include "game/economy/achievements/UIAchievementsWindow.h"
#include "game/ui/framework/windows/WindowManager.h"

namespace UICanvas::Window {
// Opens the list of achievements from a menu.
class UIAchievementsButton : public Component {
  FIELDS(UIAchievementsButton, Component)

 public:
  void OpenAchievements() { WindowManager::CreateWindowImmediate(WindowHandler::Achievements); }
  OPERATIONS(Component, OpenAchievements)
};
}  // namespace UICanvas::Window
