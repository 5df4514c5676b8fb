/*
 * Plays idle motions in a random order with pauses between them. Select and the clips take turns
 * through animationFinished: Select switches a state on and clears the flag, then waits until the
 * clip calls AnimationStarted, which sets it again. Only then does the pause before the next
 * choice begin.
 */
#include "game/level/touches/RandomAnimation.h"

#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"

namespace View {

static std::string IdleState(int number) { return "State_" + std::to_string(number); }

void RandomAnimation::OnEnabled() {
  animationFinished = false;
  CallAfter(initialPause, Clock::Real, this, [this] { animationFinished = true; });
  selector = StartRoutine(Select());
}

Routine RandomAnimation::Select() {
  while (true) {
    co_await Until([this] { return animationFinished; });
    int index = Random::Shared().Range(1, animationCount + 1);
    // A repeated number is drawn again in the next frame, which keeps this loop from spinning
    // within a single one.
    if (avoidRepeating && index == lastRandomIndex) {
      co_await NextFrame();
      continue;
    }
    animatorController->Set(IdleState(index), true);
    lastRandomIndex = index;
    animationFinished = false;
    co_await Until([this] { return animationFinished; });
    // With the default values the pause lasts between 10 and 20 seconds.
    co_await RealSeconds(animationChangeTime +
                         Random::Shared().Range(-animationChangeTimeDelta, animationChangeTimeDelta));
  }
}

void RandomAnimation::AnimationStarted() {
  animationFinished = true;
  // Clears every state, so that the motion just begun is not asked for again once it ends.
  for (int i = 1; i <= animationCount; i++) animatorController->Set(IdleState(i), false);
}

}  // namespace View
