#pragma once
#include "game/combat/effects/EffectManager.h"

namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Boosters::Implementations::Model {

// How boosters show what they do. The kind None shows nothing.
using EffectsType = EffectManager::EffectsType;

// These go back to their pool by themselves.
void ShowEffect(EffectsType kind, Vector3 place);
void ShowEffectUnder(EffectsType kind, Ref<Transform> parent, Vector3 localPlace = {});
void ShowEffectOnUnit(EffectsType kind, const Weapon::WeaponGeneric& unit, Vector3 place);  // it follows the unit
void ShowCooldownEffect(Vector2 place, Vector2 size);                                       // over a button

// These stay until they are put away.
Ref<SceneObject> KeepEffect(EffectsType kind, Vector3 place);
Ref<SceneObject> KeepEffectUnder(EffectsType kind, Ref<Transform> parent);
void PutEffectAway(Ref<SceneObject>& effect);

}  // namespace Logic::Boosters::Implementations::Model
