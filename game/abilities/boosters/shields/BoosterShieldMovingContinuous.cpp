/*
 * Passes one number, the count of shields, to each skill the base class spawns, and shows the same
 * number in the booster's figures.
 */
#include "game/abilities/boosters/framework/ABoosterSkillSpawnerContinuous.h"
#include "game/abilities/skills/barriers/SkillMovingShield.h"

namespace Logic::Boosters::Implementations {

// A column of shields before the tower, again and again.
class BoosterShieldMovingContinuous : public ABoosterSkillSpawnerContinuous {
 public:
  int shieldsCount = 3;
  FIELDS(BoosterShieldMovingContinuous, ABoosterSkillSpawnerContinuous, shieldsCount)

  std::unique_ptr<IBoosterSettings> Settings() const override { return Figures({std::to_string(shieldsCount)}); }

 protected:
  void SkillInitializator(Skills::SkillBase& skill) override;
};

// A skill of another type is left as it is, so a wrong template keeps its own count.
void BoosterShieldMovingContinuous::SkillInitializator(Skills::SkillBase& skill) {
  if (auto* shield = dynamic_cast<Skills::SkillMovingShield*>(&skill)) shield->defaultShieldsCount = shieldsCount;
}

}  // namespace Logic::Boosters::Implementations
