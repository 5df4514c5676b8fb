#pragma once
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/skills/lightning/LightningStrike.h"

namespace Logic::Boosters::Implementations {

// A bolt from the sky onto the road, again and again.
class BoosterLightningStrikeContinuous : public ABoosterContinuous {
 public:
  Ref<LightningStrike> boltTemplate;
  LightningStrike::LightningStrikeSettings settings;
  FIELDS(BoosterLightningStrikeContinuous, ABoosterContinuous, boltTemplate, settings)

 protected:
  void InitializeImplementation() override {}
  void DisposeImplementation() override {}
  void OnCooldownEnded() override;
};

}  // namespace Logic::Boosters::Implementations
