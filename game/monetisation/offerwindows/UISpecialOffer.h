#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

namespace UICanvas::Window {
// Least form: it is never open yet.
class UISpecialOffer : public AWindowBase {
  FIELDS(UISpecialOffer, AWindowBase)

 public:
  static inline Ref<UISpecialOffer> instance;

  void RewardVideoCallback() {}
  void RewardedAdClosedCallback() {}
};
}  // namespace UICanvas::Window
