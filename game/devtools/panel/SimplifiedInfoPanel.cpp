/*
 * Asks for the state of the level each frame, and shows the image in red while it is simplified;
 * otherwise the image is disabled.
 */
#include "game/devtools/panel/SimplifiedInfoPanel.h"

#include "game/core/scenes/InitController.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/math/Color.h"

namespace IngameDebug {

void SimplifiedInfoPanel::OnFrame() {
  if (!panelImage) return;
  bool isSimplified = InitController::instance->IsLevelSimplified();
  panelImage->color = isSimplified ? Color{1, 0, 0, 1} : Color{0, 1, 0, 1};
  panelImage->SetEnabled(isSimplified);
}

}  // namespace IngameDebug
