/*
 * Lets each round of the repeating cycle start a skill through one spawner, which is made at
 * activation and disposed of at teardown.
 */
#include "game/abilities/boosters/framework/ABoosterSkillSpawnerContinuous.h"

namespace Logic::Boosters::Implementations {

void ABoosterSkillSpawnerContinuous::InitializeImplementation() {
  impl.emplace(skillTemplate, [this](Skills::SkillBase& skill) { SkillInitializator(skill); });
  impl->Duration = skillWorkDuration;
}

void ABoosterSkillSpawnerContinuous::OnCooldownEnded() {
  // Taken over anew in each round, so a duration changed in the meantime still counts.
  impl->Duration = skillWorkDuration;
  impl->Activate();
}

void ABoosterSkillSpawnerContinuous::DisposeImplementation() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
