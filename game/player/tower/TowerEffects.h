#pragma once
#include "game/combat/effects/EffectManager.h"

namespace Logic::Towers {

// Flames and acid that cling to a block or a weapon.
Ref<SceneObject> AttachEffect(EffectManager::EffectsType type, Transform& bearer);

}  // namespace Logic::Towers
