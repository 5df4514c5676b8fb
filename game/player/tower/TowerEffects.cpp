/*
 * Gets a continuous effect at the bearer's position and makes it a child, so that it follows the
 * bearer's moves and turns.
 */
#include "game/player/tower/TowerEffects.h"

namespace Logic::Towers {

Ref<SceneObject> AttachEffect(EffectManager::EffectsType type, Transform& bearer) {
  Ref<SceneObject> effect = EffectManager::GetContinuosEffect(type, bearer.Position());
  effect->transform.SetParent(bearer);
  effect->transform.SetLocalRotation({});
  return effect;
}

}  // namespace Logic::Towers
