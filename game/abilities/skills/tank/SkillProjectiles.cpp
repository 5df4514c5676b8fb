/*
 * Holds the steps that skills share for their projectiles: take one from the pool and park it,
 * override its damage values, show it. Parking comes first and may yield null, which callers must
 * check before the other steps.
 */
#include "game/abilities/skills/tank/SkillProjectiles.h"

#include "game/level/LevelProjectileControll.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"

namespace Logic::Skills::TankMode {

float OverriddenValue(const DamageOverrides& overrides, DamageField field, float byDefault) {
  // If a field is listed twice, the first entry counts.
  auto entry = std::ranges::find(overrides, field, &Projectile::ProjectileOverrideDamageData::field);
  return entry == overrides.end() ? byDefault : entry->floatValue;
}

void OverrideValue(Projectile::BaseProjectile& projectile, DamageField field, float value) {
  projectile.Get<Projectile::ProjectileDamagesData>()->OverrideData({field, value});
}

Ref<Projectile::BaseProjectile> ParkSkillProjectile(Global::LevelProjectileControll& pools, ProjectileType type,
                                                    Vector2 place) {
  Ref<Projectile::BaseProjectile> projectile = pools.GetProjectileFromSkillsPool(type);
  if (!projectile) return nullptr;
  // Place and rotation are set before the spawn call, because that call is handed the projectile's
  // own transform as its catapult.
  projectile->transform.SetPosition(place);
  projectile->transform.SetRotation({});
  projectile->SpawnProjectileAtCatapult(GameSide::Player1, projectile->transform, 1);
  projectile->SetAsAdditional();
  return projectile;
}

void ShowUncounted(Projectile::BaseProjectile& projectile) {
  projectile.object.SetActive(true);
  projectile.SetStatisticsShotToken(Global::PlayerShotsStatisticUpdater::DummyShotToken());
}

}  // namespace Logic::Skills::TankMode
