/*
 * Plays the booster's sounds and binds one health piece to the player's tower. On activation the
 * binder calls the lambda for the tower that is there and again for one spawned later, and each
 * call makes a new piece from this booster's figures. The binder then activates that piece, and
 * Teardown disposes of it.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/healthup/BoosterImpl_HealthUpTower.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerTower.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/player/tower/Tower.h"

namespace Logic::Boosters::Implementations {

// More health for the player's tower. It stays when the booster ends.
class BoosterHealthUpTower : public ABooster {
 public:
  RangedFloat healthScaler = 2, healPercentage = 1;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealthUpTower, ABooster, healthScaler, healPercentage, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  std::optional<Model::LambdaBoosterImpl_ForPlayerTower> impl;
};

std::unique_ptr<IBoosterSettings> BoosterHealthUpTower::Settings() const {
  return Figures({Percent(healthScaler.Avg() - 1), Percent(healPercentage.Avg() - 1)});
}

void BoosterHealthUpTower::Activate() {
  PlaySounds(fxSound, 0.8f);
  // Only fills in the piece; the binder activates it afterwards, so the figures must be set here.
  auto strengthen = [this](Towers::Tower& tower, BoosterPieces& pieces) {
    auto& boost = AddPiece<Model::BoosterImpl_HealthUpTower>(pieces, std::vector{Ref(&tower)});
    boost.HealthScaler = healthScaler;
    boost.HealPercentage = healPercentage;
    boost.EffectForTower = Model::EffectsType::BoosterHealthUpTowerHeart;
    boost.EffectForPart = Model::EffectsType::BoosterHealthUpTowerSparks;
  };
  // If a binder is left from an earlier activation, emplace destroys it first, and its destructor
  // ends its subscription.
  impl.emplace(strengthen, DisposeEach);
  impl->Activate();
}

void BoosterHealthUpTower::Teardown() {
  // There is no binder if Activate has not run. The piece's own Dispose merely forgets its towers,
  // which is why the health gained is kept.
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
