#include "game/combat/particles/ParticlesSpriteShapeEffect.h"

#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

void ParticlesSpriteShapeEffect::OnCreated() {
  for (const Ref<ParticleSystem>& system : toUpdateShape) {
    cache.CacheValue(system->shape, [system](EmitterShape shape) { system->shape = shape; });
    cache.CacheValue(system->shapeSize, [system](Vector2 size) { system->shapeSize = size; });
    cache.CacheValue(system->shapeRenderer,
                     [system](Ref<SpriteRenderer> renderer) { system->shapeRenderer = renderer; });
  }
}

void ParticlesSpriteShapeEffect::InitShape() {
  InitShape(transform.Parent() ? transform.Parent()->Get<SpriteRenderer>() : nullptr);
}

void ParticlesSpriteShapeEffect::InitShape(Ref<SpriteRenderer> renderer) {
  for (const Ref<ParticleSystem>& system : toUpdateShape) {
    system->shape = renderer ? EmitterShape::Outline : EmitterShape::Circle;
    system->shapeRenderer = renderer;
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
