#include "game/modes/tank/windows/UILostEndlessWindow.h"

@StatisticController TankModeEndlessLevelInitializer Leaderboard Text

namespace Logic::Global::GameMode::TankMode {

void UILostEndlessWindow::OnCreated() {
  UILostWindow::OnCreated();
  int kills = StatisticController::Instance().enemiesKilledInLevel;
  killsCount->text = std::to_string(kills);
  wavesCount->text = std::to_string(std::max(TankModeEndlessLevelInitializer::Wave() - 1, 0));
  Opening.Add(Ref(this), [kills](IWindow&) {
    if (Leaderboard::instance) Leaderboard::instance->PostScore(TankLeaderboardType::TankEndless, kills);
  });
}

}  // namespace Logic::Global::GameMode::TankMode
