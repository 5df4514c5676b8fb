#include "game/core/pools/IPoolable.h"
#include "game/core/pools/ObjectPools.h"
#include "runtime/object/SceneObject.h"

// On a pooled effect: fills it with drops of acid for each use. They have a pool of their own, for they leap out of it.
class AcidSplash : public Component, public IPoolable {
 public:
  Ref<SceneObject> drop;  // a template
  int count = 5;
  FIELDS(AcidSplash, Component, drop, count)

  void InitOnGotFromPool() override;
};

void AcidSplash::InitOnGotFromPool() {
  for (int i = 0; i < count; i++) {
    Ref<SceneObject> taken = ObjectPools::WithInit(drop).WithAutoReturn(2.5f, false).GetOrCreate();
    taken->transform.SetParent(transform);
    taken->transform.SetLocalPosition({});
  }
  Got();
}
