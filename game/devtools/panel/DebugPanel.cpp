/*
 * Switches a read-out on and off as a whole object, and looks up its image once, at creation.
 */
#include "game/devtools/panel/DebugPanel.h"

#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace IngameDebug {

void DebugPanel::ActivatePanel() { object.SetActive(true); }

void DebugPanel::DeactivatePanel() { object.SetActive(false); }

void DebugPanel::OnCreated() { panelImage = Get<Image>(); }

}  // namespace IngameDebug
