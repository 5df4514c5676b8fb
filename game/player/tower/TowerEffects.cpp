#include "game/player/tower/TowerEffects.h"

#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/pools/ObjectPools.h"

namespace Logic::Towers {

Ref<SceneObject> AttachEffect(EffectManager::EffectsType type, Transform& bearer) {
  Ref<SceneObject> effect = EffectManager::GetContinuosEffect(type, bearer.Position());
  effect->transform.SetParent(bearer);
  effect->transform.SetLocalRotation({});
  return effect;
}

void LetEffectFade(Ref<SceneObject>& attached) {
  Ref<SceneObject> effect = std::exchange(attached, nullptr);
  if (!effect) return;
  effect->transform.SetParent(nullptr);
  if (auto particles = effect->Get<ParticleEmitControl>()) particles->DisableEmittion(false);
  ObjectPools::ReturnDelayed(effect, 1.5f);
}

}  // namespace Logic::Towers
