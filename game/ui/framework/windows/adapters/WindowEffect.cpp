#include "game/ui/framework/windows/adapters/WindowEffect.h"

#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/sorting/WindowsSortingOrderStack.h"

namespace UIWindowManager::Adapters {

void WindowEffect::SetParent(Ref<ISortingOrderRange> newParent) {
  parent = newParent;
  UpdateSorting();
}

WindowSortingOrderSetter& WindowEffect::SortingOrder() {
  if (!orderSetter) orderSetter.emplace(object);
  return *orderSetter;
}

void WindowEffect::DisposeOnReturnedToPool() {
  SortingOrder().Restore();
  Returned();
}

void WindowEffect::OnDisabled() { WindowManager::Utility::SortingStack().Remove(this); }

void WindowEffect::UpdateSorting() {
  WindowsSortingOrderStack& stack = WindowManager::Utility::SortingStack();
  stack.Remove(this);
  if (Ref<ISortingOrderRange> below = parent ? parent : stack.Topmost())
    SortingOrder().SetLowerSortingOrder(below->SortingOrder().UpperSortingOrder() +
                                        WindowManager::DEFAULT_SORTING_ORDER_SPACING_FOR_DYNAMIC_EFFECTS);
  else
    SortingOrder().Restore();

  if (parent)
    stack.InsertAfter(this, parent);
  else
    stack.Push(this);
}

}  // namespace UIWindowManager::Adapters
