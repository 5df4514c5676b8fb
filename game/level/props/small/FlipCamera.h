#pragma once
#include "game/data/progress/DataManager.h"
#include "runtime/object/SceneObject.h"

// For a right-handed player the camera looks at the level from behind, so that his tower stands on the right.
class FlipCamera : public Component {
  FIELDS(FlipCamera, Component)

 public:
  void OnCreated() override {
    auto settings = Logic::Global::DataManager::instance;
    bool fromFront = !settings || settings->IsLeftHandControl();
    transform.SetPosition(Vector3(Vector2(transform.Position()), fromFront ? -100.0f : 100.0f));
    transform.SetLocalAngles({0, fromFront ? 0.0f : 180.0f, 0});
  }
};
