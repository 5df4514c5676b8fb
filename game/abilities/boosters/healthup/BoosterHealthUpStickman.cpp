/*
 * Raises the health of the player's crew. Activate plays the sound and sets up a wrapper around a
 * lambda; given the player's controller, the lambda gathers the characters below his weapon and
 * builds a tuned implementation for them. Teardown disposes of the wrapper.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/healthup/BoosterImpl_HealthUpStickman.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerWeapon.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Boosters::Implementations {

// More health for the player's crew. It stays when the booster ends.
class BoosterHealthUpStickman : public ABooster {
 public:
  RangedFloat healthScaler = 2, healPercentage = 1;
  bool useSameScalerForAlStickmans = false;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealthUpStickman, ABooster, healthScaler, healPercentage, useSameScalerForAlStickmans, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  std::optional<Model::LambdaBoosterImpl_ForPlayerWeapon> impl;
};

std::unique_ptr<IBoosterSettings> BoosterHealthUpStickman::Settings() const {
  // Taking 1 off turns a factor into a gain: a scaler of 3 gives 2, and one of 1 gives 0, no
  // change.
  return Figures({Percent(healthScaler.Avg() - 1), Percent(healPercentage.Avg() - 1)});
}

void BoosterHealthUpStickman::Activate() {
  PlaySounds(fxSound, 0.8f);
  // Captures this, so the fields are read when the lambda runs and the booster must still exist
  // then.
  auto strengthen = [this](PlayerWeaponController& player, BoosterPieces& pieces) {
    auto& boost =
        AddPiece<Model::BoosterImpl_HealthUpStickman>(pieces, player.weapon->GetAllBelow<Character::CharacterBase>());
    // The piece is tuned through the reference AddPiece returns, after it has joined the list.
    boost.HealthScaler = healthScaler;
    boost.HealPercentage = healPercentage;
    boost.UseSameScalerForAllCharacters = useSameScalerForAlStickmans;
    boost.Effect = Model::EffectsType::BoosterHealthUpStickman;
  };
  impl.emplace(strengthen, DisposeEach);
  impl->Activate();
}

void BoosterHealthUpStickman::Teardown() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
