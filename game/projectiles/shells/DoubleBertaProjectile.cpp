#include "game/projectiles/shells/DoubleBertaProjectile.h"

#include "game/level/LevelProjectileControll.h"
#include "game/projectiles/shells/RailSteel.h"

namespace Logic::Projectile {

void DoubleBertaProjectile::OnCreated() {
  projectile = Get<RailSteel>();
  projectile->Inited.Add(this, &DoubleBertaProjectile::OnInited);
  projectile->ShotInitialization.Add(this, &DoubleBertaProjectile::OnShotInitialization);
  projectile->Shot.Add(this, &DoubleBertaProjectile::OnShot);
  projectile->Releaced.Add(this, &DoubleBertaProjectile::OnReleaced);
}

void DoubleBertaProjectile::OnInited(Ref<RailSteel>, GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  Ref<Global::LevelProjectileControll> pools = projectile->Controller();
  if (!IsEnabled || !pools) return;
  secondProjectile = pools->GetSpecialProjectileFromPlayerPool();
  if (!secondProjectile) secondProjectile = pools->GetAdditionalProjectileFromPlayerPool();
  if (!secondProjectile) return;
  if (auto pair = secondProjectile->Get<DoubleBertaProjectile>()) pair->IsEnabled = false;
  secondProjectile->SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  secondProjectile->SetAsAdditional();
  secondProjectile->object.SetActive(false);
}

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
  Ref<BaseProjectile> second = std::exchange(secondProjectile, nullptr);
  second->object.SetActive(true);
  second->SetStatisticsShotToken(projectile->StatisticsShotToken());
  second->Shoot(shootVelocity, false);
  Vector2 velocity = projectile->GetBody()->Velocity();
  projectile->GetBody()->SetVelocity(velocity.Rotated(shootVelositySpredRange));
  second->GetBody()->SetVelocity(velocity.Rotated(-shootVelositySpredRange));
}

// A second shell that was never fired goes back too, or it would never make a pair again.
void DoubleBertaProjectile::OnReleaced(Ref<RailSteel>) {
  IsEnabled = true;
  if (Ref<BaseProjectile> second = std::exchange(secondProjectile, nullptr)) second->ReturnToPool();
}

}  // namespace Logic::Projectile
