#pragma once
#include "game/core/util/Singleton.h"

namespace Logic::Additional {
// Least form: there are no notices yet, so none is dropped.
class ShopUnlockMessageManager : public Singleton<ShopUnlockMessageManager> {
  FIELDS(ShopUnlockMessageManager, Singleton)

 public:
  bool HasItemsToShow() const { return false; }
  void TankModeOpened() {}
};
}  // namespace Logic::Additional
