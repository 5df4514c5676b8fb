#pragma once
#include "runtime/object/SceneObject.h"

class Raycaster;

namespace View::UI {

// Shows the main menu, and keeps touches from it while the loading screen is still going.
class MainScene_View : public Component {
 public:
  Ref<Raycaster> raycaster;
  Ref<SceneObject> mainPanel;
  FIELDS(MainScene_View, Component, raycaster, mainPanel)

  void SceneEntered();
  // The menu has no world behind it that a touch could reach.
  void OnButtonPressed() {}
  void OnButtonReleased() {}
  OPERATIONS(Component, OnButtonPressed, OnButtonReleased)

 private:
  Routine AllowTouches();
};

}  // namespace View::UI
