/*
 * Counts the packs on offer while showing them, so that a neighbouring block can choose its layout
 * by the result.
 */
#pragma once
#include "game/monetisation/currencyshop/blocks/DonationPanelContentBlock.h"

// The three supporter packs.
class DonationPanelPackContentBlock : public DonationPanelContentBlock {
  FIELDS(DonationPanelPackContentBlock, DonationPanelContentBlock)

 public:
  // The 3 must match the number of packs. Before the first Show the count is 0 and the answer is
  // false.
  bool IsAllItemsShowed() const { return activeItemCount == 3; }

  void Show() override {
    DonationPanelContentBlock::Show();
    activeItemCount = CountShowable(items);
  }

 private:
  int activeItemCount = 0;
};
