#pragma once
#include "game/abilities/boosters/framework/ABoosterSkillSpawnerContinuous.h"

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

}  // namespace Logic::Boosters::Implementations
