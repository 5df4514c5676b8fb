#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"

// Beside an animator: lets code on other objects hear the events of its clips.
class AnimatorCallbacksAdapter : public Component {
  FIELDS(AnimatorCallbacksAdapter, Component)

 public:
  Event<std::string> Callback;

  void AnimationCallback(std::string id) { Callback(id); }
  OPERATIONS(Component, AnimationCallback)
};
