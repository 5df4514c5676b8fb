#pragma once
#include <set>

#include "runtime/object/Event.h"

// A switch that several turn on and that stays on until the last of them lets go. Each call says whether it was the one
// that switched.
class ActivationStack {
 public:
  Event<bool> StateShanged;  // is it on

  bool IsActive() const { return callsCount > 0; }
  int StackState() const { return callsCount; }

  // Needs a TryDeactivate of its own for each call.
  bool Activate();
  // Counts once for each id.
  bool Activate(int activatorId);
  bool TryDeactivate();
  bool TryDeactivate(int activatorId);
  // Off, whoever still holds it.
  void ForceRestoreAndDeactivate();

  // While anybody disallows it, nobody turns it on. What is on stays on.
  bool IsActivationAllowed() const { return disallowers.empty(); }
  bool DisallowActivation(int disallowerId) { return disallowers.insert(disallowerId).second; }
  bool TryAllowActivation(int disallowerId);

 private:
  int callsCount = 0;
  std::set<int> activators;
  std::set<int> disallowers;
};
