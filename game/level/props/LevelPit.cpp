/*
 * Moves and stretches a pit after its digger. EnableFollowByY resets place, scale and timer, and
 * until it has run the physics step does nothing.
 */
#include "game/level/props/LevelPit.h"

namespace Logic::Additional {

void LevelPit::EnableFollowByY() {
  object.SetActive(true);
  transform.SetLocalScale({basicScale, basicScale, basicScale});
  lastPosition = PlaceAtDigger();
  transform.SetPosition(lastPosition);
  isFollowDigger = true;
  lastScale = basicScale;
  followTimer = 0;
}

float LevelPit::GetAdditionalOffset() const {
  // The extra height fades evenly: with the defaults it is 3 at first, 2 after 0.5 seconds and 0
  // from 1.5 on.
  return followTimer < timeToSyncOffset ? additionalYOffsetFromDigger * (1 - followTimer / timeToSyncOffset) : 0;
}

Vector2 LevelPit::PlaceAtDigger() const {
  return Vector2(digger->Position()) + offsetFromDigger + Vector2{0, GetAdditionalOffset()};
}

void LevelPit::OnPhysicsStep() {
  if (!isFollowDigger) return;
  followTimer += Time::frame;
  Sink();
  Widen();
}

void LevelPit::Sink() {
  float height = PlaceAtDigger().y;
  if (transform.Position().y <= minYPosition || lastPosition.y <= height) return;
  lastPosition = {transform.Position().x, height};
  transform.SetPosition(lastPosition);
}

void LevelPit::Widen() {
  constexpr float unitsPerScale = 2.6f;
  float dug = std::abs(digger->Position().x - transform.Position().x) - offsetFromDigger.x;
  Vector3 scale = transform.LocalScale();
  // The starting distance is not counted: with the digger 9.3 away, 9.3 - 4.1 = 5.2 is dug, which
  // adds 2 to the scale.
  scale.x = basicScale + dug / unitsPerScale;
  if (scale.x <= 1 || scale.x <= lastScale) return;
  lastScale = scale.x;
  transform.SetLocalScale(scale);
}

}  // namespace Logic::Additional
