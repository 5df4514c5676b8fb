#pragma once
#include "game/core/pools/IPoolable.h"
#include "runtime/object/SceneObject.h"

// Keeps the angle that it began its life with, however its parent turns.
class KeepInitialRotation : public Component, public IPoolable {
 public:
  FIELDS(KeepInitialRotation, Component)

  void OnCreated() override { initialRotation = transform.Rotation(); }
  void OnFrame() override { transform.SetRotation(initialRotation); }

  void InitOnGotFromPool() override {
    initialRotation = transform.Rotation();
    Got();
  }
  void DisposeOnReturnedToPool() override { Returned(); }

 private:
  Quaternion initialRotation;
};
