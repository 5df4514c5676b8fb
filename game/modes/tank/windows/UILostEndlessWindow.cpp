#include "game/modes/tank/windows/UILostEndlessWindow.h"

#include "game/level/statistics/StatisticController.h"
#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"
#include "game/services/saves/Leaderboard.h"
#include "runtime/canvas/graphics/Text.h"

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
