/*
 * Shows or hides a block together with its cells and the blocks nested in it, which do the same in
 * turn.
 */
#include "game/monetisation/currencyshop/blocks/DonationPanelContentBlock.h"

#include "game/monetisation/currencyshop/cells/DonationPanelContentItem.h"

bool DonationPanelContentBlock::CanShow() {
  // The search ends at the first hit, so some nested blocks may not be asked here. Show still
  // reaches them, and by default asks each again.
  return CountShowable(items) > 0 || std::ranges::any_of(subBlocks, [](const auto& block) { return block->CanShow(); });
}

void DonationPanelContentBlock::Show() {
  bool isShown = CanShow();
  object.SetActive(isShown);
  if (!isShown) return;
  ShowAll(items);
  // A nested block with nothing to offer switches itself off, even though this one is shown.
  for (const Ref<DonationPanelContentBlock>& block : subBlocks) block->Show();
}

void DonationPanelContentBlock::Hide() {
  for (const Ref<DonationPanelContentItem>& item : items) item->HideItem();
  for (const Ref<DonationPanelContentBlock>& block : subBlocks) block->Hide();
  object.SetActive(false);
}

int DonationPanelContentBlock::CountShowable(const Items& cells) {
  return static_cast<int>(std::ranges::count_if(cells, [](const auto& cell) { return cell->CanShow(); }));
}

void DonationPanelContentBlock::ShowAll(const Items& cells) {
  for (const Ref<DonationPanelContentItem>& cell : cells) cell->ShowItem();
}
