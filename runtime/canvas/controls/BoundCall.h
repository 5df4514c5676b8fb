#pragma once
#include "runtime/object/SceneObject.h"

// An operation that content binds to a button or another control: { "operation": "Close" }.
// One constant may go with it, as "text", "number" or "truth".
struct BoundCall {
  Ref<SceneObject> target;  // none: the nearest object that has such an operation, from the control upwards
  std::string operation;
  std::string text;
  float number = 0;
  bool truth = false;
  RECORD(target, operation, text, number, truth)

  // Whose operation it is, or null.
  Component* Receiver(const Component& control) const;
  void Call(const Component& control) const;
  static void CallAll(const std::vector<BoundCall>& calls, const Component& control);
};
