/*
 * Shows the main panel at once, but holds back touches for 0.3 seconds if a load is still going
 * when the scene is entered.
 */
#include "game/ui/level/views/MainScene_View.h"

#include "game/core/scenes/LoadingScreen.h"
#include "runtime/canvas/Raycaster.h"

namespace View::UI {

void MainScene_View::SceneEntered() {
  raycaster->SetEnabled(false);
  mainPanel->SetActive(true);
  StartRoutine(AllowTouches());
}

Routine MainScene_View::AllowTouches() {
  if (LoadingScreen::instance->IsLoading()) co_await Seconds(0.3f);
  raycaster->SetEnabled(true);
}

}  // namespace View::UI
