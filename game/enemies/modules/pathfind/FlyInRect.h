#pragma once
#include "game/enemies/modules/pathfind/FlyOnGridController.h"

namespace Logic::Pathfind {

// Heeds no grid: it steers in soft curves from one point of a rectangle to the next. A pause does not hold it.
class FlyInRect : public FlyOnGridController {
 public:
  static constexpr float DestinationReachedRange = 1;

  bool AutoInitRect = true;  // the rectangle is given in shares of the view
  Rect AllowedRect;
  FIELDS(FlyInRect, FlyOnGridController, AutoInitRect, AllowedRect)

  void StartFlying() override { StartFlying(0, 0); }
  void StartFlying(int fromGridPointX, int fromGridPointY) override;
  void StopFly() override { isMoving = false; }
  void OnWeaponDestroyed() override { isMoving = false; }
  bool IsMoving() const override { return isMoving; }

  void OnEnabled() override;
  void OnDisabled() override { mover.Stop(); }

 private:
  void FitRectToView();
  Routine Movement();
  void SteerTo(Vector2 destination);

  bool rectInitialized = false, isMoving = false;
  RoutineHandle mover;
  Vector2 currentSpeed;
};

}  // namespace Logic::Pathfind
