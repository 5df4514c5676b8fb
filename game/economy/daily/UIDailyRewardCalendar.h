#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

namespace UICanvas::Window {
// Least form: it is never open yet.
class UIDailyRewardCalendar : public AWindowBase {
  FIELDS(UIDailyRewardCalendar, AWindowBase)

 public:
  static inline Ref<UIDailyRewardCalendar> instance;

  void AdCallback(bool) {}
};
}  // namespace UICanvas::Window
