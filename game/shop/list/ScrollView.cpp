/*
 * Keeps the selected index in step with the scroller. A tap enters through SelectCellInternal,
 * outside code through SelectCell, and a snap of the scroller goes straight to UpdateSelection,
 * where all three meet and the owner is told.
 */
#include "game/shop/list/ScrollView.h"

#include "runtime/canvas/controls/SnapScroller.h"

namespace Shop {

void ScrollView::OnCreated() {
  Ref<ScrollView> self = this;
  context->OnCellClicked = [this](int index) { SelectCellInternal(index); };
  scroller->moved.Add(self, [this](float cells) { UpdatePosition(cells); });
  scroller->snapped.Add(this, &ScrollView::UpdateSelection);
  scroller->dragBegan.Add(self, [this] {
    if (onDragStarted) onDragStarted();
  });
}

void ScrollView::UpdateData(Items newItems) {
  UpdateContents(std::move(newItems));
  scroller->SetTotalCount(ItemCount());
}

void ScrollView::UpdateSelection(int index) {
  // The new index is stored before anything else, so the refreshed cells and the callbacks already
  // see it.
  bool isOther = std::exchange(context->SelectedIndex, index) != index;
  if (isOther) Refresh();
  if (const auto& tell = isOther ? onSelectionChanged : onSelectionNotChanged) tell(index);
}

void ScrollView::SelectCell(int index, bool withEffect) {
  if (index < 0 || index >= ItemCount() || index == context->SelectedIndex) return;
  // Selects before scrolling, so a later snap to the same index counts as unchanged.
  UpdateSelection(index);
  scroller->ScrollTo(index, withEffect ? 0.15f : 0);
}

void ScrollView::SelectCellInternal(int index) {
  if (index < 0 || index >= ItemCount()) return;
  if (const auto& tell = index == context->SelectedIndex ? innerSelectedClickCallback : innerClickCallback) tell();
  SelectCell(index, true);
}

ScrollView& ScrollView::ForceUpdate() {
  context->SelectedIndex = -1;
  return *this;
}

}  // namespace Shop
