#pragma once
#include "game/core/pools/IPoolable.h"
#include "runtime/object/SceneObject.h"

// Goes where its parent goes, but does not swing round it when that turns or grows.
class KeepInitialWorldShift : public Component, public IPoolable {
 public:
  FIELDS(KeepInitialWorldShift, Component)

  void OnEnabled() override { NoteShift(); }
  void OnFrame() override {
    if (parent) transform.SetPosition(parent->Position() + initialPositionShift);
  }

  void InitOnGotFromPool() override {
    NoteShift();
    Got();
  }
  void DisposeOnReturnedToPool() override { Returned(); }

 private:
  void NoteShift() {
    parent = transform.Parent();
    if (parent) initialPositionShift = transform.Position() - parent->Position();
  }

  Ref<Transform> parent;
  Vector3 initialPositionShift;
};
