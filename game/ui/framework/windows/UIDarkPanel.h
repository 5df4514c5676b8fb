#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"

// A window that does nothing but darken what is behind it.
class UIDarkPanel : public AAutoOpenWindow {
  FIELDS(UIDarkPanel, AAutoOpenWindow)
};
