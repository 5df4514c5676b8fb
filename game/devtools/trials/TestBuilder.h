#pragma once
#include "runtime/object/Component.h"

namespace Logic::Global::GameMode::TankMode {

// Drops the player's tank into a scene that has no level logic.
class TestBuilder : public Component {
  FIELDS(TestBuilder, Component)

 public:
  void OnStart() override { StartRoutine(Build()); }

 private:
  Routine Build();
};

}  // namespace Logic::Global::GameMode::TankMode
