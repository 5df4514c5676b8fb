#pragma once
#include "runtime/physics/Effectors.h"
#include "runtime/time/Routine.h"

namespace Logic::Projectile {

// Pushes apart, for a moment, what stands around the place of a hit.
inline Routine HitPulse(Ref<PointEffector> effector) {
  effector->SetEnabled(true);
  co_await Seconds(0.25f);
  effector->SetEnabled(false);
}

}  // namespace Logic::Projectile
