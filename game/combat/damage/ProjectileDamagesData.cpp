#include "game/combat/damage/ProjectileDamagesData.h"

namespace Logic::Projectile {

void ProjectileDamagesData::ResetVariables() {
  AllDamageMultipliers.Clear();
  runtime = values;
}

}  // namespace Logic::Projectile
