#include "game/combat/part/skin/WeaponPartSpriteAnimationAdapter.h"

#include "game/combat/bundles/BundleLoadedPart.h"
#include "game/combat/part/WeaponPart.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

void WeaponPartSpriteAnimationAdapter::OnFrame() {
  if (!targetPart || targetPart->IsDestroyed() || !targetPart->object.IsActive() || frames.empty()) return;
  if (autoPlay) {
    timer += Time::frame;
    normalizedTime = timer / duration;
    if (timer > duration) timer = 0;
  }
  normalizedTime = Clamp01(normalizedTime);
  float share = Clamp01(frameByLifetime.At(inverse ? 1 - normalizedTime : normalizedTime));
  size_t frame = static_cast<size_t>(share * static_cast<float>(frames.size())) % frames.size();
  targetPart->GetSpriteRenderer()->sprite = frames[frame]->PartRenderer()->sprite;
}
