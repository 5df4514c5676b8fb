/*
 * Gets effects from the effect manager in two ways. The Show functions ask for an automatic
 * return, so their callers keep nothing. The Keep functions hand the object to the caller, who
 * must pass it to PutEffectAway.
 */
#include "game/abilities/boosters/model/BoosterEffects.h"

#include "game/core/extensions/WeaponExtensions.h"
#include "game/core/pools/InitializationSettings.h"
#include "game/core/pools/ObjectPools.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Boosters::Implementations::Model {

namespace {
// The button size at which the effect has scale 1: a button of 8 by 2 gets a scale of 2 by 0.5.
constexpr float cooldownEffectSize = 4;

Pooling::InitializationSettings Passing(EffectsType kind) {
  return EffectManager::GetEffectWithInit(kind).WithAutoReturn(5, false);
}
}  // namespace

void ShowEffect(EffectsType kind, Vector3 place) {
  if (kind != EffectsType::None) Passing(kind).WithPosition(place).GetOrCreate();
}

void ShowEffectUnder(EffectsType kind, Ref<Transform> parent, Vector3 localPlace) {
  if (kind != EffectsType::None) Passing(kind).WithParent(parent).WithLocalPosition(localPlace).GetOrCreate();
}

void ShowEffectOnUnit(EffectsType kind, const Weapon::WeaponGeneric& unit, Vector3 place) {
  // Tested first, so that no root is looked up for an effect that will not be shown.
  if (kind == EffectsType::None) return;
  Passing(kind).WithParent(GetRootTransform(unit), true).WithPosition(place).WithRotation({}).GetOrCreate();
}

void ShowCooldownEffect(Vector2 place, Vector2 size) {
  Vector2 scale = size / cooldownEffectSize;
  Passing(EffectsType::BoosterReduceColdown).WithLossyScale({scale.x, scale.y, 1}).WithPosition(place).GetOrCreate();
}

Ref<SceneObject> KeepEffect(EffectsType kind, Vector3 place) {
  if (kind == EffectsType::None) return nullptr;
  // Does not go through Passing, so nothing returns this effect by itself.
  return EffectManager::GetEffectWithInit(kind).WithPosition(place).GetOrCreate();
}

Ref<SceneObject> KeepEffectUnder(EffectsType kind, Ref<Transform> parent) {
  if (kind == EffectsType::None) return nullptr;
  return EffectManager::GetEffectWithInit(kind).WithParent(parent).WithLocalPosition({}).GetOrCreate();
}

void PutEffectAway(Ref<SceneObject>& effect) {
  // An effect that is already in its pool must not be returned twice. The caller's reference is
  // cleared in either case, so a second call does nothing.
  if (effect && !ObjectPools::IsInPool(effect)) ObjectPools::Return(effect);
  effect = nullptr;
}

}  // namespace Logic::Boosters::Implementations::Model
