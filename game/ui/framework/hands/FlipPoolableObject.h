#pragma once
#include "game/core/pools/IPoolable.h"
#include "game/ui/framework/hands/HandLayout.h"
#include "runtime/object/SceneObject.h"

// Turns its object round whenever it comes from its pool in the right-hand layout.
class FlipPoolableObject : public Component, public IPoolable {
 public:
  FIELDS(FlipPoolableObject, Component)

  void InitOnGotFromPool() override {
    Got();
    transform.SetLocalAngles({0, IsRightHandLayout() ? 180.0f : 0, 0});
  }
  void DisposeOnReturnedToPool() override { Returned(); }
};
