/*
 * Runs an inner machine as one state of an outer one. The inner machine moves itself on, while
 * pauses are passed down to it and stalls are passed up.
 */
#include "game/modes/tank/subweapons/machine/SubStateMachine.h"

namespace AutomaticWeapons {

SubStateMachine::SubStateMachine(Ref<Component> parent, const StateList& states,
                                 std::function<bool()> requestExitWhen) {
  Required(parent, "parent");
  if (states.empty()) throw std::invalid_argument("states must contain at leas tone element");
  Required(requestExitWhen, "requestExitWhen");

  inner = std::make_unique<StateMachine>(parent, states);
  // A round ends when the last state in the list has exited. InternalExit only sets a flag here,
  // so the inner cycle goes on until the outer machine leaves this state.
  states.back()->Exited.Add(parent, [this, requestExitWhen](IState&) {
    if (requestExitWhen()) InternalExit();
  });
  inner->StateInternalExit.Add(parent, [this](IState&) { inner->PlayNextState(); });
  inner->Stalled.Add(parent, [this] { machine->Stalled(); });
  Paused.Add(parent, [this](IState&) { inner->Pause(); });
  Resumed.Add(parent, [this](IState&) { inner->Resume(); });
}

}  // namespace AutomaticWeapons
