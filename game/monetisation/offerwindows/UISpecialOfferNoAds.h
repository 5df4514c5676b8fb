#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

namespace UICanvas::Window {

// Least form: knows whether its price is reduced; it is never open yet.
class UISpecialOfferNoAds : public AWindowBase {
  FIELDS(UISpecialOfferNoAds, AWindowBase)

 public:
  bool isDiscounted = false;
};

}  // namespace UICanvas::Window
