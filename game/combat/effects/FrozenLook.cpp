#include "game/combat/effects/FrozenLook.h"

#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

// It stays on its object, switched off: what is pooled may freeze again within the frame.
void FrozenLook::AddTo(SceneObject& object) {
  if (Ref<FrozenLook> look = object.Get<FrozenLook>()) return look->SetEnabled(true);
  object.Add<FrozenLook>();
}

void FrozenLook::RemoveFrom(SceneObject& object) {
  if (Ref<FrozenLook> look = object.Get<FrozenLook>()) look->SetEnabled(false);
}

void FrozenLook::OnEnabled() {
  if (Ref<SpriteRenderer> renderer = Get<SpriteRenderer>())
    thawed = std::exchange(renderer->material, Content::Load<Material>("Materials/Frozen"));
}

void FrozenLook::ResetMaterial() {
  Ref<SpriteRenderer> renderer = Get<SpriteRenderer>();
  if (thawed && renderer) renderer->material = *thawed;
  thawed.reset();
}
