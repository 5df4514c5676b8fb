#pragma once
#include <map>
#include <set>

#include "runtime/object/Event.h"

// A switch that several turn on and that stays on until the last of them lets go. Each call says whether it was the one
// that switched.
class ActivationStack {
 public:
  Event<bool> StateShanged;  // is it on

  ActivationStack() = default;
  explicit ActivationStack(std::string name) : name(std::move(name)) {}

  bool IsActive() const { return callsCount > 0; }
  int StackState() const { return callsCount; }

  // Needs a TryDeactivate of its own for each call.
  bool Activate();
  // Counts once for each id.
  bool Activate(int activatorId, const std::string& activatorName = "");
  bool TryDeactivate();
  bool TryDeactivate(int activatorId);
  // Off, whoever still holds it.
  void ForceRestoreAndDeactivate();

  // While anybody disallows it, nobody turns it on. What is on stays on.
  bool IsActivationAllowed() const { return disallowers.empty(); }
  bool DisallowActivation(int disallowerId) { return disallowers.insert(disallowerId).second; }
  bool TryAllowActivation(int disallowerId);

 private:
  std::string name = "unknown";  // the names tell whoever debugs who still holds what
  int callsCount = 0;
  std::map<int, std::string> activators;
  std::set<int> disallowers;
};
