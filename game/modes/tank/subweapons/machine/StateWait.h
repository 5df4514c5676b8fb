#pragma once
#include "game/core/util/CoroutineExtensions.h"
#include "game/modes/tank/subweapons/machine/State.h"

namespace AutomaticWeapons {

// Holds the cycle up until its test holds.
class StateWaitUntil : public State {
 public:
  explicit StateWaitUntil(std::function<bool()> predicate) : predicate(std::move(predicate)) {}

 protected:
  void OnEntering() override {
    waiting = InvokeWaitUntil(Host(), predicate, [this] { InternalExit(); });
  }
  void OnExiting() override { waiting.Stop(); }

 private:
  std::function<bool()> predicate;
  RoutineHandle waiting;
};

// Holds the cycle up as long as its test holds.
class StateWaitWhile : public StateWaitUntil {
 public:
  explicit StateWaitWhile(std::function<bool()> predicate) : StateWaitUntil(std::not_fn(std::move(predicate))) {}
};

}  // namespace AutomaticWeapons
