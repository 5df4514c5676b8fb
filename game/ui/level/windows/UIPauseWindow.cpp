#include "game/ui/level/windows/UIPauseWindow.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelLogic.h"
#include "game/ui/level/LevelTitle.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

void UIPauseWindow::OnStart() {
  dayNumberText->text = LevelTitle();
  // The day may have been won while the window was on its way. Whoever went home from here would lose that.
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  if (info && info->levelLogic && info->levelLogic->IsGameEnded) Destroy(Ref<SceneObject>(object));
}

}  // namespace UICanvas::Window
