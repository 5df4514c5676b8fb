#pragma once
#include <map>

#include "game/devtools/readouts/StatisticsShotTokenPresenter.h"

namespace IngameDebug {

// Gives a marker to each projectile that counts for the player's accuracy.
class PlayerShootAccuracyStatisticsDebugger : public Component {
 public:
  using Projectile = Logic::Projectile::BaseProjectile;

  Ref<StatisticsShotTokenPresenter> infoFrefab;
  FIELDS(PlayerShootAccuracyStatisticsDebugger, Component, infoFrefab)

  void ProjectileShot(Ref<Projectile> projectile);
  void ProjectileTokenChanged(Ref<Projectile> projectile);
  void ProjectileReleaced(Ref<Projectile> projectile);

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  Routine MarkInNextFrame(Ref<Projectile> projectile);

  std::map<int, Ref<StatisticsShotTokenPresenter>> presenters;  // by the ids of the projectiles' objects
};

}  // namespace IngameDebug
