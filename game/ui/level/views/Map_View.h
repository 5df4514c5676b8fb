/*
 * Leads from the map to the menu, the store or a level by way of SceneView::GoTo.
 */
#pragma once
#include "game/core/scenes/InitController.h"
#include "game/ui/level/views/SceneView.h"

namespace View::UI {

// The ways out of the map.
class Map_View : public SceneView {
  FIELDS(Map_View, SceneView)

 public:
  void GoToMainMenu() { GoTo("MainScene"); }
  void GoToStore() { GoTo("ShopScene"); }
  void GoToLevel(int index) {
    // A press that a button has claimed must not also pick a level behind it.
    if (InitController::instance->CheckGuiPressed()) return;
    InitController::instance->LevelSelected(index);
    GoTo("LevelScene");
  }
  OPERATIONS(SceneView, GoToMainMenu, GoToStore, GoToLevel)
};

}  // namespace View::UI
