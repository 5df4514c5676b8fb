#include "runtime/canvas/BoundCall.h"

#include "runtime/Log.h"

void BoundCall::operator()() const {
  if (!target) return;
  // An operation that takes no such constant gets its own kind's zero.
  OperationValue value;
  if (!text.empty()) value = text;
  else if (truth) value = true;
  else if (number != 0) value = static_cast<double>(number);
  std::vector<Component*> components = target->Components();
  for (Component* component : components)
    if (CallOperation(*component, operation, value)) return;
  Log::Error(target->Name() + " has no operation '" + operation + "'");
}

void BoundCall::All(const std::vector<BoundCall>& calls) {
  // A call may destroy the control that holds the list; it lives until the frame's end, but its list may be written meanwhile.
  for (const BoundCall& call : std::vector<BoundCall>(calls)) Guarded("bound call", call);
}
