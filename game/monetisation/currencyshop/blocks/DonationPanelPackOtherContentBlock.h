#pragma once
#include "game/monetisation/currencyshop/blocks/DonationPanelPackContentBlock.h"
#include "game/ui/framework/widgets/toggles/ToggleableObjects.h"

// The offers beside the supporter packs: one column while all is on sale, else spread over the room that is left.
class DonationPanelPackOtherContentBlock : public DonationPanelContentBlock {
 public:
  Ref<DonationPanelPackContentBlock> packContentBlock;  // must be shown before this one
  Ref<View::ToggleableObjects> blockToggle;
  Items oneColumnItems, multipleColumnItems;
  FIELDS(DonationPanelPackOtherContentBlock, DonationPanelContentBlock, packContentBlock, blockToggle, oneColumnItems,
         multipleColumnItems)

  bool CanShow() override { return CountShowable(oneColumnItems) > 0; }

  void Show() override {
    object.SetActive(true);
    bool isOneColumn =
        packContentBlock->IsAllItemsShowed() && CountShowable(oneColumnItems) == std::ssize(oneColumnItems);
    blockToggle->SetObjectState(!isOneColumn);
    ShowAll(isOneColumn ? oneColumnItems : multipleColumnItems);
  }
};
