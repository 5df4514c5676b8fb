/*
 * Lets a group of states pass for a single one, both to the machine that runs it and to those who
 * register callbacks. The adapter gets the group's states through the provider interface and feeds
 * each as it enters and exits.
 */
#pragma once
#include "game/modes/tank/subweapons/machine/EventHandlerAdapter.h"
#include "game/modes/tank/subweapons/machine/State.h"

namespace AutomaticWeapons {

// Several states as one. They go on during a pause; only the decision to leave waits.
class ParallelStateRunner : public State, public IEventHandler<>, public IEventHandlerAdapterStatesProvider {
 public:
  enum class ExitWhen { AllExited, AnyExited };

  // The same states play and decide unless a separate list is given.
  explicit ParallelStateRunner(const StateList& states, ExitWhen exitWhen = ExitWhen::AnyExited)
      : ParallelStateRunner(states, states, exitWhen) {}
  ParallelStateRunner(StateList parallelStates, StateList exitWhenStates, ExitWhen exitWhen);

  const StateList& States() const override { return states; }
  // No single state is current, so the adapter has none to serve at once; ordinary callbacks
  // arrive as the states enter.
  IState* CurrentState() const override { return nullptr; }
  void RegisterCallback(const AnyEventCallback& callback) override { adapter.RegisterCallback(callback); }
  void UnregisterCallback(const AnyEventCallback& callback) override { adapter.UnregisterCallback(callback); }
  bool HasPersistantHandlers() const override { return adapter.HasPersistantHandlers(); }

 protected:
  void OnInitialized() override;
  void OnEntering() override;
  void OnExiting() override;

 private:
  Routine ExitWhenDone();
  bool IsDone() const;

  // The second list is only polled: a state found there alone is neither entered nor left by this
  // runner.
  StateList states, exitWhenStates;
  ExitWhen exitWhen;
  RoutineHandle updating;
  EventHandlerAdapter adapter{*this};
};

}  // namespace AutomaticWeapons
