/*
 * Holds the draw order as a plain list searched by equality, so a range that was pushed twice
 * loses only its lower entry per Remove.
 */
#include "game/ui/framework/windows/sorting/WindowsSortingOrderStack.h"

#include <algorithm>

namespace UIWindowManager {

Ref<ISortingOrderRange> WindowsSortingOrderStack::Topmost() {
  // A window that is gone may still be the last entry.
  RemoveInvalideItems();
  return stack.empty() ? nullptr : stack.back();
}

bool WindowsSortingOrderStack::PushUnique(Item item) {
  if (std::ranges::count(stack, item)) return false;
  Push(item);
  return true;
}

void WindowsSortingOrderStack::InsertAfter(Item item, Item afterItem) {
  auto below = std::ranges::find(stack, afterItem);
  // With A, B, C in the list, putting X after A gives A, X, B, C.
  stack.insert(below == stack.end() ? below : below + 1, item);
}

bool WindowsSortingOrderStack::Remove(Item item) {
  auto found = std::ranges::find(stack, item);
  if (found == stack.end()) return false;
  stack.erase(found);
  return true;
}

}  // namespace UIWindowManager
