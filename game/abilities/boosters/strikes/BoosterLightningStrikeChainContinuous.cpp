#include "game/abilities/boosters/strikes/BoosterLightningStrikeChainContinuous.h"

namespace Logic::Boosters::Implementations {

void BoosterLightningStrikeChainContinuous::OnCooldownEnded() {
  Ref<LightningStrikeChain> chain = Copy(chainTemplate);
  chain->LightningSettings = settings;
  chain->ChainEnds.Add(chain, [chain] { Destroy(Ref<SceneObject>(chain->object), 3); });
  chain->Strike();
}

}  // namespace Logic::Boosters::Implementations
