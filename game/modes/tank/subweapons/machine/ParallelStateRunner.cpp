/*
 * Runs a group of states side by side, entering and leaving them together in list order. A routine
 * on the host watches the deciding states and asks for the group's own exit once enough of them
 * want theirs. Initialize must come first, since the routine needs the machine's host.
 */
#include "game/modes/tank/subweapons/machine/ParallelStateRunner.h"

#include <algorithm>

namespace AutomaticWeapons {

ParallelStateRunner::ParallelStateRunner(StateList parallelStates, StateList decidingStates, ExitWhen exitWhen)
    : states(std::move(parallelStates)), exitWhenStates(std::move(decidingStates)), exitWhen(exitWhen) {
  std::erase(states, nullptr);
  std::erase(exitWhenStates, nullptr);
  for (const auto& state : states) adapter.Follow(*state);
}

void ParallelStateRunner::OnInitialized() {
  for (const auto& state : states) state->Initialize(*machine);
}

void ParallelStateRunner::OnEntering() {
  for (const auto& state : states) state->Enter();
  updating = Host()->StartRoutine(ExitWhenDone());
}

Routine ParallelStateRunner::ExitWhenDone() {
  // The deciding states are not asked before the next frame.
  co_await NextFrame();
  co_await Until([this] { return !isPaused && IsDone(); });
  InternalExit();
}

bool ParallelStateRunner::IsDone() const {
  // With no deciding states, AllExited holds at once and AnyExited never does.
  return exitWhen == ExitWhen::AllExited ? std::ranges::all_of(exitWhenStates, &IState::IsWantsExit)
                                         : std::ranges::any_of(exitWhenStates, &IState::IsWantsExit);
}

void ParallelStateRunner::OnExiting() {
  for (const auto& state : states) state->Exit();
  updating.Stop();
}

}  // namespace AutomaticWeapons
