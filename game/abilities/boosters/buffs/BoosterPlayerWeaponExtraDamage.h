/*
 * Declares the booster that raises the damage of shots from the default slot. Its own fields are
 * the settings, and the running state lives in impl and buffSound.
 */
#pragma once
#include "game/abilities/boosters/buffs/BoosterImpl_PlayerWeaponExtraDamage.h"
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/BuffSound.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"

namespace Logic::Boosters::Implementations {

// The player's plain shots hurt more.
class BoosterPlayerWeaponExtraDamage : public ABooster {
 public:
  RangedFloat damageScaler = 2;
  PlaySoundSettings fxSound;
  FIELDS(BoosterPlayerWeaponExtraDamage, ABooster, damageScaler, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  // Empty until the first Activate, which is why Teardown tests it.
  std::optional<Model::BoosterImpl_PlayerWeaponExtraDamage> impl;
  BuffSound buffSound;
};

}  // namespace Logic::Boosters::Implementations
