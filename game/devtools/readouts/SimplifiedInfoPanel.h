#pragma once
#include "game/devtools/panel/DebugPanel.h"

namespace IngameDebug {

// A lamp that is red while the level is being made easier.
class SimplifiedInfoPanel : public DebugPanel {
  FIELDS(SimplifiedInfoPanel, DebugPanel)

 public:
  void OnCreated() override;
  void OnFrame() override { Refresh(); }
  void OnDestroyed() override;

 private:
  void Refresh();
};

}  // namespace IngameDebug
