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
    place = transform.LocalPosition();
    size = transform.LocalScale();
    Fit();
  }
  void OnFrame() override {
    if (shape != Screen::Aspect()) Fit();
  }

 private:
  void Fit() {
    constexpr float phone = 16.0f / 9, tablet = 4.0f / 3;
    shape = Screen::Aspect();
    float share = std::clamp((phone - shape) / (phone - tablet), 0.0f, 1.0f);
    transform.SetLocalPosition(place + shift * share);
    transform.SetLocalScale(size * Lerp(1.0f, scale, share));
  }

  Vector3 place, size;
  float shape = 0;
};
