#include "game/devtools/panel/DebugPanel.h"
#include "game/devtools/panel/GameDebugControl.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace IngameDebug {

// The kills and the time that the debug panel has counted.
class StatisticInfoPanel : public DebugPanel {
  FIELDS(StatisticInfoPanel, DebugPanel)

 public:
  void OnFrame() override;
};

void StatisticInfoPanel::OnFrame() {
  int seconds = static_cast<int>(GameDebugControl::levelTime);
  infoText->text = Format("{0} killed {1}:{2}", GameDebugControl::enemyKilled, seconds / 60, seconds % 60);
}

}  // namespace IngameDebug
