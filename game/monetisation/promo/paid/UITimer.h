#pragma once
#include "runtime/object/Component.h"

class Text;

namespace UI::Iap::Promotions {
// Counts seconds down in real time, and does not stop at zero.
class UITimer : public Component {
 public:
  Ref<Text> timeLabel;
  FIELDS(UITimer, Component, timeLabel)

  void StartTimer(float duration);

 private:
  Routine Count();

  float remainingLifetime = 0;
  RoutineHandle counting;
};
}  // namespace UI::Iap::Promotions
