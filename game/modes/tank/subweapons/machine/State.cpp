/*
 * Wraps the steps of each kind of state in the shared flags and events. Host works only after
 * Initialize has set the machine.
 */
#include "game/modes/tank/subweapons/machine/State.h"

#include "game/modes/tank/subweapons/machine/StateMachine.h"

namespace AutomaticWeapons {

void State::Initialize(StateMachine& owner) {
  // The same machine may initialise a state again, and OnInitialized then runs again.
  if (machine && machine != &owner)
    throw std::logic_error(
        "You can not initialize one state by different state machines. Create another state instance instead.");
  machine = &owner;
  OnInitialized();
}

void State::Enter() {
  wantsExit = false;
  isActive = true;
  Entering(*this);
  OnEntering();
  Entered(*this);
}

void State::Exit() {
  Exiting(*this);
  OnExiting();
  Exited(*this);
  // Cleared last, so a wish to exit raised while leaving does not outlast the exit.
  wantsExit = isActive = false;
}

void State::Pause() {
  // Repeated pauses raise the event once.
  if (!std::exchange(isPaused, true)) Paused(*this);
}

void State::Resume() {
  if (std::exchange(isPaused, false)) Resumed(*this);
}

Ref<Component> State::Host() const { return machine->Host(); }

}  // namespace AutomaticWeapons
