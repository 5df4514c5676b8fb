#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

// Least form: the offer of doubled gold is never due.
class UIOfferX2Window : public AWindowBase {
  FIELDS(UIOfferX2Window, AWindowBase)

 public:
  static bool CanShow() { return false; }
};
