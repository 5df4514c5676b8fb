/*
 * Passes its settings to the random shields that the base class spawns, after checking them
 * against the template.
 */
#include "game/abilities/boosters/framework/ABoosterSkillSpawnerContinuous.h"
#include "game/abilities/skills/barriers/SkillRandomShield.h"

namespace Logic::Boosters::Implementations {

// Mirrors that light up here and there before the tower, again and again.
class BoosterShieldRandomContinuous : public ABoosterSkillSpawnerContinuous {
 public:
  Skills::SkillRandomShield::RandomShieldSettings settings;
  FIELDS(BoosterShieldRandomContinuous, ABoosterSkillSpawnerContinuous, settings)

  void OnCreated() override;

 protected:
  void SkillInitializator(Skills::SkillBase& skill) override;
};

// The template must be a SkillRandomShield. One of another type, or none, ends as null here.
void BoosterShieldRandomContinuous::OnCreated() {
  if (auto* shield = dynamic_cast<Skills::SkillRandomShield*>(skillTemplate.Get()))
    settings.Validate(*shield);
  else
    skillTemplate = nullptr;
}

void BoosterShieldRandomContinuous::SkillInitializator(Skills::SkillBase& skill) {
  // The skill gets a copy, so later changes to these settings don't reach it.
  if (auto* shield = dynamic_cast<Skills::SkillRandomShield*>(&skill)) shield->settings = settings;
}

}  // namespace Logic::Boosters::Implementations
