/*
 * Keeps a list of callbacks and puts them on states as these start and end. Entering and Exiting
 * serve the ordinary callbacks; one that is persistent in a state is added there at registration
 * and left alone by both events. Follow has to run for a state before it enters, or Entering
 * brings it nothing.
 */
#include "game/modes/tank/subweapons/machine/EventHandlerAdapter.h"

#include <algorithm>

namespace AutomaticWeapons {

void EventHandlerAdapter::Follow(IState& state) {
  state.Entering.Add(this, &EventHandlerAdapter::OnStateEntering);
  state.Exiting.Add(this, &EventHandlerAdapter::OnStateExiting);
}

void EventHandlerAdapter::RegisterCallback(const AnyEventCallback& callback) {
  Forget(callback);
  callbacks.push_back(callback.Clone());
  // Goes through the whole list, not just the newcomer: with A stored and B registered, the
  // current state gives up A and takes it again.
  if (IState* current = provider.CurrentState()) SubscribeHandlerCallbacks({*current, false});
  for (const auto& state : provider.States())
    if (state && callback.IsPersistantIn(*state)) SubscribeHandlerCallbacks({*state, false});
}

// The other callbacks stay: a persistent state would never get them back.
void EventHandlerAdapter::UnregisterCallback(const AnyEventCallback& callback) {
  for (const auto& state : provider.States())
    if (state) callback.RemoveFrom(*state);
  Forget(callback);
}

void EventHandlerAdapter::Forget(const AnyEventCallback& callback) {
  std::erase_if(callbacks, [&](const auto& each) { return each->Equals(callback); });
}

bool EventHandlerAdapter::HasPersistantHandlers() const {
  return std::ranges::any_of(provider.States(), [](const auto& state) {
    return state && (dynamic_cast<IPersistantEventHandler<>*>(state.get()) || IsPersistantContainer(*state));
  });
}

void EventHandlerAdapter::SubscribeHandlerCallbacks(RegistrationCallbackArgs args) {
  for (const auto& callback : callbacks) {
    if (args.CalledFromStateChanging && callback->IsPersistantIn(args.State)) continue;
    // Removing first keeps a callback from sitting in the state twice when the list is handed over
    // again.
    callback->RemoveFrom(args.State);
    callback->AddTo(args.State);
  }
}

void EventHandlerAdapter::UnsubscribeHandlerCallbacks(RegistrationCallbackArgs args) {
  for (const auto& callback : callbacks)
    if (!args.CalledFromStateChanging || !callback->IsPersistantIn(args.State)) callback->RemoveFrom(args.State);
}

}  // namespace AutomaticWeapons
