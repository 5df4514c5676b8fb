/*
 * Wraps a receiver and its member function as a listener that can be copied, compared and handed
 * to a state. AddTo and RemoveFrom find out by casts whether the state raises the event itself, is
 * a container, or both. A state keeps its listeners in EventCallbacks and raises the event by
 * calling that. The receiver is held by plain pointer, so it must be unregistered before it goes.
 */
#pragma once
#include <algorithm>
#include <any>

#include "game/modes/tank/subweapons/machine/IEventHandler.h"

namespace AutomaticWeapons {

// An object and its operation. Another one made of the same pair is equal, and so unregisters it:
//   machine.RegisterCallback(EventCallback(this, &ShotEffects::OnShot));
template <class T>
class EventCallback : public AnyEventCallback {
 public:
  template <class Receiver>
  EventCallback(Receiver* receiver, void (Receiver::*handler)(const T&))
      : pair(std::pair(receiver, handler)), call(std::bind_front(handler, receiver)) {
    // The std::any hides the types, so this lambda keeps them; a pair with another receiver type
    // casts to null and counts as different.
    isSamePair = [own = std::pair(receiver, handler)](const std::any& other) {
      auto* alike = std::any_cast<std::pair<Receiver*, decltype(handler)>>(&other);
      return alike && *alike == own;
    };
  }

  void operator()(const T& args) const { call(args); }

  std::shared_ptr<AnyEventCallback> Clone() const override { return std::make_shared<EventCallback>(*this); }
  bool Equals(const AnyEventCallback& other) const override {
    // A callback for another event type fails this cast.
    auto* alike = dynamic_cast<const EventCallback*>(&other);
    return alike && isSamePair(alike->pair);
  }
  bool IsPersistantIn(IState& state) const override {
    return dynamic_cast<IPersistantEventHandler<T>*>(&state) || IsPersistantContainer(state);
  }
  void AddTo(IState& state) const override {
    if (auto* source = dynamic_cast<IEventHandler<T>*>(&state)) source->RegisterCallback(*this);
    if (auto* container = dynamic_cast<IEventHandler<>*>(&state)) container->RegisterCallback(*this);
  }
  void RemoveFrom(IState& state) const override {
    if (auto* source = dynamic_cast<IEventHandler<T>*>(&state)) source->UnregisterCallback(*this);
    if (auto* container = dynamic_cast<IEventHandler<>*>(&state)) container->UnregisterCallback(*this);
  }

 private:
  std::any pair;
  std::function<void(const T&)> call;
  std::function<bool(const std::any&)> isSamePair;
};

// The listeners of one event of a state. Whoever comes or goes while it is raised counts from the next raise on.
template <class T>
class EventCallbacks {
 public:
  void Add(const EventCallback<T>& callback) { callbacks.push_back(callback); }
  void Remove(const EventCallback<T>& callback) {
    // Takes out every copy, if the same pair was added more than once.
    std::erase_if(callbacks, [&](const auto& each) { return each.Equals(callback); });
  }
  void operator()(const T& args) const {
    // Goes through a copy, since a change to the vector from within a callback would invalidate
    // the loop's iterators.
    for (const EventCallback<T>& callback : std::vector(callbacks)) callback(args);
  }

 private:
  std::vector<EventCallback<T>> callbacks;
};

}  // namespace AutomaticWeapons
