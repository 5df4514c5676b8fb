/*
 * Joins a recycling list of cells to a snapping scroller, with the selected index kept in the
 * context that the cells share. Each callback slot holds one function, so setting it again
 * replaces the former one.
 */
#pragma once
#include "game/shop/list/Cell.h"
#include "runtime/canvas/controls/RecyclingList.h"

class SnapScroller;

namespace Shop {
// The shop's row of cells, with the selected one in its middle.
class ScrollView : public RecyclingList<ItemData, ItemContext, Cell> {
 public:
  Ref<SnapScroller> scroller;
  FIELDS(ScrollView, Component, scroller, cellTemplate, cellsInView)

  void UpdateData(Items items);
  void RefreshAll() { Refresh(); }
  using RecyclingList::RefreshCell;

  void UpdateSelection(int index);
  void SelectCell(int index, bool withEffect);
  // Needs no check at the ends: with 5 items and index 4 selected it asks for 5, which SelectCell
  // ignores.
  void SelectNextCell() { SelectCell(context->SelectedIndex + 1, false); }
  void SelectPrevCell() { SelectCell(context->SelectedIndex - 1, false); }
  // Sets the index to -1, which no item has, and returns the list for chaining.
  ScrollView& ForceUpdate();  // the next selection counts as a change

  void OnSelectionChanged(std::function<void(int)> callback) { onSelectionChanged = std::move(callback); }
  void OnSelectionNotChanged(std::function<void(int)> callback) { onSelectionNotChanged = std::move(callback); }
  void OnDragStarted(std::function<void()> callback) { onDragStarted = std::move(callback); }
  // Runs on a tap only, before the selection moves.
  void OnInnerClickSet(std::function<void()> callback) { innerClickCallback = std::move(callback); }
  void OnInnerSelectedClickSet(std::function<void()> callback) { innerSelectedClickCallback = std::move(callback); }

  void OnCreated() override;

 private:
  void SelectCellInternal(int index);

  std::function<void(int)> onSelectionChanged, onSelectionNotChanged;
  std::function<void()> onDragStarted, innerClickCallback, innerSelectedClickCallback;
};
}  // namespace Shop
