#pragma once
#include "game/monetisation/bonusitems/BonusIAPScrollCell.h"

class SnapScroller;

namespace View {
// The row of items that were won, with the selected one in its middle.
class BonusIAPScrollView : public RecyclingList<BonusIAPScrollData, BonusIAPItemContext, BonusIAPScrollCell> {
 public:
  Ref<SnapScroller> scroller;
  FIELDS(BonusIAPScrollView, Component, scroller, cellTemplate, cellsInView)

  std::function<void(PurchaseType)> OnCellClicked;

  void UpdateData(Items newItems);
  void UpdateSelection(int index);
  void SelectCell(int index, bool withEffect);
  void SetScrollState(bool state);

  void OnCreated() override;
};
}  // namespace View
