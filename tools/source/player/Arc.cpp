/*
 * Works out how a shot flies and how it must leave to pass through a place. OfDots recovers start,
 * velocity and gravity from the aiming dots; AtAngle and AtSpeed keep that start and gravity and
 * solve for a new velocity. Both look only to the right and give nothing where no flight exists.
 * IsClearTo then tests such a flight against the land.
 */
#include "tools/source/player/Arc.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/object/Layers.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Physics.h"

namespace AutoPlay {

// The first dot that is shown stands one spacing away from the launcher.
std::optional<Arc> Arc::OfDots(float secondsBetweenDots) {
  std::vector<Vector2> dots;
  for (const Ref<SceneObject>& dot : InfoGameplayController::instance->aimingPoints)
    if (dot && dot->IsActive()) dots.push_back(dot->transform.Position());
  if (dots.size() < 3) return std::nullopt;
  size_t half = (dots.size() - 1) / 2;
  float span = static_cast<float>(half) * secondsBetweenDots;
  // Three dots at equal times give the bend: heights 0, 3 and 4, a second apart, give a gravity of
  // 2 and a first upward speed of 3 + 1 = 4.
  float gravity = (2 * dots[half].y - dots[0].y - dots[2 * half].y) / (span * span);
  Arc fromFirstDot{dots[0], (dots[half] - dots[0]) / span + Vector2{0, gravity * span / 2}, std::max(gravity, 0.01f)};
  // One spacing back in time, from the first dot to the launcher.
  return Arc{fromFirstDot.At(-secondsBetweenDots), fromFirstDot.velocity + Vector2{0, gravity * secondsBetweenDots},
             fromFirstDot.gravity};
}

std::optional<Arc> Arc::AtAngle(float degrees, Vector2 place) const {
  Vector2 way = place - start, direction = Vector2{1, 0}.Rotated(degrees);
  // How far gravity must pull the shot below the straight line by the time it gets there. For a
  // place 10 to the right at 45 degrees, the drop is 10; with a gravity of 10 that takes 1.41
  // seconds, so the speed is 10.
  float drop = way.x * direction.y / direction.x - way.y;
  if (way.x <= 0 || drop <= 0) return std::nullopt;
  float seconds = std::sqrt(2 * drop / gravity);
  return Arc{start, direction * (way.x / direction.x / seconds), gravity};
}

std::optional<Arc> Arc::AtSpeed(float speed, Vector2 place) const {
  Vector2 way = place - start;
  float square = speed * speed, reserve = square * square - gravity * (gravity * way.x * way.x + 2 * way.y * square);
  // A negative reserve means that the place is out of reach at this speed.
  if (way.x <= 0 || reserve < 0) return std::nullopt;
  // Subtracting the root picks the flatter flight; adding it would give the steeper one.
  return Arc{start, Vector2{gravity * way.x, square - std::sqrt(reserve)}.Normalized() * speed, gravity};
}

bool Arc::IsClearTo(Vector2 place) const {
  constexpr int pieces = 8;
  constexpr float shotRadius = 0.7f, nearEnough = 2.5f;
  PhysicsFilter land{.layers = Layers::Mask({"Ground", "Platform"}), .triggers = false};
  auto underside = [&](int piece) {
    return At(SecondsTo(place.x) * static_cast<float>(piece) / pieces) - Vector2{0, shotRadius};
  };
  for (int i = 0; i < pieces; i++)
    if (RayHit hit = Physics::Line(underside(i), underside(i + 1), land))
      return Distance(hit.place, place) < nearEnough;
  return true;
}

}  // namespace AutoPlay
