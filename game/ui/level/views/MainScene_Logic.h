#pragma once
#include "game/data/progress/DataManager.h"
#include "game/ui/level/views/MainScene_View.h"
#include "runtime/input/Events.h"

namespace Logic::UI {

// Starts the view of the main scene, and answers for it about the player's data.
class MainScene_Logic : public Component {
 public:
  Ref<View::UI::MainScene_View> sceneView;
  FIELDS(MainScene_Logic, Component, sceneView)

  int GetCurrentAimingState() const { return Global::DataManager::instance->GetAimingSettings(); }
  void ExitGame() {
    Global::DataManager::instance->SaveMainPlayerPrefsData();
    Events::quitWanted = true;
  }
  OPERATIONS(Component, ExitGame)

  void OnStart() override { sceneView->SceneEntered(); }
};

}  // namespace Logic::UI
