#include "game/abilities/boosters/shields/BoosterShieldGodContinuous.h"
#include "runtime/text/Format.h"

namespace Logic::Boosters::Implementations {

std::unique_ptr<IBoosterSettings> BoosterShieldGodContinuous::Settings() const {
  return Figures({FormatNumber(shieldWorkDuration.Avg(), "0")});
}

void BoosterShieldGodContinuous::InitializeImplementation() {
  impl.emplace(shieldSkillTemplate, nullptr);
  impl->TakeClearZoneOf(*this);
  impl->Duration = shieldWorkDuration;
}

void BoosterShieldGodContinuous::OnCooldownEnded() {
  impl->Duration = shieldWorkDuration;
  impl->Activate();
}

void BoosterShieldGodContinuous::DisposeImplementation() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
