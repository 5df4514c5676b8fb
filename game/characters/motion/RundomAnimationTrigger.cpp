#include "game/characters/motion/RundomAnimationTrigger.h"

#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/CoroutineHolder.h"
#include "runtime/animation/Animator.h"

namespace Logic::Character {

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
