/*
 * Sets the contract between a state and whoever runs it: calls that drive it, events that pass the
 * state itself to listeners, and a wish to leave that the runner polls.
 */
#pragma once
#include "runtime/object/Event.h"

namespace AutomaticWeapons {

class StateMachine;

// One step of a sub-weapon's cycle.
class IState {
 public:
  virtual ~IState() = default;

  Event<IState&> Entering, Entered, Exiting, Exited, Paused, Resumed;

  virtual bool IsWantsExit() const = 0;
  virtual bool IsActive() const = 0;
  virtual void Initialize(StateMachine& machine) = 0;
  virtual void Enter() = 0;
  virtual void Exit() = 0;
  virtual void Pause() = 0;
  virtual void Resume() = 0;
};

using StateList = std::vector<std::shared_ptr<IState>>;

}  // namespace AutomaticWeapons
