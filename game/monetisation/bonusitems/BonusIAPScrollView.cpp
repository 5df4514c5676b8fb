/*
 * Ties the recycled cells to the snap scroller: its moves place the cells, and its snaps set the
 * selected index.
 */
#include "game/monetisation/bonusitems/BonusIAPScrollView.h"

#include "runtime/canvas/controls/SnapScroller.h"

namespace View {
void BonusIAPScrollView::OnCreated() {
  context->OnCellClicked = [this](PurchaseType type) {
    // The handler is looked up at the time of the tap, so an owner may set it after creation.
    if (OnCellClicked) OnCellClicked(type);
  };
  scroller->moved.Add(Ref<Self>(this), [this](float cells) { UpdatePosition(cells); });
  scroller->snapped.Add(this, &Self::UpdateSelection);
}

void BonusIAPScrollView::UpdateData(Items newItems) {
  UpdateContents(std::move(newItems));
  scroller->SetTotalCount(ItemCount());
}

void BonusIAPScrollView::UpdateSelection(int index) {
  context->SelectedIndex = index;
  Refresh();
}

void BonusIAPScrollView::SelectCell(int index, bool withEffect) {
  // The selected index starts at -1, so cell 0 can still be selected the first time.
  if (index < 0 || index >= ItemCount() || index == context->SelectedIndex) return;
  UpdateSelection(index);
  scroller->ScrollTo(index, withEffect ? 0.15f : 0);
}

void BonusIAPScrollView::SetScrollState(bool state) { scroller->SetEnabled(state); }
}  // namespace View
