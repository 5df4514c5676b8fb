#pragma once
#include "game/core/GameSide.h"
#include "game/core/values/RangedVector2.h"
#include "runtime/object/Ref.h"

namespace Logic::Projectile {

// How a projectile is thrown back.
// Least form: the record, without its presets.
struct RepelSettings {
  Ref<Object> repeller;
  bool changeLaunchgedSize = false;
  GameSide changedLaunchSize = GameSide::None;
  bool integerVelocityScaler = false;  // the drawn factors are floored
  RangedVector2 velocityScaler;
  RangedVector2 additionalVelocity;
  bool addTorque = false;
  bool randomizeTorqueSign = false;
  RangedFloat torque;
  bool restoreGravityScale = false;
  bool disableIgnoringShields = false;
  RECORD(changeLaunchgedSize, changedLaunchSize, integerVelocityScaler, velocityScaler, additionalVelocity, addTorque,
         randomizeTorqueSign, torque, restoreGravityScale, disableIgnoringShields)
};

}  // namespace Logic::Projectile
