#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

namespace UI::SingleMode {
// Least form: it is never open yet.
class UINewSingleLostWindow : public AWindowBase {
  FIELDS(UINewSingleLostWindow, AWindowBase)

 public:
  static inline Ref<UINewSingleLostWindow> instance;

  void DoubleVideoReward() {}
};
}  // namespace UI::SingleMode
