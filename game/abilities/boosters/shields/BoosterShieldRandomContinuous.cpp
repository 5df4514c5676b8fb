#include "game/abilities/boosters/shields/BoosterShieldRandomContinuous.h"

namespace Logic::Boosters::Implementations {

void BoosterShieldRandomContinuous::OnCreated() {
  if (auto* shield = dynamic_cast<Skills::SkillRandomShield*>(skillTemplate.Get()))
    settings.Validate(*shield);
  else
    skillTemplate = nullptr;
}

void BoosterShieldRandomContinuous::SkillInitializator(Skills::SkillBase& skill) {
  if (auto* shield = dynamic_cast<Skills::SkillRandomShield*>(&skill)) shield->settings = settings;
}

}  // namespace Logic::Boosters::Implementations
