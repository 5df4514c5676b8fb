/*
 * Builds three healing pieces, for crew, weapon and tower, gives each its own share and activates
 * them together. Their own effects are switched off, and the callback of the tower piece shows a
 * common one at the tower instead. The pieces stay in one list until the teardown disposes of
 * them.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/heal/BoosterImpl_PlayerHealCatapult.h"
#include "game/abilities/boosters/heal/BoosterImpl_PlayerHealStickman.h"
#include "game/abilities/boosters/heal/BoosterImpl_PlayerHealTower.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/player/tower/Tower.h"

namespace Logic::Boosters::Implementations {

// Heals crew, weapon and tower, once.
class BoosterHealAll : public ABooster {
 public:
  // Shares, not percent: 1 is shown as 100.
  RangedFloat stickmansHealPercentage = 1, catapultHealPercentage = 1, towerHealPercentage = 1;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealAll, ABooster, stickmansHealPercentage, catapultHealPercentage, towerHealPercentage, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  BoosterPieces impl;
};

std::unique_ptr<IBoosterSettings> BoosterHealAll::Settings() const {
  // A range is shown by its average, so 0.2 to 0.4 reads 30. The order is that of the places in
  // the description.
  return Figures({Percent(stickmansHealPercentage.Avg()), Percent(catapultHealPercentage.Avg()),
                  Percent(towerHealPercentage.Avg())});
}

void BoosterHealAll::Activate() {
  using namespace Model;
  PlaySounds(fxSound, 0.5f);
  // This reference is still used after two more pieces have been added, so AddPiece has to leave
  // earlier ones where they are.
  auto& crew = AddPiece<BoosterImpl_PlayerHealStickman>(impl);
  crew.HealPercentage = stickmansHealPercentage;
  auto& weapon = AddPiece<BoosterImpl_PlayerHealCatapult>(impl);
  weapon.HealPercentage = catapultHealPercentage;
  auto& blocks = AddPiece<BoosterImpl_PlayerHealTower>(
      impl, [](Towers::Tower& tower) { ShowEffect(EffectsType::BoosterHealAll, tower.transform.Position()); });
  blocks.HealPercentage = towerHealPercentage;
  // Has to happen before the pieces are activated, or each could show an effect of its own.
  crew.Effect = weapon.Effect = blocks.EffectForPart = EffectsType::None;
  ActivateEach(impl);
}

void BoosterHealAll::Teardown() { DisposeEach(impl); }

}  // namespace Logic::Boosters::Implementations
