#pragma once
#include "runtime/object/Component.h"

// Actions that wait for the next physics step. What one of them adds in turn runs before the same step.
class PreFixedUpdater : public Component {
 public:
  FIELDS(PreFixedUpdater, Component)

  void Enqueue(std::function<void()> action) { actions.push_back(std::move(action)); }

  void OnPhysicsStep() override;

 private:
  std::vector<std::function<void()>> actions;
};
