#include "game/ui/framework/windows/animations/PanelMotion.h"

#include "runtime/canvas/graphics/Image.h"

namespace UIWindowManager::Adapters::Animations {

Tween PanelMotion::Play(Component& animation, float seconds) const {
  Tween both = Tween::Sequence().Clock(Clock::Real).Owner(animation);
  both.Append(ScaleTo(animation.transform.Child(0), scale, seconds).Ease(scaleEase));
  if (Ref<Image> background = animation.Get<Image>()) both.Join(FadeTo(background, alpha, seconds).Ease(fadeEase));
  return both;
}

Vector3 PanelMotion::HidePanel(Component& animation) {
  Ref<Transform> panel = animation.transform.Child(0);
  Vector3 designed = panel->LocalScale();
  panel->SetLocalScale({});
  return designed;
}

}  // namespace UIWindowManager::Adapters::Animations
