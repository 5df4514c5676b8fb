/*
 * Works out the arc of a shot, picks a target among the player's stickmen and times the pause
 * before shooting. SetLine comes first, then the caller sets the angle, then Solve runs, because
 * each step reads what the one before has stored.
 */
#include "game/characters/aiming/BallisticAim.h"

#include "game/characters/CharacterPart.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/simplification/EasedRecharge.h"
#include "runtime/graphics/Camera.h"
#include "runtime/math/Random.h"

namespace Logic::Character {

void BallisticAim::SetLine(Vector2 from, Vector2 to) {
  x0 = from.x;
  y0 = from.y;
  x = to.x;
  y = to.y;
  xx0 = x - x0;
}

float BallisticAim::DrawAngle(float bound) const {
  float length = std::hypot(xx0, y0 - y);
  // A target 20 degrees below gives -5 as the other bound; a line without length counts as level.
  float sine = length > 1e-5f ? std::clamp((y0 - y) / length, -1.0f, 1.0f) : 0;
  return Random::Shared().Range(bound, std::asin(sine) * RadiansToDegrees - 25);
}

float BallisticAim::SquaredFlightTime() const {
  return 2 * (y0 + xx0 * std::tan(angle * DegreesToRadians) - y) / 9.81f;
}

// From (10, 0) to (0, 0) at -30 degrees the squared time is about 1.18 and the power about -10.6.
// A squared time of 0 is flown as one second, to avoid a division by zero, and a negative one
// loses its sign.
void BallisticAim::Solve(float squaredFlightTime) {
  power1 = squaredFlightTime;
  power2 = power1 == 0 ? 1 : std::sqrt(std::fabs(power1));
  power = xx0 / power2 / std::cos(angle * DegreesToRadians);
  distance = std::min(power / 6, 6.0f);
}

void BallisticAim::SolveWhereReachable() {
  float squared = SquaredFlightTime();
  Solve(squared > 0 ? squared : 1);
}

std::optional<Vector2> BallisticAim::PickPlayerTarget() {
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  if (!info || info->playerCharacters.empty()) return {};
  Ref<CharacterBase> target = info->playerCharacters[Random::Shared().Range(0, int(info->playerCharacters.size()))];
  if (!target || target->partList.empty() || !target->partList.front()) return {};
  return Vector2(target->partList.front()->transform.Position());
}

float BallisticAim::Simplified(float delay) { return delay * EasedRechargeFactor(); }

// With a recharge factor of 1, a longest delay of 5 and a draw of 4, the first call gives 4, a
// call 3 seconds later gives 2, and one after 6 seconds gives 0.01.
float BallisticAim::PauseBeforeShot(float drawn) {
  if (pauseBegan == 0) pauseBegan = Time::game;
  double left = pauseBegan + Simplified(maxShotDelay) - Time::game;
  return std::clamp(static_cast<float>(left), 0.01f, Simplified(drawn));
}

bool BallisticAim::IsInView(Vector2 place) {
  Ref<Camera> camera = Camera::Main();
  return camera && camera->View().Contains(place);
}

}  // namespace Logic::Character
