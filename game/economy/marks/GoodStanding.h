#pragma once
#include <vector>

enum class ShopPanelDataType : int;

// What decides whether a good may be marked as new, by the rules of its kind.
struct GoodStanding {
  bool isOwned = false;
  bool isOpen = false;
  bool isInPlayerBundle = false;

  // In the order in which the mark moves on; none of a kind that has no marks.
  static std::vector<int> WatchedGoods(ShopPanelDataType kind);
  static GoodStanding Of(ShopPanelDataType kind, int index);
};
