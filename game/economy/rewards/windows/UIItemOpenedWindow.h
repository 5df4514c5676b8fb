#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "game/ui/level/notices/UnlockItem.h"

namespace UICanvas::Window {
// Least form: takes its notices, and shows none.
class UIItemOpenedWindow : public AAutoOpenWindow {
  FIELDS(UIItemOpenedWindow, AAutoOpenWindow)

 public:
  void SetData(const std::vector<std::shared_ptr<Logic::Additional::UnlockItem>>& /*items*/, bool /*forceShow*/,
               const std::string& /*customTitleKey*/) {}
  void SetDefaultData(bool /*forceShow*/) {}
};
}  // namespace UICanvas::Window
