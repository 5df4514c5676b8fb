/*
 * Joins the repeating cycle of its base class to a skill spawner. A derived booster chooses the
 * skill by its template and may adjust each new one in SkillInitializator, while the spawner is
 * handled here.
 */
#pragma once
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/boosters/framework/IBoosterWithDuration.h"
#include "game/abilities/boosters/model/ABoosterImpl_SkillSpawner.h"
#include "game/abilities/skills/SkillBase.h"

namespace Logic::Boosters::Implementations {

// A booster that uses a skill, again and again.
class ABoosterSkillSpawnerContinuous : public ABoosterContinuous, public Interfaces::IBoosterWithDuration {
 public:
  Ref<Skills::SkillBase> skillTemplate;
  // Seconds that a use of the skill lasts; separate from repeatDelay, the wait between two uses.
  RangedFloat skillWorkDuration = 3;
  FIELDS(ABoosterSkillSpawnerContinuous, ABoosterContinuous, skillTemplate, skillWorkDuration)

  RangedFloat RandomDuration() const override { return skillWorkDuration; }
  void SetRandomDuration(RangedFloat seconds) override { skillWorkDuration = seconds; }

 protected:
  // Prepares each new skill, just before it starts.
  virtual void SkillInitializator(Skills::SkillBase&) {}
  void OnCooldownEnded() override;
  void InitializeImplementation() override;
  void DisposeImplementation() override;

 private:
  // Empty until activation. It calls back into this booster, and so must not be used after it.
  std::optional<Model::ABoosterImpl_SkillSpawner> impl;
};

}  // namespace Logic::Boosters::Implementations
