#pragma once
#include "runtime/input/Screen.h"
#include "runtime/object/Component.h"
#include "runtime/object/Transform.h"

// Moves and shrinks a piece of scenery that a tablet's screen would cut off. The values are those for 4:3.
class NarrowScreenPose : public Component {
 public:
  Vector3 shift;
  float scale = 1;
  FIELDS(NarrowScreenPose, Component, shift, scale)

  void OnCreated() override {
    constexpr float phone = 16.0f / 9, tablet = 4.0f / 3;
    float share = std::clamp((phone - Screen::Aspect()) / (phone - tablet), 0.0f, 1.0f);
    transform.SetLocalPosition(transform.LocalPosition() + shift * share);
    transform.SetLocalScale(transform.LocalScale() * Lerp(1.0f, scale, share));
  }
};
