#pragma once
#include "game/monetisation/currencyshop/InfoButtonControl.h"

namespace View {

// An explanation with a picture.
class CustomInfoTooltip : public Shop::Donation::InfoButtonControl {
 public:
  Ref<Image> tooltipImage;
  FIELDS(CustomInfoTooltip, InfoButtonControl, tooltipImage)

  void SetTooltipImage(Ref<Sprite> sprite) { tooltipImage->sprite = sprite; }
};

}  // namespace View
