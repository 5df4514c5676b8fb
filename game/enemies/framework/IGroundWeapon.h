#pragma once
#include "runtime/object/Event.h"
#include "runtime/object/Type.h"

// A unit that drives on the ground. Its level starts it after the spawn.
class IGroundWeapon {
 public:
  virtual ~IGroundWeapon() = default;
  virtual void StartWeaponMoving(float movePosition, float speedMultiplier) = 0;
  virtual void StopWeaponMoving() = 0;
  virtual void PauseWeaponMoving() = 0;
  virtual void UnPauseWeaponMoving() = 0;
  virtual bool IsAnyPartForMoveFrozen() const = 0;
  virtual Event<>& onArrivedToDestination() = 0;
};
INTERFACE(IGroundWeapon)
