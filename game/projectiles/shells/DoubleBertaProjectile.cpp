/*
 * Pairs a rail shell with a second one from the player's pool by listening to the rail shell's
 * four events. The second shell is fetched and hidden when the first is spawned, takes over its
 * body settings just before the shot, and is fired right after it, when both velocities are turned
 * apart. Between spawn and shot this component holds the second shell; after the shot that shell
 * flies and returns on its own.
 */
#include "game/core/GameSide.h"
#include "game/level/LevelProjectileControll.h"
#include "game/projectiles/shells/RailSteel.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Projectile {

class BaseProjectile;

// Stands beside a rail shell, and makes it fly as a pair that fans out.
class DoubleBertaProjectile : public Component {
 public:
  float shootVelositySpredRange = 10;  // half the angle between the two
  FIELDS(DoubleBertaProjectile, Component, shootVelositySpredRange)

  bool IsEnabled = true;  // not while its shell is the second of another pair

  void OnCreated() override;

 private:
  void OnInited(Ref<RailSteel>, GameSide side, Ref<Transform> spawnPosition, float scaleFactor);
  void OnShotInitialization(Ref<RailSteel>, Vector2, bool);
  void OnShot(Ref<RailSteel>, Vector2 shootVelocity, bool);
  void OnReleaced(Ref<RailSteel>);

  Ref<RailSteel> projectile;
  Ref<BaseProjectile> secondProjectile;
};

void DoubleBertaProjectile::OnCreated() {
  projectile = Get<RailSteel>();
  projectile->Inited.Add(this, &DoubleBertaProjectile::OnInited);
  projectile->ShotInitialization.Add(this, &DoubleBertaProjectile::OnShotInitialization);
  projectile->Shot.Add(this, &DoubleBertaProjectile::OnShot);
  projectile->Releaced.Add(this, &DoubleBertaProjectile::OnReleaced);
}

void DoubleBertaProjectile::OnInited(Ref<RailSteel>, GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  Ref<Global::LevelProjectileControll> pools = projectile->Controller();
  // Without a controller, or with no shell to be had from either pool, the first shell simply
  // flies alone.
  if (!IsEnabled || !pools) return;
  secondProjectile = pools->GetSpecialProjectileFromPlayerPool();
  if (!secondProjectile) secondProjectile = pools->GetAdditionalProjectileFromPlayerPool();
  if (!secondProjectile) return;
  // Must come before the spawn: a rail shell raises Inited there, and its own component would then
  // fetch a further shell, and so on.
  if (auto pair = secondProjectile->Get<DoubleBertaProjectile>()) pair->IsEnabled = false;
  secondProjectile->SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  secondProjectile->SetAsAdditional();
  // Hidden until the shot, when OnShot wakes it.
  secondProjectile->object.SetActive(false);
}

// Runs before the first shell is launched, so the second enters its own Shoot with the same mass,
// gravity and drag.
void DoubleBertaProjectile::OnShotInitialization(Ref<RailSteel>, Vector2, bool) {
  if (!IsEnabled || !secondProjectile) return;
  Body &first = *projectile->GetBody(), &second = *secondProjectile->GetBody();
  second.SetMass(first.Mass());
  second.SetGravityScale(first.GravityScale());
  second.SetDrag(first.Drag());
  second.SetSpinDrag(first.SpinDrag());
}

void DoubleBertaProjectile::OnShot(Ref<RailSteel>, Vector2 shootVelocity, bool) {
  if (!IsEnabled || !secondProjectile) return;
  // Letting go of the shell here keeps OnReleaced from pulling it out of the air when the first
  // one returns.
  Ref<BaseProjectile> second = std::exchange(secondProjectile, nullptr);
  second->object.SetActive(true);
  second->SetStatisticsShotToken(projectile->StatisticsShotToken());
  second->Shoot(shootVelocity, false);
  // Read after both shots, from the first body, so the two start from one speed and differ only in
  // direction. With 10 they part by 20.
  Vector2 velocity = projectile->GetBody()->Velocity();
  projectile->GetBody()->SetVelocity(velocity.Rotated(shootVelositySpredRange));
  second->GetBody()->SetVelocity(velocity.Rotated(-shootVelositySpredRange));
}

// A second shell that was never fired goes back too, or it would never make a pair again.
void DoubleBertaProjectile::OnReleaced(Ref<RailSteel>) {
  // Also runs on a shell that served as the second of a pair, which makes it fit to lead one
  // again.
  IsEnabled = true;
  if (Ref<BaseProjectile> second = std::exchange(secondProjectile, nullptr)) second->ReturnToPool();
}

}  // namespace Logic::Projectile
