#pragma once
#include "game/core/pools/IPoolable.h"
#include "runtime/object/SceneObject.h"

// Passes taking and returning on to the components of its object and of those below that were active at its creation.
class PoolableParent : public Component, public IPoolable {
  FIELDS(PoolableParent, Component)

 public:
  void OnCreated() override;
  void InitOnGotFromPool() override;
  void DisposeOnReturnedToPool() override;

 private:
  std::vector<Ref<IPoolable>> children;
};
