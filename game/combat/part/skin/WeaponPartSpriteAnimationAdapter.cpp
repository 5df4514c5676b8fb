#include "game/combat/bundles/BundleLoadedPart.h"
#include "game/combat/part/WeaponPart.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Component.h"
#include "runtime/time/Curve.h"

// Shows a row of pictures on a part, one after the other. Each is the sprite of a BundleLoadedPart, and so has the look
// of the unit's upgrade.
class WeaponPartSpriteAnimationAdapter : public Component {
 public:
  Ref<WeaponPart> targetPart;
  bool autoPlay = true;
  std::vector<Ref<BundleLoadedPart>> frames;
  Curve frameByLifetime = Curve::Line(0, 1);
  float duration = 1;
  bool inverse = false;
  float normalizedTime = 0;  // for a clip to write, when it does not play by itself
  FIELDS(WeaponPartSpriteAnimationAdapter, Component, targetPart, autoPlay, frames, frameByLifetime, duration, inverse,
         normalizedTime)

  void OnFrame() override;

 private:
  float timer = 0;
};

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
