#pragma once
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Image;
class Sprite;

// The icon of a reward that flies in a curve to where it belongs, and shrinks on its way. Places are those of the
// world.
class UIFlyingReward : public Component {
 public:
  static constexpr float DEFAULT_DURATION = 1;

  Ref<Transform> itemRoot;
  Ref<Image> itemIcon;
  FIELDS(UIFlyingReward, Component, itemRoot, itemIcon)

  // Each sets out in the next frame. The first hides the image then; to show it again is up to the caller.
  static Tween Fly(Ref<Image> origin, Vector3 to, float duration = DEFAULT_DURATION);
  static Tween Fly(Ref<Sprite> icon, Vector3 from, Vector3 to, float duration = DEFAULT_DURATION);
  Tween Fly(Vector3 from, Vector3 to, float duration = DEFAULT_DURATION);

  Ref<Sprite> Icon() const;
  void SetIcon(Ref<Sprite> icon);

  void OnCreated() override;
  void OnEnabled() override;

 private:
  static UIFlyingReward& Take(Ref<Sprite> icon);
  Routine SetOut(Tween flight, Vector3 from);

  Vector3 initScale;
  std::function<void()> onDelayedPlay;
};
