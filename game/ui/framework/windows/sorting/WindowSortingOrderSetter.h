#pragma once
#include "game/ui/framework/windows/sorting/CachedTarget.h"

namespace UIWindowManager {

// Moves everything that is drawn below one object through the sorting orders, keeping the layering among them.
// It searches the tree once: what is added later needs AddInnerRenderers.
class WindowSortingOrderSetter {
 public:
  explicit WindowSortingOrderSetter(SceneObject& root);

  int LowerSortingOrder() const { return lastMinSortingOrder; }
  void SetLowerSortingOrder(int order) { UpdateSortingOrder(order); }
  int UpperSortingOrder() const { return lastMaxSortingOrder; }

  void UpdateSortingOrder(int minSortingOrder);
  void AddInnerRenderers(SceneObject& top);
  void RecalculateCurrentOrders();  // moves nothing
  // Puts the distinct orders evenly apart.
  void Compress(int minSortingOrder, int sortingOrderSpacing);
  // Back to the orders that the elements came with.
  void Restore();
  void Dispose();

 private:
  bool BelongsToRoot(const Component& element) const;
  std::vector<CachedTarget> TargetsFromTheLowest() const;

  Ref<SceneObject> root;
  std::vector<CachedTarget> sources;
  int lastMinSortingOrder = 0, lastMaxSortingOrder = 0;
};

}  // namespace UIWindowManager

using UIWindowManager::WindowSortingOrderSetter;
