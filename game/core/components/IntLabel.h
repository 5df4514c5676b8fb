#pragma once
#include "runtime/canvas/graphics/Text.h"

// Shows a number that code or an animation sets.
class IntLabel : public Component {
 public:
  int value = 0;
  Ref<Text> label;
  FIELDS(IntLabel, Component, value, label)

  void OnFrame() override {
    if (value == cachedValue) return;
    cachedValue = value;
    label->text = std::to_string(value);
  }

 private:
  int cachedValue = 0;
};
