#pragma once
#include "game/meta/map/windows/AOverlayWindow.h"
#include "game/monetisation/analytics/Analytics.h"
#include "runtime/canvas/controls/Button.h"

// A stickman who looks in beside the win window and asks for a rating.
class UIRateStickmanWindow : public AOverlayWindow {
 public:
  Ref<Button> rate;
  FIELDS(UIRateStickmanWindow, AOverlayWindow, rate)

  void OnCreated() override {
    using Grindle::Assets::Scripts::Analytics::Analytics;
    AOverlayWindow::OnCreated();
    rate->clicked.Add(Ref(this), [] { Analytics::Rate_click(Analytics::RateClickSource::PopUpStickman); });
    Opened.Add(Ref(this), [](IWindow&) { Analytics::RateWindow_Showed(Analytics::RateProposeSource::PopUpStickman); });
  }
};
