#include "game/abilities/boosters/healthup/BoosterHealthUpTower.h"

#include "game/abilities/boosters/healthup/BoosterImpl_HealthUpTower.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/player/tower/Tower.h"

namespace Logic::Boosters::Implementations {

std::unique_ptr<IBoosterSettings> BoosterHealthUpTower::Settings() const {
  return Figures({Percent(healthScaler.Avg() - 1), Percent(healPercentage.Avg() - 1)});
}

void BoosterHealthUpTower::Activate() {
  PlaySounds(fxSound, 0.8f);
  auto strengthen = [this](Towers::Tower& tower, BoosterPieces& pieces) {
    auto& boost = AddPiece<Model::BoosterImpl_HealthUpTower>(pieces, std::vector{Ref(&tower)});
    boost.HealthScaler = healthScaler;
    boost.HealPercentage = healPercentage;
    boost.EffectForTower = Model::EffectsType::BoosterHealthUpTowerHeart;
    boost.EffectForPart = Model::EffectsType::BoosterHealthUpTowerSparks;
  };
  impl.emplace(strengthen, DisposeEach);
  impl->Activate();
}

void BoosterHealthUpTower::Teardown() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
