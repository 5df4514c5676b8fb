/*
 * Declares a continuous booster that holds just a template and settings; the work happens in
 * OnCooldownEnded, and both lifecycle hooks are empty because no strike leaves anything behind in
 * the booster.
 */
#pragma once
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/skills/lightning/LightningStrike.h"
#include "game/abilities/skills/lightning/LightningStrikeChain.h"

namespace Logic::Boosters::Implementations {

// Lightning that jumps among the enemy's stickmen, again and again.
class BoosterLightningStrikeChainContinuous : public ABoosterContinuous {
 public:
  Ref<LightningStrikeChain> chainTemplate;
  // Written over the copy's own LightningSettings at each strike.
  LightningStrike::LightningStrikeSettings settings;
  FIELDS(BoosterLightningStrikeChainContinuous, ABoosterContinuous, chainTemplate, settings)

 protected:
  void InitializeImplementation() override {}
  void DisposeImplementation() override {}
  void OnCooldownEnded() override;
};

}  // namespace Logic::Boosters::Implementations
