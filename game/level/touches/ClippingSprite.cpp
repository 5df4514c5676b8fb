/*
 * Tells the clipping material how much of the sprite to leave visible, measured by how far it has
 * sunk below its position at the start.
 */
#include "game/level/touches/ClippingSprite.h"

#include "runtime/content/Content.h"
#include "runtime/graphics/Material.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"

void ClippingSprite::OnStart() {
  SpriteRenderer& renderer = *Get<SpriteRenderer>();
  renderer.material = Content::Load<Material>("Materials/Clipping");
  renderer.OwnMaterial().SetNumber("_Alpha", 0);
  renderer.OwnMaterial().SetNumber("_Height", height);
  savedPos = transform.LocalPosition();
}

void ClippingSprite::OnFrame() {
  // With a magicConst of 2.5, sinking by 0.25 leaves 0.9. Sinking by 1 would leave 0.6, which the
  // default limits raise to 0.8, and rising above the start stays at 1.
  float left = 1 - (savedPos.y - transform.LocalPosition().y) / magicConst;
  Get<SpriteRenderer>()->OwnMaterial().SetNumber("_ClipDown", std::clamp(left, minClippingValue, maxClippingValue));
}
