#pragma once
#include "game/meta/map/windows/StarsHelpPanel.h"
#include "runtime/object/Component.h"

// The stars of a win: one for the win, one for accuracy, and one for more accuracy within the level's time.
class TankModeStars : public Component {
  FIELDS(TankModeStars, Component)

 public:
  static int GetAmountStarsForWin();
  static std::vector<StarsHelpPanel::HelpData> GetStarsHelp();
};
