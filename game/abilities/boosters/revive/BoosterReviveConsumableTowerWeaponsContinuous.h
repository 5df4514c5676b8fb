#pragma once
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/boosters/heal/BoosterImpl_HealAlive.h"
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerTower.h"
#include "game/abilities/boosters/revive/BoosterImpl_ReviveTowerWeapon.h"

namespace Logic::Boosters::Implementations {

// Brings back the weapons that are mounted on the tower, again and again. It sounds only when one comes back.
class BoosterReviveConsumableTowerWeaponsContinuous : public ABoosterContinuous {
 public:
  Model::HealTypes healType = Model::HealTypes::ReviveAndHeal;
  bool useSameHealPercentage = true;
  RangedFloat healPercentage = 1;
  PlaySoundSettings fxSound;
  FIELDS(BoosterReviveConsumableTowerWeaponsContinuous, ABoosterContinuous, healType, useSameHealPercentage,
         healPercentage, fxSound)

  bool CanAssign() const override;

 protected:
  void PlayActivationSound() override {}
  void InitializeImplementation() override;
  void OnCooldownEnded() override;
  void DisposeImplementation() override;

 private:
  void InitializeReviver(Model::BoosterImpl_ReviveTowerWeapon& reviver) const;
  void OnRevived(Model::BoosterImpl_HealAlive::HealEventArgs& args);

  std::optional<Model::LambdaBoosterImpl_ForPlayerTower> towerWaiter;
  Model::BoosterImpl_ReviveTowerWeapon* weaponsReviver = nullptr;  // the waiter owns it
  bool soundPlayed = false;
};

}  // namespace Logic::Boosters::Implementations
