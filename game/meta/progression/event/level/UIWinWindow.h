#pragma once
#include "game/ui/level/windows/UIWinWindow.h"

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
}  // namespace Logic::Global::GameEvents::Christmas
