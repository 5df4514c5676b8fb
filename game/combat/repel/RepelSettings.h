#pragma once
#include "game/core/GameSide.h"
#include "game/core/values/RangedVector2.h"
#include "runtime/object/Ref.h"

namespace Logic::Projectile {

// How a projectile is thrown back. Every preset hands it to the enemy's side.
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

  static RepelSettings Default();            // back the way it came
  static RepelSettings Repel();              // slower, and a little astray
  static RepelSettings Repel2();             // back, spinning and falling
  static RepelSettings RepelInRandomSide();  // anywhere but onwards
  static RepelSettings RepelAndRotation();   // whirling; each axis is reversed or stopped
};

}  // namespace Logic::Projectile
