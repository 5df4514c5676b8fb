#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InitController.h"
#include "runtime/time/Time.h"

namespace Logic::Projectile {

// For hits whose harm doesn't come from speed: in slow motion the detector weakens all of the player's for being faster.
inline float FixedHit(const BaseProjectile& shot, float damage) {
  bool isSlowed = shot.Side() == GameSide::Player1 && InitController::instance &&
                  InitController::instance->isSlowmotionActive && Time::scale > 0.01f;
  return isSlowed ? damage / Time::scale : damage;
}

}  // namespace Logic::Projectile
