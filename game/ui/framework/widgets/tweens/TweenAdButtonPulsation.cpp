/*
 * Builds an endless sequence that swells and tilts a button together, bounces both back and rests;
 * one round lasts 0.3 + 0.4 + 1.5 = 2.2 seconds.
 */
#include "game/ui/framework/widgets/tweens/TweenAdButtonPulsation.h"

#include "runtime/object/Transform.h"

namespace UI::Utils::TweenAnimations {

::Tween TweenAdButtonPulsation::CreateTween() {
  return ::Tween::Sequence()
      .Append(ScaleTo(transform, 1.1f, 0.3f))
      .Join(RotateLocalTo(transform, 3, 0.3f))
      .Append(ScaleTo(transform, 1, 0.4f).Ease(Ease::OutBounce))
      .Join(RotateLocalTo(transform, 0, 0.4f).Ease(Ease::OutBounce))
      .Wait(1.5f)
      .Loops(::Tween::Endless);
}

}  // namespace UI::Utils::TweenAnimations
