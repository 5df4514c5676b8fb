#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

namespace UICanvas::Window {
// Least form: it is never open yet.
class UIAchievementsWindow : public AWindowBase {
  FIELDS(UIAchievementsWindow, AWindowBase)

 public:
  static inline Ref<UIAchievementsWindow> instance;

  void RewardVideoCallback() {}
};
}  // namespace UICanvas::Window
