/*
 * Raises the health of the player's crew, weapon and tower with a single booster. Activate
 * collects three pieces, two tied to the player's weapon and one to his tower, and then starts
 * them together. Each piece carries a lambda that builds the matching implementation and copies
 * its scaler and heal range. Teardown disposes of the pieces.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/healthup/BoosterImpl_HealthUpCatapult.h"
#include "game/abilities/boosters/healthup/BoosterImpl_HealthUpStickman.h"
#include "game/abilities/boosters/healthup/BoosterImpl_HealthUpTower.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerTower.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerWeapon.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/player/tower/Tower.h"

namespace Logic::Boosters::Implementations {

// More health for crew, weapon and tower. It stays when the booster ends.
class BoosterHealthUpAll : public ABooster {
 public:
  RangedFloat stickmansHealthScaler = 2, stickmansHealAmount = 1;
  RangedFloat catapultHealthScaler = 2, catapultHealAmount = 1;
  RangedFloat towerHealthScaler = 2, towerHealAmount = 1;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealthUpAll, ABooster, stickmansHealthScaler, stickmansHealAmount, catapultHealthScaler,
         catapultHealAmount, towerHealthScaler, towerHealAmount, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  // Holds the outer pieces made in Activate; the lambdas put theirs into the list they get as a
  // parameter.
  BoosterPieces impl;
};

std::unique_ptr<IBoosterSettings> BoosterHealthUpAll::Settings() const {
  // The scalers are factors, so 1 is taken off to show the gain: a scaler of 2 gives 1, one of 1.5
  // gives 0.5. The figures come in pairs of scaler and heal, for crew, weapon and tower in that
  // order.
  return Figures({Percent(stickmansHealthScaler.Avg() - 1), Percent(stickmansHealAmount.Avg() - 1),
                  Percent(catapultHealthScaler.Avg() - 1), Percent(catapultHealAmount.Avg() - 1),
                  Percent(towerHealthScaler.Avg() - 1), Percent(towerHealAmount.Avg() - 1)});
}

void BoosterHealthUpAll::Activate() {
  PlaySounds(fxSound, 0.5f);
  // The lambdas capture this and read the fields when they run, not when they are made, so the
  // booster must still exist whenever one of them is called.
  auto crew = [this](PlayerWeaponController& player, BoosterPieces& pieces) {
    auto& boost =
        AddPiece<Model::BoosterImpl_HealthUpStickman>(pieces, player.weapon->GetAllBelow<Character::CharacterBase>());
    boost.HealthScaler = stickmansHealthScaler;
    boost.HealPercentage = stickmansHealAmount;
  };
  auto weapon = [this](PlayerWeaponController& player, BoosterPieces& pieces) {
    auto& boost = AddPiece<Model::BoosterImpl_HealthUpCatapult>(pieces, std::vector{player.weapon});
    boost.HealthScaler = catapultHealthScaler;
    boost.HealPercentage = catapultHealAmount;
  };
  auto blocks = [this](Towers::Tower& tower, BoosterPieces& pieces) {
    auto& boost = AddPiece<Model::BoosterImpl_HealthUpTower>(pieces, std::vector{Ref(&tower)});
    boost.HealthScaler = towerHealthScaler;
    boost.HealPercentage = towerHealAmount;
    // The booster's own effect is shown once, at the tower; the crew and weapon lambdas set none.
    Model::ShowEffect(Model::EffectsType::BoosterHealthUpAll, tower.transform.Position());
  };
  // DisposeEach goes along as the counterpart of the lambda, to dispose of the pieces it added.
  AddPiece<Model::LambdaBoosterImpl_ForPlayerWeapon>(impl, crew, DisposeEach);
  AddPiece<Model::LambdaBoosterImpl_ForPlayerWeapon>(impl, weapon, DisposeEach);
  AddPiece<Model::LambdaBoosterImpl_ForPlayerTower>(impl, blocks, DisposeEach);
  ActivateEach(impl);
}

void BoosterHealthUpAll::Teardown() { DisposeEach(impl); }

}  // namespace Logic::Boosters::Implementations
