/*
 * Gives the special explosions a shared working time, counted against slow motion, and a shared
 * end: back to the pool, or destroyed if they never came from one.
 */
#include "game/combat/explosions/ExplosionExtension.h"

#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/util/CoroutineExtensions.h"

namespace Logic::Projectile::Extensions {

Routine ExplosionExtension::WorkingTime() const {
  co_await WaitForSecondsScaled(settings.duration, &PauseStack::SlowmoInverceScaler);
}

void ExplosionExtension::Remove() { ObjectPools::IsFromPool(object) ? ObjectPools::Return(object) : Destroy(object); }

}  // namespace Logic::Projectile::Extensions
