#pragma once
#include "game/devtools/panel/DebugPanel.h"

namespace IngameDebug {

// The kills and the time that the debug panel has counted.
class StatisticInfoPanel : public DebugPanel {
  FIELDS(StatisticInfoPanel, DebugPanel)

 public:
  void OnFrame() override;
};

}  // namespace IngameDebug
