/*
 * While enabled, a loop raises one random state of the animator, waits until the clip answers
 * through AnimationStarted, then rests before it picks again. The flag animationFinished joins the
 * two sides: the initial pause raises it first, later the clips do.
 */
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

namespace View {

// Now and then plays one of several idle motions, by the truth values "State_1", "State_2" …
class RandomAnimation : public Component {
 public:
  Ref<Animator> animatorController;
  int animationCount = 3;
  float animationChangeTime = 15, animationChangeTimeDelta = 5;
  float initialPause = 0;
  bool avoidRepeating = false;
  FIELDS(RandomAnimation, Component, animatorController, animationCount, animationChangeTime, animationChangeTimeDelta,
         initialPause, avoidRepeating)

  void AnimationStarted();  // each of the clips calls it
  OPERATIONS(Component, AnimationStarted)

  void OnEnabled() override;
  void OnDisabled() override { selector.Stop(); }

 private:
  Routine Select();

  RoutineHandle selector;
  int lastRandomIndex = -1;
  bool animationFinished = false;
};

static std::string IdleState(int number) { return "State_" + std::to_string(number); }

void RandomAnimation::OnEnabled() {
  animationFinished = false;
  CallAfter(initialPause, Clock::Real, this, [this] { animationFinished = true; });
  selector = StartRoutine(Select());
}

Routine RandomAnimation::Select() {
  while (true) {
    co_await Until([this] { return animationFinished; });
    // The upper end is left out, so a count of 3 gives 1, 2 or 3.
    int index = Random::Shared().Range(1, animationCount + 1);
    if (avoidRepeating && index == lastRandomIndex) {
      // The flag is still raised here, so without this wait repeated draws would spin within one
      // frame.
      co_await NextFrame();
      continue;
    }
    animatorController->Set(IdleState(index), true);
    lastRandomIndex = index;
    animationFinished = false;
    co_await Until([this] { return animationFinished; });
    // With the defaults the rest lasts 10 to 20 seconds, also in a pause.
    co_await RealSeconds(animationChangeTime +
                         Random::Shared().Range(-animationChangeTimeDelta, animationChangeTimeDelta));
  }
}

void RandomAnimation::AnimationStarted() {
  animationFinished = true;
  // Lowers all states, whichever was raised, so that the motion is not entered again.
  for (int i = 1; i <= animationCount; i++) animatorController->Set(IdleState(i), false);
}

}  // namespace View
