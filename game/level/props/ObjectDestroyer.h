#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

namespace View {

// Destroys its object a while after its first frame.
class ObjectDestroyer : public Component {
 public:
  float timeToDestroy = 7;
  FIELDS(ObjectDestroyer, Component, timeToDestroy)

  void OnStart() override { Destroy(Ref<SceneObject>(object), timeToDestroy); }
};

}  // namespace View
