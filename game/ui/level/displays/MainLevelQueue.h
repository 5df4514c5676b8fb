#pragma once
#include <functional>
#include <vector>

#include "game/ui/framework/windows/IWindowHandler.h"

namespace UI::MainLevel {

using WindowAction = std::function<void(UIWindowManager::Windows::AWindowBase&)>;

// A window that may be due when a level starts.
struct MainLevelQueueItem {
  std::function<bool()> checker;
  IWindowHandler handler;
  WindowAction opened, closed;  // the first runs before it is shown

  // True when it is due; it then opens now, or when its turn comes.
  bool TryOpen() const;
};

// Windows that compete for the start of a level: only the first that is due opens, and the others are not asked.
class MainLevelQueue {
 public:
  void Add(std::function<bool()> checker, IWindowHandler window, WindowAction initializer = {},
           WindowAction onClosed = {});
  bool TryOpenAny() const;

 private:
  std::vector<MainLevelQueueItem> items;
};

}  // namespace UI::MainLevel
