#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/CoroutineHolder.h"
#include "game/core/values/RangedFloat.h"
#include "runtime/animation/Animator.h"
#include "runtime/object/Component.h"

namespace Logic::Character {

// Now and then breaks an idle animation with one of its variants. The clips call Evaluate at their ends.
class RundomAnimationTrigger : public Component {
 public:
  int randomAnimationsCount = 2;
  std::string intParameterName;  // 0 is the main animation
  RangedFloat changeRate{6, 8};  // seconds until the next variant
  FIELDS(RundomAnimationTrigger, Component, randomAnimationsCount, intParameterName, changeRate)

  void Evaluate();
  OPERATIONS(Component, Evaluate)

 private:
  bool canChangeAnimation = true;
};

void RundomAnimationTrigger::Evaluate() {
  static Random chance;  // its own: what is only seen must not change what happens
  int currentAnimation = canChangeAnimation ? chance.Range(1, randomAnimationsCount + 1) : 0;
  Get<Animator>()->Set(intParameterName, static_cast<float>(currentAnimation));
  if (!std::exchange(canChangeAnimation, false)) return;
  InvokeDelayed(CoroutineHolder::OneScene(), chance.Range(changeRate.minValue, changeRate.maxValue),
                [self = Ref(this)] {
                  if (self) self->canChangeAnimation = true;
                });
}

}  // namespace Logic::Character
