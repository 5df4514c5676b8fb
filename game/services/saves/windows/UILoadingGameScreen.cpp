/*
 * Shows the progress of a load on a bar that glides to each new value, and lets the player leave
 * only after EnableCancelButton.
 */
#include "game/services/saves/windows/UILoadingGameScreen.h"

#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {
void UILoadingGameScreen::OnCreated() {
  AAutoOpenWindow::OnCreated();
  cancelButton->object.SetActive(false);
  progressBar->SetValue(0);
}

void UILoadingGameScreen::SetProgress(float progress, float durationComplete) {
  // The running glide is finished first, so that the next one starts from its end value. Progress
  // above 1 is cut to 1.
  progressTween.Complete();
  progressTween = TweenValue(progressBar->Value(), std::min(progress, 1.0f), durationComplete,
                             [this](float value) { progressBar->SetValue(value); })
                      .Clock(Clock::Real)
                      .Owner(this);
}

void UILoadingGameScreen::SetText(const std::string& text) { loadingText->text = text; }

void UILoadingGameScreen::EnableCancelButton() { cancelButton->object.SetActive(true); }

// As the button, so that the load ends with its screen.
void UILoadingGameScreen::InternalBack() {
  // Until the button is shown, going back does nothing.
  if (!cancelButton->object.IsActive()) return;
  cancelButton->clicked();
  AAutoOpenWindow::InternalBack();
}
}  // namespace UICanvas::Window
