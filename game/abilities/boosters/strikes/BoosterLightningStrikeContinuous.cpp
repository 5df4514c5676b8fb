#include "game/abilities/boosters/strikes/BoosterLightningStrikeContinuous.h"

#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/combat/effects/EffectManager.h"

namespace Logic::Boosters::Implementations {

void BoosterLightningStrikeContinuous::OnCooldownEnded() {
  Ref<LightningStrike> bolt = Copy(boltTemplate);
  bolt->HitEffect = EffectManager::EffectsType::BoosterLightningStrikeExplosion;
  bolt->Settings = settings;
  bolt->StrikeVertical();
  Destroy(Ref<SceneObject>(bolt->object), 3);
}

}  // namespace Logic::Boosters::Implementations
