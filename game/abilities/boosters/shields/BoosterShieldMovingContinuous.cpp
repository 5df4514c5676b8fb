#include "game/abilities/boosters/shields/BoosterShieldMovingContinuous.h"
#include "game/abilities/skills/barriers/SkillMovingShield.h"

namespace Logic::Boosters::Implementations {

void BoosterShieldMovingContinuous::SkillInitializator(Skills::SkillBase& skill) {
  if (auto* shield = dynamic_cast<Skills::SkillMovingShield*>(&skill)) shield->defaultShieldsCount = shieldsCount;
}

}  // namespace Logic::Boosters::Implementations
