#pragma once
#include "runtime/content/Asset.h"
#include "runtime/math/Color.h"

namespace IngameDebug {

// The colours of the debug panel's buttons.
class GameDebugSettings : public Asset {
 public:
  Color defaultButtonColor, enabledToggleColor, disabledToggleColor;
  FIELDS(GameDebugSettings, Asset, defaultButtonColor, enabledToggleColor, disabledToggleColor)
};

}  // namespace IngameDebug
