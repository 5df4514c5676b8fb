/*
 * Heals the crew of the player's weapon in one go. Activate plays the sound, builds a fresh
 * implementation, copies the tuning into it and starts it; Teardown disposes of it.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/heal/BoosterImpl_PlayerHealStickman.h"

namespace Logic::Boosters::Implementations {

// Heals the player's crew, once.
class BoosterHealStickman : public ABooster {
 public:
  RangedFloat healPercentage = 1;
  bool useSameScalerForAlStickmans = false;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealStickman, ABooster, healPercentage, useSameScalerForAlStickmans, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  std::optional<Model::BoosterImpl_PlayerHealStickman> impl;
};

std::unique_ptr<IBoosterSettings> BoosterHealStickman::Settings() const {
  return Figures({Percent(healPercentage.Avg())});
}

void BoosterHealStickman::Activate() {
  PlaySounds(fxSound, 0.5f);
  impl.emplace();
  // Both values go in before Activate, because Ready passes on whatever it finds when it runs.
  impl->HealPercentage = healPercentage;
  impl->UseSameScalerForAllCharacters = useSameScalerForAlStickmans;
  impl->Activate();
}

void BoosterHealStickman::Teardown() {
  // Without an earlier Activate impl is still empty, and there is nothing to dispose of.
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
