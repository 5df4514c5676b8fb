#include "game/ui/level/windows/UIWinWindow.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/meta/progression/rating/IRatingsController.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/level/TankModeLevelTimer.h"
#include "game/modes/tank/level/TankModeStars.h"
#include "runtime/Log.h"

namespace Logic::Global::GameMode::TankMode {

// Closes a won tank level, whose stars the level itself has recorded. It leads on to the map.
class UIWinWindow : public UICanvas::Window::UIWinWindow {
  FIELDS(UIWinWindow, UICanvas::Window::UIWinWindow)

 public:
  void OnButtonClickNexLevel() override;
  void OnCreated() override;

 protected:
  void SetLevelCompletedData() override;
};

void UIWinWindow::OnCreated() {
  UICanvas::Window::UIWinWindow::OnCreated();
  Opening.Add(Ref(this), [](IWindow&) {
    if (TankModeLevelLogic::Instance)
      SoundsManager::StopSound("Fireworks", TankModeLevelLogic::Instance->object.Id(), 2);
  });
}

void UIWinWindow::SetLevelCompletedData() {
  if (!TankModeLevelLogic::Instance) return;
  score = TankModeStars::GetAmountStarsForWin();
  auto help = TankModeStars::GetStarsHelp();
  starsHelpPanel->Initialize(help.at(0), help.at(1), help.at(2));
  starsHelpPanel->SetTimerVisibility(true);
  // A second that has begun is shown, for who is late by a part of it gets no star.
  starsHelpPanel->SetTimerValue(std::ceil(TankModeLevelLogic::Instance->Timer->ElapsedTime()));
  UpdateTutorialVariables();
  if (auto ratings = InitController::instance->ratingsController)
    Guarded("ratings", [&] { ratings->CheckRateIsUnblocked(); });
}

void UIWinWindow::OnButtonClickNexLevel() {
  StopEffect();
  if (IsRatingDue()) return TryShowRateUsWindow([this] { OnButtonClickNexLevel(); });
  Leave([this] {
    SoundsManager::ReleaseAllSounds();
    ClickSoundPlay();
    LoadingScreen::instance->LoadScene("MapScene", true);
  });
}

}  // namespace Logic::Global::GameMode::TankMode
