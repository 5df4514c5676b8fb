#pragma once
#include "runtime/object/Type.h"

class SceneObject;

// Whatever can be worn down: parts, tower blocks, stickmen.
class IHasHealth {
 public:
  virtual ~IHasHealth() = default;
  virtual Ref<SceneObject> GetSceneObject() const = 0;
  virtual float GetHealth() const = 0;
};
INTERFACE(IHasHealth)
