/*
 * Shows the kills and finished waves of an endless run, both read once when the window is created,
 * and posts the kills to the leaderboard when it opens.
 */
#include "game/level/statistics/StatisticController.h"
#include "game/modes/tank/windows/UILostWindow.h"
#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"
#include "game/services/saves/Leaderboard.h"
#include "runtime/canvas/graphics/Text.h"

namespace Logic::Global::GameMode::TankMode {

// Closes an endless run: how many fell, and how many waves were finished.
class UILostEndlessWindow : public UILostWindow {
 public:
  Ref<Text> killsCount, wavesCount;
  FIELDS(UILostEndlessWindow, UILostWindow, killsCount, wavesCount)

  void OnCreated() override;
};

void UILostEndlessWindow::OnCreated() {
  UILostWindow::OnCreated();
  int kills = StatisticController::Instance().enemiesKilledInLevel;
  killsCount->text = std::to_string(kills);
  // The wave still being fought does not count: wave 5 shows 4, and wave 0 stays at 0.
  wavesCount->text = std::to_string(std::max(TankModeEndlessLevelInitializer::Wave() - 1, 0));
  // The count is captured by value, so the score posted is the one read for the label.
  Opening.Add(Ref(this), [kills](IWindow&) {
    if (Leaderboard::instance) Leaderboard::instance->PostScore(TankLeaderboardType::TankEndless, kills);
  });
}

}  // namespace Logic::Global::GameMode::TankMode
