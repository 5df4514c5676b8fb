/*
 * Builds a tween on first request, keeps it, and lets a stack of pause holders rule its playback:
 * a change in the stack pauses or plays it, and TryPlay refuses while it is held.
 */
#include "game/ui/framework/widgets/tweens/ATweenAnimation.h"

namespace UI::Utils::TweenAnimations {

ATweenAnimation::ATweenAnimation() { tweenPauser.StateShanged.Add(this, &ATweenAnimation::OnPauseChanged); }

::Tween ATweenAnimation::Tween() {
  if (animation) return animation;
  animation = CreateTween();
  // A tween first asked for during a pause must not run until the stack is released.
  if (tweenPauser.IsActive()) animation.Pause();
  return animation;
}

bool ATweenAnimation::TryPlay() {
  if (tweenPauser.IsActive()) return false;
  if (Tween().IsComplete())
    animation.Restart();
  else
    animation.Play();
  return true;
}

void ATweenAnimation::OnPauseChanged(bool paused) {
  if (paused)
    animation.Pause();
  else
    Tween().Play();
}

}  // namespace UI::Utils::TweenAnimations
