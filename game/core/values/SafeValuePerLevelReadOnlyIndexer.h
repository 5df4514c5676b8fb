#pragma once
#include <algorithm>
#include <vector>

// Reads somebody's table of values for the levels 1, 2, 3 … so that every level has one: those beyond its ends take the
// nearest. It is as cheap as a pointer, so owners make one whenever they are asked. The list must outlive it.
template <class T>
class SafeValuePerLevelReadOnlyIndexer {
 public:
  explicit SafeValuePerLevelReadOnlyIndexer(const std::vector<T>& list, T defaultValue = {})
      : list(&list), defaultValue(std::move(defaultValue)) {}

  T operator[](int level) const {
    if (list->empty()) return defaultValue;
    return (*list)[static_cast<size_t>(std::clamp(level, 1, static_cast<int>(list->size())) - 1)];
  }
  const std::vector<T>& List() const { return *list; }
  auto begin() const { return list->begin(); }
  auto end() const { return list->end(); }

 private:
  const std::vector<T>* list;
  T defaultValue;
};
