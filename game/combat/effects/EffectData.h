#pragma once
#include "game/core/pools/ObjectPools.h"
#include "runtime/content/Asset.h"

// Names one effect's template, for whatever is given its own effect by content.
class EffectData : public Asset {
 public:
  Ref<SceneObject> effectPrefab;
  FIELDS(EffectData, Asset, effectPrefab)

  Ref<SceneObject> Prefab() const { return effectPrefab; }
  Ref<SceneObject> GetOrCreate() const { return Builder().GetOrCreate(); }
  Pooling::InitializationSettings Builder() const { return ObjectPools::WithInit(effectPrefab); }
  Pooling::InitializationSettings BuilderAutoReturned(float returnDelay, bool unscaledTime = false) const {
    return Builder().WithAutoReturn(returnDelay, unscaledTime);
  }
};
