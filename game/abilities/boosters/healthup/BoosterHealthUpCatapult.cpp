/*
 * Raises the health of the player's weapon. Activate plays the sound and sets up a wrapper around
 * a lambda; given the player's controller, the lambda builds the implementation for his weapon and
 * tunes it. Teardown disposes of the wrapper.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/healthup/BoosterImpl_HealthUpCatapult.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerWeapon.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Boosters::Implementations {

// More health for the player's weapon. It stays when the booster ends.
class BoosterHealthUpCatapult : public ABooster {
 public:
  RangedFloat healthScaler = 2, healPercentage = 1;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealthUpCatapult, ABooster, healthScaler, healPercentage, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  std::optional<Model::LambdaBoosterImpl_ForPlayerWeapon> impl;
};

std::unique_ptr<IBoosterSettings> BoosterHealthUpCatapult::Settings() const {
  // Shown as a gain over 1: a scaler of 2 gives 1, one of 1.25 gives 0.25.
  return Figures({Percent(healthScaler.Avg() - 1), Percent(healPercentage.Avg() - 1)});
}

void BoosterHealthUpCatapult::Activate() {
  PlaySounds(fxSound, 0.8f);
  // Reads the fields through this at the time it is called, so the booster has to outlive the
  // wrapper that holds it.
  auto strengthen = [this](PlayerWeaponController& player, BoosterPieces& pieces) {
    auto& boost = AddPiece<Model::BoosterImpl_HealthUpCatapult>(pieces, std::vector{player.weapon});
    boost.HealthScaler = healthScaler;
    boost.HealPercentage = healPercentage;
    boost.Effect = Model::EffectsType::BoosterHealthUpCatapult;
  };
  // The lambda adds pieces and DisposeEach disposes of them, so the two belong together.
  impl.emplace(strengthen, DisposeEach);
  impl->Activate();
}

void BoosterHealthUpCatapult::Teardown() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
