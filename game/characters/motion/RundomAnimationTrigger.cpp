#include "game/characters/motion/RundomAnimationTrigger.h"

#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/CoroutineHolder.h"
#include "runtime/animation/Animator.h"

namespace Logic::Character {

void RundomAnimationTrigger::Evaluate() {
  int currentAnimation = canChangeAnimation ? Random::Shared().Range(1, randomAnimationsCount + 1) : 0;
  Get<Animator>()->Set(intParameterName, static_cast<float>(currentAnimation));
  if (!std::exchange(canChangeAnimation, false)) return;
  InvokeDelayed(CoroutineHolder::OneScene(), changeRate.Random(), [self = Ref(this)] {
    if (self) self->canChangeAnimation = true;
  });
}

}  // namespace Logic::Character
