/*
 * Heals the crew of the player's weapon repeatedly. One implementation is made in
 * InitializeImplementation and activated again whenever a cooldown ends. InitializeImplementation
 * has to run before OnCooldownEnded, which uses the implementation without testing it.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/heal/BoosterImpl_PlayerHealStickman.h"
#include "game/abilities/boosters/model/BoosterEffects.h"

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
  std::optional<Model::BoosterImpl_PlayerHealStickman> impl;
};

std::unique_ptr<IBoosterSettings> BoosterHealStickmanContinuous::Settings() const {
  return Figures({Percent(healPercentage.Avg())});
}

void BoosterHealStickmanContinuous::PlayActivationSound() {
  ABooster::PlayActivationSound();
  // Comes on top of the base class's sound and doesn't replace it.
  PlayLater(this, fxSound, 0.5f);
}

void BoosterHealStickmanContinuous::InitializeImplementation() {
  impl.emplace();
  // Takes the place of the default BoosterHealStickman effect, which the one-shot booster keeps.
  impl->Effect = Model::EffectsType::BoosterHealingPotion;
}

void BoosterHealStickmanContinuous::OnCooldownEnded() {
  // Copied before every heal and not once at the start, so a changed field counts from the next
  // cooldown on.
  impl->HealPercentage = healPercentage;
  impl->UseSameScalerForAllCharacters = useSameScalerForAlStickmans;
  impl->Activate();
}

void BoosterHealStickmanContinuous::DisposeImplementation() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
