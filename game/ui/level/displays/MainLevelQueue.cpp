/*
 * Decides whether a window is due and, if so, hands it to the window manager with its callbacks
 * attached. Items are asked in the order in which they were added, so that order is their
 * priority.
 */
#include "game/ui/level/displays/MainLevelQueue.h"

#include "game/ui/framework/windows/AWindowBase.h"
#include "game/ui/framework/windows/WindowManager.h"

namespace UI::MainLevel {

bool MainLevelQueueItem::TryOpen() const {
  // An item without a checker is never due.
  if (!checker || !checker()) return false;
  // The callbacks are copied, for a window that has to wait its turn may be created long after
  // this call returns.
  WindowManager::CreateOrEnqueueWindow(handler.AsBase(), [opened = opened, closed = closed](AWindowBase& window) {
    if (opened) opened(window);
    if (closed) window.Closed.Add(Ref(window), [closed, &window](UIWindowManager::IWindow&) { closed(window); });
  });
  return true;
}

void MainLevelQueue::Add(std::function<bool()> checker, IWindowHandler window, WindowAction initializer,
                         WindowAction onClosed) {
  items.push_back({std::move(checker), std::move(window), std::move(initializer), std::move(onClosed)});
}

bool MainLevelQueue::TryOpenAny() const { return std::ranges::any_of(items, &MainLevelQueueItem::TryOpen); }

}  // namespace UI::MainLevel
