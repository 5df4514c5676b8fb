#pragma once
#include <algorithm>
#include <climits>
#include <functional>
#include <optional>
#include <string>
#include <vector>

// What all inventories share: how they read a saved number, and the checks that it then has to pass.
//   SetTowerUpgrade(i, LoadSavedInt(KeyAt("tower_upgrade", i), 0, "Cannot load tower upgrade"));
// The setter refuses what cannot be; the key then keeps its value.

constexpr int NoItem = 999;  // nothing is selected, a slot is empty

// A missing key begins with its default, which is saved at once. One that holds no whole number is left as it is,
// reported unless the complaint is empty, and gives nothing.
std::optional<int> TryLoadSavedInt(const std::string& key, int byDefault, const std::string& complaint);
// The same, with the default in place of nothing.
int LoadSavedInt(const std::string& key, int byDefault, const std::string& complaint = "");

// One step of restoring a saved game. Its failure is reported, unless the complaint is empty, and the next step
// follows.
void RestoreValue(const std::string& complaint, const std::function<void()>& step);

inline std::string KeyAt(const std::string& prefix, int index) { return prefix + std::to_string(index); }
// A count that is full stays full.
inline int SumWithoutOverflow(int count, int more) {
  return static_cast<int>(std::clamp<long long>(0LL + count + more, INT_MIN, INT_MAX));
}
inline bool IsFlag(int value) { return value == 0 || value == 1; }
inline bool IsIndexBelow(int index, int count) { return index >= 0 && index < count; }
template <class T>
bool IsIndexOf(const std::vector<T>& list, int index) {
  return IsIndexBelow(index, static_cast<int>(list.size()));
}

// The place of the first item that passes the test; -1 when there is none.
template <class T, class Test>
int FirstIndexWhere(const std::vector<T>& list, Test test) {
  for (size_t i = 0; i < list.size(); i++)
    if (test(list[i])) return static_cast<int>(i);
  return -1;
}
template <class T>
int FirstIndexOf(const std::vector<T>& list, const T& item) {
  return FirstIndexWhere(list, [&](const T& each) { return each == item; });
}
// The index is 0 when the item is not in the list.
template <class T>
bool TryFindIndex(const std::vector<T>& list, const T& item, int& index) {
  int found = FirstIndexOf(list, item);
  index = found < 0 ? 0 : found;
  return found >= 0;
}
