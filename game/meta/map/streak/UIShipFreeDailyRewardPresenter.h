#pragma once
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"

namespace UI::Windows {

// One of the closed barrels that the player chooses from.
class UIShipFreeDailyRewardPresenter : public Component {
  FIELDS(UIShipFreeDailyRewardPresenter, Component)

 public:
  Ref<::Button> Button() const { return Get<::Button>(); }
  Ref<::Image> Image() const { return Get<::Image>(); }
};

}  // namespace UI::Windows
