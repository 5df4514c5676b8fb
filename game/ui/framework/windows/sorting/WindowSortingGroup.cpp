/*
 * Creates the order setter on first use, then lifts the group above the canvas over it and joins
 * the range around that canvas, which carries the group along from then on.
 */
#include "game/ui/framework/windows/sorting/WindowSortingGroup.h"

#include "game/ui/framework/windows/adapters/CanvasCache.h"
#include "runtime/canvas/Canvas.h"

WindowSortingOrderSetter& WindowSortingGroup::SortingOrder() {
  if (!orderSetter) orderSetter.emplace(object);
  return *orderSetter;
}

void WindowSortingGroup::MoveAboveParent() {
  Ref<Canvas> canvas = transform.Parent() ? transform.Parent()->GetAbove<Canvas>() : nullptr;
  if (!canvas) return;
  Ref cache = canvas->Get<Adapters::CanvasCache>();
  // A canvas at 20 with a shift of 5 puts the group's lowest element at 25.
  SortingOrder().SetLowerSortingOrder((cache ? cache->SortingOrder() : canvas->order) + sortingOrderShift);

  Ref<ISortingOrderRange> range = canvas->GetAbove<ISortingOrderRange>();
  if (!range) return;
  range->SortingOrder().AddInnerRenderers(object);
  range->SortingOrder().RecalculateCurrentOrders();
}
