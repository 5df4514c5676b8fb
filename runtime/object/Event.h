#pragma once
#include <algorithm>
#include <functional>
#include <memory>
#include <vector>

#include "runtime/object/Ref.h"

// A list of listeners. A listener is a function, or an object and its operation, so that the same pair removes it.
// One whose object is gone is skipped; one whose object is inactive is called. Whoever comes or goes while the event
// is raised counts from the next raise on. An exception of a listener reaches the raiser.
template <class... Arguments>
class Event {
 public:
  void Add(void (*function)(Arguments...)) { Push(std::make_shared<FunctionListener>(function)); }
  // Removes the one added last; false when there is none.
  bool Remove(void (*function)(Arguments...)) { return RemoveLast(FunctionListener(function)); }

  // T is a component, an asset, or an interface of one.
  template <class T, class Base>
  void Add(T* target, void (Base::*operation)(Arguments...)) { Push(std::make_shared<ObjectListener<Base>>(target, operation)); }
  template <class T, class Base>
  bool Remove(T* target, void (Base::*operation)(Arguments...)) { return RemoveLast(ObjectListener<Base>(target, operation)); }

  // For what needs no removal. It lasts as long as its owner.
  template <class T>
  void Add(Ref<T> owner, std::function<void(Arguments...)> call) { Push(std::make_shared<OwnedListener<T>>(owner, std::move(call))); }

  void Clear() { listeners = {}; }
  bool IsEmpty() const { return !listeners || listeners->empty(); }

  void operator()(Arguments... arguments) const {
    // The list is never changed in place: a raise that is under way keeps the one it began with.
    std::shared_ptr<const List> now = listeners;
    if (!now) return;
    for (const std::shared_ptr<Listener>& listener : *now) listener->Call(arguments...);
  }

 private:
  struct Listener {
    virtual ~Listener() = default;
    virtual void Call(Arguments... arguments) = 0;
    virtual bool Equals(const Listener&) const { return false; }
    virtual bool Gone() const { return false; }
  };
  struct FunctionListener : Listener {
    explicit FunctionListener(void (*function)(Arguments...)) : function(function) {}
    void Call(Arguments... arguments) override { function(arguments...); }
    bool Equals(const Listener& other) const override {
      const auto* same = dynamic_cast<const FunctionListener*>(&other);
      return same && same->function == function;
    }
    void (*function)(Arguments...);
  };
  template <class T>
  struct ObjectListener : Listener {
    ObjectListener(T* target, void (T::*operation)(Arguments...)) : target(target), operation(operation) {}
    void Call(Arguments... arguments) override {
      if (T* lives = target.Get()) (lives->*operation)(arguments...);
    }
    bool Equals(const Listener& other) const override {
      const auto* same = dynamic_cast<const ObjectListener*>(&other);
      return same && same->operation == operation && same->target.Id() == target.Id();
    }
    bool Gone() const override { return !target; }
    Ref<T> target;
    void (T::*operation)(Arguments...);
  };
  template <class T>
  struct OwnedListener : Listener {
    OwnedListener(Ref<T> owner, std::function<void(Arguments...)> call) : owner(owner), call(std::move(call)) {}
    void Call(Arguments... arguments) override {
      if (owner) call(arguments...);
    }
    bool Gone() const override { return !owner; }
    Ref<T> owner;
    std::function<void(Arguments...)> call;
  };
  using List = std::vector<std::shared_ptr<Listener>>;

  void Push(std::shared_ptr<Listener> listener) {
    auto next = std::make_shared<List>();
    if (listeners)
      std::copy_if(listeners->begin(), listeners->end(), std::back_inserter(*next), [](const auto& old) { return !old->Gone(); });
    next->push_back(std::move(listener));
    listeners = std::move(next);
  }
  bool RemoveLast(const Listener& gone) {
    if (!listeners) return false;
    auto next = std::make_shared<List>(*listeners);
    auto found = std::find_if(next->rbegin(), next->rend(), [&](const auto& listener) { return listener->Equals(gone); });
    if (found == next->rend()) return false;
    next->erase(std::next(found).base());
    listeners = std::move(next);
    return true;
  }
  std::shared_ptr<const List> listeners;
};
