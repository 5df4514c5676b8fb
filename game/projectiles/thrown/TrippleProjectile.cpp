/*
 * Pairs a stone with a second projectile that waits on the same catapult.
 * SpawnProjectileAtCatapult takes the companion and parks it, Shoot fires both, and ReturnToPool
 * takes back a companion that was not fired. The pointer otherProjectile is set only between
 * parking and shot, and this decides who still has to return it.
 */
#include "game/combat/projectile/addons/AdditionalProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelProjectileControll.h"
#include "game/monetisation/GameMessages.h"
#include "game/projectiles/StoneProjectile.h"
#include "game/projectiles/common/Habits.h"

namespace Logic::Projectile {

// A stone that takes one of the player's plain shots along, on a higher arc.
class TrippleProjectile : public StoneProjectile {
  FIELDS(TrippleProjectile, StoneProjectile)

 public:
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;

 private:
  Ref<BaseProjectile> otherProjectile;  // from the parking to the shot
};

void TrippleProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  StoneProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  if (!spawnPosition) return;
  // Parking again without a shot would otherwise lose track of the earlier companion.
  if (otherProjectile) otherProjectile->ReturnToPool();
  otherProjectile = TakeCompanion(currentControl);
  if (!otherProjectile)
    return GameMessages::SendMessage("==============> Error in selecting additional harpoon", false, false);
  InfoGameplayController::instance->playerProjectiles.push_back(otherProjectile);
  otherProjectile->object.Add<AdditionalProjectile>();
  otherProjectile->SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  otherProjectile->SetAsAdditional();
  // Reached only with a companion; it changes the gravity of this stone, not of the other one.
  body->SetGravityScale(3.5f);
}

void TrippleProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  StoneProjectile::Shoot(shootVelocity, isSpent);
  // Cleared before the shot, so a later ReturnToPool of this stone does not call back a companion
  // in flight.
  Ref<BaseProjectile> companion = std::exchange(otherProjectile, nullptr);
  if (!companion) return;
  companion->SetStatisticsShotToken(StatisticsShotToken());
  companion->ProjectileInitializators = ProjectileInitializators;  // it is as strong as the launcher makes this one
  // Only the upward part grows, by a fifth: (20, 10) becomes (20, 12).
  companion->Shoot({shootVelocity.x, shootVelocity.y + shootVelocity.y / 5}, false);
}

void TrippleProjectile::ReturnToPool() {
  StoneProjectile::ReturnToPool();
  if (Ref<BaseProjectile> companion = std::exchange(otherProjectile, nullptr)) companion->ReturnToPool();
}

}  // namespace Logic::Projectile
