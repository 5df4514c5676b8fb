/*
 * Wraps a single healing piece for the player's weapon: Activate creates it, gives it the share
 * and starts it, and Teardown disposes of it.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/heal/BoosterImpl_PlayerHealCatapult.h"

namespace Logic::Boosters::Implementations {

// Mends the player's weapon, once.
class BoosterHealCatapult : public ABooster {
 public:
  // A share, with 1 shown as 100; a range is shown by its average.
  RangedFloat helPercentage = 1;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealCatapult, ABooster, helPercentage, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  std::optional<Model::BoosterImpl_PlayerHealCatapult> impl;
};

std::unique_ptr<IBoosterSettings> BoosterHealCatapult::Settings() const {
  return Figures({Percent(helPercentage.Avg())});
}

void BoosterHealCatapult::Activate() {
  PlaySounds(fxSound, 0.5f);
  impl.emplace();
  // Must be set before the piece is activated, or it would heal by its own default.
  impl->HealPercentage = helPercentage;
  impl->Activate();
}

void BoosterHealCatapult::Teardown() {
  // Teardown also runs for a booster that was never activated, and then there is no piece.
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
