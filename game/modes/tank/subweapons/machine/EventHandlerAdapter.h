#pragma once
#include "game/modes/tank/subweapons/machine/IEventHandler.h"

namespace AutomaticWeapons {

class IEventHandlerAdapterStatesProvider {
 public:
  virtual ~IEventHandlerAdapterStatesProvider() = default;
  virtual const StateList& States() const = 0;
  virtual IState* CurrentState() const = 0;
};

struct RegistrationCallbackArgs {
  IState& State;
  bool CalledFromStateChanging;
};

// Keeps the callbacks of a container, and hands them to each of its states for as long as that plays. A persistent
// state has them all the time.
class EventHandlerAdapter : public IEventHandler<> {
 public:
  explicit EventHandlerAdapter(const IEventHandlerAdapterStatesProvider& provider) : provider(provider) {}

  void Follow(IState& state);  // once for each state of the provider
  void RegisterCallback(const AnyEventCallback& callback) override;
  void UnregisterCallback(const AnyEventCallback& callback) override;
  bool HasPersistantHandlers() const override;
  void SubscribeHandlerCallbacks(RegistrationCallbackArgs args);
  void UnsubscribeHandlerCallbacks(RegistrationCallbackArgs args);

 private:
  void OnStateEntering(IState& state) { SubscribeHandlerCallbacks({state, true}); }
  void OnStateExiting(IState& state) { UnsubscribeHandlerCallbacks({state, true}); }
  void Forget(const AnyEventCallback& callback);

  const IEventHandlerAdapterStatesProvider& provider;
  std::vector<std::shared_ptr<AnyEventCallback>> callbacks;
};

}  // namespace AutomaticWeapons
