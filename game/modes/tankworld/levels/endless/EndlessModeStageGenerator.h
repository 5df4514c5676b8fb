#pragma once
#include "runtime/object/Ref.h"

class TankModeEndlessModel;

// Least form: it plans no stage yet.
class EndlessModeStageGenerator {
 public:
  EndlessModeStageGenerator(int /*playerLevel*/, Ref<TankModeEndlessModel>) {}
};
