#pragma once
#include <algorithm>
#include <functional>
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
template <class Step, class CostOf = std::identity>
int CostToUpgrade(const std::vector<Step>& steps, int upgrade, CostOf costOf = {}) {
  int cost = 0;
  for (int step = 0; step < upgrade && step < std::ssize(steps); step++)
    cost += std::max(0, std::invoke(costOf, steps[step]));
  return cost;
}
