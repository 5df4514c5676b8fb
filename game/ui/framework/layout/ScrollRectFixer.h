#pragma once
#include "runtime/canvas/controls/ScrollView.h"

// Stops its object's scroll view when that one's speed is no number.
class ScrollRectFixer : public Component {
 public:
  FIELDS(ScrollRectFixer, Component)

  bool IsVelocityNaN() const { return std::isnan(scrollRect->Velocity().x) || std::isnan(scrollRect->Velocity().y); }

  void OnCreated() override { scrollRect = Get<ScrollView>(); }
  void OnFrame() override {
    if (scrollRect && IsVelocityNaN()) scrollRect->SetVelocity({});
  }

 private:
  Ref<ScrollView> scrollRect;
};
