#include "game/ui/level/windows/UILostWindow.h"

#include "game/level/simplification/SimplificationModule.h"
#include "game/level/statistics/StatisticController.h"
#include "game/ui/level/LevelTitle.h"
#include "runtime/canvas/graphics/Text.h"

namespace UICanvas::Window {

void UILostWindow::OnStart() {
  Logic::Additional::SimplificationModule::SimplificationModule::PlayerKilled();
  titleText->text = LevelTitle();
  coinsAmountText->text = std::to_string(Logic::Global::StatisticController::Instance().CoinsValueInLevel());
}

}  // namespace UICanvas::Window
