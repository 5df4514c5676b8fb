#pragma once
#include "game/services/timers/Timer.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global::Timers {
// The wait for the next free spin of the classic wheel.
class WheelFortuneTimer : public Timer {
  FIELDS(WheelFortuneTimer, Timer)

 public:
  void OnCompleteAction() override {
    Saved::SetInt("WheelFortuneTimeIsDone", 1);
    Saved::SetInt("CanSpinForADS", 1);
  }
};
}  // namespace Logic::Global::Timers
