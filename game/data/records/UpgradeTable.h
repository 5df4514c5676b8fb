#pragma once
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
