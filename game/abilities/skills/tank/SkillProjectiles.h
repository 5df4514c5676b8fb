#pragma once
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/projectile/BaseProjectile.h"

// What the skills share that rain projectiles.
namespace Logic::Skills::TankMode {

using DamageOverrides = std::vector<Projectile::ProjectileOverrideDamageData>;
using DamageField = Projectile::ProjectileDamagesData::Fields;

float OverriddenValue(const DamageOverrides& overrides, DamageField field, float byDefault);
void OverrideValue(Projectile::BaseProjectile& projectile, DamageField field, float value);
// The next one of the skills' pool, parked at a place as the player's, but as no shot of his. There may be none.
Ref<Projectile::BaseProjectile> ParkSkillProjectile(Global::LevelProjectileControll& pools, ProjectileType type,
                                                    Vector2 place);
// Shows it, and keeps it out of the statistics.
void ShowUncounted(Projectile::BaseProjectile& projectile);

}  // namespace Logic::Skills::TankMode
