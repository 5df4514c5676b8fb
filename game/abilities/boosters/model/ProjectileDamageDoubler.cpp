/*
 * Multiplies the damage of a shot, either as a factor kept under an id in its damage data or,
 * where there is no such data, directly in the projectile. Damage per second is scaled along with
 * it.
 */
#include "game/abilities/boosters/model/ProjectileDamageDoubler.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/reactions/IHasDamageEffect.h"
#include "game/player/tower/allies/AllyProjectile.h"

namespace Logic::Boosters::Implementations::Model {

void ProjectileDamageDoubler::Init(SceneObject& instance) {
  Ref<Projectile::BaseProjectile> projectile = instance.Get<Projectile::BaseProjectile>();
  if (!projectile) return;
  // The factor under an id is the one that TakeBack can remove later.
  if (projectile->ContactsDetector && projectile->ContactsDetector->damagesData)
    projectile->ContactsDetector->damagesData->AllDamageMultipliers.Set(id, damageScaler);
  else
    projectile->RuntimeDamageMultiplier *= damageScaler;
  ScaleEffect(instance, damageScaler);
}

void ProjectileDamageDoubler::ScaleEffect(SceneObject& shot, float factor) {
  if (Ref<IHasDamageEffect> effect = shot.Get<IHasDamageEffect>())
    effect->SetDamagePerSecond(effect->GetDamagePerSecond() * factor);
}

void LauncherDamageDoubler::TakeBack(SceneObject& shot) const {
  // Divides only if the factor was still there, so a second call changes nothing: with scaler 2,
  // 10 per second became 20 and goes back to 10. The shot must have damage data, and the scaler
  // must not be 0.
  if (shot.Get<Projectile::BaseProjectile>()->ContactsDetector->damagesData->AllDamageMultipliers.Remove(id))
    ScaleEffect(shot, 1 / damageScaler);
}

void LazyProjectileDamageDoubler::Init(SceneObject& instance) {
  // The projectile shares ownership of the doubler, which can therefore outlive this object.
  if (auto projectile = instance.Get<Projectile::BaseProjectile>())
    projectile->ProjectileInitializators.push_back(doubler);
  if (auto thrown = instance.Get<Towers::Weapon::AllyProjectile>()) thrown->DamageMultiplier *= damageScaler;
}

}  // namespace Logic::Boosters::Implementations::Model
