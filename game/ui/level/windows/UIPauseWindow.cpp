#include "game/ui/level/windows/UIPauseWindow.h"

#include "game/core/scenes/InitController.h"
#include "runtime/canvas/Text.h"

namespace UICanvas::Window {

void UIPauseWindow::OnStart() { dayNumberText->text = "Day " + std::to_string(InitController::instance->GetLevelIndex() + 1); }

}  // namespace UICanvas::Window
