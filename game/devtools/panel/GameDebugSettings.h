#pragma once
#include "runtime/content/Asset.h"
#include "runtime/math/Color.h"

namespace IngameDebug {

// The size of the debug menu, and the colours of its buttons.
class GameDebugSettings : public Asset {
 public:
  int debugMenuRowCount = 5, debugMenuColumnCount = 5, debugCommandCachedCount = 10;
  Color defaultButtonColor, menuControlColor, enabledToggleColor, disabledToggleColor;
  FIELDS(GameDebugSettings, Asset, debugMenuRowCount, debugMenuColumnCount, debugCommandCachedCount, defaultButtonColor,
         menuControlColor, enabledToggleColor, disabledToggleColor)
};

}  // namespace IngameDebug
