#include "game/abilities/boosters/healthup/BoosterHealthUpEnemy.h"

#include "game/abilities/boosters/healthup/BaseHealthKeeper.h"
#include "game/abilities/boosters/healthup/BoosterImpl_HealthUpCatapult.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/math/BoundingBox.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Boosters::Implementations {

std::unique_ptr<IBoosterSettings> BoosterHealthUpEnemy::Settings() const {
  return Figures({Percent(std::abs(1 - healthScaler.Avg()))});
}

void BoosterHealthUpEnemy::Activate() {
  PlayActivationSound();
  PlayLater(this, fxSound, 0.2f);
  auto weaken = [this](WeaponController& enemy, BoosterPieces& pieces) {
    BaseHealthKeeper::Keep(enemy);
    auto& boost = AddPiece<Model::BoosterImpl_HealthUpCatapult>(pieces, std::vector{enemy.weapon});
    boost.HealthScaler = healthScaler;
    boost.Effect = Model::EffectsType::BoosterReduceHealth;
    boost.EffectPositionGetter = &BoundingBox::CenterTop;
  };
  impl.emplace(weaken, DisposeEach);
  impl->Activate();
}

void BoosterHealthUpEnemy::Teardown() {
  if (impl) impl->Dispose();
}

}  // namespace Logic::Boosters::Implementations
