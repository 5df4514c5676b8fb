#pragma once
#include "game/shop/BarStates.h"

namespace Shop {
struct ItemData;

// The one figure that a cell shows of its good, from 0 to 100.
struct CellStat {
  BarStates state = BarStates::None;
  float current = 0;
  float next = 0;           // after one more upgrade; 0: not to be shown
  bool hasCounter = false;  // of its upgrades

  static CellStat Of(const ItemData& item);
};
}  // namespace Shop
