/*
 * Measures the flat distance to a target in each frame and fits one dimension of the sprite to it.
 */
#include "game/core/alignment/ScaleToTarget.h"

#include "game/core/extensions/TransformExtensions.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Utils::Ik {

void ScaleToTarget::OnCreated() { renderer = Get<SpriteRenderer>(); }

void ScaleToTarget::OnFrame() {
  if (!staleTarget) return;
  float distance = Vector2(staleTarget->Position() - transform.Position()).Length();
  Vector3 scale = transform.WorldScale();
  Vector2 drawn = renderer->LocalBounds().Size(), own = renderer->sprite->Size() * influence;
  switch (type) {
    // A sprite 2 wide with an influence of 1 needs a world scale of 3 to cover a distance of 6.
    case Stretch::x: return SetLossyScale(transform, {distance / own.x, scale.y, scale.z});
    case Stretch::y: return SetLossyScale(transform, {scale.x, distance / own.y, scale.z});
    // The size is drawn under the object's scale, so that is divided out: 6 at scale 2 gives 3.
    case Stretch::widht: renderer->size = {distance * influence / scale.x, drawn.y}; return;
    case Stretch::heigth: renderer->size = {drawn.x, distance * influence / scale.y}; return;
  }
}

}  // namespace Utils::Ik
