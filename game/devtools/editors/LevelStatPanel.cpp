/*
 * Turns a typed level number into saved progress on the tank's road. A press of the button limits
 * the number to the levels there are, rewrites the statistic of each level, then stores and saves
 * the result.
 */
#include "game/devtools/panel/GameDebugControl.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeLevelScenariosModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/canvas/controls/InputField.h"
#include "runtime/object/Component.h"
#include "runtime/text/Format.h"

namespace IngameDebug {

// Sets how far the player has come on the tank's road.
class LevelStatPanel : public Component {
 public:
  Ref<InputField> inptLastLevel;
  FIELDS(LevelStatPanel, Component, inptLastLevel)

  void OnButtonChangeClick();
  OPERATIONS(Component, OnButtonChangeClick)
};

void LevelStatPanel::OnButtonChangeClick() {
  using Logic::Global::GameMode::TankMode::TankModeManager;
  int count = TankModeManager::LevelsScenariosModel()->AmountLevels();
  // Text that is no number counts as 1. With 40 levels, "0" gives 1 and "99" gives 40; the max is
  // applied last, so even a count of 0 gives 1.
  int won = std::max(1, std::min(ParseInt(inptLastLevel->Value()).value_or(1), count));
  auto levels = TankModeManager::LevelsModel();
  // index starts at 0 and won at 1: won = 3 gives indexes 0, 1 and 2 the statistic 3 and puts the
  // rest back to 0.
  for (int index = 0; index < count; index++) levels->SetLevelStatistic(index, index < won ? 3 : 0);
  levels->SetLastLevel(won);
  levels->SaveAllData();
  GameDebugControl::isLevelStatsVisible.SetValue(false);
}

}  // namespace IngameDebug
