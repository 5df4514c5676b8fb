#include "runtime/canvas/controls/BoundCall.h"

#include "runtime/Log.h"

namespace {
Component* FindWith(const std::string& operation, const SceneObject& object) {
  for (Component* component : object.Components())
    for (const Operation& each : component->GetType().Operations())
      if (each.name == operation) return component;
  return nullptr;
}
}  // namespace

Component* BoundCall::Receiver(const Component& control) const {
  if (target) return FindWith(operation, *target);
  for (const Transform* at = &control.transform; at; at = at->Parent().Get())
    if (Component* found = FindWith(operation, at->object)) return found;
  return nullptr;
}

void BoundCall::Call(const Component& control) const {
  bool isTargetGone = target.Id() && !target;
  if (isTargetGone) return;
  Component* receiver = Receiver(control);
  if (!receiver) return Log::Error(control.Name() + " leads to no operation '" + operation + "'");
  // An operation that takes no such constant gets its own kind's zero.
  OperationValue value;
  if (!text.empty())
    value = text;
  else if (truth)
    value = true;
  else if (number != 0)
    value = static_cast<double>(number);
  CallOperation(*receiver, operation, value);
}

void BoundCall::CallAll(const std::vector<BoundCall>& calls, const Component& control) {
  // A call may destroy the control that holds the list; it lives until the frame's end, but its list may be written
  // meanwhile.
  for (const BoundCall& call : std::vector<BoundCall>(calls)) Guarded("bound call", [&] { call.Call(control); });
}
