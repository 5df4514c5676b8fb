#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "runtime/object/Ref.h"

// What all events share, compiled once and not for each kind of event in each file.
class EventBase {
 public:
  void Clear() { listeners = nullptr; }
  bool IsEmpty() const { return !listeners || listeners->empty(); }

 protected:
  struct Listener {
    virtual ~Listener() = default;
    virtual bool Equals(const Listener&) const { return false; }
    virtual bool Gone() const { return false; }
    virtual void Removed() {}
  };
  using List = std::vector<std::shared_ptr<Listener>>;

  constexpr EventBase() = default;
  EventBase(const EventBase&) = default;
  EventBase& operator=(const EventBase&) = default;
  ~EventBase();
  // Takes it over. A plain pointer, for a shared one of each kind of listener takes long to compile.
  void Push(Listener* listener);
  bool RemoveLast(const Listener& gone);

  // Never changed in place: a raise that is under way keeps the one it began with.
  std::shared_ptr<const List> listeners;
};

// A list of listeners. A listener is a function, or an object and its operation, so that the same pair removes it.
// One whose object is gone is skipped; one whose object is inactive is called. Whoever comes or goes while the event
// is raised counts from the next raise on. An exception of a listener reaches the raiser.
template <class... Arguments>
class Event : public EventBase {
 public:
  void Add(void (*function)(Arguments...)) { Push(new FunctionListener(function)); }
  // Removes the one added last; false when there is none.
  bool Remove(void (*function)(Arguments...)) { return RemoveLast(FunctionListener(function)); }

  // T is any class. One that is no Object can't be seen to go: it removes itself before it ends, and is not called
  // from that moment on.
  template <class T, class Base>
  void Add(T* target, void (Base::*operation)(Arguments...)) {
    Push(new ObjectListener<Base>(target, operation));
  }
  template <class T, class Base>
  bool Remove(T* target, void (Base::*operation)(Arguments...)) {
    return RemoveLast(ObjectListener<Base>(target, operation));
  }

  // For what needs no removal. It lasts as long as its owner.
  template <class T>
  void Add(Ref<T> owner, std::function<void(Arguments...)> call) {
    Push(new OwnedListener<T>(owner, std::move(call)));
  }

  void operator()(Arguments... arguments) const {
    std::shared_ptr<const List> now = listeners;
    if (!now) return;
    for (const std::shared_ptr<Listener>& listener : *now) static_cast<Callable&>(*listener).Call(arguments...);
  }

 private:
  struct Callable : Listener {
    virtual void Call(Arguments... arguments) = 0;
  };
  struct FunctionListener : Callable {
    explicit FunctionListener(void (*function)(Arguments...)) : function(function) {}
    void Call(Arguments... arguments) override { function(arguments...); }
    bool Equals(const Listener& other) const override {
      const auto* same = dynamic_cast<const FunctionListener*>(&other);
      return same && same->function == function;
    }
    void (*function)(Arguments...);
  };
  template <class T>
  struct ObjectListener : Callable {
    ObjectListener(T* target, void (T::*operation)(Arguments...)) : operation(operation) {
      if constexpr (std::is_polymorphic_v<T>) object = target;
      if (!object.Id()) plain = target;
    }
    T* Target() const { return plain ? plain : object.Get(); }
    void Call(Arguments... arguments) override {
      if (T* lives = Target()) (lives->*operation)(arguments...);
    }
    bool Equals(const Listener& other) const override {
      const auto* same = dynamic_cast<const ObjectListener*>(&other);
      return same && same->operation == operation && same->object.Id() == object.Id() && same->plain == plain;
    }
    bool Gone() const override { return !Target(); }
    void Removed() override { plain = nullptr; }
    Ref<T> object;
    T* plain = nullptr;  // when it is no Object
    void (T::*operation)(Arguments...);
  };
  template <class T>
  struct OwnedListener : Callable {
    OwnedListener(Ref<T> owner, std::function<void(Arguments...)> call) : owner(owner), call(std::move(call)) {}
    void Call(Arguments... arguments) override {
      if (owner) call(arguments...);
    }
    bool Gone() const override { return !owner; }
    Ref<T> owner;
    std::function<void(Arguments...)> call;
  };
};
