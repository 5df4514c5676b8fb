#pragma once
#include <functional>

#include "runtime/object/SceneObject.h"

// Runs the routines of whoever is no component itself: InvokeDelayed(CoroutineHolder::OneScene(), 2, ...)
class CoroutineHolder : public Component {
  FIELDS(CoroutineHolder, Component)

 public:
  static Ref<CoroutineHolder> Persistant();  // for the whole run
  static Ref<CoroutineHolder> OneScene();    // until the present scene ends

  Event<> Destroying;

  // Before the next physics step; what an action adds in turn runs before the same step.
  void BeforePhysicsStep(std::function<void()> action) { actions.push_back(std::move(action)); }

  void OnPhysicsStep() override;
  void OnDestroyed() override { Destroying(); }

 private:
  std::vector<std::function<void()>> actions;
};
