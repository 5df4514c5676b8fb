/*
 * Deals damage over time in shares of a frame, and weakens a black hole's damage with distance.
 */
#include "game/combat/damage/Suffering.h"

#include "game/core/GameSide.h"
#include "game/core/scenes/SlowMotion.h"
#include "runtime/object/Transform.h"

HarmPace HarmPaceOf(GameSide victim) { return victim == GameSide::AI ? HarmPace::Unslowed : HarmPace::OfTheGame; }

Routine Suffer(float seconds, float damage, HarmPace pace, std::function<void(float damage)> hurt,
               std::function<void()> end) {
  while (seconds >= 0) {
    float frame = pace == HarmPace::Unslowed ? Time::frame * SlowMotion::Pace() : Time::frame;
    // At 10 a second, a frame of 0.02 s hurts by 0.2; a frame of 0 neither hurts nor uses up time.
    if (frame > 0) hurt(damage * frame);
    seconds -= frame;
    co_await NextFrame();
  }
  if (end) end();
}

float ReachOfBlackHole(const Ref<Transform>& hole, const Transform& victim) {
  // Caps the reach at 10; distance 2 gives 0.5.
  constexpr float nearest = 0.1f;
  return hole ? 1 / std::max(nearest, Distance(victim.Position(), hole->Position())) : 0;
}
