/*
 * Sets up a BoosterImpl_PlayerWeaponExtraDamage for the default slot alone and leaves the work on
 * each shot to it. Activate also starts the buff's sound, and Teardown ends both.
 */
#include "game/abilities/boosters/buffs/BoosterImpl_PlayerWeaponExtraDamage.h"
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/BuffSound.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"

namespace Logic::Boosters::Implementations {

// The player's plain shots hurt more.
class BoosterPlayerWeaponExtraDamage : public ABooster {
 public:
  RangedFloat damageScaler = 2;
  PlaySoundSettings fxSound;
  FIELDS(BoosterPlayerWeaponExtraDamage, ABooster, damageScaler, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  std::optional<Model::BoosterImpl_PlayerWeaponExtraDamage> impl;
  BuffSound buffSound;
};

std::unique_ptr<IBoosterSettings> BoosterPlayerWeaponExtraDamage::Settings() const {
  // An average scaler of 2 gives |2 - 1| = 1, the share that is added to the damage.
  return Figures({Percent(std::abs(damageScaler.Avg() - 1))});
}

void BoosterPlayerWeaponExtraDamage::Activate() {
  // Calling emplace destroys the previous object, so its shot handler and effect must be taken
  // away first.
  if (impl) impl->Dispose();
  PlayActivationSound();
  buffSound.Start(this, fxSound);
  // The false leaves additional shots unchanged, and the one index in the list leaves out shots
  // fired from other slots.
  impl.emplace(object.Id(), std::vector{Global::LevelProjectileControll::DefaultSlotIndex()}, false,
               InfoGameplayController::instance->levelLogic->projectileControl);
  // The range itself is handed over, not a drawn value, so damage can vary from shot to shot. Both
  // settings must be in place before Activate.
  impl->DamageScaler = damageScaler;
  impl->Effect = Model::EffectsType::FuryBaseCatapult;
  impl->Activate();
}

void BoosterPlayerWeaponExtraDamage::Teardown() {
  if (impl) impl->Dispose();
  buffSound.Stop();
}

}  // namespace Logic::Boosters::Implementations
