/*
 * Heals one ally in each round. The base class sets the rhythm, while this class follows which
 * allies are there and picks one of them.
 */
#pragma once
#include "game/abilities/boosters/IAlive.h"
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/heal/BoosterImpl_HealAlive.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"

class PetWeaponGeneric;
namespace Logic::Towers {
class TowerWeapon;
}

namespace Logic::Boosters::Implementations {

// Heals the pet or one weapon of the tower, again and again. It brings nobody back.
class BoosterHealAlliesContinuous : public ABoosterContinuous {
 public:
  RangedFloat healPercentage = 0.2f;
  PlaySoundSettings fxSound;
  FIELDS(BoosterHealAlliesContinuous, ABoosterContinuous, healPercentage, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  bool CanAssign() const override;

 protected:
  void PlayActivationSound() override;
  void InitializeImplementation() override;
  void OnCooldownEnded() override;
  void DisposeImplementation() override;

 private:
  void HealWith(Model::BoosterImpl_HealAlive&& healer) const;

  // Their callbacks refer to this object and change the three members below.
  BoosterPieces boosters;
  // The allies that are there, killed ones included; each round passes over the dead.
  std::vector<Ref<IAlive>> toHeal;
  // The last pet that was added, known here by its own type so that it can be removed again.
  Ref<PetWeaponGeneric> pet;
  // The tower's weapons as they were when it appeared.
  std::vector<Ref<Towers::TowerWeapon>> weapons;
};

}  // namespace Logic::Boosters::Implementations
