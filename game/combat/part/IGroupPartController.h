#pragma once
#include "runtime/object/Type.h"

class WeaponPart;

// A unit whose parts share their fate. It decides what a hit, a break or frost on one of them means.
class IGroupPartController {
 public:
  virtual ~IGroupPartController() = default;
  virtual void OnPartHit(WeaponPart& part, float hitForce) = 0;
  virtual void OnPartDestroyed(WeaponPart& part) = 0;
  virtual void OnPartFrozen(WeaponPart& part, float duration) = 0;
};
INTERFACE(IGroupPartController)
