/*
 * Declares a repeating crew heal that fills in the hooks of the continuous booster: one builds the
 * implementation, one runs it after a cooldown and one disposes of it.
 */
#pragma once
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/heal/BoosterImpl_PlayerHealStickman.h"

namespace Logic::Boosters::Implementations {

// Heals the player's crew, again and again.
class BoosterHealStickmanContinuous : public ABoosterContinuous {
 public:
  RangedFloat healPercentage = 1;
  bool useSameScalerForAlStickmans = false;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealStickmanContinuous, ABoosterContinuous, healPercentage, useSameScalerForAlStickmans, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;

 protected:
  void PlayActivationSound() override;
  void InitializeImplementation() override;
  void OnCooldownEnded() override;
  void DisposeImplementation() override;

 private:
  // One object serves all the heals; it must be filled by InitializeImplementation before
  // OnCooldownEnded uses it.
  std::optional<Model::BoosterImpl_PlayerHealStickman> impl;
};

}  // namespace Logic::Boosters::Implementations
