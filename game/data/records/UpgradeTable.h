#pragma once
#include <algorithm>
#include <type_traits>
#include <vector>

#include "game/monetisation/GameMessages.h"

// Tables of records have an entry for each upgrade. A missing one reads as the neutral value given; with a complaint it
// is reported too.
template <class T>
T EntryOr(const std::vector<T>& table, int upgrade, std::type_identity_t<T> neutral, const char* complaint = nullptr) {
  if (upgrade >= 0 && upgrade < static_cast<int>(table.size())) return table[static_cast<size_t>(upgrade)];
  if (complaint) GameMessages::Warn(complaint);
  return neutral;
}

// What it costs to get from the first upgrade to this one. Steps beyond the table, or priced -1, are free.
inline int CostToUpgrade(const std::vector<int>& stepCosts, int upgrade) {
  int cost = 0;
  for (int step = 0; step < upgrade; step++) cost += std::max(0, EntryOr(stepCosts, step, 0));
  return cost;
}
