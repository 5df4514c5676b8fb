#pragma once
#include "runtime/content/Asset.h"

namespace Model {
// An item is a key and a maximum: the bundle has its art for the upgrades below that.
template <class Item, class Key>
bool ListsItem(const std::vector<Item>& items, const Key& key, int upgrade) {
  for (const auto& [itemKey, maxUpgrade] : items)
    if (itemKey == key && upgrade < maxUpgrade) return true;
  return false;
}
}  // namespace Model
