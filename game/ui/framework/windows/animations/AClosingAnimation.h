#pragma once
#include "game/ui/framework/windows/animations/AnimationArgs.h"
#include "runtime/object/SceneObject.h"

namespace UIWindowManager::Adapters::Animations {

// Beside a window, it takes the place of the plain closing motion.
class AClosingAnimation : public Component {
  FIELDS(AClosingAnimation, Component)
  virtual void Play(const CloseAnimationArgs& args) = 0;
};

}  // namespace UIWindowManager::Adapters::Animations
