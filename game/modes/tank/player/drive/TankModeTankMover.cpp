/*
 * Runs the drive frame by frame. The controller's update turns the drivers' wishes into
 * movingState, and that decides whether the seconds of acceleration grow, shrink or stay. The
 * curve turns those seconds into a share of the top speed, which SetWheelsMotor hands to the
 * wheels. Initialize has to run before drivers can be added, as it creates the controller.
 */
#include "game/modes/tank/player/drive/TankModeTankMover.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "runtime/physics/joints/WheelJoint.h"

void TankModeTankMover::Initialize(Ref<TankModeTankFacade> facade) {
  // Lets go of the former tank first, so that its destruction no longer stops this mover and a
  // repeated call does not listen twice.
  if (controller) controller->OnWeaponDestroyed.Remove(this, &Self::OnWeaponDestroyed);
  controller = facade;
  controller->OnWeaponDestroyed.Add(this, &Self::OnWeaponDestroyed);
  Init();
}

void TankModeTankMover::Init() {
  if (InfoGameplayController::instance && followCameraPoint) {
    Vector3 place = followCameraPoint->transform.LocalPosition();
    place.x = InfoGameplayController::instance->HorizontalExtendLeft() + offsetFromLeftSide;
    followCameraPoint->transform.SetLocalPosition(place);
  }
  // A new controller starts without drivers, so those added before a second Initialize have to be
  // added again.
  moverController = std::make_shared<TankModeTankMoverController>();
  moverController->WantSlowStop.Add(this, &Self::SlowStopMoving);
  moverController->WantStartMoveLeft.Add(this, &Self::StartMoveLeft);
  moverController->WantStopMoveLeft.Add(this, &Self::StopMoveLeft);
  moverController->WantStartMoveRight.Add(this, &Self::StartMoveRight);
  moverController->WantStopMoveRight.Add(this, &Self::StopMoveRight);
  moverController->UpdateMaxAccelerationLimit.Add(Ref(this), [this](float share) { maxAcceleration = share; });
  moverController->UpdateSpeedPercentage.Add(Ref(this), [this](float share) { speedScaler = share; });
}

void TankModeTankMover::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
}

void TankModeTankMover::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
}

void TankModeTankMover::OnDestroyed() {
  // Takes the controller's listeners off its drivers, who may live longer than the mover, as the
  // shared disableControlInput does.
  if (moverController) moverController->Dispose();
}

// With both pedals down the motors keep what they had.
void TankModeTankMover::OnFrame() {
  // Comes first, so that the motors follow this frame's wishes and not those of the last.
  if (moverController) moverController->Update();
  if (movingState == MovingState::WantMoveRight)
    Accelerate(-1);
  else if (movingState == MovingState::WantMoveLeft)
    Accelerate(1);
  else if (movingState == MovingState::None)
    SlowStopStep();
  if (followCameraPoint) followCameraPoint->transform.SetPosition(CurrentPosition() + cameraPointOffset);
}

// Changes one pedal and leaves the other. With right held (1), pressing left gives 1 | 2 = 3,
// which is slipping; letting go of right then gives 3 & ~1 = 2, left alone.
void TankModeTankMover::SetWish(MovingState direction, bool wished) {
  int state = static_cast<int>(movingState), flag = static_cast<int>(direction);
  SetMoveState(static_cast<MovingState>(wished ? state | flag : state & ~flag));
}

void TankModeTankMover::SetMoveState(MovingState state) {
  // The controller repeats its wishes on each update; this keeps the events and the hard stop
  // below to real changes.
  if (state == movingState) return;
  movingState = state;
  if (state == MovingState::WantMoveRight) return MovingRight();
  if (state == MovingState::WantMoveLeft) return MovingLeft();
  if (IsSlipping()) return Slipping();
  accelerationTime = 0;
  SetWheelsMotor(0);
  StopsMoving();
}

void TankModeTankMover::StopMoving() {
  StopMoveLeft();
  StopMoveRight();
}

void TankModeTankMover::Accelerate(float direction) {
  // With a curve 2 seconds long and a maxAcceleration of 0.5, the time stops growing at 1 second.
  // If the limit drops below the time already reached, the time falls to it at once.
  float limit = MaxAccelerationTime() * Clamp01(maxAcceleration);
  accelerationTime = accelerationTime < limit ? accelerationTime + Time::frame : limit;
  SetWheelsMotor(direction * increaseSpeedCurve.At(accelerationTime));
}

// Letting go of the pedals brakes at once, so the speed is put back afterwards.
void TankModeTankMover::SlowStopMoving(std::function<void()> onStop) {
  // Both must be saved before StopMoving, which can clear the time and, by setting the motors to
  // 0, the direction.
  float time = accelerationTime, direction = lastSpeedDirection;
  // Replaces the callback of an earlier slow stop that has not finished, which then no longer
  // runs.
  onStopCallback = std::move(onStop);
  StopMoving();
  accelerationTime = time;
  lastSpeedDirection = direction;
  SlowStopStep();
}

void TankModeTankMover::SlowStopStep() {
  if (accelerationTime > 0) {
    accelerationTime -= smoothStopMovingSpeed;
    SetWheelsMotor(increaseSpeedCurve.At(accelerationTime) * lastSpeedDirection);
    return;
  }
  // The field is emptied before the call, so each callback runs once and may itself ask for
  // another slow stop. If the tank is driven on before it stands, the callback waits for the next
  // standstill.
  if (auto onStop = std::exchange(onStopCallback, nullptr)) onStop();
  SetWheelsMotor(0);
}

void TankModeTankMover::SetWheelsMotor(float factor) {
  lastSpeedDirection = Sign(speedScaler * factor);
  // With a speedScaler of 0.5, a factor of -1 and a movingSpeed of 500, each wheel gets -250.
  // Empty entries are skipped.
  for (const Ref<WheelJoint>& wheel : wheels)
    if (wheel) wheel->motor = {speedScaler * factor * movingSpeed, maxWheelTorque};
}

void TankModeTankMover::OnWeaponDestroyed() {
  // An idle driver at the highest priority silences those below, so both pedals count as released
  // until the next player spawn.
  moverController->AddInputController(disableControlInput, TankModeTankMoverController::Highest);
}

void TankModeTankMover::OnPlayerSpawned(const Hashtable&) {
  // The mover listens from the moment it is enabled, so a spawn can arrive before Initialize has
  // made the controller.
  if (moverController) moverController->RemoveInputController(disableControlInput);
}
