#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Curve.h"

namespace Logic::Additional {

// A marker of a path: how it follows the width of the screen, and what a unit does when it gets there.
class PhysicsPathPoint : public Component {
 public:
  bool IsProportionalOffset = true;  // otherwise it keeps its distance from the nearer edge
  bool IsRightSideOffset = false;    // it keeps its distance from the right edge
  bool IsIgnoreRecalculate = false;
  bool IsDisableAllDamageEffects = false;
  bool IsChangeParams = false;  // from here to the end point the speed follows the curve
  Curve SpeedCurve;
  Ref<PhysicsPathPoint> EndPoint;
  float DelayToMove = -1;  // seconds; -1 is no pause
  FIELDS(PhysicsPathPoint, Component, IsProportionalOffset, IsRightSideOffset, IsIgnoreRecalculate,
         IsDisableAllDamageEffects, IsChangeParams, SpeedCurve, EndPoint, DelayToMove)
};

}  // namespace Logic::Additional
