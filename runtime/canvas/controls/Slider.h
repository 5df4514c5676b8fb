#pragma once
#include "runtime/canvas/controls/Control.h"

// A value that is set by sliding a handle along its parent's width. The fill ends where the handle stands.
class Slider : public Control, public IDraggable {
 public:
  float low = 0, high = 1;
  bool wholeNumbers = false;
  Ref<RectTransform> fill, handle;
  FIELDS(Slider, Control, low, high, wholeNumbers, fill, handle, value)

  Event<float> changed;

  float Value() const { return value; }
  void SetValue(float newValue);
  void SetValueSilently(float newValue);
  float Share() const;  // 0 at the low end, 1 at the high one

  void OnCreated() override { SetValueSilently(value); }
  void OnPress(const Finger& finger) override;
  void OnDrag(const Finger& finger) override;

 private:
  void Follow(const Finger& finger);
  float value = 0;
};
