#pragma once
#include "game/ui/framework/windows/sorting/ISortingOrderRange.h"
#include "game/ui/framework/windows/sorting/WindowSortingOrderSetter.h"
#include "runtime/object/SceneObject.h"

namespace UIWindowManager {

// A part of a window that is drawn a little above the canvas around it, and is carried along when the window moves.
class WindowSortingGroup : public Component, public ISortingOrderRange {
 public:
  bool moveAboveParentWhenEnabled = true;
  int sortingOrderShift = 5;
  FIELDS(WindowSortingGroup, Component, moveAboveParentWhenEnabled, sortingOrderShift)

  WindowSortingOrderSetter& SortingOrder() override;
  SceneObject& RootObject() const override { return object; }
  void MoveAboveParent();

  void OnEnabled() override {
    if (moveAboveParentWhenEnabled) MoveAboveParent();
  }

 private:
  std::optional<WindowSortingOrderSetter> orderSetter;
};

}  // namespace UIWindowManager

using UIWindowManager::WindowSortingGroup;
