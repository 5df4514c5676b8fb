/*
 * Declares the booster that scales skill cooldowns, which can be assigned only when the player has
 * a skill selected.
 */
#pragma once
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/model/BoosterImpl_ExtraValues.h"

namespace Logic::Boosters::Implementations {

// Skills recharge sooner.
class BoosterSkillsCooldown : public ABooster {
 public:
  // The factor for the cooldown, so smaller means faster: 0.5 halves the wait.
  RangedFloat skillsCooldownScaler = 0.5f;
  PlaySoundSettings fxSound;
  FIELDS(BoosterSkillsCooldown, ABooster, skillsCooldownScaler, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  bool CanAssign() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  static void ShowOverButtons();

  // Empty until an Activate gets past the CanAssign check.
  std::optional<Model::BoosterImpl_ExtraValues> cooldowner;
};

}  // namespace Logic::Boosters::Implementations
