#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

namespace UICanvas::Window {

// Least form: the notice of newly opened items; it lists none yet.
class UIItemOpenedWindow : public AWindowBase {
  FIELDS(UIItemOpenedWindow, AWindowBase)

 public:
  void SetDefaultData(bool) {}
};

}  // namespace UICanvas::Window
