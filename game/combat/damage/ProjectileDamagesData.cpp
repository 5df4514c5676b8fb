#include "game/combat/damage/ProjectileDamagesData.h"

namespace Logic::Projectile {

void ProjectileDamagesData::ResetVariables() {
  AllDamageMultipliers.Clear();
  runtime = *this;
}

void ProjectileDamagesData::OverrideData(const ProjectileOverrideDamageData& overrideData) {
  switch (overrideData.field) {
    case Fields::HitDamageMultiplierRuntime: runtime.hitDamageMultiplier = overrideData.floatValue; break;
  }
}

}  // namespace Logic::Projectile
