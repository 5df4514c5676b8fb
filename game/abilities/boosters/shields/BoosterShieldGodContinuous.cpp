/*
 * Raises a shield from a template each time the cooldown ends, for a duration that can be changed
 * while the booster is in use. Setup builds the shield model, and later calls work on that same
 * model. InitializeImplementation must therefore run before OnCooldownEnded, which uses it without
 * a check.
 */
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/boosters/framework/IBoosterWithDuration.h"
#include "game/abilities/boosters/model/BoosterImpl_ShieldGod.h"
#include "game/abilities/shields/TowerShieldSkill.h"
#include "runtime/text/Format.h"

namespace Logic::Boosters::Implementations {

// A shield that nothing passes, again and again.
class BoosterShieldGodContinuous : public ABoosterContinuous, public Interfaces::IBoosterWithDuration {
 public:
  Ref<Skills::TowerShieldSkill> shieldSkillTemplate;
  RangedFloat shieldWorkDuration = 3;
  FIELDS(BoosterShieldGodContinuous, ABoosterContinuous, shieldSkillTemplate, shieldWorkDuration)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  RangedFloat RandomDuration() const override { return shieldWorkDuration; }
  void SetRandomDuration(RangedFloat seconds) override { shieldWorkDuration = seconds; }

 protected:
  void InitializeImplementation() override;
  void OnCooldownEnded() override;
  void DisposeImplementation() override;

 private:
  std::optional<Model::BoosterImpl_ShieldGod> impl;
};

std::unique_ptr<IBoosterSettings> BoosterShieldGodContinuous::Settings() const {
  // Only the average is shown, so a range from 2 to 4 reads like a fixed 3.
  return Figures({FormatNumber(shieldWorkDuration.Avg(), "0")});
}

void BoosterShieldGodContinuous::InitializeImplementation() {
  impl.emplace(shieldSkillTemplate, nullptr);
  impl->TakeClearZoneOf(*this);
  impl->Duration = shieldWorkDuration;
}

void BoosterShieldGodContinuous::OnCooldownEnded() {
  // Copied again for each round, so that a value given to SetRandomDuration after setup counts
  // from the next shield on.
  impl->Duration = shieldWorkDuration;
  impl->Activate();
}

void BoosterShieldGodContinuous::DisposeImplementation() {
  // Disposal may come without a setup before it, and then there is nothing to do.
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
