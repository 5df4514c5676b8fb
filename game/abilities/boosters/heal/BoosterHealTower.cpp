/*
 * Mends the blocks of the player's tower in one activation. It plays the sound, builds a new
 * implementation, gives it the heal range and starts it; Teardown disposes of it.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/heal/BoosterImpl_PlayerHealTower.h"

namespace Logic::Boosters::Implementations {

// Mends the player's tower, once.
class BoosterHealTower : public ABooster {
 public:
  RangedFloat healPercentage = 1;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealTower, ABooster, healPercentage, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  std::optional<Model::BoosterImpl_PlayerHealTower> impl;
};

std::unique_ptr<IBoosterSettings> BoosterHealTower::Settings() const {
  // Only the average can be shown here, since the real share is drawn at random later, in
  // BoosterImpl_HealTower.
  return Figures({Percent(healPercentage.Avg())});
}

void BoosterHealTower::Activate() {
  PlaySounds(fxSound, 0.5f);
  impl.emplace();
  impl->HealPercentage = healPercentage;
  impl->Activate();
}

void BoosterHealTower::Teardown() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
