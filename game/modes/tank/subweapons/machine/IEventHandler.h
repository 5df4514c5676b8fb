#pragma once
#include "game/modes/tank/subweapons/machine/IState.h"

namespace AutomaticWeapons {

template <class T>
class EventCallback;

// A state that raises events of this type. Without a type: a container, which passes callbacks on to its states.
template <class T = void>
class IEventHandler {
 public:
  virtual ~IEventHandler() = default;
  virtual void RegisterCallback(const EventCallback<T>& callback) = 0;
  virtual void UnregisterCallback(const EventCallback<T>& callback) = 0;
};

// A state whose listeners stay while other states play. Without a type: one that is so for any type.
template <class T = void>
class IPersistantEventHandler;
template <>
class IPersistantEventHandler<> {
 public:
  virtual ~IPersistantEventHandler() = default;
};
template <class T>
class IPersistantEventHandler : public virtual IPersistantEventHandler<>, public IEventHandler<T> {};

// A callback as containers see it, whatever its event. It knows which states raise that.
class AnyEventCallback {
 public:
  virtual ~AnyEventCallback() = default;
  virtual std::shared_ptr<AnyEventCallback> Clone() const = 0;
  virtual bool Equals(const AnyEventCallback& other) const = 0;
  virtual bool IsPersistantIn(IState& state) const = 0;
  virtual void AddTo(IState& state) const = 0;
  virtual void RemoveFrom(IState& state) const = 0;
};

template <>
class IEventHandler<> {
 public:
  virtual ~IEventHandler() = default;
  virtual void RegisterCallback(const AnyEventCallback& callback) = 0;
  virtual void UnregisterCallback(const AnyEventCallback& callback) = 0;
  virtual bool HasPersistantHandlers() const = 0;  // of any type, at any depth
};

inline bool IsPersistantContainer(IState& state) {
  auto* container = dynamic_cast<IEventHandler<>*>(&state);
  return container && container->HasPersistantHandlers();
}

}  // namespace AutomaticWeapons
