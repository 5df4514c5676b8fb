#include "game/ui/level/windows/UILostWindow.h"

#include "game/core/scenes/InitController.h"
#include "game/level/statistics/StatisticController.h"
#include "runtime/canvas/Text.h"

namespace UICanvas::Window {

void UILostWindow::OnStart() {
  titleText->text = "Day " + std::to_string(InitController::instance->GetLevelIndex() + 1);
  coinsAmountText->text = std::to_string(Logic::Global::StatisticController::Instance().CoinsValueInLevel());
}

}  // namespace UICanvas::Window
