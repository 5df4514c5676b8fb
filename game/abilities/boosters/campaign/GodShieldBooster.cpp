#include "game/abilities/boosters/campaign/GodShieldBooster.h"

namespace Logic::Boosters::Implementations {

void GodShieldBooster::Activate() {
  PlayActivationSound();
  impl.emplace(shieldSkillTemplate, nullptr);
  impl->TakeClearZoneOf(*this);
  impl->Duration = duration;
  impl->Activate();
}

void GodShieldBooster::Teardown() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
