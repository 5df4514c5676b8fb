#include "game/ui/level/windows/UIPauseWindow.h"

#include "game/ui/level/LevelTitle.h"
#include "runtime/canvas/Text.h"

namespace UICanvas::Window {

void UIPauseWindow::OnStart() { dayNumberText->text = LevelTitle(); }

}  // namespace UICanvas::Window
