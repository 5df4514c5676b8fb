#pragma once
#include "runtime/object/SceneObject.h"

// For what must be created with its scene, but not be seen yet.
class DeactivateOnAwake : public Component {
 public:
  FIELDS(DeactivateOnAwake, Component)

  void OnCreated() override { object.SetActive(false); }
};
