#include "game/level/LevelView.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/props/GameBounds.h"
#include "runtime/graphics/Camera.h"

namespace LevelView {
namespace {

// In the world, and so without asking from which side the camera looks: both hands play the same fight to the last bit.
Rect View() {
  const Camera& camera = *Camera::Main();
  Vector2 half{camera.size * camera.Aspect(), camera.size}, middle = Vector2(camera.transform.Position());
  return Rect::Between(middle - half, middle + half);
}

}  // namespace

Vector2 ToWorld(Vector2 share) {
  Rect view = View();
  return view.Min() + share * view.Size();
}

Vector2 ToShare(Vector2 place) {
  Rect view = View();
  Vector2 from = place - view.Min(), size = view.Size();
  return {from.x / size.x, from.y / size.y};
}

Vector2 ToGround(Vector2 share) {
  Vector2 place = ToWorld(share);
  Ref<Logic::Additional::GameBounds> bounds = InfoGameplayController::instance->GameBounds();
  if (bounds && bounds->groundCollider) place.y = std::max(place.y, bounds->GroundHeight());
  return place;
}

// On a wide screen the nearest place is far enough; on a tablet's it would hang above the tower, where most shots from
// it fly over, or so high before it that the widest throw of the first catapult or the slingshot meets the rock. On the
// longest phones the farthest place is out of a catapult's reach in a gale.
Vector2 ToIsland(Vector2 share, Vector2 weapon) {
  constexpr float halfIsland = 10, muzzleAhead = 5, muzzleAbove = 4, steepestShot = 0.65f;  // height by distance
  constexpr float nearestOnPhone = 24, farthest = 65;
  constexpr float throwAbove = 5.6f, throwRise = 0.594f, throwDrop = 0.00687f;  // by distance, and its square
  constexpr float lowestOfHigh = 0.65f;                                         // of the view
  Vector2 place = ToWorld(share);
  float climb = std::max(place.y - weapon.y - muzzleAbove, 0.0f);
  float nearest = std::min(muzzleAhead + halfIsland + climb / steepestShot, nearestOnPhone);
  float away = std::clamp(place.x - weapon.x, -farthest, farthest);
  place.x = weapon.x + away;
  if (std::abs(away) < nearest) {
    place.x = weapon.x + std::copysign(nearest, away);
    place.y = std::min(place.y, weapon.y + muzzleAbove + (nearest - muzzleAhead - halfIsland) * steepestShot);
  }
  float rim = std::abs(place.x - weapon.x) - halfIsland;
  float highest = weapon.y + throwAbove + (throwRise - throwDrop * rim) * rim;
  place.y = std::min(place.y, std::max(highest, ToWorld({0, lowestOfHigh}).y));
  return place;
}

bool IsOverRoad(Vector2 island) {
  constexpr float lowest = 0.33f;
  return ToShare(island).y >= lowest;
}

float Breadth() {
  constexpr float usual = 16.0f / 9;
  return std::max(Camera::Main()->Aspect() / usual, 1.0f);
}

}  // namespace LevelView
