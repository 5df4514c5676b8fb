#pragma once
#include <functional>

#include "runtime/object/Event.h"

// Somebody who wants to drive the tank: the pedals, a script of the level, a skill.
class ITankMoverUserInputEvents {
 public:
  virtual ~ITankMoverUserInputEvents() = default;

  Event<ITankMoverUserInputEvents&, std::function<void()>> WantSlowStop;  // with what to do once the tank stands

  virtual float MaxAccelerationPercentage() const = 0;
  virtual float EnginePower() const = 0;
  virtual bool WantMoveLeft() const = 0;
  virtual bool WantMoveRight() const = 0;
};
