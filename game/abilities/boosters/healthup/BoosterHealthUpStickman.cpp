#include "game/abilities/boosters/healthup/BoosterHealthUpStickman.h"

#include "game/abilities/boosters/healthup/BoosterImpl_HealthUpStickman.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Boosters::Implementations {

std::unique_ptr<IBoosterSettings> BoosterHealthUpStickman::Settings() const {
  return Figures({Percent(healthScaler.Avg() - 1), Percent(healPercentage.Avg() - 1)});
}

void BoosterHealthUpStickman::Activate() {
  PlaySounds(fxSound, 0.8f);
  auto strengthen = [this](PlayerWeaponController& player, BoosterPieces& pieces) {
    auto& boost =
        AddPiece<Model::BoosterImpl_HealthUpStickman>(pieces, player.weapon->GetAllBelow<Character::CharacterBase>());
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
