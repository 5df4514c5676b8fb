#pragma once
#include "runtime/object/SceneObject.h"

// An operation that content binds to a button or another control: { "target": "#Window", "operation": "Close" }.
// One constant may go with it, as "text", "number" or "truth".
struct BoundCall {
  Ref<SceneObject> target;
  std::string operation;
  std::string text;
  float number = 0;
  bool truth = false;
  RECORD(target, operation, text, number, truth)

  void operator()() const;
  static void All(const std::vector<BoundCall>& calls);
};
