#pragma once
#include "game/core/values/RangedFloat.h"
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

}  // namespace Logic::Character
