/*
 * While enabled, follows the events of all projectiles and gives a pooled marker to those that
 * carry a shot token. A shot marks its projectile at once, a change of token one frame later, both
 * through ProjectileShot. Release and destruction share one handler, which drops the entry and
 * sends the marker back after a delay. Disabling returns the active markers without that delay.
 */
#include <map>

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/pools/ObjectPools.h"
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

void PlayerShootAccuracyStatisticsDebugger::ProjectileShot(Ref<Projectile> projectile) {
  // The projectile may have gone while MarkInNextFrame waited, hence the test for null.
  if (!projectile || !projectile->StatisticsShotToken()) return;
  Ref<StatisticsShotTokenPresenter>& presenter = presenters[projectile->object.Id()];
  // A shot and a token change can both arrive for one projectile; the second finds the marker in
  // place.
  if (presenter && presenter->ObservableProjectile() == projectile) return;
  // A marker that has moved on to another projectile is only replaced in the map here, not
  // returned.
  presenter = ObjectPools::GetOrCreate(infoFrefab);
  presenter->SetObservableProjectile(projectile);
}

void PlayerShootAccuracyStatisticsDebugger::ProjectileTokenChanged(Ref<Projectile> projectile) {
  if (projectile->StatisticsShotToken()) StartRoutine(MarkInNextFrame(projectile));
}

// The marker may have gone back by itself, and serve another projectile by now.
void PlayerShootAccuracyStatisticsDebugger::ProjectileReleaced(Ref<Projectile> projectile) {
  if (!projectile) return;
  // Taking the entry out at once means that a destruction after a release finds nothing left to
  // do.
  auto entry = presenters.extract(projectile->object.Id());
  if (entry && entry.mapped() && entry.mapped()->ObservableProjectile() == projectile) entry.mapped()->ReturnLater();
}

void PlayerShootAccuracyStatisticsDebugger::OnEnabled() {
  Projectile::BaseShotAny.Add(this, &Self::ProjectileShot);
  Projectile::BaseReleacedAny.Add(this, &Self::ProjectileReleaced);
  Projectile::BaseDestroyedAny.Add(this, &Self::ProjectileReleaced);
  Projectile::StatisticsTokenChangedAny.Add(this, &Self::ProjectileTokenChanged);
}

void PlayerShootAccuracyStatisticsDebugger::OnDisabled() {
  Projectile::BaseShotAny.Remove(this, &Self::ProjectileShot);
  Projectile::BaseReleacedAny.Remove(this, &Self::ProjectileReleaced);
  Projectile::BaseDestroyedAny.Remove(this, &Self::ProjectileReleaced);
  Projectile::StatisticsTokenChangedAny.Remove(this, &Self::ProjectileTokenChanged);
  // The map is emptied before the first return, so the loop walks a copy that no handler can
  // change.
  for (const auto& [id, presenter] : std::exchange(presenters, {}))
    if (presenter && presenter->object.IsActive()) ObjectPools::Return(Ref<SceneObject>(presenter->object));
}

Routine PlayerShootAccuracyStatisticsDebugger::MarkInNextFrame(Ref<Projectile> projectile) {
  co_await NextFrame();
  ProjectileShot(projectile);
}

}  // namespace IngameDebug
