/*
 * Declares a repeating shield booster whose duration can be read and set through an interface. The
 * duration field is what the figures, the interface and the shield model are all fed from.
 */
#pragma once
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/boosters/framework/IBoosterWithDuration.h"
#include "game/abilities/boosters/model/BoosterImpl_ShieldGod.h"
#include "game/abilities/skills/shields/TowerShieldSkill.h"

namespace Logic::Boosters::Implementations {

// A shield that nothing passes, again and again.
class BoosterShieldGodContinuous : public ABoosterContinuous, public Interfaces::IBoosterWithDuration {
 public:
  Ref<Skills::TowerShieldSkill> shieldSkillTemplate;
  RangedFloat shieldWorkDuration = 3;
  FIELDS(BoosterShieldGodContinuous, ABoosterContinuous, shieldSkillTemplate, shieldWorkDuration)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  RangedFloat RandomDuration() const override { return shieldWorkDuration; }
  // This changes the field only; the model receives it when the next cooldown ends.
  void SetRandomDuration(RangedFloat seconds) override { shieldWorkDuration = seconds; }

 protected:
  void InitializeImplementation() override;
  void OnCooldownEnded() override;
  void DisposeImplementation() override;

 private:
  // Empty until InitializeImplementation, since the model needs the template to be built.
  std::optional<Model::BoosterImpl_ShieldGod> impl;
};

}  // namespace Logic::Boosters::Implementations
