#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class GamePrizeUniqueItemsContainer;

namespace UI::Windows {
// Least form: takes a chest's loot, and shows none.
class UIRewardChestWithAdWindow : public AAutoOpenWindow {
  FIELDS(UIRewardChestWithAdWindow, AAutoOpenWindow)

 public:
  struct ChestHandlers {
    std::string lootBoxLevel;
  };
  ChestHandlers ChestPrefabs() const { return {}; }
  void Initialize(const GamePrizeUniqueItemsContainer&, const std::string& /*chestPrefab*/, bool /*isFree*/,
                  bool /*canBeDoubled*/) {}
};
}  // namespace UI::Windows
