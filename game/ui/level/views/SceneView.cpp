/*
 * Reports presses on buttons to InitController, where Map_View::GoToLevel asks about them, and
 * hands scene changes to LoadingScreen.
 */
#include "game/ui/level/views/SceneView.h"

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "runtime/input/Input.h"

namespace View::UI {

void SceneView::OnButtonPressed() {
  auto begun = std::ranges::find(Input::Touches(), TouchPhase::Began, &Touch::phase);
  // Only the first touch found in its Began phase is reported; without one, just the mouse is.
  if (begun != Input::Touches().end()) InitController::instance->GuiPressed(begun->finger);
  InitController::instance->GuiPressed(-1);  // the mouse
}

void SceneView::OnButtonReleased() { InitController::instance->EndTouch(); }

void SceneView::GoTo(const std::string& sceneName) { LoadingScreen::instance->LoadScene(sceneName, true); }

}  // namespace View::UI
