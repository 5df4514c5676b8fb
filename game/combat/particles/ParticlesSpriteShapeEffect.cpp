/*
 * Switches the listed particle systems to emit from a sprite renderer, either the parent's or one
 * that is handed in. OnCreated caches each system's own shape, size and renderer before InitShape
 * overwrites them, and the return to the pool restores them.
 */
#include "game/core/caching/CachedValues.h"
#include "game/core/pools/IPoolable.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"

// Lets an effect rise from the outline of the sprite that it hangs on.
class ParticlesSpriteShapeEffect : public Component, public IPoolable {
 public:
  // Switch this off when the caller passes a renderer by itself; otherwise the parent's is taken
  // on leaving the pool.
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

void ParticlesSpriteShapeEffect::OnCreated() {
  for (const Ref<ParticleSystem>& system : toUpdateShape) {
    // The setters run long after this loop, so each holds its own reference to the system.
    cache.CacheValue(system->shape, [system](EmitterShape shape) { system->shape = shape; });
    cache.CacheValue(system->shapeSize, [system](Vector2 size) { system->shapeSize = size; });
    cache.CacheValue(system->shapeRenderer,
                     [system](Ref<SpriteRenderer> renderer) { system->shapeRenderer = renderer; });
  }
}

void ParticlesSpriteShapeEffect::InitShape() {
  // No parent, or one without a sprite, gives null and so the circle.
  InitShape(transform.Parent() ? transform.Parent()->Get<SpriteRenderer>() : nullptr);
}

void ParticlesSpriteShapeEffect::InitShape(Ref<SpriteRenderer> renderer) {
  for (const Ref<ParticleSystem>& system : toUpdateShape) {
    system->shape = renderer ? EmitterShape::Outline : EmitterShape::Circle;
    system->shapeRenderer = renderer;
    // With a width of 0 the circle shrinks to a point.
    system->shapeSize.x = 0;
  }
}

void ParticlesSpriteShapeEffect::InitOnGotFromPool() {
  if (autoInitOnGotFromPool) InitShape();
  Got();
}

void ParticlesSpriteShapeEffect::DisposeOnReturnedToPool() {
  cache.Restore();
  Returned();
}
