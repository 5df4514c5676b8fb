/*
 * Gives a trap's piece its sprite and shapes its collider to match. Either component may be
 * missing, and the step that needs it is then skipped.
 */
#include "game/modes/tank/traps/TankModeTrapPart.h"

#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Search.h"
#include "runtime/physics/colliders/PolygonCollider.h"

void TankModeTrapPart::SetSprite(Ref<Sprite> sprite) {
  if (SpriteRenderer()) spriteRenderer->sprite = sprite;
}

void TankModeTrapPart::UpdatePhysicsCollider() {
  // Call it after SetSprite, as the paths come from the sprite held now.
  if (PolygonCollider() && SpriteRenderer() && spriteRenderer->sprite)
    polygonCollider->SetPaths(spriteRenderer->sprite->Outline());
}

Ref<SpriteRenderer> TankModeTrapPart::SpriteRenderer() {
  // The leading :: names the class, which the method's own name hides.
  if (!spriteRenderer) spriteRenderer = Get<::SpriteRenderer>();
  return spriteRenderer;
}

Ref<PolygonCollider> TankModeTrapPart::PolygonCollider() {
  if (!polygonCollider) polygonCollider = Get<::PolygonCollider>();
  return polygonCollider;
}
