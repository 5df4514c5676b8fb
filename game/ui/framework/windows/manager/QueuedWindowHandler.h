#pragma once
#include "game/ui/framework/windows/IWindowHandler.h"

namespace UIWindowManager {

// A window that waits for its turn, with all that it takes to show it then.
class QueuedWindowHandler {
 public:
  QueuedWindowHandler(IWindowHandler handler, std::function<void()> showWindowAction, std::function<bool()> validator,
                      bool keepInqueueUntilShown)
      : handler(std::move(handler)),
        showWindowAction(std::move(showWindowAction)),
        validator(std::move(validator)),
        keepInqueueUntilShown(keepInqueueUntilShown) {}

  const IWindowHandler& Handler() const { return handler; }
  bool KeepInqueueUntilShown() const { return keepInqueueUntilShown; }  // it outlasts its scene

  // False when the window is no longer wanted.
  bool ShowWindow() const {
    if (validator && !validator()) return false;
    if (showWindowAction) showWindowAction();
    return true;
  }

 private:
  IWindowHandler handler;
  std::function<void()> showWindowAction;
  std::function<bool()> validator;
  bool keepInqueueUntilShown;
};

}  // namespace UIWindowManager
