#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

namespace UICanvas::Window {
// Least form: knows how long it is to wait.
class UIPaywallIAPPropose : public AWindowBase {
 public:
  float showDelay = 0;
  FIELDS(UIPaywallIAPPropose, AWindowBase, showDelay)
};
}  // namespace UICanvas::Window
