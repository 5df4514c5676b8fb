#pragma once
#include "runtime/input/Input.h"
#include "runtime/time/Routine.h"

namespace Extensions::CustomYieldInstructions {

// Until a finger lets go, anywhere, or the back key is used. Another may rest on the screen's edge meanwhile.
class WaitForTap final : public Wait {
 public:
  bool IsOver() override {
    return Input::BackDown() || std::ranges::count(Input::Touches(), TouchPhase::Ended, &Touch::phase) > 0;
  }
};

}  // namespace Extensions::CustomYieldInstructions
