/*
 * Counts the holders of a switch and tells the listeners when the count leaves 0 or returns to it.
 */
#include "game/core/util/ActivationStack.h"

bool ActivationStack::Activate() {
  if (!IsActivationAllowed()) return false;
  if (callsCount++ > 0) return false;
  StateShanged(true);
  return true;
}

bool ActivationStack::Activate(int activatorId, const std::string& activatorName) {
  // Permission is tested first, or a refused id would stay entered and block its own next try.
  if (!IsActivationAllowed() || !activators.try_emplace(activatorId, activatorName).second) return false;
  return Activate();
}

bool ActivationStack::TryDeactivate() {
  if (callsCount == 0 || --callsCount > 0) return false;
  StateShanged(false);
  return callsCount == 0;  // a listener may have turned it on again
}

bool ActivationStack::TryDeactivate(int activatorId) { return activators.erase(activatorId) > 0 && TryDeactivate(); }

void ActivationStack::ForceRestoreAndDeactivate() {
  // All is cleared before the listeners are told, so one of them may turn it on again.
  callsCount = 0;
  activators.clear();
  disallowers.clear();
  StateShanged(false);
}

bool ActivationStack::TryAllowActivation(int disallowerId) {
  disallowers.erase(disallowerId);
  return IsActivationAllowed();
}
