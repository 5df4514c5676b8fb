#pragma once
#include "game/abilities/boosters/defences/GroundDefenceBase.h"
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/boosters/heal/BoosterImpl_HealAlive.h"

namespace Logic::Boosters::Implementations {

// Brings back the broken ground defences from left to right, again and again. A round that has begun is finished even
// when the booster has gone, so it shares the models.
class BoosterReviveGroundDefence : public ABoosterContinuous {
 public:
  PlaySoundSettings fxSound;
  FIELDS(BoosterReviveGroundDefence, ABoosterContinuous, fxSound)

  bool CanAssign() const override;

 protected:
  void PlayActivationSound() override {}
  void InitializeImplementation() override;
  void OnCooldownEnded() override;
  void DisposeImplementation() override;

 private:
  using Reviver = std::shared_ptr<Model::BoosterImpl_HealAlive>;

  Reviver ReviverOf(Ref<Defence::GroundDefenceBase> defence) const;
  static Routine HealEachDefence(std::vector<Reviver> revivers);

  RoutineHandle healer;
  std::vector<Reviver> implementations;
};

}  // namespace Logic::Boosters::Implementations
