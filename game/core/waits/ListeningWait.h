#pragma once
#include "runtime/time/Routine.h"

namespace Extensions::CustomYieldInstructions {

// A wait that something ends by calling it. It listens from its construction to its own end, so a routine keeps it in a
// variable when what it waits for may come before the co_await.
class ListeningWait : public Wait {
 public:
  ListeningWait() = default;
  ListeningWait(const ListeningWait&) = delete;

  bool Begin() override { return IsOver(); }
  bool IsOver() override { return !isWaiting; }

  // Waits again, if there is anything to wait for.
  ListeningWait& Reset() {
    RemoveListeners();
    isWaiting = AddListeners();
    return *this;
  }

 protected:
  // False when there is nothing to listen to.
  virtual bool AddListeners() = 0;
  virtual void RemoveListeners() = 0;
  void End() { isWaiting = false; }

 private:
  bool isWaiting = false;
};

}  // namespace Extensions::CustomYieldInstructions
