/*
 * Sets the animator's "offset" to a random number once, at the start. The object must have an
 * Animator; tree behaves just the same.
 */
#pragma once
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"
#include "runtime/object/SceneObject.h"

// Keeps like idle motions out of step.
class anim_offset : public Component {
  FIELDS(anim_offset, Component)

 public:
  void OnStart() override { Get<Animator>()->Set("offset", Random::Shared().Value()); }
};

class tree : public anim_offset {
  FIELDS(tree, anim_offset)
};
