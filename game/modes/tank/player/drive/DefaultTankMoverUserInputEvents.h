/*
 * Stores wishes and limits that a mover controller reads when it merges its drivers. Plain moves
 * just change the two wishes, and the controller picks them up at its next update. Slow moves
 * raise WantSlowStop as well and set the new wish in its callback, so they depend on a listener to
 * run that callback.
 */
#pragma once
#include "game/modes/tank/player/drive/ITankMoverUserInputEvents.h"
#include "runtime/math/Numbers.h"

// A driver who wishes what he was last told. Make him with std::make_shared: the tank shares him while it listens.
class DefaultTankMoverUserInputEvents : public ITankMoverUserInputEvents,
                                        public std::enable_shared_from_this<DefaultTankMoverUserInputEvents> {
 public:
  float MaxAccelerationPercentage() const override { return maxAccelerationPercentage; }
  float EnginePower() const override { return speedPercentage; }
  bool WantMoveLeft() const override { return wantMoveLeft; }
  bool WantMoveRight() const override { return wantMoveRight; }
  // Held within 0 to 1: 1.5 becomes 1 and -0.2 becomes 0.
  void SetMaxAccelerationPercentage(float share) { maxAccelerationPercentage = Clamp01(share); }
  void SetEnginePower(float share) { speedPercentage = Clamp01(share); }
  void SetWantMoveLeft(bool wanted) { wantMoveLeft = wanted; }
  void SetWantMoveRight(bool wanted) { wantMoveRight = wanted; }

  void MoveRight() { Wish(false, true); }
  void MoveLeft() { Wish(true, false); }
  void Slip() { Wish(true, true); }
  void EmergencyStopMoving() { Wish(false, false); }
  void SlowStopMoving(std::function<void()> onStop = {}) {
    // The wishes go first; otherwise the next update would set the tank driving again in the
    // middle of its stop.
    EmergencyStopMoving();
    WantSlowStop(*this, std::move(onStop));
  }
  // The tank coasts to a stop first.
  void SlowMoveRight() { SlowStopThenWish(false, true); }
  void SlowMoveLeft() { SlowStopThenWish(true, false); }

 private:
  void Wish(bool left, bool right) {
    wantMoveLeft = left;
    wantMoveRight = right;
  }
  void SlowStopThenWish(bool left, bool right) {
    // The callback may outlive the driver, so it holds him weakly and does nothing once he is
    // gone. For a driver not owned by a shared_ptr, weak_from_this is empty and the wish would
    // never be set.
    SlowStopMoving([driver = weak_from_this(), left, right] {
      if (auto lives = driver.lock()) lives->Wish(left, right);
    });
  }

  float maxAccelerationPercentage = 1, speedPercentage = 1;
  bool wantMoveLeft = false, wantMoveRight = false;
};
