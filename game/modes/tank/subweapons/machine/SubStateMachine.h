#pragma once
#include "game/modes/tank/subweapons/machine/State.h"
#include "game/modes/tank/subweapons/machine/StateMachine.h"

namespace AutomaticWeapons {

// A cycle within one state. It goes round until, at the end of a round, its test holds.
class SubStateMachine : public State, public IEventHandler<> {
 public:
  SubStateMachine(Ref<Component> parent, const StateList& states, std::function<bool()> requestExitWhen);

  void RegisterCallback(const AnyEventCallback& callback) override { inner->RegisterCallback(callback); }
  void UnregisterCallback(const AnyEventCallback& callback) override { inner->UnregisterCallback(callback); }
  bool HasPersistantHandlers() const override { return inner->HasPersistantHandlers(); }

 protected:
  void OnEntering() override { inner->Launch(); }
  void OnExiting() override { inner->Stop(); }

 private:
  std::unique_ptr<StateMachine> inner;
};

}  // namespace AutomaticWeapons
