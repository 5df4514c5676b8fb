#pragma once
#include "game/core/pools/IPoolable.h"
#include "runtime/object/SceneObject.h"

class MaskController;

// The burst of a frost hit. While it is in use it owns a mask, its first child, which whoever froze something shows.
class FrozenExplosionEffect : public Component, public IPoolable {
 public:
  Ref<SceneObject> maskTemplate;
  FIELDS(FrozenExplosionEffect, Component, maskTemplate)

  Ref<MaskController> CurrentMask() const { return currentMask; }

  void InitOnGotFromPool() override;
  void DisposeOnReturnedToPool() override;

 private:
  Ref<MaskController> currentMask;
};
