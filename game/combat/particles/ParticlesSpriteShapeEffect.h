#pragma once
#include "game/core/caching/CachedValues.h"
#include "game/core/pools/IPoolable.h"
#include "runtime/object/SceneObject.h"

class ParticleSystem;
class SpriteRenderer;

// Lets an effect rise from the outline of the sprite that it hangs on.
class ParticlesSpriteShapeEffect : public Component, public IPoolable {
 public:
  bool autoInitOnGotFromPool = true;
  std::vector<Ref<ParticleSystem>> toUpdateShape;
  FIELDS(ParticlesSpriteShapeEffect, Component, autoInitOnGotFromPool, toUpdateShape)

  void InitShape();                              // from its parent
  void InitShape(Ref<SpriteRenderer> renderer);  // without one, from a point

  void InitOnGotFromPool() override;
  void DisposeOnReturnedToPool() override;
  void OnCreated() override;

 private:
  CachedValues cache;
};
