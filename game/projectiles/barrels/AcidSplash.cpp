#include "game/projectiles/barrels/AcidSplash.h"

#include "game/core/pools/ObjectPools.h"

void AcidSplash::InitOnGotFromPool() {
  for (int i = 0; i < count; i++) {
    Ref<SceneObject> taken = ObjectPools::WithInit(drop).WithAutoReturn(2.5f, false).GetOrCreate();
    taken->transform.SetParent(transform);
    taken->transform.SetLocalPosition({});
  }
  Got();
}
