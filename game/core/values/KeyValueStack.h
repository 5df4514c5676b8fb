#pragma once
#include <algorithm>
#include <optional>

#include "runtime/object/Event.h"

// Wishes of several requesters, each under a key of its own; the last one counts, and any may be taken back.
template <class TKey, class TValue>
class KeyValueStack {
 public:
  struct Item {
    TKey key;
    TValue value;
  };

  // The top before and after. It is not raised when another requester takes over with an equal value.
  Event<const std::optional<Item>&, const std::optional<Item>&> TopItemChanged;

  std::optional<Item> Top() const { return items.empty() ? std::nullopt : std::optional(items.back()); }

  // False when the key is there already: its entry stays as it is.
  bool Add(TKey key, TValue value) {
    if (Find(key) != items.end()) return false;
    Change([&] { items.push_back({key, value}); });
    return true;
  }

  bool Remove(TKey key) {
    auto item = Find(key);
    if (item == items.end()) return false;
    Change([&] { items.erase(item); });
    return true;
  }

  void Clear() {
    Change([&] { items.clear(); });
  }

  // Drops all that lies above this key.
  void MoveTo(TKey key) {
    if (auto item = Find(key); item != items.end()) Change([&] { items.erase(item + 1, items.end()); });
  }

 private:
  auto Find(const TKey& key) {
    return std::find_if(items.begin(), items.end(), [&](const Item& item) { return item.key == key; });
  }

  void Change(const auto& change) {
    std::optional<Item> before = Top();
    change();
    std::optional<Item> after = Top();
    bool differs = before && after ? before->value != after->value : before || after;
    if (differs) TopItemChanged(before, after);
  }

  std::vector<Item> items;  // the top last
};
