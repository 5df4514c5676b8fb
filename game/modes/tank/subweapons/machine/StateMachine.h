#pragma once
#include "game/modes/tank/subweapons/machine/EventHandlerAdapter.h"
#include "runtime/object/SceneObject.h"

namespace AutomaticWeapons {

// Plays a cycle of states on a host, which must own it. It never moves on by itself: in each frame it tells whether
// the current state wants to be left.
class StateMachine : public IEventHandler<>, public IEventHandlerAdapterStatesProvider {
 public:
  StateMachine(Ref<Component> host, StateList cycle);
  StateMachine(const StateMachine&) = delete;

  Event<IState&> StateInternalExit;
  Event<> Stalled;  // a state lacks what it needs, and always will

  void Launch();
  void PlayState(int index);  // below 0: the first
  void PlayNextState();       // waits for the end of a pause
  void Pause();
  void Resume();
  void Stop();
  // The new one is taken as it is: neither initialised nor given any callback.
  void ReplaceState(const std::shared_ptr<IState>& oldState, std::shared_ptr<IState> newState);
  bool IsLaunched() const { return isLaunched; }
  Ref<Component> Host() const { return host; }

  const StateList& States() const override { return states; }
  IState* CurrentState() const override { return currentState.get(); }
  void RegisterCallback(const AnyEventCallback& callback) override { adapter.RegisterCallback(callback); }
  void UnregisterCallback(const AnyEventCallback& callback) override { adapter.UnregisterCallback(callback); }
  bool HasPersistantHandlers() const override { return adapter.HasPersistantHandlers(); }

 private:
  Routine KeepUpdating();
  void Update();

  StateList states;
  std::shared_ptr<IState> currentState;
  int currentIndex = -1;
  Ref<Component> host;
  bool isLaunched = false, isPaused = false, wantPlayNextState = false;
  int wantedStateIndex = 0;
  RoutineHandle updating;
  EventHandlerAdapter adapter{*this};
};

}  // namespace AutomaticWeapons
