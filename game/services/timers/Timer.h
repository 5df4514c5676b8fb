#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Global::Timers {
// Least form: knows whether it was launched, and does not run yet.
class Timer : public Component {
  FIELDS(Timer, Component)

 public:
  enum class LaunchError { None, AlreadyLaunched };
  LaunchError Launch() { return std::exchange(isLaunched, true) ? LaunchError::AlreadyLaunched : LaunchError::None; }

  struct TimerModel {
    bool IsValid() const { return false; }  // no server has told the time
  };
  TimerModel* Model() { return nullptr; }

 private:
  bool isLaunched = false;
};
}  // namespace Logic::Global::Timers
