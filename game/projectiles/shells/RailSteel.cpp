/*
 * Adds events around a budget shell's spawn, shot and return, so that components beside it can
 * join in, and lets its damage follow speed when that gives more.
 */
#include "game/projectiles/shells/RailSteel.h"

#include "game/core/util/CoroutineExtensions.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/Log.h"

namespace Logic::Projectile {

void RailSteel::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BertaSteel::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  Inited(this, side, spawnPosition, scaleFactor);
}

void RailSteel::Shoot(Vector2 shootVelocity, bool isSpent) {
  // Raised before the launch, while listeners can still prepare the bodies; Shot follows it, when
  // the velocity is set.
  Guarded("ShotInitialization", [&] { ShotInitialization(this, shootVelocity, isSpent); });
  BertaSteel::Shoot(shootVelocity, isSpent);
  Shot(this, shootVelocity, isSpent);
}

void RailSteel::ReturnToPool() {
  BertaSteel::ReturnToPool();
  Releaced(this);
}

float RailSteel::GetProjectileDefaultDamage() {
  // Taken first, because the budget version below may slow the body. With 450 by speed and 400 by
  // budget at a multiplier of 1, the hit deals 450.
  float bySpeed = GetBaseDamage() * SteelFactor(*this);
  return std::max(bySpeed, BertaSteel::GetProjectileDefaultDamage() * velocityBasedDamageMultiplier);
}

void RailSteel::ExplodeAfterThisStep() {
  // The budget is read when the callback runs, so hits paid in between are included and it still
  // ends at -1.
  InvokeWaitForFixedUpdate(this, [this] { ReduceAccumulatedDamage(accumulatedDamage + 1); });
}

}  // namespace Logic::Projectile
