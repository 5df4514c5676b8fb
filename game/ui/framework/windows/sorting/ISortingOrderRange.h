#pragma once
class SceneObject;

namespace UIWindowManager {
class WindowSortingOrderSetter;

// A tree whose canvases and renderers move up and down the sorting orders as one block: a window, or an effect over it.
class ISortingOrderRange {
 public:
  virtual ~ISortingOrderRange() = default;
  virtual WindowSortingOrderSetter& SortingOrder() = 0;
  virtual SceneObject& RootObject() const = 0;
};

}  // namespace UIWindowManager

using UIWindowManager::ISortingOrderRange;
