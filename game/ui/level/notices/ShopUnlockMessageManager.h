#pragma once
#include "game/core/util/Singleton.h"
#include "game/ui/level/notices/UnlockItem.h"

namespace Logic::Additional {
// Least form: there are no notices yet, so none is dropped.
class ShopUnlockMessageManager : public Singleton<ShopUnlockMessageManager> {
  FIELDS(ShopUnlockMessageManager, Singleton)

 public:
  bool HasItemsToShow() const { return false; }
  void TankModeOpened() {}
  std::vector<std::shared_ptr<UnlockItem>> GetItems() const { return {}; }
  void WindowClosed(bool) {}
};
}  // namespace Logic::Additional
