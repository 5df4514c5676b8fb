/*
 * Lends a frost burst a pooled mask for as long as it is in use: taken and hidden when the burst
 * leaves the pool, returned with it if still attached.
 */
#include "game/combat/frost/FrozenExplosionEffect.h"

#include "game/combat/frost/MaskController.h"
#include "game/core/pools/ObjectPools.h"

void FrozenExplosionEffect::InitOnGotFromPool() {
  Ref<SceneObject> mask = ObjectPools::WithInit(maskTemplate)
                              .WithParent(transform)
                              .WithPosition(transform.Position())
                              .WithLocalScale({1, 1, 1})
                              .GetOrCreate();
  currentMask = mask->Get<MaskController>();
  // Frost::MaskOf looks for the mask at child 0.
  mask->transform.SetSiblingIndex(0);
  // Hidden until MaskController::Show turns it on.
  mask->SetActive(false);
  Got();
}

// A mask that has gone with the frozen thing returns by itself.
void FrozenExplosionEffect::DisposeOnReturnedToPool() {
  if (currentMask && currentMask->transform.Parent().Get() == &transform) ObjectPools::Return(currentMask->object);
  currentMask = nullptr;
  Returned();
}
