#pragma once
#include "game/core/util/Singleton.h"
#include "game/level/statistics/IShotToken.h"

namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Global {

// Decides for each of the player's shots, once, whether it hit.
class PlayerShotsStatisticUpdater : public Singleton<PlayerShotsStatisticUpdater> {
  FIELDS(PlayerShotsStatisticUpdater, Singleton)

 public:
  static std::shared_ptr<IShotToken> RegisterPlayerShot();
  // For what flies without counting.
  static const std::shared_ptr<IShotToken>& DummyShotToken();

  // A projectile that is back in its pool has missed, unless a hit is reported in the same frame.
  static void SheduleUnregisteringProjectile(Ref<Projectile::BaseProjectile> projectile);
  static void ForceUnregisterProjectile(Projectile::BaseProjectile& projectile);
  // Shooting down a projectile of the other side is a hit for both.
  static bool TryRecordProjectilesHit(Projectile::BaseProjectile& first, Projectile::BaseProjectile& second);

  void OnLateFrame() override;

 private:
  std::vector<Ref<Projectile::BaseProjectile>> returned;
};

}  // namespace Logic::Global
