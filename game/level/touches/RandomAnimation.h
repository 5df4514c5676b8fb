#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class Animator;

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

}  // namespace View
