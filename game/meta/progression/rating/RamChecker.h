#pragma once
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/helper/Helper.h"
#include "runtime/platform/Device.h"

namespace Logic::Additional {

// The shop and an advert together are too much for a device with little memory.
class RamChecker {
 public:
  static bool CanShowAds() {
    return !Helper::IsActiveScene(SceneIndex::ShopScene) || Device::MemoryInMegabytes() >= 3000;
  }
};

}  // namespace Logic::Additional
