/*
 * Declares the booster that scales the special weapon's cooldown, whose multiplier lives in the
 * weapon's control slot.
 */
#pragma once
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/model/BoosterImpl_ExtraValues.h"

namespace Logic::Boosters::Implementations {

// The tower's special weapon recharges sooner.
class BoosterToweSecialWeaponCooldown : public ABooster {
 public:
  // The factor for the cooldown: 0.5 halves the wait, and 1 would leave it as it is.
  RangedFloat cooldownScaler = 0.5f;
  PlaySoundSettings fxSound;
  FIELDS(BoosterToweSecialWeaponCooldown, ABooster, cooldownScaler, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  bool CanAssign() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  // Stays empty if Activate finds no control slot, so Teardown tests it.
  std::optional<Model::BoosterImpl_ExtraValues> cooldowner;
};

}  // namespace Logic::Boosters::Implementations
