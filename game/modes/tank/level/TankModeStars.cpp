/*
 * Works out the stars of a win, and the texts that explain them to the player. Both take the
 * accuracy limits from the row of the selected weapon and the time limit from the current level,
 * so the help names the same limits that the count applies.
 */
#include "game/modes/tank/level/TankModeStars.h"

#include "game/core/util/Logger.h"
#include "game/data/records/rewards/TankModeWinStarsData.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/WinStarsManager.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/level/TankModeLevelTimer.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"
#include "runtime/text/Format.h"

using Logic::Global::GameMode::TankMode::TankModeManager;

namespace {
// A weapon without a row must not cost the player his win.
TankPlayerWeapon AccuracyAskedFor() {
  int uid = TankModeManager::TankModel().SelectedWeaponUid();
  if (const TankPlayerWeapon* row = WinStarsManager::Instance().GetPercentageByTankModeWeapon(uid)) return *row;
  Dev::Logger::LogError(Format("The tank's weapon {0} has no row of stars", uid));
  // A missing row is logged and replaced by a default one, so counting goes on with its limits.
  return {};
}
}  // namespace

int TankModeStars::GetAmountStarsForWin() {
  const TankModeLevelLogic& level = *TankModeLevelLogic::Instance;
  int accuracy = Logic::Global::StatisticController::Instance().AccuracyInLevel();
  // Finishing exactly on the limit is still in time.
  bool inTime = level.Timer->ElapsedTime() <= level.CurrentLevelData->thirdStarLevelDuration;
  TankPlayerWeapon asked = AccuracyAskedFor();
  // Each true condition adds one. With limits of 50 and 80, an accuracy of 85 in time gives 3
  // stars, 85 too late gives 2, 60 gives 2, and 40 gives 1.
  return 1 + (accuracy >= asked.AccuracyForSecondStar()) + (accuracy >= asked.AccuracyForThirdStar() && inTime);
}

std::vector<StarsHelpPanel::HelpData> TankModeStars::GetStarsHelp() {
  TankPlayerWeapon asked = AccuracyAskedFor();
  // Fractions of a second are cut off for the text, while the count above compares the full value.
  // A limit of 95.5 is shown as 01:35.
  auto seconds = static_cast<int>(TankModeLevelLogic::Instance->CurrentLevelData->thirdStarLevelDuration);
  return {{"TankMode_Winpanel_First_Star_text", {}},
          {"TankMode_Winpanel_Second_Star_text", {Format("{0:D2}", asked.AccuracyForSecondStar())}},
          {"TankMode_Winpanel_Third_Star_text",
           {Format("{0:D2}:{1:D2}", seconds / 60 % 60, seconds % 60), Format("{0:D2}", asked.AccuracyForThirdStar())}}};
}
