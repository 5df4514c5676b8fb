/*
 * Each time the cooldown ends, a fresh copy of the chain template gets the booster's settings and
 * strikes. Nothing is kept between strikes, so setup and disposal have nothing to do.
 */
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/abilities/skills/lightning/LightningStrike.h"
#include "game/abilities/skills/lightning/LightningStrikeChain.h"

namespace Logic::Boosters::Implementations {

// Lightning that jumps among the enemy's stickmen, again and again.
class BoosterLightningStrikeChainContinuous : public ABoosterContinuous {
 public:
  Ref<LightningStrikeChain> chainTemplate;
  LightningStrike::LightningStrikeSettings settings;
  FIELDS(BoosterLightningStrikeChainContinuous, ABoosterContinuous, chainTemplate, settings)

 protected:
  void InitializeImplementation() override {}
  void DisposeImplementation() override {}
  void OnCooldownEnded() override;
};

void BoosterLightningStrikeChainContinuous::OnCooldownEnded() {
  Ref<LightningStrikeChain> chain = Copy(chainTemplate);
  chain->LightningSettings = settings;
  // Subscribed before Strike, so that even a chain that ends inside that call has its object
  // destroyed.
  chain->ChainEnds.Add(chain, [chain] { Destroy(Ref<SceneObject>(chain->object), 3); });
  chain->Strike();
}

}  // namespace Logic::Boosters::Implementations
