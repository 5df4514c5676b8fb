/*
 * Moves a stickman sideways with growing speed, and can switch him off once he has left the
 * camera's view. Run enables the component and Stop disables it, so OnFrame works just in between.
 * While slow motion is ignored, SetPace speeds up both the step and the animator to make up for
 * it.
 */
#include "game/characters/motion/CharacterRunner.h"

#include "game/core/events/EventManager.h"
#include "game/core/extensions/BoundsExtensions.h"
#include "game/core/extensions/CameraExtensions.h"
#include "game/core/scenes/InitController.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/Camera.h"

namespace Logic::Character {

void CharacterRunner::OnCreated() {
  Init();
  SetEnabled(false);
  EventManager::slowMotionStarted.Add(this, &CharacterRunner::OnSlowMotionStarted);
  EventManager::slowMotionEnded.Add(this, &CharacterRunner::OnSlowMotionEnded);
}

void CharacterRunner::OnDestroyed() {
  EventManager::slowMotionStarted.Remove(this, &CharacterRunner::OnSlowMotionStarted);
  EventManager::slowMotionEnded.Remove(this, &CharacterRunner::OnSlowMotionEnded);
}

void CharacterRunner::Init() {
  animator = Get<Animator>();
  camera = Camera::Main();
}

void CharacterRunner::Run(Direction direction) {
  animator->SetEnabled(true);
  animator->Trigger(runTriggerName);
  SetEnabled(true);
  currentSpeed = 0;
  // Mirrors him just when the direction changes. It starts as Left, so a first run to the right
  // turns a scale of 1 into -1.
  if (std::exchange(currentDirection, direction) == direction) return;
  Vector3 scale = transform.LocalScale();
  transform.SetLocalScale({-scale.x, scale.y, scale.z});
}

void CharacterRunner::Stop() {
  animator->Set(runTriggerName, false);
  animator->SetEnabled(false);
  SetEnabled(false);
}

void CharacterRunner::OnFrame() {
  // From rest, with speed 2, acceleration 0.2 and a frame of 0.05 seconds, he gains 0.02. The
  // clamp keeps a long frame from overshooting.
  currentSpeed += (defaultStickmanSpeed - currentSpeed) * std::clamp(Time::frame * acceleration, 0.0f, 1.0f);
  float step = static_cast<float>(currentDirection) * currentSpeed * Time::frame * slowmoScaler;
  transform.SetPosition(transform.Position() + Vector3(step, 0, 0));
  if (!DisableOnOutOfScreen || GetLossyBounds(object).To2D().Intersects(ExGetBounds(*camera).To2D())) return;
  SetEnabled(false);
  object.SetActive(false);
}

void CharacterRunner::SetIsIgnoringSlowmotion(bool ignoring) {
  if (std::exchange(isIgnoringSlowmotion, ignoring) == ignoring) return;
  bool isSlow = InitController::instance && InitController::instance->isSlowmotionActive;
  if (ignoring && isSlow)
    OnSlowMotionStarted();
  else
    OnSlowMotionEnded();
}

void CharacterRunner::OnSlowMotionStarted() {
  // At a scale of 0.25 the pace becomes 4; a scale of 0 has no inverse.
  if (isIgnoringSlowmotion && Time::scale > 0) SetPace(1 / Time::scale);
}

// The ratio of new to old pace keeps the animator's own speed: from 1 to 4 it grows fourfold, and
// back it shrinks to a quarter.
void CharacterRunner::SetPace(float scaler) { animator->speed *= scaler / std::exchange(slowmoScaler, scaler); }

}  // namespace Logic::Character
