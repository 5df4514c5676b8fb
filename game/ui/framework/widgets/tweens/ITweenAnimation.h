#pragma once
#include "runtime/object/Type.h"
#include "runtime/time/Tween.h"

class ActivationStack;

namespace UI::Utils::TweenAnimations {

// A motion of a button that stands still while anybody holds its pauser.
class ITweenAnimation {
 public:
  virtual ~ITweenAnimation() = default;
  virtual ::Tween Tween() = 0;
  virtual ActivationStack& TweenPauser() = 0;
};

}  // namespace UI::Utils::TweenAnimations
