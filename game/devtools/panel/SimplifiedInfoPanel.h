#pragma once
#include "game/devtools/panel/DebugPanel.h"

namespace IngameDebug {

// A lamp that is red while the level is being made easier.
class SimplifiedInfoPanel : public DebugPanel {
  FIELDS(SimplifiedInfoPanel, DebugPanel)

 public:
  void OnFrame() override;
};

}  // namespace IngameDebug
