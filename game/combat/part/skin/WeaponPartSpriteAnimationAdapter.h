#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Curve.h"

class BundleLoadedPart;
class WeaponPart;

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
