/*
 * Smooths the frame time, turns it into a rate, tracks a low mark and writes both as text.
 */
#include "game/core/scenes/LoadingScreen.h"
#include "game/devtools/panel/DebugPanel.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"
#include "runtime/time/Time.h"

namespace IngameDebug {

// The frame rate, and in brackets its lowest value of the last six seconds.
class FPSInfoPanel : public DebugPanel {
  FIELDS(FPSInfoPanel, DebugPanel)

 public:
  void ActivatePanel() override;
  void OnEnabled() override;
  void OnFrame() override;

 private:
  float lowerFps = 0, deltaTime = 0;
  double lowerFpsTime = 0;
};

void FPSInfoPanel::ActivatePanel() {
  lowerFps = 60;
  deltaTime = 0;
  DebugPanel::ActivatePanel();
}

void FPSInfoPanel::OnEnabled() {
  infoText->text.clear();
  titleText->text = "FPS:";
}

void FPSInfoPanel::OnFrame() {
  // Moves the average a tenth of the way to the newest frame: from 0.020 s, a frame of 0.030 s
  // gives 0.021 s.
  deltaTime += (Time::realFrame - deltaTime) * 0.1f;
  if (deltaTime <= 0) return;
  float fps = 1 / deltaTime;
  if (Time::real > 5 && fps > 1 && LoadingScreen::instance && !LoadingScreen::instance->IsLoading()) {
    if (fps < lowerFps) lowerFpsTime = Time::real + 6;
    // A low mark is held for six seconds; after that it follows the current rate upwards until a
    // drop starts a new hold.
    if (fps < lowerFps || Time::real > lowerFpsTime) lowerFps = fps;
  }
  infoText->text = Format("{0} ({1})", static_cast<int>(std::lround(fps)), static_cast<int>(std::lround(lowerFps)));
}

}  // namespace IngameDebug
