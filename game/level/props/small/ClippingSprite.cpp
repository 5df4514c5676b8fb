/*
 * Each frame turns the drop of the object below its starting height into the clipping value of its
 * material. The starting height is read once, in OnStart.
 */
#include "runtime/content/Content.h"
#include "runtime/graphics/Material.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Component.h"
#include "runtime/object/SceneObject.h"

// Cuts its sprite off from below as it sinks.
class ClippingSprite : public Component {
 public:
  float minClippingValue = 0.8f, maxClippingValue = 1;
  float height = 2.4f;
  float magicConst = 2.5f;  // the depth at which all of it would be gone
  FIELDS(ClippingSprite, Component, minClippingValue, maxClippingValue, height, magicConst)

  void OnStart() override;
  void OnFrame() override;

 private:
  Vector2 savedPos{0, 10};
};

void ClippingSprite::OnStart() {
  SpriteRenderer& renderer = *Get<SpriteRenderer>();
  renderer.material = Content::Load<Material>("Materials/Clipping");
  renderer.OwnMaterial().SetNumber("_Alpha", 0);
  renderer.OwnMaterial().SetNumber("_Height", height);
  savedPos = transform.LocalPosition();
}

void ClippingSprite::OnFrame() {
  // With the default depth of 2.5 a drop of 0.25 gives 0.9. From a drop of 0.5 on, the lower bound
  // 0.8 holds, and above the start the value stays at 1.
  float left = 1 - (savedPos.y - transform.LocalPosition().y) / magicConst;
  Get<SpriteRenderer>()->OwnMaterial().SetNumber("_ClipDown", std::clamp(left, minClippingValue, maxClippingValue));
}
