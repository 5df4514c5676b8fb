/*
 * Plays one state of a list at a time and polls it from a routine on the host. When the current
 * state wants to leave, Update raises StateInternalExit, and a listener has to answer with
 * PlayNextState or PlayState. Steps asked for during a pause are kept and taken by the first
 * Update after it.
 */
#include "game/modes/tank/subweapons/machine/StateMachine.h"

#include <algorithm>

#include "game/core/util/Logger.h"

namespace AutomaticWeapons {

StateMachine::StateMachine(Ref<Component> host, StateList cycle) : states(std::move(cycle)), host(host) {
  if (states.empty()) Dev::Logger::LogError("Not found states for state machine");
  for (const auto& state : states) {
    state->Initialize(*this);
    adapter.Follow(*state);
  }
}

void StateMachine::Launch() {
  isLaunched = true;
  PlayState(-1);
  // Ends the loop of an earlier launch, so that only one polls the states.
  updating.Stop();
  updating = host->StartRoutine(KeepUpdating());
}

void StateMachine::PlayState(int index) {
  index = std::max(index, 0);
  // Also covers an empty list: index 0 is then already past the end.
  if (index >= std::ssize(states)) return;
  // A direct change of state cancels a step kept from a pause.
  wantPlayNextState = false;
  if (currentState) currentState->Exit();
  currentState = states[index];
  currentIndex = index;
  currentState->Enter();
}

void StateMachine::PlayNextState() {
  if (currentIndex < 0) return;
  // Wraps round: with three states, index 2 leads to (2 + 1) % 3 = 0.
  int next = (currentIndex + 1) % static_cast<int>(states.size());
  if (!isPaused) return PlayState(next);
  wantPlayNextState = true;
  wantedStateIndex = next;
}

Routine StateMachine::KeepUpdating() {
  while (true) {
    Update();
    co_await NextFrame();
  }
}

void StateMachine::Update() {
  if (isPaused) return;
  if (wantPlayNextState) return PlayState(wantedStateIndex);
  // Raised again in each unpaused frame for as long as the state stays current and wants to leave.
  if (currentState && currentState->IsWantsExit()) StateInternalExit(*currentState);
}

void StateMachine::Pause() {
  if (!isLaunched) return;
  if (currentState) currentState->Pause();
  isPaused = true;
}

void StateMachine::Resume() {
  if (!isLaunched) return;
  if (currentState) currentState->Resume();
  isPaused = false;
}

void StateMachine::Stop() {
  if (currentState) currentState->Exit();
  updating.Stop();
}

void StateMachine::ReplaceState(const std::shared_ptr<IState>& oldState, std::shared_ptr<IState> newState) {
  if (auto place = std::ranges::find(states, oldState); place != states.end()) *place = std::move(newState);
}

}  // namespace AutomaticWeapons
