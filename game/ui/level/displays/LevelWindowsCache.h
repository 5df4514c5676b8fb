#pragma once
#include "game/ui/level/displays/MainLevelQueue.h"

namespace UI::MainLevel {

// Windows of a level's start that all open, one after another, if they are due.
class LevelWindowsCache {
 public:
  void Add(std::function<bool()> openPredicate, IWindowHandler windowHandler, WindowAction initializer) {
    items.push_back({std::move(openPredicate), std::move(windowHandler), std::move(initializer), {}});
  }

  // True when any was due.
  bool CreateOrEnqueueAllValid() const {
    bool any = false;
    for (const WItem& item : items) any |= item.TryOpen();
    return any;
  }

 private:
  using WItem = MainLevelQueueItem;
  std::vector<WItem> items;
};

}  // namespace UI::MainLevel
