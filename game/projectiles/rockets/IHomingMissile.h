#pragma once
#include "runtime/object/Component.h"

namespace Logic::Projectile {

class TrajectoryByPointsFly;

// A missile whose flight its launcher may adjust.
class IHomingMissile {
 public:
  virtual ~IHomingMissile() = default;
  virtual Ref<TrajectoryByPointsFly> FlyByPointsController() const = 0;
};
INTERFACE(IHomingMissile)

}  // namespace Logic::Projectile
