#pragma once
#include "game/monetisation/currencyshop/blocks/DonationPanelContentBlock.h"

class Text;

// Special items, which the campaign first brings into sight and then unlocks.
class DonationPanelSpecialContentBlock : public DonationPanelContentBlock {
 public:
  Ref<SceneObject> lockObject;
  Ref<Text> lockObjectText;               // may be missing
  int blockedUntil = 0, hiddenUntil = 0;  // the day to be won, from 1; 0: none
  FIELDS(DonationPanelSpecialContentBlock, DonationPanelContentBlock, lockObject, lockObjectText, blockedUntil,
         hiddenUntil)

  bool CanShow() override;

 private:
  static bool WaitsFor(int day);
};
