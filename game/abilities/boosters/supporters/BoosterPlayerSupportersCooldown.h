#pragma once
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"

namespace Logic::Boosters::Implementations {

// The pet and the tower's mounted weapons reload sooner. It sounds once, when it first finds one of them.
class BoosterPlayerSupportersCooldown : public ABooster {
 public:
  RangedFloat petCooldownScaler = 0.5f, consumableWeaponsCooldownScaler = 0.5f;
  PlaySoundSettings fxSound;
  FIELDS(BoosterPlayerSupportersCooldown, ABooster, petCooldownScaler, consumableWeaponsCooldownScaler, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  bool CanAssign() const override;
  void Activate() override;

 protected:
  void Teardown() override;
  void PlayActivationSound() override;

 private:
  void AddAndSubscribe(BoosterPieces& pieces, std::unique_ptr<IBoosterImplementation> piece);

  bool activationFxPlayed = false;
  BoosterPieces impl;
};

}  // namespace Logic::Boosters::Implementations
