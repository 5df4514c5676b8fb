#pragma once
#include "runtime/object/Component.h"

class Animator;
class Camera;

namespace Logic::Character {

// Lets a stickman run away sideways until he is out of sight. It is enabled only while he runs.
class CharacterRunner : public Component {
 public:
  enum class Direction { Left = -1, Right = 1 };

  float defaultStickmanSpeed = 2;
  float acceleration = 0.2f;  // the share of the missing speed that he gains in a second
  std::string runTriggerName = "run";
  bool DisableOnOutOfScreen = true;
  FIELDS(CharacterRunner, Component, defaultStickmanSpeed, acceleration, runTriggerName, DisableOnOutOfScreen)

  void Init();
  void Run(Direction direction);
  void Stop();
  bool IsIgnoringSlowmotion() const { return isIgnoringSlowmotion; }
  void SetIsIgnoringSlowmotion(bool ignoring);

  void OnCreated() override;
  void OnFrame() override;
  void OnDestroyed() override;

 private:
  void OnSlowMotionStarted();
  void OnSlowMotionEnded() { SetPace(1); }
  void SetPace(float scaler);

  Ref<Animator> animator;
  Ref<Camera> camera;
  Direction currentDirection = Direction::Left;
  float currentSpeed = 0;
  float slowmoScaler = 1;
  bool isIgnoringSlowmotion = false;
};

}  // namespace Logic::Character
