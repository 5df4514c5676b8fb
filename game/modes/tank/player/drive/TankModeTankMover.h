/*
 * Declares the tank's drive, whose whole state is two pedal flags, the seconds of acceleration
 * gathered so far and the direction last driven. Speed is not stored but read from the curve at
 * those seconds, so speeding up and slowing down move along the same curve. Listeners learn of a
 * change of state through the four events.
 */
#pragma once
#include "game/modes/tank/player/drive/TankModeTankMoverController.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Curve.h"

class Hashtable;
class TankModeTankFacade;
class WheelJoint;

// Separate bits, so both pedals can be held together: 1 | 2 = 3 is the state that IsSlipping looks
// for.
FLAGS(MovingState, None = 0, WantMoveRight = 1, WantMoveLeft = 2)

// Turns what the tank's drivers wish into one speed for the motors of all its wheels.
class TankModeTankMover : public Component {
 public:
  std::vector<Ref<WheelJoint>> wheels;
  float movingSpeed = 500;  // degrees a second
  float maxWheelTorque = 50000;
  Ref<SceneObject> followCameraPoint;
  // Its length also sets how long a full acceleration takes.
  Curve increaseSpeedCurve = Curve::Line(0, 1);  // the share of that speed, by the seconds of acceleration
  // Counted by frame and not by time: at 0.1, one second of acceleration is gone after about ten
  // frames, whatever the frame rate.
  float smoothStopMovingSpeed = 0.1f;            // seconds of acceleration that a slow stop takes back each frame
  float offsetFromLeftSide = 5;
  Ref<Transform> positionProvider;
  Vector2 cameraPointOffset;
  FIELDS(TankModeTankMover, Component, wheels, movingSpeed, maxWheelTorque, followCameraPoint, increaseSpeedCurve,
         smoothStopMovingSpeed, offsetFromLeftSide, positionProvider, cameraPointOffset)

  Event<> MovingLeft, MovingRight, StopsMoving, Slipping;

  void Initialize(Ref<TankModeTankFacade> facade);
  // Valid only after Initialize, since it dereferences a pointer that is empty until then.
  TankModeTankMoverController& MoverController() { return *moverController; }

  // While the controller has drivers, its update states both wishes anew each frame, so a direct
  // call to these four lasts no longer than that. Without drivers it stands.
  void StartMoveRight() { SetWish(MovingState::WantMoveRight, true); }
  void StopMoveRight() { SetWish(MovingState::WantMoveRight, false); }
  void StartMoveLeft() { SetWish(MovingState::WantMoveLeft, true); }
  void StopMoveLeft() { SetWish(MovingState::WantMoveLeft, false); }
  void StopMoving();
  void SlowStopMoving(std::function<void()> onStop);
  OPERATIONS(Component, StartMoveRight, StopMoveRight, StartMoveLeft, StopMoveLeft, StopMoving)

  MovingState MoveState() const { return movingState; }
  bool IsSlipping() const { return movingState == (MovingState::WantMoveRight | MovingState::WantMoveLeft); }
  // Gives the seconds as they are, not divided by the length of the curve, so the result passes 1
  // when the curve is longer than a second.
  float NormalizedAccelerationTime() const { return accelerationTime; }
  Ref<Transform> PositionProvider() const { return positionProvider; }
  // Needs positionProvider to be set; OnFrame calls this whenever there is a camera point.
  Vector2 CurrentPosition() const { return positionProvider->Position(); }
  const std::vector<Ref<WheelJoint>>& Wheels() const { return wheels; }

  float MaxMovingSpeed() const { return movingSpeed; }
  // Reaches the wheels when the motors are next set, normally on the next frame, but not while
  // both pedals are held.
  void SetMaxMovingSpeed(float speed) { movingSpeed = speed; }
  float MaxWheelTorque() const { return maxWheelTorque; }
  void SetMaxWheelTorque(float torque) { maxWheelTorque = torque; }
  float SmoothStopMovingSpeed() const { return smoothStopMovingSpeed; }
  void SetSmoothStopMovingSpeed(float speed) { smoothStopMovingSpeed = speed; }
  const Curve& AccelecationCurve() const { return increaseSpeedCurve; }
  void SetAccelecationCurve(Curve curve) { increaseSpeedCurve = std::move(curve); }

  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  void Init();
  void SetWish(MovingState direction, bool wished);
  void SetMoveState(MovingState state);
  // A curve without keys has no length to go by, so one second stands in.
  float MaxAccelerationTime() const { return increaseSpeedCurve.keys.empty() ? 1 : increaseSpeedCurve.Length(); }
  void Accelerate(float direction);
  void SlowStopStep();
  void SetWheelsMotor(float factor);
  void OnWeaponDestroyed();
  void OnPlayerSpawned(const Hashtable&);

  // Shared by all movers and never given a wish. It has to be the same object each time, as the
  // controller finds a driver by his pointer when removing him.
  static inline const auto disableControlInput = std::make_shared<DefaultTankMoverUserInputEvents>();

  Ref<TankModeTankFacade> controller;
  std::shared_ptr<TankModeTankMoverController> moverController;
  MovingState movingState = MovingState::None;
  float accelerationTime = 0;
  float maxAcceleration = 1, speedScaler = 1;
  // A slow stop knows just the seconds left; this sign tells it which way the wheels were turning.
  float lastSpeedDirection = 1;
  std::function<void()> onStopCallback;
};
