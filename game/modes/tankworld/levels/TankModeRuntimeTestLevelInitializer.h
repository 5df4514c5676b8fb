#pragma once
#include "game/modes/tankworld/levels/ITankModeRuntimeLevelInitializer.h"

// Least form: leaves the level as its template has it.
class TankModeRuntimeTestLevelInitializer : public ITankModeRuntimeLevelInitializer {
 public:
  void Initialize(TankModeRuntimeLevel&) override {}
  void Dispose() override {}
};
