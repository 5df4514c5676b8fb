/*
 * Decouples a window that reports progress from the control that draws it: the same share ends up
 * as the fill of an image or the value of a slider, whichever receiver the window refers to.
 */
#pragma once
#include "runtime/canvas/controls/Slider.h"
#include "runtime/canvas/graphics/Image.h"

namespace UICanvas::Window {
// Shows a share, from 0 to 1, of a download.
class UIBundleLoadingReceiver : public Component {
  FIELDS(UIBundleLoadingReceiver, Component)

 public:
  // Neither override clamps or checks its control, so callers keep the value within 0 to 1.
  virtual void SetValue(float value) = 0;
};

class UIBundleLoadingBarReceiver : public UIBundleLoadingReceiver {
 public:
  Ref<Image> bar;
  FIELDS(UIBundleLoadingBarReceiver, UIBundleLoadingReceiver, bar)

  void SetValue(float value) override { bar->fill = value; }
};

class UIBundleLoadingSliderReceiver : public UIBundleLoadingReceiver {
 public:
  Ref<Slider> slider;
  FIELDS(UIBundleLoadingSliderReceiver, UIBundleLoadingReceiver, slider)

  void SetValue(float value) override { slider->SetValue(value); }
};
}  // namespace UICanvas::Window
