#pragma once
#include "game/abilities/boosters/framework/ABoosterContinuousContactReaction.h"
#include "game/abilities/boosters/framework/IBoosterWithDuration.h"
#include "game/abilities/boosters/strikes/BoosterImpl_AcidPool.h"
#include "game/abilities/skills/areas/SkillContactReactions.h"

namespace Logic::Boosters::Implementations {

// What the pool of acid and the wall of fire share: a skill whose area hurts as the booster says.
class ABoosterAreaContinuous : public ABoosterContinuousContactReaction, public Interfaces::IBoosterWithDuration {
 public:
  Ref<Skills::SkillContactReactions> skillTemplate;
  RangedFloat poolWorkDuration = 3;
  FIELDS(ABoosterAreaContinuous, ABoosterContinuousContactReaction, skillTemplate, poolWorkDuration)

  RangedFloat RandomDuration() const override { return poolWorkDuration; }
  void SetRandomDuration(RangedFloat seconds) override { poolWorkDuration = seconds; }

 protected:
  void InitializeImplementation() override;
  void OnCooldownEnded() override;
  void DisposeImplementation() override;

 private:
  std::optional<Model::BoosterImpl_AcidPool> impl;
};

}  // namespace Logic::Boosters::Implementations
