#pragma once
#include <algorithm>
#include <vector>

#include "game/shop/BarStates.h"

// What the upgrade tables of shields and skills share.

// A saved or granted upgrade may lie beyond the table: it counts as the last one.
template <class Entry>
const Entry& NearestUpgrade(const std::vector<Entry>& table, int upgrade) {
  static const Entry blank;
  return table.empty() ? blank : table[std::clamp(upgrade, 0, static_cast<int>(table.size()) - 1)];
}

// The shop has one bar for these goods: it shows the greatest of the three figures.
template <class Entry>
void ChooseShopBar(const std::vector<Entry>& table, int upgrade, bool viaUpgrade, BarStates& barState, float& value) {
  const Entry& entry = NearestUpgrade(table, viaUpgrade && upgrade < std::ssize(table) ? upgrade + 1 : upgrade);
  barState = entry.shopAttackValue > entry.shopDefenceValue ? BarStates::Attack : BarStates::Defence;
  value = std::max(entry.shopAttackValue, entry.shopDefenceValue);
  if (value >= entry.shopDurationValue) return;
  barState = BarStates::Duration;
  value = entry.shopDurationValue;
}
