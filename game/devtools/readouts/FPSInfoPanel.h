#pragma once
#include "game/devtools/panel/DebugPanel.h"

namespace IngameDebug {

// The frame rate, and in brackets its lowest value of the last six seconds.
class FPSInfoPanel : public DebugPanel {
  FIELDS(FPSInfoPanel, DebugPanel)

 public:
  void ActivatePanel() override;
  void OnEnabled() override;
  void OnFrame() override;

 private:
  float lowerFps = 0, deltaTime = 0;
  double lowerFpsTime = 0;
};

}  // namespace IngameDebug
