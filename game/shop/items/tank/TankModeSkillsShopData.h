#pragma once

#include "game/shop/items/castle/SkillsShopData.h"

// A skill of the tank. Charges that were won as a prize do not open it.
class TankModeSkillsShopData : public SkillsShopData {
 public:
  bool CanPurchase() const override { return opensAtLevel < 1 || IsOpeningTankLevelWon(); }
};
