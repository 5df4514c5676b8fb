/*
 * Shows a text until its button is pressed, then completes whichever lesson the inherited tutorial
 * field names. From OnStart until the window has closed it keeps isOwlKillTutorial set, the same
 * flag that the owl lesson uses.
 */
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/tutorials/legacy/windows/TutorialBase.h"
#include "game/ui/framework/windows/IWindow.h"

// A text and a button that ends the lesson.
class TutorialSimple : public TutorialBase {
  FIELDS(TutorialSimple, TutorialBase)

 public:
  void OnButtonClickHideWindow() override;
  void OnStart() override;
  void OnFocus(bool focused) override;

 private:
  void ClearAway(UIWindowManager::IWindow&);
};

void TutorialSimple::OnButtonClickHideWindow() {
  ClickSoundPlay();
  HideAllWindows();
  isWindowHide = true;
  HideSmallBanner();
  // Added before Complete, which starts the closing that ClearAway waits for. A window closed
  // without the button does not run it.
  Closed.Add(this, &TutorialSimple::ClearAway);
  InputManager::Instance().SetIsInputActive(true);
  Complete(0.9f * fadeDuration);
}

void TutorialSimple::OnStart() {
  TutorialBase::OnStart();
  TutorialManager::Instance().isOwlKillTutorial = true;
}

void TutorialSimple::OnFocus(bool focused) {
  if (focused && !LoadingScreen::instance->IsLoading()) HideSmallBanner();
}

void TutorialSimple::ClearAway(UIWindowManager::IWindow&) {
  background->SetEnabled(false);
  TutorialManager::Instance().isOwlKillTutorial = false;
}
