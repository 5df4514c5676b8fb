#pragma once
#include "runtime/object/SceneObject.h"

ENUM(ABEndlessModeTestType, New = 0, Old = 1)

// Least form: says which logic the endless mode runs.
class EndlessModeSelector : public Component {
  FIELDS(EndlessModeSelector, Component)

 public:
  static ABEndlessModeTestType Mode() { return ABEndlessModeTestType::New; }
  static void SelectEndlessModeType(const std::function<void(ABEndlessModeTestType)>& callback) { callback(Mode()); }
};
