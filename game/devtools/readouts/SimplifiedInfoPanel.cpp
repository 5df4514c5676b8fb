#include "game/devtools/readouts/SimplifiedInfoPanel.h"

#include "game/core/scenes/InitController.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/math/Color.h"

namespace IngameDebug {

void SimplifiedInfoPanel::OnCreated() {
  DebugPanel::OnCreated();
  InitController::LevelForceSimplificationChanged.Add(this, &Self::Refresh);
}

void SimplifiedInfoPanel::OnDestroyed() {
  InitController::LevelForceSimplificationChanged.Remove(this, &Self::Refresh);
}

void SimplifiedInfoPanel::Refresh() {
  if (!panelImage || !InitController::instance) return;
  bool isSimplified = InitController::instance->IsLevelSimplified();
  panelImage->color = isSimplified ? Color{1, 0, 0, 1} : Color{0, 1, 0, 1};
  panelImage->SetEnabled(isSimplified);
}

}  // namespace IngameDebug
