/*
 * Runs a skill with a contact area each time the cooldown ends, and lets
 * InitializeContactReactionArea set up that area.
 */
#include "game/abilities/boosters/strikes/ABoosterAreaContinuous.h"

#include "game/abilities/skills/SkillBase.h"
#include "game/combat/contacts/ContactReactionArea.h"

namespace Logic::Boosters::Implementations {

void ABoosterAreaContinuous::InitializeImplementation() {
  impl.emplace(skillTemplate, [this](Skills::SkillBase& skill) {
    // The cast throws unless the template is a SkillContactReactions.
    InitializeContactReactionArea(*dynamic_cast<Skills::SkillContactReactions&>(skill).ReactionsArea());
  });
}

void ABoosterAreaContinuous::OnCooldownEnded() {
  // Set before activation, so this round uses the present duration.
  impl->Duration = poolWorkDuration;
  impl->Activate();
}

void ABoosterAreaContinuous::DisposeImplementation() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
