#pragma once
#include "runtime/object/SceneObject.h"

namespace View::UI {

// What the views of map and store share: a touch on one of their buttons is not for the world behind it.
class SceneView : public Component {
  FIELDS(SceneView, Component)

 public:
  void OnButtonPressed();
  void OnButtonReleased();
  OPERATIONS(Component, OnButtonPressed, OnButtonReleased)

 protected:
  static void GoTo(const std::string& sceneName);
};

}  // namespace View::UI
