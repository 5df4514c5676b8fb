#pragma once
#include "runtime/input/Input.h"
#include "runtime/time/Routine.h"

namespace Extensions::CustomYieldInstructions {

// Until a finger lets go, anywhere, or the back key is used.
class WaitForTap final : public Wait {
 public:
  bool IsOver() override { return Input::BackDown() || Input::PointerReleased(); }
};

}  // namespace Extensions::CustomYieldInstructions
