/*
 * Launches a second projectile together with the bolt. Spawning takes the companion and places it
 * at the same point, and Shoot then fires both, so the reference lives between these two calls.
 */
#include "game/projectiles/harpoons/BallistaHarpoonDouble.h"

#include "game/combat/projectile/addons/AdditionalProjectile.h"
#include "game/level/LevelProjectileControll.h"
#include "game/monetisation/GameMessages.h"
#include "game/projectiles/common/Habits.h"

namespace Logic::Projectile {

void BallistaHarpoonDouble::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BallistaHarpoonSimple::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  otherProjectile = TakeCompanion(currentControl);
  // Without a companion the failure is reported and the bolt flies alone.
  if (!otherProjectile)
    return GameMessages::SendMessage("==============> Error in selecting additional harpoon", false, false);
  otherProjectile->object.Add<AdditionalProjectile>();
  otherProjectile->SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  otherProjectile->SetAsAdditional();
}

void BallistaHarpoonDouble::Shoot(Vector2 shootVelocity, bool isSpent) {
  BallistaHarpoonSimple::Shoot(shootVelocity, isSpent);
  // Cleared as it is read, so a later shot cannot fire the same companion again.
  Ref<BaseProjectile> other = std::exchange(otherProjectile, nullptr);
  if (!other || other->IsInPool()) return;
  other->SetStatisticsShotToken(StatisticsShotToken());
  // A tenth of the speed is added upwards: (16, 12) has length 20, so the companion leaves at (16,
  // 14).
  other->Shoot(shootVelocity + Vector2{0, shootVelocity.Length() / 10}, false);
}

}  // namespace Logic::Projectile
