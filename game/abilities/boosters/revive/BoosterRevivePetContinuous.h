#pragma once
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/boosters/revive/BoosterImpl_RevivePet.h"

namespace Logic::Boosters::Implementations {

// Brings back the pet, again and again. It sounds only when the pet comes back.
class BoosterRevivePetContinuous : public ABoosterContinuous {
 public:
  PlaySoundSettings fxSound;
  FIELDS(BoosterRevivePetContinuous, ABoosterContinuous, fxSound)

  bool CanAssign() const override;

 protected:
  void PlayActivationSound() override {}
  void InitializeImplementation() override;
  void OnCooldownEnded() override;
  void DisposeImplementation() override;

 private:
  std::optional<Model::BoosterImpl_RevivePet> impl;
};

}  // namespace Logic::Boosters::Implementations
