/*
 * Wraps an inner shield booster: Activate builds it from the template, hands it this booster's
 * clear zone and duration and starts it, and Teardown disposes of it.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterWithDuration.h"
#include "game/abilities/boosters/model/BoosterImpl_ShieldGod.h"
#include "game/abilities/shields/TowerShieldSkill.h"

namespace Logic::Boosters::Implementations {

// One short shield that nothing passes: the breather after a continue.
class GodShieldBooster : public ABooster, public Interfaces::IBoosterWithDuration {
 public:
  RangedFloat duration = 3;
  Ref<Skills::TowerShieldSkill> shieldSkillTemplate;
  FIELDS(GodShieldBooster, ABooster, duration, shieldSkillTemplate)

  RangedFloat RandomDuration() const override { return duration; }
  void SetRandomDuration(RangedFloat seconds) override { duration = seconds; }
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  std::optional<Model::BoosterImpl_ShieldGod> impl;
};

void GodShieldBooster::Activate() {
  PlayActivationSound();
  // Builds a fresh inner booster, and destroys an earlier one if there is any.
  impl.emplace(shieldSkillTemplate, nullptr);
  impl->TakeClearZoneOf(*this);
  // Set before the inner Activate, so that the shield starts with this duration.
  impl->Duration = duration;
  impl->Activate();
}

void GodShieldBooster::Teardown() {
  // The optional is still empty if the booster ends without having been activated.
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
