#pragma once
#include "runtime/object/SceneObject.h"

// Least form: knows where the boss of a level comes in.
class TankModeRuntimeLevel : public Component {
 public:
  Ref<SceneObject> BossGeneratePoint;
  FIELDS(TankModeRuntimeLevel, Component, BossGeneratePoint)
};
