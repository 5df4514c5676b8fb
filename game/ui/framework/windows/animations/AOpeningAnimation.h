#pragma once
#include "game/ui/framework/windows/animations/AnimationArgs.h"
#include "runtime/object/SceneObject.h"

namespace UIWindowManager::Adapters::Animations {

// Beside a window, it takes the place of the plain opening motion.
class AOpeningAnimation : public Component {
  FIELDS(AOpeningAnimation, Component)
  virtual void Play(const OpenAnimationArgs& args) = 0;
};

}  // namespace UIWindowManager::Adapters::Animations
