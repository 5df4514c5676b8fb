/*
 * Shows a red image while the level is simplified and disables it otherwise. Refresh runs on every
 * frame and also on the change event, and it works out the whole state anew each time.
 */
#include "game/core/scenes/InitController.h"
#include "game/devtools/panel/DebugPanel.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/math/Color.h"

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

void SimplifiedInfoPanel::OnCreated() {
  // The base finds panelImage, without which Refresh does nothing.
  DebugPanel::OnCreated();
  InitController::LevelForceSimplificationChanged.Add(this, &Self::Refresh);
}

void SimplifiedInfoPanel::OnDestroyed() {
  // The event is static and outlives the panel, so the listener must go.
  InitController::LevelForceSimplificationChanged.Remove(this, &Self::Refresh);
}

void SimplifiedInfoPanel::Refresh() {
  if (!panelImage || !InitController::instance) return;
  bool isSimplified = InitController::instance->IsLevelSimplified();
  panelImage->color = isSimplified ? Color{1, 0, 0, 1} : Color{0, 1, 0, 1};
  panelImage->SetEnabled(isSimplified);
}

}  // namespace IngameDebug
