/*
 * Holds the steps of a shot that do not depend on how many arrows fly: the delay, the error in
 * power, the impulse, the pose and the waits. TakeUpBow must run first, as the pose and the waits
 * go through characterControl. MoveBow then turns angle and distance into a pose frame by frame,
 * and FinishShot marks the shot as done.
 */
#include "game/characters/aiming/EnemyBow.h"

#include "game/characters/CharacterBase.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/math/Random.h"

namespace Logic::Character {

void EnemyBow::TakeUpBow(CharacterBase& character) {
  characterControl = character;
  ResetShhoting();
  bowstring->points.resize(3);
  // Copied after the resize, so that the middle point, which RotateHandsAndBow pulls, exists in
  // both lists.
  bowStringPositions = bowstring->points;
  minShotDelay = std::max(minShotDelay, 0.6f);
}

float EnemyBow::DrawShotDelay() const {
  float upgrade = static_cast<float>(archerUpgrade);
  // Upgrades shorten both ends: with limits of 0.6 and 1, upgrade 2 draws from 0.54 to 0.9.
  return Random::Shared().Range(minShotDelay - 0.03f * upgrade, maxShotDelay - 0.05f * upgrade);
}

float EnemyBow::Scatter() const {
  float upgrade = static_cast<float>(archerUpgrade);
  auto isWithin = [&](float from, float to) {
    return time_between_shots >= from - 0.03f * upgrade && time_between_shots < to - 0.05f * upgrade;
  };
  if (isWithin(0.5f, 0.58f)) return Random::Shared().Range(-3.0f, 3.0f);
  if (isWithin(0.58f, 0.67f)) return Random::Shared().Range(-2.05f, 2.0f);
  return Random::Shared().Range(-1.0f, 1.0f);
}

// Leaves out the middle, so the error is at least the smaller bound: Miss(1, 2) gives -2 to -1 or
// 1 to 2.
float EnemyBow::Miss(float least, float most) {
  float side = Random::Shared().Value() > 0.5f ? -1 : 1;
  return side * Random::Shared().Range(least, most);
}

Vector2 EnemyBow::LaunchImpulse(float powerOffset) {
  // The error stays in power, so a further call without a new solution starts from the altered
  // value. A resulting power of 6.4 gives a force of 1504 and an impulse of 23.5.
  power += powerOffset;
  force = ::Direction(angle) * (235 * power);
  force.y = std::fabs(force.y);
  return force / 64;
}

void EnemyBow::FinishShot() {
  SoundsManager::PlaySound("EnemyArcher_Shoot");
  ResetBowString();
  shooted = true;
  pauseBegan = 0;
}

void EnemyBow::RotateHandsAndBow(float bowAngle, float draw, bool recharge) {
  if (characterControl->IsKilled() || characterControl->IsPlayingForcedAnim()) return;
  float lead = BowArmLead(bowAngle);
  TurnHead(bowAngle);
  R_arm->SetAngle(bowAngle - 90);
  L_arm->SetAngle(lead + bowAngle - 90);
  if (!shooted) {
    offset = ForearmRestHeight();
    R_arm_part->SetLocalPosition({0, offset - 0.25f * draw, 0});
  }
  bow->SetLocalAngle(-(lead + 98));
  // On the way back the string is left as FinishShot put it, at rest.
  if (recharge) return;
  Vector3 rest = bowStringPositions.size() > 1 ? bowStringPositions[1] : Vector3{-0.4f, 0.1f, 0};
  bowstring->points[1] = {rest.x + 0.25f * draw, rest.y, 0};
}

// Set startTime before the call. At the usual timeOfRotating of 1, a tenth of a second gives a
// share of 0.4, and the draw ends after a quarter of a second.
Routine EnemyBow::MoveBow(bool recharge) {
  for (float time = 0; time <= timeOfRotating;) {
    time = static_cast<float>(Time::game - startTime) * 4;
    // A draw that is cut short still ends in the full pose.
    float share = time > timeOfRotating ? 1 : Clamp01(time);
    co_await WhileFrozen();
    co_await WhileForced();
    RotateHandsAndBow(angle * (recharge ? 1 - share : share), distance * share, recharge);
    co_await NextFrame();
    co_await WhileFrozen();
  }
}

Routine EnemyBow::WhileFrozen() {
  co_await While([this] { return characterControl->IsFrozen(); });
}

Routine EnemyBow::WhileForced() {
  co_await While([this] { return characterControl->IsPlayingForcedAnim(); });
}

Routine EnemyBow::WhileRecharging() {
  if (!IsRechargeAnimationPlaying) co_return;
  co_await While([this] { return characterControl->AnimatorController()->Enabled(); });
  co_await WhileFrozen();
}

}  // namespace Logic::Character
